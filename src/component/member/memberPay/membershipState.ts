import { worded } from '@/core/worded'
import { formatTime, serverInstant } from '@/utils/dates'
import type { MemberInfo } from '../memberInfo'
import { membership, type MembershipKind, membershipKinds } from '../membershipKinds'

type MembershipState = 'notOpen' | 'trial' | 'trialExpiring' | 'trialExpired' | 'active' | 'expiring' | 'expired'

interface MembershipBanner {
  status: MembershipState
  kindsName: string
  /** Whole days to the end; below 0 when it has passed and the server hasn't noticed. */
  endTime?: number
  endTimeStr: string
  /** Never below 0. */
  remainDays: number
  /** "0" opens a membership, "1" renews one. */
  payTag: '0' | '1'
  payBtnText: string
  isEastChinaTrial: boolean
}

const trial = ['0', '开通正式会员'] as const
const buttons: Record<MembershipState, readonly ['0' | '1', string]> = {
  notOpen: ['0', '立即开通'],
  trial,
  trialExpiring: trial,
  trialExpired: trial,
  active: ['1', '查看权益'],
  expiring: ['1', '立即续费'],
  expired: ['1', '立即续费'],
}

export const isStation = (kind: MembershipKind) => kind === '4' || kind === '5'

/** The state of a member's membership of one kind, on the day of `now`; undefined if the server doesn't tell. */
export function membershipBanner(member: MemberInfo, kind: MembershipKind, now = new Date()): MembershipBanner | undefined {
  const { permission, endTime: end, expired } = membership(member, kind)
  const endTime = end && (permission === 1 || permission === 2) ? daysUntil(end, now) : undefined
  const isEastChinaTrial = kind === '0' && Number(member.eastChinaPermission) === 1
  const status = stateOf(isEastChinaTrial ? 2 : permission, expired, endTime !== undefined && endTime <= 7)
  if (!status) return

  const [payTag, payBtnText] = buttons[status]
  return {
    status,
    kindsName: membershipKinds[kind].name,
    endTime,
    endTimeStr: dateInWords(end),
    remainDays: Math.max(0, endTime || 0),
    payTag,
    payBtnText: isStation(kind) ? '联系客服' : payBtnText,
    isEastChinaTrial,
  }
}

function stateOf(permission: number | undefined, expired: boolean, soon: boolean): MembershipState | undefined {
  if (expired) return permission === 2 ? 'trialExpired' : 'expired'
  if (permission === 0) return 'notOpen'
  if (permission === 1) return soon ? 'expiring' : 'active'
  if (permission === 2) return soon ? 'trialExpiring' : 'trial'
}

/** Whole days from the start of today to a "YYYY-MM-DD", with or without a time. Counted in China's time, where clocks never change. */
export const daysUntil = (end: string, now = new Date()) =>
  Math.trunc((serverInstant(end) - serverInstant(formatTime(now))) / 86_400_000)

function dateInWords(end: string) {
  const [year, month, day, ...more] = end.split(' ')[0]!.split('-')
  return day && !more.length ? `${Number(year)}年${Number(month)}月${Number(day)}日` : end
}

/** The banner's sentence in pieces; every second one stands out. */
export function membershipSentence({ status, kindsName: name, endTime, endTimeStr, isEastChinaTrial }: MembershipBanner): (string | number | undefined)[] {
  const member = worded`${name}会员`
  const hidden = '东莞、佛山、惠州、深圳、广州的供应信息暂不参与前台搜索展示，开通正式会员可获得全国展示权限。'
  const eastChina = {
    trial: ['您正在试用', member, `，${hidden}`],
    trialExpiring: ['您的', name, '会员试用还有', endTime, `天到期，${hidden}`],
    trialExpired: ['您的', name, '会员试用已到期。开通正式会员后可恢复会员权益及全国展示权限。'],
  }
  const sentences = {
    notOpen: ['您尚未开通', member, '，开通后可获得供应信息优先展示等权益。'],
    trial: ['您正在试用', member, '，开通正式会员可持续享受供应信息优先展示等权益。'],
    trialExpiring: ['您的', member, '试用即将到期，正式开通后可继续享受会员权益。'],
    trialExpired: ['您的', member, '试用已结束，正式开通后即可恢复会员权益。'],
    active: [`${member}有效期至`, endTimeStr, '。'],
    expiring: ['您的', member, ' ', endTime, '天后到期，有效期至', endTimeStr, '，请及时续费。'],
    expired: ['您的', member, '已到期，续费后即可恢复会员权益。'],
  }
  return { ...sentences, ...isEastChinaTrial && eastChina }[status]
}
