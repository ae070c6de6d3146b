import type { ProductRecord } from '@/component/product/useProduct'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'

type Figure = number | string | null

export interface RelatedBatch {
  id: number | string
  pic?: string
  tradeName: string
  modelName: string
  manufacturerName: string
  supplierName?: string
  /** Yuan a kilogram. */
  price?: Figure
  marketPrice?: Figure
  discount?: Figure
}

export interface IdleBatch extends Omit<ProductRecord, 'pics'> {
  pic?: string[]
  price?: Figure
  marketPrice?: Figure
  discount?: Figure
  color?: string
  /** Kilograms. */
  quantity?: Figure
  quantitySold?: Figure
  dateTime?: string
  packageStandard?: string
  packingMaterial?: string
  deliveryTime?: string
  provinceName?: string
  cityName?: string
  areaName?: string
  /** 1, or the address of the certificate. */
  cert?: Figure
  /** 1: between companies, with a 13% VAT invoice. */
  ptype?: number
  productDesc?: string
  other?: RelatedBatch[]
}
export const getIdleBatch = (id: string) => gateway.get<IdleBatch>(pathTo`/portal/daizhiPrice/m/getDetails/${id}`)
