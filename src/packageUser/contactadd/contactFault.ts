import type { Contact } from '../api/contacts'

/** What to tell the person before this contact can be saved; empty when it can. */
export function contactFault({ linkman, phoneNumber }: Contact) {
  if (!linkman) return '请输入联系人'
  if (!phoneNumber) return '请输入手机号'
  if (!/^1\d{10}$/.test(phoneNumber)) return '手机号有误！'
  return ''
}
