import type { ConsigneeAddress } from '@/component/form/addressBook'
import { placeFields, placeOf } from '@/component/form/deliveryPlace'
import type { Check, Section } from '@/component/form/fields'
import { regionRow } from '@/component/form/regionRow'

export const blank = () => ({ name: '', phone: '', address: '', ifDefault: 1 as 0 | 1, s_id: '', s_name: '', city_id: '', city_name: '', area_id: '', area_name: '' } as Fields)

type Fields = Pick<ConsigneeAddress, 'phone' | 'ifDefault'> & ReturnType<typeof placeFields> & { name: string, address: string }

export const fieldsOf = (address: ConsigneeAddress): Fields =>
  ({ ...placeFields(address), name: address.linkman, phone: address.phone, address: address.addrDetail, ifDefault: address.ifDefault })
export const addressOf = (fields: Fields): Omit<ConsigneeAddress, 'id'> =>
  ({ ...placeOf(fields), linkman: fields.name, phone: fields.phone, addrDetail: fields.address, ifDefault: fields.ifDefault })

export const sections: Section<Fields>[] = [{ fields: [
  { of: 'text', label: '收货人：', key: 'name', star: true, hint: '请输入收货人' },
  { of: 'text', label: '手机号：', key: 'phone', star: true, type: 'phone', hint: '请输入手机号' },
  regionRow('地区：'),
  { of: 'text', label: '详细地址：', key: 'address', hint: '请输入详细地址' },
  { of: 'radio', label: '设为默认地址：', key: 'ifDefault', options: ['否', '是'] },
] }]

export const checks = ({ name, phone, s_name }: Fields): Check<Fields>[] => [
  [!name, '请输入收货人姓名！', 'name'],
  [!phone, '请输入手机号！', 'phone'],
  [!s_name, '请选择地区！', 's_name'],
]
