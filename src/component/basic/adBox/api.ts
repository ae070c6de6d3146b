import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { recordsOf } from '@/utils/records'

export interface Advert {
  seqId: number | string
  name: string
  pic: string
  /** The link, on iPhones too; empty: there is none. */
  androidUrl: string
  /** No link for iPhones, but the page to open if the link is a mini program. */
  iosUrl: string
}
/** `interval`: milliseconds between two pictures. */
export interface AdvertSet { interval?: number, list?: Advert[] }

export async function getAdverts(pageId: number, posId: number, tradeNameId?: number | null): Promise<AdvertSet> {
  const reply = await gateway.get<AdvertSet | null>('/portal/ad/m/getAdvertisementEx', { pageId: pageId || '', posId: posId || '', tradeNameId: tradeNameId || '' })
  return { ...reply, list: recordsOf<Advert>(reply?.list) }
}

export const countClick = (seqId: Advert['seqId']) => gateway.get(pathTo`/portal/adStatistics/click/${seqId}`).catch(() => {})
