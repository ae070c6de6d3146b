import type { PresaleOrder } from './api/presaleOrders'
import { isOneOf, presaleStatus } from './orderStatus'

const currency = ({ tradeType }: Pick<PresaleOrder, 'tradeType'>) => isOneOf(tradeType, 0) ? '元' : '美元'
/** "--" where no amount came. */
export const amount = (order: PresaleOrder, field: 'earnestMoney' | 'balancePayment' | 'totalMoney' | 'unitPrice') => `${order[field] ?? '--'}${currency(order)}`

/** What is to be paid next. `buyway` is what guarantees the deal to the seller, where that sets a deadline for this payment. */
export function nextPayment(order: PresaleOrder) {
  if (isOneOf(order.status, presaleStatus.depositDue)) return { name: '定金', price: amount(order, 'earnestMoney'), buyway: 1 }
  if (isOneOf(order.status, presaleStatus.balanceDue)) return { name: '尾款', price: amount(order, 'balancePayment'), buyway: isOneOf(order.deliveryGuarantee, 0) ? 0 : undefined }
}

/** What the member can do with an order: the supplier names the delivery time, the buyer pays or cancels. */
export function presaleActions(order: PresaleOrder, onItsPage = false) {
  const isSupplier = isOneOf(order.type, 1)
  const isCancelled = isOneOf(order.status, presaleStatus.cancelled)
  const payment = nextPayment(order)
  return {
    setsDelivery: isSupplier && !isCancelled,
    cancels: !isSupplier && !isCancelled && !isOneOf(order.status, presaleStatus.paid),
    seesContract: onItsPage || !isCancelled,
    pays: isSupplier ? undefined : payment,
  }
}
