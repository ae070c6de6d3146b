import { joined } from '@/utils/joined'
import { measured } from '@/utils/records'
import { type ProductKind, productKinds } from '../productKinds'

/** A product in the lists of the catalogues. */
export interface Product {
  id: number | string
  /** Modified plastics: 0 an offer with a price, 1 an entry of the library. */
  type?: number | string
  /** 1: promoted. */
  top?: number
  pic?: string
  tradeName?: string
  manufacturerName?: string
  modelName?: string
  title?: string
  typeName?: string
  color?: string
  applicablePlastic?: string
  colorCustomization?: number
  /** 1: holds recycled material, `pcrPercent` of it. */
  pcr?: number
  pcrPercent?: number | string
  price?: number | string
  /** 1: with an invoice. */
  ptype?: number
  /** Properties, as a text or as a list. */
  cltx?: string
  materialBehaviors?: string[] | string
  /** Uses, as a text or as a list. */
  cply?: string
  applicationAreas?: string[] | string
  supplierName?: string
  flagshipStore?: number
  /** 1: passed the on-site visit. */
  factoryEvaluation?: number
  /** Who had it tested; only for recycled plastic. */
  tested?: 'none' | 'seller' | 'other'
  updateTime?: string
  /** Names of older records. */
  pm_name?: string
  xh_name?: string
  zz_name?: string
}

/** The title in three parts. The middle one, the share of recycled material, stands out. */
export function productTitle(product: Product, kind: ProductKind): [string, string, string] {
  const { tradeName, manufacturerName, modelName, title, xh_name } = product
  if (kind === 4 && !xh_name) {
    return [joined(product.typeName, modelName, product.color, product.applicablePlastic, Number(product.colorCustomization) === 1 && '可定制颜色'), '', '']
  }
  const older = xh_name ? [product.pm_name, xh_name, product.zz_name, product.cply, product.cltx] : []
  const recycled = (kind === 1 || xh_name) && Number(product.pcr) === 1 ? measured(product.pcrPercent, '%PCR', 'PCR') : ''
  return [joined(...older, tradeName, kind === 2 && manufacturerName, modelName), recycled, title ?? '']
}

/** The price and its unit. */
export function productPrice({ price }: Product, kind: ProductKind): [string, string] {
  return !price || price === '面议' || Number(price) === 0 ? ['面议', ''] : [String(price), productKinds[kind].unit]
}

function listed(text?: string, list?: string[] | string) {
  const words = text || list || []
  return typeof words === 'string' ? words.split(',') : words
}

export const productTags = ({ cltx, materialBehaviors, cply, applicationAreas }: Product) =>
  [...listed(cltx, materialBehaviors).slice(0, 4), ...listed(cply, applicationAreas).slice(0, 3)].filter(Boolean)

/** The name of a product in usage records. */
export const productName = (product: Pick<Product, 'typeName' | 'color' | 'tradeName' | 'manufacturerName' | 'modelName'>, kind: ProductKind) =>
  (kind === 4 ? [product.typeName, product.modelName, product.color] : [product.tradeName, product.manufacturerName, product.modelName]).join('_')
