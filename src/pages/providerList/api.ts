import type { SupplyListParams } from '@/component/product/grades'
import { aesFormBody } from '@/core/aesHelper'
import { pageLimit } from '@/core/appConstants'
import { gateway, type PageReply, sessionlessForm } from '@/core/request'
import { recordsOf, textsOf } from '@/utils/records'

/** A grade in a city with its suppliers, or an offer of modified plastic. */
export interface SearchRow extends SupplyListParams {
  id: number | string
  userId?: number | string
  /** 0 raw material, 1 modified plastic. */
  priceType?: number
  /** The id of the offer of modified plastic. */
  priceId?: number | string
  applicationAreas?: string[] | null
  materialBehaviors?: string[] | null
  indicators?: string[] | null
  supplierCount?: number
  sincerityGold?: number
  ifProxy?: number
  price?: number | string | null
  yesterdayPrice?: number | string | null
}

interface Region { region: string, cityNames?: string[] | null }

/** The options of the filters. */
export interface Offered {
  tradeName?: string[]
  manufacturer?: string[]
  cityNames?: Region[]
  /** Raw or modified. */
  priceTypeName?: string[]
  /** The markets, in the order of their ids. */
  typeName?: string[]
  materialBehaviors?: string[]
  applicationAreas?: string[]
}

/** The fields of a search, in the order that the server expects. An empty `…Start` or `…End` means no limit. */
const fields = [
  'applicationArea', 'cityName', 'currentPage', 'densityEnd', 'densityStart', 'hdtEnd', 'hdtStart', 'priceTypeName', 'isosbnEnd', 'isosbnStart',
  'keyword', 'manufacturerName', 'materialBehavior', 'size', 'tensileStrengthEnd', 'tensileStrengthStart', 'tradeName', 'typeId', 'mfrStart', 'mfrEnd',
] as const
export type QuoteSearch = Partial<Record<typeof fields[number], string | number>>

interface SearchReply extends Offered { page?: PageReply<SearchRow> | null, supplierCount?: number | string }

/** Searches the quotes; it needs no login. */
export async function searchQuotes(search: QuoteSearch) {
  const query = Object.fromEntries(fields.map(field => [field, search[field] ?? '']))
  const reply = await gateway.post<SearchReply | null>('/search/price/m/list', aesFormBody.data({ ...query, size: pageLimit }), sessionlessForm())
  const { page, supplierCount, cityNames, ...lists } = reply ?? {}
  return {
    records: page?.records ?? [],
    supplierCount,
    cityNames: recordsOf<Region>(cityNames).map(({ region, cityNames }): Region => ({ region, cityNames: textsOf(cityNames) })),
    tradeName: textsOf(lists.tradeName),
    manufacturer: textsOf(lists.manufacturer),
    priceTypeName: textsOf(lists.priceTypeName),
    typeName: textsOf(lists.typeName),
    materialBehaviors: textsOf(lists.materialBehaviors),
    applicationAreas: textsOf(lists.applicationAreas),
  }
}

/** The row that a supplier has paid for; empty when none has. */
export const getPromoted = (keyword: string) => gateway.post<SearchRow | null>('/search/price/getSearchPriceAd', { keyword })
