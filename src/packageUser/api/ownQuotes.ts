import type { MarketId } from '@/component/product/quoteMarkets'
import { Failure } from '@/core/failure'
import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import { gateway, type PageReply } from '@/core/request'
import type { Figure } from '@/utils/numberFormat'
import { recordsOf } from '@/utils/records'

type Id = number | string
interface Named { id: Id, name: string }

/** A warehouse from which the goods are delivered, and the places in it. */
export interface WareChoice { wareId: number, warechildIds: number[] }

/** A member's own quote as the servers keep it; each market uses what it needs. */
export interface OwnQuote {
  id: Id
  tradeNameId: Id
  tradeName: string
  manufacturerId: Id
  manufacturerName: string
  modelId: Id
  modelName: string
  /** 1: second-grade goods. */
  ifFupai: number
  /** 0 valid, 1 withdrawn, 2 expired. */
  status?: number
  price: Figure
  quantity: Figure
  /** Mainland stores: days, 1 to 14. Elsewhere: the last day, YYYY-MM-DD. */
  periodOfValidity: Figure
  /** 1: with a 13% VAT invoice. */
  ptype: number
  /** The quantity that is sold already. */
  turnover?: Figure
  minimumTradingVolume?: Figure
  /** 0: agrees with the reference price. */
  priceStatus?: number | string | null
  priceDiffDesc?: string | null
  shortName?: string | null
  leaguerLinkmanId: Id
  /** 0 none, 1 provided. */
  cert: number
  packageStandard: string
  packingMaterial: string
  /** 0 bulk, 1 in containers. */
  shipmentType: number
  /** 10: 20 feet, 20: 40 feet, 30: 40 feet high. */
  standardContainers?: number
  containerQuantity?: Figure
  /** Tonnes in each. */
  containerWeight?: Figure
  version?: number

  // On the mainland
  provinceId?: Id
  provinceName?: string
  cityId?: Id
  cityName?: string
  areaId?: Id
  areaName?: string
  /** 1: from a warehouse. */
  vellWarehouse?: number
  wareId?: Id | null
  wares?: WareChoice[] | null
  /** 1: can be picked up at the store. */
  selfDelivery?: number
  bankRegulation?: number
  /** In percent. */
  advancePayment?: number
  deliveryTime?: string

  // In Hong Kong
  placeOfDeliveryId?: Id
  placeOfDeliveryName?: string
  tailStorehouseDate?: string
  dateOfArrival?: string
  /** Days, also written 7天. */
  demurrageFreeTime?: Figure
  /** 0: the price includes the terminal handling charge. */
  thc?: number
  /** 1: sold at the quoted price only. */
  dicker?: number
  /** 0: also sold to buyers who haven't paid earnest money. */
  sincerityGoldCounterOffer?: number
  /** 0 allowed. */
  settlementOfDifference?: number
}

/** The paths for a member's own quotes, by market. They are all that differs between the markets' servers. */
const offices = [
  { root: '/member/chinaPrice', one: '/m/getChinaPriceDetails', save: ['put', '/m/update'], place: 'cityId' },
  { root: '/member/gnqhPrice', one: '/getDetails', save: ['post', '/update'], place: 'cityId' },
  { root: '/member/hkxhPrice', one: '/getDetails', save: ['put', '/update'], place: 'placeOfDeliveryId' },
  { root: '/member/hkqhPrice', one: '/getDetails', save: ['post', '/update'], place: 'placeOfDeliveryId' },
] as const

export interface QuoteFilter { keyword: string, tradeNameId: Id, manufacturerId: Id, placeId: Id, status: Id }
const noFilter: QuoteFilter = { keyword: '', tradeNameId: '', manufacturerId: '', placeId: '', status: '' }
interface ListReply { page: PageReply<OwnQuote> | null, effectiveOffer?: number | null }

export async function getOwnQuotes(market: MarketId, asked: Partial<QuoteFilter>, currentPage: number, size: number) {
  const { root, place } = offices[market]
  const { placeId, ...filter } = { ...noFilter, ...asked }
  const { page, effectiveOffer } = await http.read<ListReply>(`${root}/m/getList`, { ...filter, [place]: placeId, currentPage, size })
  return { ...page, records: recordsOf<OwnQuote>(page), valid: effectiveOffer ?? 0 }
}

/** The options of the filters. */
export interface FilterChoices { names: Named[], makers: Named[], places: Named[] }

