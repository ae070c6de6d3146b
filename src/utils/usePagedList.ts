import { onReachBottom } from '@dcloudio/uni-app'
import { getCurrentScope, onScopeDispose, reactive } from 'vue'
import type { PageReply } from '@/core/request'
import { errorText, showInfo } from './dialog'
import { recordsOf } from './records'
import { reloadOnPull } from './useLoad'

export interface PagedList<T, Beside = object> {
  /** The page shown last. */
  pageNum: number
  orderList: T[]
  /** What came beside the rows: totals, counts, lists to filter by. What a later page doesn't say stays. */
  beside: Partial<Omit<PageReply<T> & Beside, 'records'>>
  /** The first page is on its way. */
  loading: boolean
  /** More rows may follow. */
  searchLoading: boolean
  searchLoadingComplete: boolean
  showNoData: boolean
  failed: boolean
  error: string
  /** Asks for the first page. The rows stay until it comes, unless the query has changed. */
  reload: () => Promise<void>
  more: () => Promise<void>
}

interface Source<T, Q, Beside> {
  /** What is asked for, as plain data; taken when page 1 is asked and kept for the pages after it. */
  query?: () => Q
  fetch: (query: Q, page: number, size: number) => Promise<(PageReply<T> & Beside) | T[] | null | undefined>
  size?: number
  /** The list ends when `total` rows are there. Otherwise it ends with the last of `pages`, or with a short page. */
  byTotal?: boolean
  /** No more rows than these are shown. */
  most?: number
  /** Runs when a page has come and stands in the list. */
  taken?: () => void
  tell?: (text: string) => void
}

/** A list that grows page by page. A reload overtakes what is on its way; only a page that came counts. */
export function usePagedList<T, Q = undefined, Beside = object>(
  { query, fetch, size = 20, byTotal = false, most = Infinity, taken, tell = showInfo }: Source<T, Q, Beside>,
) {
  let newest = 0
  let busy = false
  let asked = undefined as Q
  const nothing = () => ({
    pageNum: 0,
    orderList: [],
    beside: {},
    searchLoading: false,
    searchLoadingComplete: false,
    showNoData: false,
    failed: false,
    error: '',
  })
  const list = reactive({ ...nothing(), loading: false, reload, more }) as unknown as PagedList<T, Beside>
  // What comes after the person has left changes nothing and tells nothing.
  if (getCurrentScope()) onScopeDispose(() => newest++)
  return list

  async function reload() {
    const wanted = query?.() as Q
    if (JSON.stringify(wanted) !== JSON.stringify(asked)) Object.assign(list, nothing())
    asked = wanted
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
      add(page, reply)
      taken?.()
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

  function add(page: number, reply: unknown) {
    const came = recordsOf<T>(reply)
    const { records: _, ...told } = (Array.isArray(reply) ? {} : reply ?? {}) as PageReply<T>
    const orderList = [...page === 1 ? [] : list.orderList, ...came].slice(0, most)
    const ends = came.length === 0 || orderList.length >= most || isLast(page, came.length, orderList.length, told)
    const news = Object.fromEntries(Object.entries(told).filter(([, value]) => value != null))
    Object.assign(list, {
      pageNum: page,
      orderList,
      beside: page === 1 ? news : { ...list.beside, ...news },
      searchLoading: !ends,
      searchLoadingComplete: ends && orderList.length > 0,
      showNoData: orderList.length === 0,
      failed: false,
      error: '',
    })
  }

  function isLast(page: number, came: number, held: number, { total, pages }: Omit<PageReply<T>, 'records'>) {
    if (byTotal && total) return held >= total
    return pages ? page >= pages : came < size
  }
}

/** Pulling the page down reloads the list shown, reaching its end asks for more. */
export function bindToPage(shown: () => Pick<PagedList<unknown>, 'reload' | 'more'>) {
  reloadOnPull(() => shown().reload())
  onReachBottom(() => shown().more())
}
