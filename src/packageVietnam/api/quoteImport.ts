import { listOf } from '@/component/station/api'
import { keepOnPhone } from '@/core/keepOnPhone'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { recordsOf } from '@/utils/records'

type Id = number | string
type Figure = number | string

interface Grade {
  id: Id
  tradeName?: string | null
  tradeNameId?: Id | null
  manufacturerName?: string | null
  manufacturerId?: Id | null
  modelName?: string | null
  modelId?: Id | null
  /** 1: the price in yuan is with tax. */
  pType?: Figure | null
  priceType?: Figure | null
  leaguerLinkmanId?: Id | null
}

/** A quote of the China station that can be taken over to Vietnam. */
export interface HomeStationQuote extends Grade {
  /** Yuan a tonne. */
  price?: Figure | null
  /** Tonnes. */
  quantity?: Figure | null
  cityName?: string | null
  cityId?: Id | null
}

/** The rule that turns prices in yuan into dollars a tonne, delivered to a port in Vietnam. */
export interface SyncCenterInfo {
  exchangeRate?: Figure | null
  /** A fraction: 0.13 is 13 %. */
  taxRefund?: Figure | null
  /** The Vietnam station's code of a container size. */
  standardContainers?: Figure | null
  portId?: Id | null
  portName?: string | null
  schemeType?: Figure | null
  /** Tonnes in a container. */
  containerWeight?: Figure | null
  /** Yuan for a container. */
  towingFee?: Figure | null
  customsClearanceFee?: Figure | null
  portSundryFee?: Figure | null
  otherFee?: Figure | null
  /** Dollars for a container. */
  oceanFreight?: Figure | null
}

/** A quote with the price that the rule has given it. */
export interface PreviewQuote extends Grade {
  priceCNY?: Figure | null
  /** Dollars a tonne. */
  price?: Figure | null
  /** 1: the member already has a quote of this model at this port, for `oldPrice`. */
  hasPriceStatus?: number | null
  oldPrice?: Figure | null
  portId?: Id | null
  standardContainers?: Figure | null
  containerWeight?: Figure | null
}

const root = '/member/vietnam/vietnamPrice'

export const getImportableCounts = () => gateway.get<Record<string, Figure | null | undefined> | null>(`${root}/getSyncUserPriceNum`)
export const getImportableQuotes = async (priceType: number) => listOf<HomeStationQuote>(await gateway.get(pathTo`${root}/getUserPriceSyncList/${priceType}`))

export const getSyncCenterInfo = () => gateway.get<SyncCenterInfo | null>(`${root}/getSyncCenterInfo`)
export const createTempPrice = async (priceList: HomeStationQuote[], syncCenterInfo: SyncCenterInfo) =>
  listOf<PreviewQuote>(await gateway.post(`${root}/createTempPrice`, { priceList, syncCenterInfo }))

const published = [
  'id',
  'leaguerLinkmanId',
  'manufacturerId',
  'manufacturerName',
  'modelId',
  'modelName',
  'portId',
  'price',
  'priceType',
  'standardContainers',
  'containerWeight',
  'hasPriceStatus',
  'tradeName',
  'tradeNameId',
] as const
const publication = (quote: PreviewQuote) => Object.fromEntries(published.map(field => [field, quote[field]]))

/** Stores which price the member has chosen where he already has a quote. */
export const updateHasPrice = (quote: PreviewQuote) => gateway.post(`${root}/updateHasPrice`, publication(quote))
export const syncUserPrice = (quotes: PreviewQuote[]) => gateway.post(`${root}/syncUserPrice`, quotes.map(publication))

/** Stores the quotes chosen for the import, until the page with the rule closes. */
const chosenKey = 'syncList.selectedItems'
export const keepChosen = (priceType: number, items: HomeStationQuote[]) => keepOnPhone(chosenKey, { priceType, items })
export const readChosen = () => recordsOf<HomeStationQuote>(uni.getStorageSync(chosenKey)?.items)
export const forgetChosen = () => uni.removeStorageSync(chosenKey)
