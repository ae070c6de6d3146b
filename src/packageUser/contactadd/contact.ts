import type { Check, Section } from '@/component/form/fields'
import { isMobile } from '@/utils/checkHelpers'
import { type Contact, kindName, tradeKinds } from '../api/contacts'

export const blank = (): Contact => ({ id: 0, linkman: '', phoneNumber: '', officeNumber: '', type: 0, isDefault: 0, certification: 0 })

const isNew = ({ id }: Contact) => id === 0

export const sections: Section<Contact>[] = [{ fields: [
  { of: 'pick', label: '交易类型', key: 'type', options: tradeKinds, when: isNew },
  { of: 'fact', label: '交易类型', key: 'id', text: ({ type }) => kindName(type), when: form => !isNew(form) },
  { of: 'text', label: '报价联系人', key: 'linkman', hint: '请输入联系人', max: 40 },
  { of: 'text', label: '手机号', key: 'phoneNumber', type: 'phone', max: 11 },
  { of: 'text', label: '电话号码', key: 'officeNumber', type: 'tel', hint: '格式：0755-8888888', max: 20 },
  { of: 'radio', label: '设为默认：', key: 'isDefault', options: ['否', '是'] },
] }]

export const checks = ({ linkman, phoneNumber }: Contact): Check<Contact>[] => [
  [!linkman, '请输入联系人', 'linkman'],
  [!phoneNumber, '请输入手机号', 'phoneNumber'],
  [!isMobile(phoneNumber), '手机号有误！', 'phoneNumber'],
]
