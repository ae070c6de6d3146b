import type { MarketId } from '@/component/product/quoteMarkets'
import type { SupplyListParams } from '@/component/product/grades'
import { aesFormBody } from '@/core/aesHelper'
import { newBaseUrl } from '@/core/endpointBases'
import { pathTo } from '@/core/path'
import { sessionlessForm } from '@/core/request'
import { olderGateway, requestNew } from '@/core/requestHelpers'
import { recordsOf } from '@/utils/records'

export interface QuoteListHead {
  todayReferenceValue?: number | null
  yestodayReferenceValue?: number | null
  totalSupply?: number | string | null
  /** The grade's group in the property database. */
  groupId?: number | string | null
}

type Id = number | string
type Flag = number

export interface SupplierQuote {
  id: Id
  userId: Id
  linkmanId: Id
  linkman: string
  mobilePhone: string
  supplierName: string
  /** The agent's logo, empty for none. */
  supplierLogo: string
  ifProxy: Flag
  price: number
  /** The price as it is shown. */
  price2: string
  /** The price before; 0 for a new quote. */
  yestodayPrice: number
  bill: '13%增值税发票' | '其它商业票据'
  /** Tonnes that are sold already. */
  turnover: number
  /** How old the quote is, in words. */
  updateTime: string
  dateTime: string
  quantity: number | string
  pack: string
  cityName: string
  areaName: string
  /** 1: can be picked up at the supplier's store. */
  selfDelivery: Flag
  shortNames?: string[] | null
  yearsOfRawMaterial: number
  sincerityGold: number
  flagshipStore: Flag
  /** 1: passed the on-site visit. */
  ifYc: Flag
  /** 1: promoted. */
  top: Flag
}

const paths: Record<MarketId, [head: string, list: string]> = {
  0: ['/portal/chinaPrice/getChinaPriceDetailsHeadApp', '/portal/chinaPrice/m/getChinaPriceDetailsListApp'],
  1: ['/portal/gnqhPrice/getGnqhPriceDetailsHeadApp', '/portal/gnqhPrice/getGnqhPriceDetailsListApp'],
  2: ['/portal/hkprice/getHkxhPriceDetailsHeadApp', '/portal/hkprice/getHkPriceDetailsListApp'],
  3: ['/portal/hkqhPrice/getHkqhPriceDetailsHeadApp', '/portal/hkqhPrice/getHkqhPriceDetailsListApp'],
}

const queryOf = ({ cityId, ifFupai, manufacturerId, modelId, tradeNameId, supplierName }: SupplyListParams, ptype?: number) =>
  ({ cityId, ifFupai, manufacturerId, modelId, tradeNameId, supplierName, ptype })

export const getQuoteHead = (market: MarketId, grade: SupplyListParams) =>
  olderGateway.post<QuoteListHead | null>(paths[market][0], queryOf(grade, grade.priceType))

/** All quotes of the grade, asked for without a login. */
export async function getQuotes(market: MarketId, grade: SupplyListParams) {
  const reply = await requestNew(newBaseUrl + paths[market][1], aesFormBody.data(queryOf(grade, grade.ptype)), 'POST', sessionlessForm())
  return recordsOf<SupplierQuote>(reply)
}

/** The films of a supplier's on-site visit. */
export const getVisitVideos = (userId: Id) => olderGateway.get<{ id: Id }[] | null>(pathTo`/portal/tencentvideo/getIfYcTencentVideo/${userId}`)
