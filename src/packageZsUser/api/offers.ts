import { baseUrl } from '@/core/endpointBases'
import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { gateway, type PageReply, requestGet } from '@/core/request'
import { requireLogin, sessionId, userId } from '@/core/session'

type Id = number | string
type Figure = number | string

/** One of the member's offers of recycled plastic. */
export interface Offer {
  id: Id
  /** The id of its public page. */
  eId: Id
  pm_id: Id
  tradeName?: string
  manufacturerName?: string
  modelName?: string
  title?: string
  /** 0 valid, 1 withdrawn. */
  status: Figure
  /** 0: the member's own; others come from the company named in `priceSourceName`. */
  priceSource: Figure
  priceSourceName?: string
  /** Tonnes. */
  sl: Figure
  /** Yuan a tonne. */
  price: Figure
  /** Kilograms. */
  trial: Figure
  color?: string
  provinceName?: string
  cityName?: string
  areaName?: string
  auth?: { name: string }[]
  periodOfValidity?: Figure
}
export type OfferEdit = Pick<Offer, 'id' | 'price' | 'status' | 'periodOfValidity' | 'sl'>

const root = '/member/rebirth'

/** Filters without a choice aren't sent. */
export async function getOffers({ tradeNameId, status, ...asked }: { keyword: string, tradeNameId?: Id, status?: Id }, currentPage: number, size: number) {
  const chosen = { ...tradeNameId !== '' && { tradeNameId }, ...status !== '' && { status } }
  return (await gateway.post<{ page: PageReply<Offer> }>(`${root}/m/getRebirthMemberList`, { ...asked, ...chosen, currentPage, size })).page
}
export const getOwnTradeNames = () => gateway.get<{ id: Id, name: string }[]>(`${root}/getMemberTradeName`)

export const saveOffers = (offers: readonly Offer[]) =>
  gateway.put<unknown>(`${root}/updateBatchRebirth`, offers.map(({ id, price, status, periodOfValidity, sl }): OfferEdit => ({ id, price, status, periodOfValidity, sl })))
/** Gives the text to show. */
export const renewOffers = () => gateway.put<string>(`${root}/m/updateAllTime`)

/** Gives the text to show. */
export async function deleteOffers(offers: readonly Offer[]) {
  const { success, desc } = await requestGet(baseUrl, { type: 947, str: offers.map(({ id }) => id).join(','), sessionid: sessionId(), user_id: userId(), price_type: '' })
  if (success === '1') return desc
  if (success === '-1') requireLogin()
  throw new Failure(success === '-1' ? '登录过期' : desc)
}

/** `type` 4: ROHS, 17: measured properties, 18: anything else. */
export interface Report { type: string, url: string }
export interface OfferRecord {
  id?: Id
  /** The index in `plasticTypes`. */
  plasticType: number
  tradeNameId: Id
  tradeName: string
  manufacturerId?: Id
  manufacturerName?: string
  modelId?: Id
  modelName?: string
  /** 1: the producer was picked from the list, 0: the member himself. */
  produced: Figure
  title: string
  grade: string
  color: string
  impact: string
  stretch: string
  materialBehaviors: string[]
  applicationAreas: string[]
  provinceId: Id
  provinceName: string
  cityId: Id
  cityName: string
  areaId: Id
  areaName: string
  trial: Figure
  price: Figure
  sl: Figure
  productPic: string[]
  auth: Report[]
  status: number
}
/** An offer as the server sends it: some fields have other names than in the record that it expects. */
export type StoredOffer = Omit<OfferRecord, 'id' | 'produced' | 'sl' | 'productPic' | 'auth'> & {
  facMethod?: Figure
  quantity: Figure
  picture?: string[]
  authentications?: Report[]
  priceSource: Figure
}
export const getOffer = (id: Id) => gateway.get<StoredOffer>(pathTo`${root}/getRebirthDetailsM/${id}`)
export const saveOffer = (offer: OfferRecord) => gateway.post<{ desc?: string } | null>(pathTo`${root}/${offer.id ? 'updateRebirthM' : 'addRebirthM'}`, offer)
