import type { PropertyClass } from '@/component/product/properties'
import type { ProductRecord } from '@/component/product/useProduct'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'

type Figure = number | string | null

export interface Report { name: string, url: string }
export interface RecycledPlastic extends ProductRecord {
  title?: string
  /** Yuan a tonne; 0: negotiable. */
  price?: Figure
  /** Tonnes. */
  quantity?: Figure
  /** 0: without a test report. */
  hasRzCount?: Figure
  /** 0: the seller's own reports, 1: those of `hzCompanyName`. */
  priceSource?: Figure
  hzCompanyName?: string
  updateTime?: string
  /** Key properties, separated by blanks. */
  keyPhysical?: string
  picture?: string[]
  color?: string
  grade?: string
  materialBehaviors?: string[]
  applicationAreas?: string[]
  /** Kilograms for a trial. */
  trial?: Figure
  provinceName?: string
  cityName?: string
  areaName?: string
  authentications?: Report[]
  /** Above 0: has property data. */
  physicalProperty?: Figure
  productDesc?: string
}

export const getRecycledPlastic = (id: string) => gateway.get<RecycledPlastic>(pathTo`/portal/gxtjPrice/getRebirthDetailsApp/${id}`)
export const getProperties = (id: number | string) => gateway.get<PropertyClass[]>(pathTo`/portal/physicalProperty/rebirthData/getDetails/${id}`)
