import { http } from '@/core/http'
import type { Figure } from '@/utils/numberFormat'
import { namedOf } from '@/utils/records'
import { quietly } from './indexes'

const root = '/portal/industryData/customsdata/m'

/** The choice of customs figures. */
export interface CustomsChoice {
  /** 1 import, 2 export. */
  customsType: number
  startTime: string
  endTime: string
  /** 0 stands for all. */
  tradeNameId: number
  tradingPartnerCode: number
}
interface Chosen extends CustomsChoice { range: number }
const bodyOf = ({ range: _, ...body }: Chosen) => body

export interface Named { id: number, name: string }

/** Reads names with their ids, which some servers send as texts. */
const numbered = (names: unknown) => namedOf<Named>(names).map(({ id, name }) => ({ id: Number(id), name }))

/** The varieties and the countries that have figures. */
export async function getCustomsNames(choice: Chosen) {
  const reply = await http.read<{ tradeNames?: Named[] | null, tradingPartners?: Named[] | null } | null>(`${root}/getParameter`, bodyOf(choice), quietly)
  return { varieties: numbered(reply?.tradeNames), partners: numbered(reply?.tradingPartners) }
}

/** The period's amount in 10,000 dollars, and changes in percent against the period before and a year ago. */
export type CustomsTotals = Partial<Record<'price' | 'quantityLinkRelative' | 'quantityYearOnYear' | 'priceLinkRelative' | 'priceYearOnYear', Figure>>
export const getCustomsTotals = (choice: Chosen) =>
  http.read<CustomsTotals | null>(`${root}/getStatistics`, { ...bodyOf(choice), metric: 0 }, quietly)

/** Tonnes and 10,000 dollars; changes in percent. */
export interface CustomsMonth {
  dateTime?: string | null
  quantity?: Figure
  price?: Figure
  lastMonthQuantity?: Figure
  linkRelative?: Figure
  yearOnYear?: Figure
}
/** The period's totals, in 10,000 tonnes and 10,000 dollars. */
export interface CustomsMonths { quantity?: Figure, price?: Figure, list?: CustomsMonth[] | null }
export const getCustomsMonths = (choice: Chosen & { metric?: number }) =>
  http.read<CustomsMonths | null>(`${root}/getCustomsDataList`, { ...bodyOf(choice), type: 0 }, quietly)

/** Tonnes, 10,000 dollars, percent of the whole, dollars a tonne. */
export interface CustomsPart { typeName?: string | null, quantity?: Figure, price?: Figure, proportion?: Figure, averagePrice?: Figure }
export interface CustomsParts { quantity?: Figure, list?: CustomsPart[] | null }
export const getCustomsParts = (choice: Chosen & { type: number, metric?: number }) =>
  http.read<CustomsParts | null>(`${root}/getCustomsDataList`, bodyOf(choice), quietly)
