import { marketOf, type PresaleOffer } from '@/component/trade/presale'
import { fixed, product, sum } from '@/utils/decimals'

/** Containers, as they were stepped or typed. */
export type Count = number | string

/** What secures the delivery. */
export const takesDeposit = ({ deliveryGuarantee }: PresaleOffer) => deliveryGuarantee == null || Number(deliveryGuarantee) !== 0
export const securityText = (offer: PresaleOffer, earnest = '诚意金') =>
  takesDeposit(offer) ? `定金 预付款比例${offer.advancePaymentRatio ?? 0}%` : earnest

/** What an order of so many containers comes to, in the offer's money. */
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
/** Where orders are limited, what is on offer limits them too. */
const mostOf = (offer: PresaleOffer) => Math.min(limitOf(offer), Number(offer.countersQuantity) || Infinity)

/** Why so many can't be ordered; empty when they can, as far as the app knows. */
export const countFault = (offer: PresaleOffer, count: Count) => Number(count) > limitOf(offer) ? `最多可采购${mostOf(offer)}个柜` : ''

/** One container more or less, or what stands in the way. */
export function stepped(offer: PresaleOffer, count: Count, by: 1 | -1): { count: Count, fault?: string } {
  if (by < 0) return { count: Number(count) > 1 ? sum(count, -1) : count }
  const isFree = limitOf(offer) === Infinity || Number(count) < mostOf(offer)
  return isFree ? { count: sum(count, 1) } : { count, fault: `最多可采购${mostOf(offer)}个柜` }
}
