import type { QuoteMarket } from '@/component/product/quoteMarkets'
import { measured } from '@/utils/records'
import type { SupplierQuote } from './api'

/** A line with quantity, packing and place of delivery. */
export function quoteLine({ quantity, pack, cityName, areaName, selfDelivery, shortNames }: SupplierQuote, { weight, mainland }: QuoteMarket) {
  const facts = [measured(quantity, weight), pack, `${cityName ?? ''}${areaName && areaName !== '请选择' ? areaName : ''}`]
  if (mainland && Number(selfDelivery) === 1) facts.push('门店自提')
  if (mainland && shortNames?.length) facts.push(shortNames.join('/'))
  return facts.filter(Boolean).join('|')
}
