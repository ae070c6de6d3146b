import { sum } from '@/utils/decimals'
import type { SpotOrder } from './api/spotOrders'
import { isOneOf } from './orderStatus'

const open = '费用待定'
const isAmount = (value: unknown): value is number | string => value != null && value !== '' && Number.isFinite(Number(value))

/** An amount with its currency sign; "--" when the server sends none. */
export const money = (value: unknown) => isAmount(value) ? `￥${value}` : '--'
export const added = (...values: unknown[]) => values.every(isAmount) ? sum(...values) : null

type Priced = Pick<SpotOrder, 'totalPrice' | 'freight' | 'shippingMethod'>

/** The amounts of an order. If the goods are delivered, they are open until the supplier has named the freight. */
export function spotAmounts({ totalPrice, freight, shippingMethod }: Priced) {
  const carriage = Number(freight) || 0
  const isOpen = carriage === 0 && isOneOf(shippingMethod, 2)
  const total = added(totalPrice, carriage)
  return {
    isOpen,
    freight: isOpen ? open : money(carriage),
    total: isOpen ? open : money(total),
    /** The amount due, for the page that explains the bank transfer. */
    due: isOpen ? open : total === null ? '--' : `${total}元`,
  }
}
