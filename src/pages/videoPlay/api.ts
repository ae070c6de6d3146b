import type { VideoRecord } from '@/component/article/videos'
import { newBaseUrl } from '@/core/endpointBases'
import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { type ApiReply, send } from '@/core/request'
import { recordsOf } from '@/utils/records'

type Played = VideoRecord & { hotRecommend?: VideoRecord[] | null }

/** A film, and after it those that the service recommends with it. */
export async function getFilms(id: string): Promise<VideoRecord[]> {
  const reply = await send(newBaseUrl + pathTo`/portal/tencentvideo/getVideoPlay/${id}`, undefined, 'GET', {}) as ApiReply<Played | null> | null
  if (!reply?.data) throw new Failure(Number(reply?.code) === 200 ? '视频不存在' : reply?.msg)
  const { hotRecommend, ...film } = reply.data
  return [film, ...recordsOf<VideoRecord>(hotRecommend)]
}
