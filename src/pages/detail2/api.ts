import type { AuthDocument } from '@/component/product/auths/api'
import type { ProductDetail } from '@/component/product/productKinds'
import type { PropertyClass } from '@/component/product/properties'
import type { MarketId } from '@/component/product/quoteMarkets'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { recordsOf } from '@/utils/records'

type Id = number | string
type Figure = number | string | null

/** A supplier's quote, with all that its page shows. */
export interface QuoteDetail extends ProductDetail {
  pageView?: number
  tradeNameId: Id
  manufacturerId: Id
  modelId: Id
  /** 1: second-grade goods. */
  ifFuPai?: number
  /** Tonnes sold in the last deal; `turnover` is the sum of all deals. */
  lastTtransaction?: Figure
  turnover?: Figure
  price: number
  yesterdayPrice?: number | null
  /** 1: the price leaves out the terminal handling charge. */
  thc?: number
  /** 1: between companies. */
  ptype?: number
  bill?: string
  quantity?: Figure
  /** 0: bulk, else in containers. */
  shipmentType?: number
  minimumTradingVolume?: Figure
  maximumTradingVolume?: Figure
  containerWeight?: Figure
  /** In feet. */
  standardContainers?: Figure
  containerQuantity?: Figure
  deliveryTime?: string
  /** In percent. */
  advancePayment?: Figure
  latestPortDate?: string
  tailStorehouseDate?: string
  /** In days. */
  demurrageFreeTime?: Figure
  provinceName?: string
  cityName?: string
  areaName?: string
  /** 1: can be picked up at the supplier's store. */
  selfDelivery?: number
  placeOfDelivery?: string
  vellWarehouse?: number
  warehouseInfos?: string[]
  warehouseAddr?: string
  updateTime?: string
  brand?: string
  materialBehavior?: string
  applicationArea?: string
  packageStandard?: string
  packingMaterial?: string
  /** 0: without a certificate of analysis. */
  cert?: number
  groupId?: Id
  cityid?: Id
}

export interface QuotePage {
  tradeNameId: Id
  manufacturerId: Id
  modelId: Id
  tradeName: string
  manufacturerName: string
  modelName: string
  userId: Id
  cityId: Id
  cityName: string
  price?: Figure
  physicalPropertyData?: PropertyClass[] | null
  productDescription?: { auths?: AuthDocument[] | null } | null
  details?: QuoteDetail | null
}

const paths: Record<MarketId, string> = {
  0: '/portal/chinaPrice/m/getChinaPriceDetails',
  1: '/portal/gnqhPrice/getGnqhPriceDetailsApp',
  2: '/portal/hkprice/m/getHkxhPriceDetailsApp',
  3: '/portal/hkqhPrice/m/getHkqhPriceDetails',
}
export const getQuote = (market: MarketId, id: Id) => gateway.get<QuotePage | null>(pathTo`${paths[market]}/${id}`)

export interface PriceDay {
  dateTime: string
  price: number
  /** How much attention the grade got; 0 for none. */
  pv: number
}

/** The price history of the grade in the city where the quote delivers. */
export async function getPriceHistory({ cityId, cityName, manufacturerId, manufacturerName, modelId, modelName, tradeName, tradeNameId }: QuotePage) {
  const question = { cityId, cityName, manufacturerId, manufacturerName, modelId, modelName, tradeName, tradeNameId, currentPage: 1, size: 20, type: 0 }
  const reply = await gateway.post<{ historicalPrice?: PriceDay[] | null } | null>('/search/historicalPrice/month/getLineChar', question)
  return recordsOf<PriceDay>(reply?.historicalPrice)
}
