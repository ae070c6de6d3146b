import { Failure } from '@/core/failure'

type Colour = 'red' | 'green' | 'blue'
type Code = number | string | null | undefined
export type OrderKind = 'spot' | 'presale' | 'lead'

/** True when a code is one of `wanted`. Servers send codes as numbers or as texts. */
export const isOneOf = (code: Code, ...wanted: number[]) => wanted.some(one => String(one) === String(code))

export const spotStatus = { unpaid: 1, paid: 2, cancelled: 3, freightOpen: 4 } as const
export const presaleStatus = { depositDue: 0, cancelled: 1, balanceDue: 2, paid: 3 } as const
/** "agreed" and "declined" are the agent's answer to an invitation; the member pays after that. */
export const leadStatus = {
  unpaid: 0, paid: 1, cancelled: 2, paymentFailed: 3, closed: 4, done: 5, inReview: 6, agreedUnpaid: 7, declined: 8, visited: 9, agreedPaid: 10,
} as const

/** Waits for the order as it is `now`. Fails if another phone has paid or cancelled it since it was `shown`: it must not be paid twice. */
export async function unchanged<T extends { status: Code }>(shown: T, now: Promise<T>) {
  const order = await now
  if (String(order.status) !== String(shown.status)) throw new Failure('订单状态已变化，请核对后再付款')
  return order
}

interface Statuses { [code: string]: [text: string, colour: Colour], other: [text: string, colour: Colour] }
const statuses: Record<OrderKind, Statuses> = {
  spot: { [spotStatus.unpaid]: ['待付款', 'blue'], [spotStatus.paid]: ['已付款', 'green'], [spotStatus.cancelled]: ['已取消', 'red'], other: ['费用待确认', 'blue'] },
  presale: { [presaleStatus.depositDue]: ['待付定金', 'red'], [presaleStatus.cancelled]: ['已取消', 'red'], [presaleStatus.balanceDue]: ['待付尾款', 'red'], other: ['已付款', 'blue'] },
  lead: {
    [leadStatus.unpaid]: ['待付款', 'red'],
    [leadStatus.paid]: ['已付款', 'green'],
    [leadStatus.cancelled]: ['已取消', 'red'],
    [leadStatus.paymentFailed]: ['支付不成功', 'red'],
    [leadStatus.closed]: ['已关闭', 'red'],
    [leadStatus.inReview]: ['待审核', 'blue'],
    [leadStatus.agreedUnpaid]: ['待付款(已同意)', 'red'],
    [leadStatus.declined]: ['已拒绝', 'red'],
    [leadStatus.agreedPaid]: ['已付款(已同意)', 'blue'],
    other: ['已完成', 'green'],
  },
}
export const statusOf = (kind: OrderKind, status: Code) => statuses[kind][String(status)] ?? statuses[kind].other

export type Stage = 'waiting' | 'done' | 'cancelled'
const stages: Record<'spot' | 'presale', Record<string, Stage>> = {
  spot: { [spotStatus.unpaid]: 'waiting', [spotStatus.freightOpen]: 'waiting', [spotStatus.paid]: 'done' },
  presale: { [presaleStatus.depositDue]: 'waiting', [presaleStatus.balanceDue]: 'waiting', [presaleStatus.paid]: 'done' },
}
/** The stage of an order that its page shows. */
export const stageOf = (kind: 'spot' | 'presale', status: Code): Stage => stages[kind][String(status)] ?? 'cancelled'
