import type { MemberOrder } from '../api/memberOrders'
import { durationText, methodName } from '../services'

/** An order that isn't paid in time lapses. */
export const memberOrderStatus = { unpaid: 0, paid: 1, cancelled: 2, lapsed: 4 } as const
const stages = {
  [memberOrderStatus.unpaid]: 'waiting',
  [memberOrderStatus.paid]: 'done',
  [memberOrderStatus.cancelled]: 'cancelled',
  [memberOrderStatus.lapsed]: 'cancelled',
} as const
type Stage = (typeof stages)[keyof typeof stages] | 'other'
export const stageOf = ({ orderStatus }: Pick<MemberOrder, 'orderStatus'>): Stage => stages[orderStatus as keyof typeof stages] ?? 'other'
export const stageNames: Record<Stage, string> = { waiting: '待付款', done: '已付款', cancelled: '已取消', other: '处理中' }

/** The service as a text, like 开通（12个月）. */
export function serviceText({ method, numberOfType, serviceMonth }: MemberOrder) {
  const duration = durationText({ numberOfType, numberTimeOfService: serviceMonth })
  return `${methodName(method)}${duration && `（${duration}）`}`
}

export type Deed = 'call' | 'cancel' | 'readContract' | 'askForPaper' | 'addInvoice' | 'showInvoice' | 'pay'

const buttons: { deed: Deed, text: string, when: (stage: Stage, order: MemberOrder) => boolean }[] = [
  { deed: 'call', text: '联系客服', when: stage => stage === 'done' },
  { deed: 'cancel', text: '取消订单', when: stage => stage === 'waiting' },
  { deed: 'readContract', text: '查看合同', when: (stage, order) => stage === 'done' && Number(order.contractStatus) === 1 },
  { deed: 'askForPaper', text: '申请纸质合同', when: stage => stage === 'done' },
  { deed: 'addInvoice', text: '申请开票', when: (_, { invoice }) => Number(invoice) === 0 },
  { deed: 'showInvoice', text: '查看发票', when: (_, { invoice, issueAnInvoice }) => Number(invoice) === 1 && Number(issueAnInvoice) === 0 },
  { deed: 'pay', text: '付款', when: stage => stage === 'waiting' },
]

/** The buttons of an order. */
export function buttonsOf(order: MemberOrder) {
  const stage = stageOf(order)
  return stage === 'waiting' || stage === 'done' ? buttons.filter(({ when }) => when(stage, order)) : []
}
