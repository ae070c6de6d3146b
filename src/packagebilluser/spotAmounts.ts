import { sum } from '@/utils/decimals'
import type { SpotOrder } from './api/spotOrders'
import { isOneOf } from './orderStatus'

const open = '费用待定'
const isAmount = (value: unknown): value is number | string => value != null && value !== '' && Number.isFinite(Number(value))

/** An amount of money with its sign; "--" where none came. */
export const money = (value: unknown) => isAmount(value) ? `￥${value}` : '--'
export const added = (...values: unknown[]) => values.every(isAmount) ? sum(...values) : null

type Priced = Pick<SpotOrder, 'totalPrice' | 'freight' | 'shippingMethod'>

/** What an order costs. While the supplier hasn't named the freight of goods to be delivered, the sum is open. */
export function spotAmounts({ totalPrice, freight, shippingMethod }: Priced) {
  const carriage = Number(freight) || 0
  const isOpen = carriage === 0 && isOneOf(shippingMethod, 2)
  const total = added(totalPrice, carriage)
  return {
    isOpen,
    freight: isOpen ? open : money(carriage),
    total: isOpen ? open : money(total),
    /** As the transfer page is told. */
    due: isOpen ? open : total === null ? '--' : `${total}元`,
  }
}
