import type { Wanted } from '@/component/trade/inquiry'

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

/** An inquiry of a buyer overseas. */
export interface Inquiry extends Wanted {
  id: Figure
  source: Figure
  productName: string
  deliveryTerms: string
  destinationPort: string
  time: string
}

/** A purchase lead of a factory in Vietnam. */
export interface SourcingLead {
  id: Figure
  tradeName: string
  modelName?: string | null
  manufacturerName?: string | null
  /** The products that the factory makes. */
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

export const demandOf = ({ monthDemand }: Pick<SourcingLead, 'monthDemand'>) => !monthDemand?.trim() || monthDemand === '0吨' ? '--' : monthDemand

export const inPairs = <T>(list: readonly T[]) => Array.from({ length: Math.ceil(list.length / 2) }, (_, at) => list.slice(at * 2, at * 2 + 2))
