import type { PresaleOffer } from '@/component/trade/presale'
import type { MarketAsked } from '@/component/trade/useMarket'
import { pathTo } from '@/core/path'
import { gateway, type PageReply, requestNew2 } from '@/core/request'
import { newBaseUrl } from '@/core/endpointBases'
import { fromWhere } from '@/platform/device'

type Id = PresaleOffer['id']

const root = '/portal/presell'

/** What buyers narrow the market by. */
export interface OfferChoice { tradeNameId?: Id, manufacturerId?: Id, tradeType?: 0 | 1 }

export const getOffers = ({ keyword, chosen, sort: pageViewSort }: MarketAsked<OfferChoice>, currentPage: number, size: number) =>
  gateway.post<PageReply<PresaleOffer>>(`${root}/getList`, { manufacturerId: '', tradeType: '', tradeNameId: '', ...chosen, currentPage, size, pageViewSort, keyword })
export const getTradeNames = () => gateway.get<{ id: Id, name: string }[]>(`${root}/getMemberTradeName`)
export const getProducers = () => gateway.get<{ id: Id, name: string }[]>(`${root}/getManufacturerList`)
export const getOffer = (id: Id) => gateway.get<PresaleOffer | null>(pathTo`${root}/getDetails/${id}`)

const orders = '/portal/presellOrderForm'

/** Fails when so many containers can't be ordered; gives the key of the contract. */
export const prepareOrder = (id: Id, countersQuantity: number | string) => gateway.get<string>(`${orders}/createPresellAdvanceOrder`, { countersQuantity, id })
/** The address of the contract as it would be. */
export const getContract = async (id: Id, count: number | string) => gateway.get<string>(pathTo`${orders}/contractPreview/${await prepareOrder(id, count)}`)

export interface OrderBody {
  presellId: Id
  countersQuantity: number | string
  needInvoice: number
  invoiceId: Id
  fileUrl: string
}
/** The whole reply: a refusal may bring the order's number as well. */
export const placeOrder = (order: OrderBody) =>
  requestNew2<string | null>(`${newBaseUrl}${orders}/add`, { ...order, fromWhere: fromWhere() }, 'POST')
