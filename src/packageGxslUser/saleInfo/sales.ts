import type { Check, Section } from '@/component/form/fields'
import { openPage } from '@/core/route'
import type { Id, SalesInfo } from '../api/library'

export const blank = () => ({
  /** The id of the material. */
  id: '' as Id,
  produceName: '',
  price: '',
  /** Undefined until something is typed. */
  trial: undefined as string | undefined,
  s_id: '' as Id,
  s_name: '',
  city_id: '' as Id,
  city_name: '',
  area_id: '' as Id,
  area_name: '',
  contact_id: '' as Id,
  /** How many pages to go back after saving. */
  deep: 1,
  /** "1": the material was chosen before and can't be changed here. */
  edit: '',
})
type Sales = ReturnType<typeof blank>

export const sections: Section<Sales>[] = [{ fields: [
  { of: 'page', label: '产品名称', key: 'produceName', star: true, locked: ({ edit }) => edit === '1', open: () => openPage('packageGxslUser/product/index') },
  { of: 'text', label: '出厂价', key: 'price', type: 'digit', star: true, unit: '元/吨' },
  { of: 'text', label: '允许试用量', key: 'trial', type: 'digit', unit: '公斤' },
  { of: 'place', label: '交货地', key: 's_id', star: true },
  { of: 'contact', label: '联系人', key: 'contact_id', kind: 1, star: true },
] }]

export const checks = ({ produceName, price, s_id, city_id, contact_id }: Sales): Check<Sales>[] => [
  [!produceName, '请选择产品名称', 'produceName'],
  [!Number(price), '请输入出厂价', 'price'],
  [!s_id || !city_id, '请选择交货地', 's_id'],
  [!contact_id, '请选择联系人', 'contact_id'],
]

export const infoOf = (form: Sales): SalesInfo => ({
  id: form.id,
  price: Number(form.price),
  trial: form.trial === undefined ? '' : Number(form.trial),
  provinceId: form.s_id,
  provinceName: form.s_name,
  cityId: form.city_id,
  cityName: form.city_name,
  areaId: form.area_id,
  areaName: form.area_name,
  linkmanId: form.contact_id,
})

/** The fields of a material that is on sale already. What the server leaves out keeps its value. */
export function fieldsOf(info: Partial<SalesInfo> | null): Partial<Sales> {
  if (!info || !Number(info.linkmanId)) return {}
  return {
    ...info.id && { id: info.id },
    contact_id: info.linkmanId,
    ...info.price != null && { price: String(info.price) },
    ...info.trial != null && info.trial !== '' && { trial: String(info.trial) },
    ...info.provinceId && {
      s_id: info.provinceId,
      s_name: info.provinceName ?? '',
      city_id: info.cityId ?? '',
      city_name: info.cityName ?? '',
      area_id: info.areaId ?? '',
      area_name: info.areaName ?? '',
    },
  }
}
