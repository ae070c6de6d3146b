import { gateway } from '@/core/request'
import type { Figure } from '@/utils/numberFormat'

type Id = number | string

/** The price of a quote, with the grade that it is for. */
export interface QuotedPrice {
  tradeNameId: Id
  manufacturerId: Id
  modelId: Id
  cityId?: Id
  /** 1: second-grade goods. */
  ifFupai: Id
  /** 1: with a 13% VAT invoice. */
  ptype: Id
  price: Figure
}

interface Named { tradeName: string, manufacturerName: string, modelName: string, cityName: string }

/** How a price compares with the service's reference price. */
export interface PriceCheck extends Omit<QuotedPrice, 'price' | 'ptype'>, Named {
  /** 0: within the reference range. */
  status: Id
  priceDiffDesc: string
  /** HTML; its links lead to `{feedback}`, `{onlineService}` or a telephone number. */
  suggestionMsg: string
}

/** A member's opinion of a reference price, in yuan a tonne with VAT. */
export interface PriceFeedback extends Partial<Omit<PriceCheck, 'status' | 'priceDiffDesc' | 'suggestionMsg'>> {
  /** "1": it is too high, "2": too low. */
  priceStatus: string
  minPriceInclTax: number
  maxPriceInclTax: number
}

export const checkPrice = ({ cityId, ifFupai, manufacturerId, modelId, price, ptype, tradeNameId }: QuotedPrice) =>
  gateway.post<PriceCheck>('/member/referencePrice/checkPrice', { cityId, ifFupai, manufacturerId, modelId, price, ptype, tradeNameId })
export const sendFeedback = (feedback: PriceFeedback) => gateway.post<unknown>('/member/referencePriceFeedback/add', feedback)
