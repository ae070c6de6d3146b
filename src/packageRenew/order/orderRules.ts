import type { MemberOrder } from '../api/memberOrders'

/** Where an order stands, and what its page says of that. */
const states = {
  due: { name: '待付款', icon: 'i-tabler-clock text-#b36b00' },
  paid: { name: '已付款', icon: 'i-tabler-circle-check-filled text-down' },
  cancelled: { name: '已取消', icon: 'i-tabler-circle-x-filled text-up' },
  other: { name: '处理中', icon: 'i-tabler-progress text-muted' },
}
export type State = keyof typeof states

const codes: Record<number, State> = { 0: 'due', 1: 'paid', 2: 'cancelled', 4: 'cancelled' }
export const stateOf = ({ orderStatus }: Pick<MemberOrder, 'orderStatus'>): State => codes[orderStatus] ?? 'other'
export const stateLooks = (order: MemberOrder) => states[stateOf(order)]

export const methodName = ({ method }: Pick<MemberOrder, 'method'>) => Number(method) === 0 ? '开通' : '续费'
export const unitOf = ({ numberOfType }: Pick<MemberOrder, 'numberOfType'>) => ['天', '个月'][numberOfType] ?? '年'
/** As 开通（12个月）. */
export const serviceText = (order: MemberOrder) => `${methodName(order)}（${order.serviceMonth}${unitOf(order)}）`

export type Deed = 'call' | 'cancel' | 'readContract' | 'askForPaper' | 'addInvoice' | 'showInvoice' | 'pay'

const buttons: { deed: Deed, text: string, when: (state: State, order: MemberOrder) => boolean }[] = [
  { deed: 'call', text: '联系客服', when: state => state === 'paid' },
  { deed: 'cancel', text: '取消订单', when: state => state === 'due' },
  { deed: 'readContract', text: '查看合同', when: (state, order) => state === 'paid' && Number(order.contractStatus) === 1 },
  { deed: 'askForPaper', text: '申请纸质合同', when: state => state === 'paid' },
  { deed: 'addInvoice', text: '申请开票', when: (_, { invoice }) => Number(invoice) === 0 },
  { deed: 'showInvoice', text: '查看发票', when: (_, { invoice, issueAnInvoice }) => Number(invoice) === 1 && Number(issueAnInvoice) === 0 },
  { deed: 'pay', text: '付款', when: state => state === 'due' },
]

/** What can be done with an order. */
export function buttonsOf(order: MemberOrder) {
  const state = stateOf(order)
  return state === 'due' || state === 'paid' ? buttons.filter(({ when }) => when(state, order)) : []
}
