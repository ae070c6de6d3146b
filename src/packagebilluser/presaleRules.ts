import type { PresaleOrder } from './api/presaleOrders'
import { isOneOf, presaleStatus } from './orderStatus'

const currency = ({ tradeType }: Pick<PresaleOrder, 'tradeType'>) => isOneOf(tradeType, 0) ? '元' : '美元'
/** An amount with its currency; "--" when the server sends none. */
export const amount = (order: PresaleOrder, field: 'earnestMoney' | 'balancePayment' | 'totalMoney' | 'unitPrice') => `${order[field] ?? '--'}${currency(order)}`

/** The next payment of an order. `buyway` selects the deadline that is shown with it: 0 for earnest money, 1 for a deposit. */
export function nextPayment(order: PresaleOrder) {
  if (isOneOf(order.status, presaleStatus.depositDue)) return { name: '定金', price: amount(order, 'earnestMoney'), buyway: 1 }
  if (isOneOf(order.status, presaleStatus.balanceDue)) return { name: '尾款', price: amount(order, 'balancePayment'), buyway: isOneOf(order.deliveryGuarantee, 0) ? 0 : undefined }
}

/** Tells what the member can do with an order: the supplier sets the delivery time, the buyer pays or cancels. */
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
