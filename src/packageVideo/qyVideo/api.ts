import { videoUrl } from '@/core/endpointBases'
import { send } from '@/core/request'
import { settings } from '@/core/settings'
import { referer } from '@/platform/referer'
import { recordsOf } from '@/utils/records'

/** A company's film. */
export interface Showcase { imageurl?: string, fileurl?: string }

export async function getShowcases() {
  const reply = await send(videoUrl, { type: 36021, page: 1, limit: 20 }, 'GET', referer(settings.webHost)) as { data?: { data?: unknown } | null } | null
  return recordsOf<Showcase>(reply?.data?.data)
}
