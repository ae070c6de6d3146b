import type { MemberInfo } from '@/component/member/memberInfo'
import { daysUntil } from '@/component/member/memberPay/membershipState'
import { membership } from '@/component/member/membershipKinds'

const inShop = '网店内展示'
const everywhere = '网店 + 平台公开供应列表'
const benefits = '了解会员权益 >>'
const more = '发布后可获得更多采购商查看和询盘机会'
const scopes = {
  none: { look: 'is-waiting', where: inShop, tip: '开通原料会员后，可同步展示至平台公开供应列表，获得更多曝光和询盘机会。', link: benefits },
  member: { look: 'is-passed', where: everywhere, tip: more, link: '' },
  trial: { look: 'is-passed', where: everywhere, tip: more, link: benefits },
  expired: { look: 'is-refused', where: inShop, tip: '原料会员已过期，续费后可恢复平台公开展示', link: '立即续费 >>' },
} as const

/** Tells where buyers find a supplier's quotes, by his membership. While that isn't known it counts as a trial. */
export function displayScope(member?: MemberInfo | null) {
  const { permission, expired, endTime } = membership(member ?? {}, '0')
  const standing = expired ? 'expired' : permission === 0 ? 'none' : permission === 1 ? 'member' : 'trial'
  return {
    ...scopes[standing],
    /** The query for the page of membership plans. */
    plans: { type: expired ? 1 : 0, kinds: 0, overday: expired && daysUntil(endTime) || 0 },
    done: `发布成功，${permission && !expired ? '已同步展示' : '已在网店内展示'}`,
  }
}
