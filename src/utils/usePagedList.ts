import { onReachBottom } from '@dcloudio/uni-app'
import { reactive } from 'vue'
import type { PageReply } from '@/core/request'
import { errorText, showInfo } from './dialog'
import { reloadOnPull } from './useLoad'

export interface PagedList<T> {
  /** The page shown last. */
  pageNum: number
  orderList: T[]
  /** The first page is on its way. */
  loading: boolean
  /** More rows may follow. */
  searchLoading: boolean
  searchLoadingComplete: boolean
  showNoData: boolean
  failed: boolean
  error: string
  reload: () => Promise<void>
  more: () => Promise<void>
}

interface Source<T, Q> {
  /** What is asked for; taken when page 1 is asked and kept for the pages after it. */
  query?: () => Q
  fetch: (query: Q, page: number, size: number) => Promise<PageReply<T> | T[] | null | undefined>
  size?: number
  tell?: (text: string) => void
}

/** A list that grows page by page. A reload overtakes what is on its way; only a page that came counts. */
export function usePagedList<T, Q = undefined>({ query, fetch, size = 20, tell = showInfo }: Source<T, Q>) {
  let newest = 0
  let busy = false
  let asked = undefined as Q
  const list = reactive({
    pageNum: 0,
    orderList: [],
    loading: false,
    searchLoading: false,
    searchLoadingComplete: false,
    showNoData: false,
    failed: false,
    error: '',
    reload,
    more,
  }) as unknown as PagedList<T>
  return list

  async function reload() {
    asked = query?.() as Q
    list.loading = true
    await take(1)
  }

  async function more() {
    if (!busy && list.searchLoading) await take(list.pageNum + 1)
  }

  async function take(page: number) {
    const mine = ++newest
    busy = true
    try {
      const reply = await fetch(asked, page, size)
      if (mine !== newest) return
      const rows = Array.isArray(reply) ? reply : reply?.records ?? []
      const pages = Array.isArray(reply) ? undefined : reply?.pages
      const ends = pages ? page >= pages : rows.length < size
      list.orderList = page === 1 ? rows : [...list.orderList, ...rows]
      Object.assign(list, {
        pageNum: page,
        showNoData: list.orderList.length === 0,
        searchLoading: !ends,
        searchLoadingComplete: ends && list.orderList.length > 0,
        failed: false,
        error: '',
      })
    }
    catch (error) {
      if (mine !== newest) return
      Object.assign(list, { failed: true, error: errorText(error), showNoData: false })
      tell(list.error)
    }
    finally {
      if (mine === newest) busy = list.loading = false
    }
  }
}

/** Pulling the page down reloads the list shown, reaching its end asks for more. */
export function bindToPage(shown: () => Pick<PagedList<unknown>, 'reload' | 'more'>) {
  reloadOnPull(() => shown().reload())
  onReachBottom(() => shown().more())
}
