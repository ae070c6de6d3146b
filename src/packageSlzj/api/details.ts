import type { AuthDocument } from '@/component/product/auths/api'
import type { ProductRecord } from '@/component/product/useProduct'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'

type Figure = number | string | null
interface Place { provinceName?: string, cityName?: string, areaName?: string }

export interface Additive extends ProductRecord, Place {
  productPicture?: string[]
  /** Yuan a kilogram. */
  price?: Figure
  materialBehaviors?: string[]
  applicationAreas?: string[]
  /** -1: none. */
  packingSize?: string | number
  /** Empty: the page shows neither place nor invoice. */
  place?: string
  /** 1: 13% VAT invoice. */
  mercantileBill?: number
  /** Kilograms. */
  trialQuantity?: Figure
  /** The address of a picture. */
  report?: string
  dateTime?: string
  storageRequirements?: string
  environmental?: string
  molecularFormula?: string
  molecularWeight?: string
  componentContent?: string
  physicalProperties?: string
  addQuantityDescription?: string
  referToTheFormula?: string
  rests?: string
}

export interface Related {
  id: number | string
  /** 0: a masterbatch. */
  adjuvantType: number
  productPicture?: string
  typeName?: string
  modelName?: string
  applicablePlastic?: string
  color?: string
  colorCustomization?: number
  manufacturerName?: string
  price?: Figure
  updateTime?: string
}

export interface Masterbatch extends ProductRecord, Place {
  typeName?: string
  applicablePlastic?: string
  color?: string
  /** Other than 0: colours are made to order. */
  colorCustomization?: number
  productPictures?: string[]
  video?: { videoUrl: string, coverPicture?: string } | '' | null
  price?: Figure
  /** 1: 13% VAT invoice. */
  ptype?: number
  productFeatures?: string
  /** Separated by commas. */
  materialBehavior?: string
  applicationArea?: string
  trialQuantity?: Figure
  updateTime?: string
  carrier?: string
  pigment?: string
  pigmentContent?: Figure
  packingSpecification?: string
  /** The address of a picture. */
  physicalProperty?: string
  additiveAmount?: string
  storageRequirement?: string
  shelfLife?: string
  dangerousChemical?: string
  meltIndex?: Figure
  density?: Figure
  dispersion?: string
  colorLValue?: Figure
  colorAValue?: Figure
  colorBValue?: Figure
  auths?: AuthDocument[]
  description?: string
  otherRecommendations?: Related[]
}

export const getAdditive = (id: string) => gateway.get<Additive>(pathTo`/portal/adjuvant/getAdjuvantDetailsApp/${id}`)
export const getMasterbatch = (id: string) => gateway.get<Masterbatch>(pathTo`/portal/masterbatch/m/getDetails/${id}`)
