import { firstError, isMobile } from '@/utils/checkHelpers'
import type { Contact } from '../api/contacts'

/** What to tell the person before this contact can be saved; empty when it can. */
export const contactFault = ({ linkman, phoneNumber }: Contact) => firstError([
  [!linkman, '请输入联系人'],
  [!phoneNumber, '请输入手机号'],
  [!isMobile(phoneNumber), '手机号有误！'],
])
