import type { VideoRecord } from '@/component/article/videos'
import { gateway, type PageReply } from '@/core/request'

/** A category of films. */
export interface VideoType { id: number | string, name: string, priority?: number | string, type: string }

export interface LiveRecord {
  /** 1: on air, 0: upcoming. */
  liveStatus?: number
  subject?: string
  introduce?: string
  mobilePic?: string
  startTime?: string
  endTime?: string
  /** Its key in the mini program. */
  wechatUrl?: string
  /** The link that opens it. */
  androidUrl?: string
  /** The clips from a broadcast that has ended. */
  tencentVideoListVOList?: VideoRecord[] | null
}

const films = '/portal/tencentvideo'
const broadcasts = '/portal/liveStreaming'

export const getVideoTypes = () => gateway.get<VideoType[]>('/portal/videoType/getList')
export const getRecommended = () => gateway.get<{ hotRecommend?: VideoRecord[] | null } | null>(`${films}/getVideoPage`)
/** Films of a category, or those that match a keyword. */
export const findVideos = (query: { type: string } | { keyword: string }, currentPage: number, size: number) =>
  gateway.post<PageReply<VideoRecord>>(`${films}/getSearchPage`, { currentPage, size, ...query })
export const getPopularWords = () => gateway.get<string[]>(`${films}/getLabeld`)

export const getBroadcasts = () => gateway.post<LiveRecord[]>(`${broadcasts}/getRightOffBroadcast`, { currentPage: 1, keyword: '', size: 20 })
export const getEndedBroadcasts = (currentPage: number, size: number) =>
  gateway.post<PageReply<LiveRecord>>(`${broadcasts}/getBroadcastEnd`, { currentPage, keyword: '', size })
