import { measured } from '@/utils/records'

type Figure = number | string

/** A deal with a buyer overseas. */
export interface Deal {
  fixtureDate: string
  tradeName: string
  modelName?: string | null
  manufacturerName?: string | null
  quantity: Figure
  /** 0 kilograms, 1 tonnes. */
  quantityUnit: Figure | null
  /** Yuan. */
  price: Figure
}

/** What a buyer overseas asks for. */
export interface Inquiry {
  id: Figure
  source: Figure
  productName: string
  deliveryTerms: string
  destinationPort: string
  /** 0: by weight; otherwise `quantity` counts containers. */
  freightType: Figure | null
  quantity: Figure
  /** Feet, 10 standing for 20 and 20 for 40. */
  cupboardSize?: Figure | null
  time: string
}

/** What a factory in Vietnam looks for. */
export interface SourcingLead {
  id: Figure
  tradeName: string
  modelName?: string | null
  manufacturerName?: string | null
  /** What it makes. */
  applicationArea?: string | null
  monthDemand?: string | null
  provinceName: string
  time: string
}

export interface ServiceOverseas {
  vietnamSalesRecord?: Deal[] | null
  inquiryPrice?: Inquiry[] | null
  vietnamMaterialInfo?: SourcingLead[] | null
}

const units: Record<string, string> = { 0: '公斤', 1: '吨' }
export const unitOf = ({ quantityUnit }: Pick<Deal, 'quantityUnit'>) => units[String(quantityUnit)] ?? ''

const containers: Record<string, string> = { 10: '20尺柜', 20: '40尺柜' }
export const amountOf = ({ freightType, quantity, cupboardSize }: Pick<Inquiry, 'freightType' | 'quantity' | 'cupboardSize'>) =>
  String(freightType) === '0' ? measured(quantity, '公吨', '--') : measured(quantity, `个柜 ${containers[String(cupboardSize)] ?? '40尺高柜'}`, '--')

export const demandOf = ({ monthDemand }: Pick<SourcingLead, 'monthDemand'>) => !monthDemand?.trim() || monthDemand === '0吨' ? '--' : monthDemand

export const inPairs = <T>(list: readonly T[]) => Array.from({ length: Math.ceil(list.length / 2) }, (_, at) => list.slice(at * 2, at * 2 + 2))
