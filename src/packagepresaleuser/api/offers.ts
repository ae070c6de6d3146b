import type { PresaleOffer } from '@/component/trade/presale'
import { Failure } from '@/core/failure'
import { gateway, type PageReply } from '@/core/request'
import { recordsOf } from '@/utils/records'

type Id = PresaleOffer['id']

const root = '/member/presell'

/** The filters of the supplier's list; empty for all. */
export interface Asked { tradeType: number, tradeNameId: Id, status: Id }

interface ListReply { page?: PageReply<PresaleOffer> | null, effectiveOffer?: number }
export async function getOwnOffers(asked: Asked, currentPage: number, size: number) {
  const { page, effectiveOffer } = await gateway.post<ListReply | null>(`${root}/getList`, { ...asked, currentPage, size }) ?? {}
  return { records: [], ...page, effectiveOffer }
}
/** Finds an offer in the supplier's own list. Its public page would count him as a viewer. */
export async function getOwnOffer(id: Id, asked: Asked) {
  const size = 20
  for (let page = 1, total = 1; (page - 1) * size < total; page++) {
    const reply = await getOwnOffers(asked, page, size)
    const offer = recordsOf<PresaleOffer>(reply).find(offer => String(offer.id) === String(id))
    if (offer) return offer
    total = reply.total ?? 0
  }
  throw new Failure('未找到这条发盘，请返回后重试')
}
export const getOwnTradeNames = () => gateway.get<{ id: Id, name: string }[]>(`${root}/getMemberTradeName`)

/** These three give nothing when the server hasn't done it. */
export const saveOffer = (offer: Partial<PresaleOffer>) => offer.id
  ? gateway.put<unknown>(`${root}/updateById`, offer)
  : gateway.post<unknown>(`${root}/add`, offer)
export const setStatus = (id: Id, status: 0 | 1) => gateway.put<unknown>(`${root}/updateStatus`, { status, ids: [id] })
export const deleteOffer = (id: Id) => gateway.delete<unknown>(`${root}/batchDelete`, [id])
