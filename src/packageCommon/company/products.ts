import { type ProductKind, productKinds } from '@/component/product/productKinds'
import { quoteMarkets } from '@/component/product/quoteMarkets'
import { openPage } from '@/core/route'
import { toNumber } from '@/utils/numberFormat'
import { shopKinds } from './kinds'

export interface ShopProduct {
  id: number | string
  /** 0 to 3: raw material by its market; 4 modified, 5 recycled, 6 additive, 7 masterbatch. */
  type: number
  pic?: string | null
  tradeName?: string
  manufacturerName?: string
  modelName?: string
  price?: number | string | null
  materialBehavior?: string | string[] | null
  applicationArea?: string | string[] | null
  /** 1: second-grade. */
  ifFupai?: number
  /** 1: with an invoice. */
  ptype?: number
  /** 0: loose, otherwise in containers. */
  shipmentType?: number | string | null
  quantity?: number
  turnover?: number
  provinceName?: string
  cityName?: string
  areaName?: string
  shortNames?: string[] | null
  /** 1: the buyer can collect it. */
  selfDelivery?: number
  deliveryTime?: string
  /** The international grades that a modified plastic is comparable to. */
  compares?: Pick<ShopProduct, 'tradeName' | 'manufacturerName' | 'modelName'>[] | null
  impact?: string | null
  stretch?: string | null
  color?: string | null
  colorCustomization?: number
}

/** The words of a text with commas between them; a list stays as it is. */
export const listed = (words?: string | string[] | null) => (Array.isArray(words) ? words : String(words ?? '').split(',')).filter(Boolean)
const slashed = (...words: unknown[]) => words.filter(Boolean).join('/')
const marketOf = ({ type }: ShopProduct) => quoteMarkets[Number(type)]
/** The kind of a product. Unknown types count as raw materials. */
const kindOf = ({ type }: ShopProduct) => (Number(type) - 3 in shopKinds ? Math.max(0, Number(type) - 3) : 0) as ProductKind
export const isRawMaterial = (product: ShopProduct) => kindOf(product) === 0

export const kindName = (product: ShopProduct) => shopKinds[kindOf(product)].name
export const gradeName = ({ tradeName, manufacturerName, modelName }: Pick<ShopProduct, 'tradeName' | 'manufacturerName' | 'modelName'>) => slashed(tradeName, manufacturerName, modelName)

export const openProduct = (product: ShopProduct) =>
  openPage(productKinds[kindOf(product)].detail, { id: product.id, typeId: isRawMaterial(product) ? product.type : undefined })

/** The title of a product. Only raw materials name their producer: everything else is the shop's own. */
export function productTitle(product: ShopProduct) {
  if (isRawMaterial(product)) return gradeName(product) + (Number(product.ifFupai) === 1 ? ' (2)' : '')
  const { type, tradeName, modelName, color, colorCustomization } = product
  return slashed(tradeName, modelName, Number(type) === 7 && color, Number(colorCustomization) === 1 && '可定制颜色')
}

/** The price and its unit. */
export function productPrice(product: ShopProduct): [string, string] {
  if (!toNumber(product.price)) return ['面议', '']
  return [String(product.price), marketOf(product)?.mainland === false ? '美元/吨' : productKinds[kindOf(product)].unit]
}

export const productTags = ({ materialBehavior, applicationArea }: ShopProduct) =>
  [materialBehavior, applicationArea].flatMap(words => listed(words).slice(0, 3))

/** The measured strengths of a recycled plastic. */
export const strengths = ({ impact, stretch }: ShopProduct) => [impact && `冲击强度：${impact}`, stretch && `拉伸强度：${stretch}`].filter(Boolean) as string[]

/** The lines on a raw material's quantity, place and delivery. */
export function stockLines(product: ShopProduct) {
  const { shipmentType, quantity, turnover, provinceName, cityName, areaName, shortNames, selfDelivery, deliveryTime, type } = product
  const arrives = { 1: '交货', 3: '到港' }[type]
  return {
    amount: [String(shipmentType) === '0' ? '散货' : '柜货', quantity != null && `供应量：${quantity}吨`, Number(turnover) > 0 && `成交量：${turnover}吨`].filter(Boolean),
    place: [[provinceName, cityName, areaName].filter(Boolean).join(''), listed(shortNames).join(' ')].filter(Boolean),
    delivery: [Number(selfDelivery) === 1 && '门店自提', arrives && deliveryTime && `${deliveryTime}${arrives}`].filter(Boolean),
  }
}
/** True for goods in stock, false for goods that are still to arrive. */
export const isSpot = ({ type }: ShopProduct) => Number(type) % 2 === 0
