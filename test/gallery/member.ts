/*
 * Lists the member components for the gallery, with MemberPay repeated once per kind of
 * membership. The membership reaches it as `answer`, the reply to its first request, while the
 * props stay the same.
 */
import type { MemberInfo } from '@/component/member/memberInfo'
import MemberPay from '@/component/member/memberPay/memberPay.vue'
import PermissionPopup from '@/component/member/permissionPopup/permissionPopup.vue'
import UnLogin from '@/component/member/unLogin/unLogin.vue'
import { formatTime } from '@/utils/dates'
import { inStates, type Show } from './show'

/**
 * `days` counts from now and may be negative: raw(2, -3) ends three days ago and sets
 * rawMaterialExpires to 1. With 0 days the end is now and the flag stays 0.
 */
const raw = (rawMaterialPermission: number, days = 0, eastChinaPermission = 0): MemberInfo =>
  ({ rawMaterialPermission, rawMaterialEndTime: formatTime(new Date(Date.now() + days * 86_400_000)), rawMaterialExpires: days < 0 ? 1 : 0, eastChinaPermission })
const memberships = { 未开通: raw(0), 试用: raw(2, 20), 试用将到期: raw(2, 3), 试用已到期: raw(2, -3), 有效: raw(1, 300), 将到期: raw(1, 3), 已到期: raw(1, -3), 地区试用: raw(2, 20, 1), 地区试用将到期: raw(2, 3, 1) }

/**
 * `answer` belongs to the look, which one inStates call shares among its states, so memberships
 * need a call each. The closing map sets 'page' before the spread, so an entry's own `on` would
 * win.
 */
export const member: Show[] = [
  ...inStates(UnLogin, '未登录', { '': {} }),
  ...inStates(PermissionPopup, '开通会员', { '': {} }, { steps: { 打开: (_, popup) => popup.show() } }),
  ...Object.entries(memberships).flatMap(([state, answer]) => inStates(MemberPay, '会员', { [state]: { kinds: '0' } }, { answer })),
  ...inStates(MemberPay, '会员', { 越南站: { kinds: '5' } }),
].map(show => ({ on: 'page', ...show }))
