import type { PresaleOffer } from '@/component/trade/presale'
import type { MarketAsked } from '@/component/trade/useMarket'
import { pathTo } from '@/core/path'
import { newBaseUrl } from '@/core/endpointBases'
import { Failure } from '@/core/failure'
import { answer, type ApiReply, commonHeaders, gateway, type PageReply, refused, send } from '@/core/request'
import { fromWhere } from '@/platform/device'
import { needsService } from '@/utils/orCallService'

type Id = PresaleOffer['id']

const root = '/portal/presell'

/** The filters of the market. */
export interface OfferChoice { tradeNameId?: Id, manufacturerId?: Id, tradeType?: 0 | 1 }

export const getOffers = ({ keyword, chosen, sort: pageViewSort }: MarketAsked<OfferChoice>, currentPage: number, size: number) =>
  gateway.post<PageReply<PresaleOffer>>(`${root}/getList`, { manufacturerId: '', tradeType: '', tradeNameId: '', ...chosen, currentPage, size, pageViewSort, keyword })
export const getTradeNames = () => gateway.get<{ id: Id, name: string }[]>(`${root}/getMemberTradeName`)
export const getProducers = () => gateway.get<{ id: Id, name: string }[]>(`${root}/getManufacturerList`)
export const getOffer = (id: Id) => gateway.get<PresaleOffer | null>(pathTo`${root}/getDetails/${id}`)

const orders = '/portal/presellOrderForm'

/** Gives the key of the contract; fails when so many containers can't be ordered. */
export const prepareOrder = (id: Id, countersQuantity: number | string) => gateway.get<string>(`${orders}/createPresellAdvanceOrder`, { countersQuantity, id })
/** The address of a preview of the contract. */
export const getContract = async (id: Id, count: number | string) => gateway.get<string>(pathTo`${orders}/contractPreview/${await prepareOrder(id, count)}`)

export interface OrderBody {
  presellId: Id
  countersQuantity: number | string
  needInvoice: number
  invoiceId: Id
  fileUrl: string
}
/** Gives the whole reply: an order that only the customer service can settle is refused, but may have a number already. */
export async function placeOrder(order: OrderBody) {
  const sent = { ...order, fromWhere: fromWhere() }
  const reply = await send(`${newBaseUrl}${orders}/add`, sent, 'POST', commonHeaders()) as ApiReply<string | null>
  if (!needsService(reply?.code) && (refused(answer('requestNew', reply, sent)) || !reply.data)) throw new Failure(reply.msg)
  return reply
}