interface City { cityId: Id, name: string }
interface MainlandChoices { tradeNames?: Named[], manufacturers?: Named[], citys?: City[] }
export async function getFilterChoices(market: MarketId, filter: Partial<QuoteFilter>): Promise<FilterChoices> {
  const { root } = offices[market]
  const { tradeNameId, manufacturerId, placeId, status } = { ...noFilter, ...filter }
  if (market === 0) {
    const asked = { status, tradeNameId, cityId: placeId, manufacturerId, currentPage: 1, size: 100 }
    const { tradeNames, manufacturers, citys } = await http.read<MainlandChoices>(`${root}/getSearchParameter`, asked) ?? {}
    return { names: recordsOf(tradeNames), makers: recordsOf(manufacturers), places: recordsOf<City>(citys).map(({ cityId, name }) => ({ id: cityId, name })) }
  }
  if (market === 1) {
    const reply = await http.get<Named[] | { tradeNames?: Named[] }>(`${root}/getMemberTradeName`)
    return { names: recordsOf(Array.isArray(reply) ? reply : reply?.tradeNames), makers: [], places: [] }
  }
  const { tradeName, placeOfDelivery } = await http.get<{ tradeName?: Named[], placeOfDelivery?: Named[] }>(`${root}/getTradeNameAndplaceOfDelivery`) ?? {}
  return { names: recordsOf(tradeName), makers: [], places: recordsOf(placeOfDelivery) }
}

/** Mainland stores withdraw by grade, the others by id. */
export function withdrawQuotes(market: MarketId, quotes: readonly OwnQuote[]) {
  const { root } = offices[market]
  const grades = quotes.map(({ cityId, id, ifFupai, manufacturerId, modelId, tradeNameId }) => ({ cityId, id, ifFupai, manufacturerId, modelId, tradeNameId }))
  return market === 0 ? http.delete(`${root}/m/removeAll`, grades) : http.put(`${root}/m/removeBatch`, quotes.map(({ id }) => id))
}

export const deleteQuotes = (market: MarketId, quotes: readonly OwnQuote[]) =>
  http.delete<unknown>(`${offices[market].root}/m/deleteBatch`, quotes.map(({ id }) => id))

export const getOwnQuote = (market: MarketId, id: Id) => gateway.get<OwnQuote>(pathTo`${offices[market].root + offices[market].one}/${id}`)

/** The record that the form of a market sends; the first three fields never vary. */
export type QuoteRecord = Partial<OwnQuote> & { type: 1, yesterdayPrice?: 0, offlineSettlement?: 1 }
export async function saveQuote(market: MarketId, quote: QuoteRecord) {
  const { root, save: [method, path] } = offices[market]
  const stored = quote.id ? await gateway[method]<unknown>(root + path, quote) : await gateway.post<unknown>(`${root}/m/add`, quote)
  if (!stored) throw new Failure(quote.id ? '保存失败' : '发布失败')
}

/** The fields that can be changed in the list itself. */
export type QuoteEdit = Pick<OwnQuote, 'id' | 'price' | 'quantity' | 'periodOfValidity'>
  & Partial<Pick<OwnQuote, 'containerQuantity' | 'containerWeight' | 'standardContainers' | 'deliveryTime' | 'dateOfArrival'>>

/** Changes a quote of a mainland store. It takes the whole record. */
export const changeQuote = (quote: OwnQuote) => http.put<unknown>('/member/chinaPrice/m/simpleUpdate', quote)
export const changeQuotes = (market: Exclude<MarketId, 0>, edits: readonly QuoteEdit[]) =>
  http[market === 1 ? 'post' : 'put']<unknown>(`${offices[market].root}/m/updateBatch`, edits)

/** These two renew all quotes of mainland stores at once. They return the text to show. */
export const renewValidity = (days: number) => http.put<string>(pathTo`/member/chinaPrice/m/updatePeriodfOValidity/${days}`)
export const renewAll = () => http.put<string>('/member/chinaPrice/updateAllTime')
/** How often `renewAll` may be used a day, and how often it still may today. */
export const getRenewals = () => http.get<{ total: number, surplus: number }>('/member/chinaPrice/m/getUpdateNumber')
/** A quote with the fields that it has in the list. */
export const getListedQuote = (market: MarketId, id: Id) => market === 0 ? http.get<OwnQuote>(pathTo`/member/chinaPrice/m/getListDetails/${id}`) : getOwnQuote(market, id)
