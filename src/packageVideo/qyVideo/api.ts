import { videoUrl } from '@/core/endpointBases'
import { dataOf, send } from '@/core/request'
import { settings } from '@/core/settings'
import { referer } from '@/platform/referer'
import { recordsOf } from '@/utils/records'

/** A company's film. */
export interface Showcase { imageurl?: string, fileurl?: string }

export async function getShowcases() {
  const reply = await send(videoUrl, { type: 36021, page: 1, limit: 20 }, 'GET', referer(settings.webHost))
  return recordsOf<Showcase>(dataOf<{ data?: unknown }>(reply)?.data)
}
