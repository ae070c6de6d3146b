import { said } from '@/component/product/facts'
import type { GradeRecord } from '@/component/product/grades'
import type { MarketAsked } from '@/component/trade/useMarket'
import { pathTo } from '@/core/path'
import { gateway, type PageReply } from '@/core/request'
import { joined } from '@/utils/joined'
import type { Figure } from '@/utils/numberFormat'
import { recordsOf } from '@/utils/records'

type Id = number | string

/** The price of a kilogram for orders from `startCount` to below `endCount` kilograms. An `endCount` of 0 or less means no limit. */
export interface PriceTier { startCount: number, endCount: number, finalPrice: number }

/** A parcel of one grade that a supplier sells from stock, by the kilogram in whole packages. */
export interface SpotListing {
  id: Id
  pmId: Id
  pmName: string
  zzId: Id
  zzName: string
  xhId: Id
  xhName: string
  hit?: Figure
  /** Kilograms on offer. */
  count: number
  /** The list price of a kilogram. */
  totalPrice: Figure
  smallOrderPriceVOS?: PriceTier[] | null
  /** Like 25KG/包. */
  packageStandard?: string | null
  warehouseShortName?: string | null
  warehouseArea?: string | null
  province?: string | null
  city?: string | null
  area?: string | null
  pic?: string | null
  /** Whether bills of exchange are taken, and which. */
  bill?: string | null
  /** 1: the producer's certificate comes with the goods. */
  hasCoa?: number
  phId?: Id
  /** The platform's surcharge a kilogram. */
  vellAddPrice?: Figure
}

export interface TradeName { pmId: Id, pmName: string }
export interface Producer { zzId: Id, zzName: string }
export interface MarketLists { pmList?: TradeName[] | null, zzList?: Producer[] | null }
/** The names chosen in the filter drawer. */
export interface MarketChoice { pmName?: string, zzName?: string }
export interface Deal { name: string, orderCount: Figure, price: Figure }
export interface DealTotals { orderCount: Figure, productCount: Figure, total_price: Figure }

export const gradeOf = ({ pmId, pmName, zzId, zzName, xhId, xhName }: SpotListing): GradeRecord =>
  ({ tradeNameId: pmId, tradeName: pmName, manufacturerId: zzId, manufacturerName: zzName, modelId: xhId, modelName: xhName })

export function deliveryPlace({ warehouseShortName, warehouseArea, province, city, area }: SpotListing) {
  if (!warehouseShortName) return joined(province, city, area)
  return warehouseArea ? `${warehouseShortName} (${warehouseArea})` : warehouseShortName
}
export const certificateFact = ({ hasCoa }: SpotListing) => said('原厂质量检验证书', Number(hasCoa) === 1 ? '提供' : '不提供')

/** `ids`: the ids of the trade names and producers, by name. */
export async function getListings(
  { keyword: key, chosen: { pmName = '', zzName = '' }, sort: orderCol }: MarketAsked<MarketChoice>,
  ids: Map<string, Id>,
  currentPage: number,
  size: number,
): Promise<PageReply<SpotListing> & MarketLists> {
  const reply = await gateway.post<{ smallOrderVOPage?: PageReply<SpotListing> | null } & MarketLists | null>('/portal/smallOrder/getListForNoLimit', {
    orderCol, currentPage, size, pmId: ids.get(pmName) ?? '', pmName, zzId: ids.get(zzName) ?? '', zzName, key,
  })
  const page = reply?.smallOrderVOPage
  return { records: recordsOf<SpotListing>(page), total: page?.total ?? 0, pmList: reply?.pmList ?? [], zzList: reply?.zzList ?? [] }
}

export const getLatestDeals = () => gateway.get<Deal[] | null>('/portal/smallOrderForm/newestFiveItem')
export const getDealTotals = async () => (await gateway.get<DealTotals[] | null>('/portal/smallOrderForm/statisticOrderInfo'))?.[0]

export const getListing = async (id: Id) =>
  (await gateway.get<{ smallOrderVO?: SpotListing | null } | null>(pathTo`/portal/smallOrder/getById/${id}`))?.smallOrderVO
export const isTradingOpen = async () => Number(await gateway.get('/portal/smallOrderForm/isWorkDateTime')) === 1
