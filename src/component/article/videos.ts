import { appData } from '@/core/appData'
import { openPage } from '@/core/route'
import { settings } from '@/core/settings'
import { openShareSheet } from '@/platform/share'

/** A published film. */
export interface VideoRecord {
  id: number | string
  videoName?: string
  coverPicture?: string
  companyName?: string
  viewCount?: number | string
  videoUrl?: string
  dateTime?: string
  /** The member who has published it. */
  userId?: number | string
}

export const openVideo = (id: VideoRecord['id']) => openPage('pages/videoPlay/videoPlay', { id })

export const viewsOf = ({ viewCount }: VideoRecord) => Number(viewCount) || 0

/** The icon beside the number of views: a flame from 5000 on. */
export const viewIcon = (video: VideoRecord) => viewsOf(video) < 5000 ? 'i-tabler-eye' : 'i-tabler-flame text-up'

/** Offers to share a film; `route` is its page in the mini program. */
export function shareVideo({ id, videoUrl = '', videoName = '', coverPicture = '' }: VideoRecord, route: string, shareContent = '') {
  openShareSheet({
    shareUrl: videoUrl,
    shareTitle: videoName,
    shareContent,
    shareImg: coverPicture,
    appId: appData.appId,
    appPath: `${route}?id=${id}`,
    appWebUrl: settings.webHost,
  })
}
