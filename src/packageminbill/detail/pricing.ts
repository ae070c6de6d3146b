import { fixed, product } from '@/utils/decimals'
import { recordsOf } from '@/utils/records'
import type { PriceTier, SpotListing } from '../api/spotMarket'

/** Kilograms; empty when the person has typed no digits. */
export type Quantity = number | ''

export const tiersOf = ({ smallOrderPriceVOS }: SpotListing) => recordsOf<PriceTier>(smallOrderPriceVOS)

/** The range of kilograms for which a tier holds, as a text. */
export function tierLabel({ startCount, endCount }: PriceTier) {
  if (startCount == null) return ''
  if (!(endCount > 0)) return `≥${startCount}KG`
  return Number(startCount) === 1 ? `${endCount}KG及以下` : `${startCount}-${endCount}KG`
}

/** The price of a kilogram before a quantity is chosen. */
export const firstPrice = (listing: SpotListing) => Number(tiersOf(listing)[0]?.finalPrice ?? listing.totalPrice)

/** The price of a kilogram for this quantity. If no tier covers it, the price `before` stays. */
export function unitPrice(listing: SpotListing, quantity: Quantity, before: number) {
  const count = Number(quantity)
  const tier = tiersOf(listing).filter(({ startCount, endCount }) => count >= startCount && (!(endCount > 0) || count < endCount)).at(-1)
  return tier ? Number(tier.finalPrice) : before
}

export const amountOf = (price: number, quantity: Quantity) => fixed(product(price, quantity || 0))

/** Kilograms in a package; 0 when the listing doesn't say. */
const packageSize = ({ packageStandard }: SpotListing) => Number.parseInt(packageStandard ?? '') || 0

/** The quantity after one package more or less, within what is on offer. */
export function stepped(listing: SpotListing, quantity: Quantity, by: 1 | -1): Quantity {
  const size = packageSize(listing)
  if (quantity === '') return quantity
  if (by > 0) return quantity < listing.count ? Math.min(quantity + size, listing.count) : quantity
  return quantity > size ? Math.max(quantity - size, size) : quantity
}

export function typedQuantity(text: string): Quantity {
  const digits = /^\s*(\d+)/.exec(text)?.[1]
  return digits ? Number(digits) : ''
}

/** The most kilograms that can be ordered in the app; more is negotiated. */
const most = 3000

/** Tells why a quantity can't be ordered. `many`: the spot desk takes such orders by phone. */
export function quantityFault(listing: SpotListing, quantity: Quantity): { text: string, many?: boolean } | undefined {
  if (quantity === 0) return { text: '请输入采购数量！' }
  if (Number(quantity) > listing.count) return { text: '采购数额超出供应量，请重新输入数额！' }
  if (Number(quantity) > most) return { text: '采购数量不能超过3000公斤，量大请联系客服。', many: true }
  const size = packageSize(listing)
  if (quantity === '' || !size || quantity % size) return { text: '请按照整包采购，输入的数量必须是最小包装标准倍数！' }
}
