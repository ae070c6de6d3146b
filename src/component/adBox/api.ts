import { newBaseUrl } from '@/core/endpointBases'
import { granted, requestNew } from '@/core/request'

export interface Advert {
  seqId: number | string
  name: string
  pic: string
  /** Where it leads; empty: nowhere. */
  androidUrl: string
  /** The page inside a mini program. */
  iosUrl: string
}
/** `interval`: milliseconds between two pictures. */
export interface AdvertSet { interval?: number, list?: Advert[] }

export const getAdverts = (pageId: number, posId: number, tradeNameId?: number | null) =>
  granted(requestNew<AdvertSet | null>(`${newBaseUrl}/portal/ad/m/getAdvertisementEx`, { pageId: pageId || '', posId: posId || '', tradeNameId: tradeNameId || '' }))

export const countClick = (seqId: Advert['seqId']) => requestNew(`${newBaseUrl}/portal/adStatistics/click/${seqId}`).catch(() => {})
