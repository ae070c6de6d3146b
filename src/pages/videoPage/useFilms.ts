import { computed, ref } from 'vue'
import type { VideoRecord } from '@/component/article/videos'
import type { PageReply } from '@/core/request'
import { recordsOf } from '@/utils/records'
import { showInfo } from '@/utils/dialog'
import { silent, useLoad } from '@/utils/useLoad'
import { usePagedList } from '@/utils/usePagedList'
import { findVideos, getRecommended, getVideoTypes, type VideoType } from './api'

const recommended: VideoType = { id: '0', name: '推荐', priority: '', type: '0' }

export const tellFault = (text: string) => showInfo(text, 'error')

/** The films of the chosen category. */
export function useFilms() {
  /** A failure isn't shown: the recommended films can be seen without them. */
  const types = useLoad(getVideoTypes, silent)
  const tabList = computed(() => [recommended, ...recordsOf<VideoType>(types.data)])
  const currentTab = ref(0)
  const films = usePagedList({
    query: () => ({ type: tabList.value[currentTab.value]?.type ?? recommended.type }),
    fetch: (query, page, size) => query.type === recommended.type && page === 1 ? firstRecommended() : findVideos(query, page, size),
    tell: tellFault,
  })

  /** The recommended films are the first page. All other films follow, however few these are. */
  async function firstRecommended(): Promise<PageReply<VideoRecord>> {
    return { records: recordsOf<VideoRecord>((await getRecommended())?.hotRecommend), pages: Infinity }
  }

  function choose(tab: number) {
    currentTab.value = tab
    return films.reload()
  }

  return { types, tabList, currentTab, films, choose }
}
