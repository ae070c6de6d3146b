import { marketOf, type PresaleOffer } from '@/component/trade/presale'
import { fixed, product, sum } from '@/utils/decimals'

/** A number of containers, from the buttons or typed. */
export type Count = number | string

/** True when a deposit secures the delivery; otherwise the buyer's earnest money does. */
export const takesDeposit = ({ deliveryGuarantee }: PresaleOffer) => deliveryGuarantee == null || Number(deliveryGuarantee) !== 0
export const securityText = (offer: PresaleOffer, earnest = '诚意金') =>
  takesDeposit(offer) ? `定金 预付款比例${offer.advancePaymentRatio ?? 0}%` : earnest

/** The total and the deposit for so many containers, in the offer's currency. */
export function amountsOf(offer: PresaleOffer, count: Count) {
  const total = product(count, offer.containerWeight ?? 0, offer.quotePrice ?? 0) || 0
  return { total: String(total), deposit: fixed(product(total, offer.advancePaymentRatio ?? 0, 0.01) || 0) }
}

export function amountLines(offer: PresaleOffer, { total, deposit }: ReturnType<typeof amountsOf>) {
  const { money } = marketOf(offer)
  return [
    { label: '订单总价：', text: `${total}${money}` },
    { label: '定金：', text: takesDeposit(offer) ? `${deposit}${money}` : '诚意金保障，无需另付定金' },
  ]
}

const limitOf = ({ restrictionQuantity }: PresaleOffer) => Number(restrictionQuantity) || Infinity
/** The most containers in an order, for offers with a limit: never more than there are. */
const mostOf = (offer: PresaleOffer) => Math.min(limitOf(offer), Number(offer.countersQuantity) || Infinity)

/** Tells why so many containers can't be ordered; empty when the app knows no reason. */
export const countFault = (offer: PresaleOffer, count: Count) => Number(count) > limitOf(offer) ? `最多可采购${mostOf(offer)}个柜` : ''

/** The number after one container more or less. `fault`: why there can't be more. */
export function stepped(offer: PresaleOffer, count: Count, by: 1 | -1): { count: Count, fault?: string } {
  if (by < 0) return { count: Number(count) > 1 ? sum(count, -1) : count }
  const isFree = limitOf(offer) === Infinity || Number(count) < mostOf(offer)
  return isFree ? { count: sum(count, 1) } : { count, fault: `最多可采购${mostOf(offer)}个柜` }
}
