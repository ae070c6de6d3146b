import { getCurrentScope, onScopeDispose, reactive } from 'vue'
import type { PageReply } from '@/core/request'
import { errorText, showInfo } from './dialog'
import { onPageEnd } from './onPageEnd'
import { isRecord, recordsOf, withoutGaps } from './records'
import { reloadOnPull } from './useLoad'

interface Shown<T, Q, Beside> {
  /** The page shown last. */
  pageNum: number
  orderList: T[]
  /** The query that the rows belong to. What has been chosen on the page since isn't in force yet. */
  asked?: Q
  /** What came beside the rows: totals, counts, lists to filter by. What a later page doesn't say stays. */
  beside: Partial<Omit<PageReply<T> & Beside, 'records'>>
  /** More rows may follow. */
  searchLoading: boolean
  searchLoadingComplete: boolean
  showNoData: boolean
  failed: boolean
  error: string
}
export interface PagedList<T, Beside = object, Q = any> extends Shown<T, Q, Beside> {
  /** The first page is on its way. */
  loading: boolean
  /**
   * Asks for all pages that are shown, so that the person keeps his place. The rows stay until they come.
   * Another query begins with its first page, and nothing shows until then.
   */
  reload: () => Promise<void>
  more: () => Promise<void>
  /** The next reload asks for the first page alone. */
  startOver: () => void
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
  /** Runs when rows have come and stand in the list; `anew` when all of them have. */
  taken?: (anew: boolean) => void
  /** Is told of every failure; without it a failure is told only over rows, for else the page itself says what is wrong. */
  tell?: (text: string) => void
}

/** A list that grows page by page. A reload overtakes what is on its way; only a page that came counts. */
export function usePagedList<T, Q = undefined, Beside = object>(
  { query, fetch, size = 20, byTotal = false, most = Infinity, taken, tell }: Source<T, Q, Beside>,
) {
  let newest = 0
  let busy = false
  let startsOver = false
  const nothing = (asked?: Q): Shown<T, Q, Beside> => ({
    pageNum: 0,
    orderList: [],
    asked,
    beside: {},
    searchLoading: false,
    searchLoadingComplete: false,
    showNoData: false,
    failed: false,
    error: '',
  })
  const list = reactive({ ...nothing(), loading: false, reload, more, startOver: () => (startsOver = true) }) as PagedList<T, Beside, Q>
  // What comes after the person has left changes nothing and tells nothing.
  if (getCurrentScope()) onScopeDispose(() => newest++)
  return list

  async function reload() {
    const asked = query?.() as Q
    if (JSON.stringify(asked) !== JSON.stringify(list.asked)) Object.assign(list, nothing(asked))
    const last = startsOver ? 1 : list.pageNum
    startsOver = false
    list.loading = true
    await take(1, last)
  }

  async function more() {
    if (!busy && list.searchLoading) await take(list.pageNum + 1)
  }

  async function take(first: number, last = first) {
    const mine = ++newest
    const ask = (page: number) => fetch(list.asked as Q, page, size)
    busy = true
    try {
      let shown = withPage(first === 1 ? nothing(list.asked as Q) : list, first, await ask(first))
      if (mine === newest && shown.searchLoading && last > first) {
        const pages = Array.from({ length: last - first }, (_, at) => first + 1 + at)
        for (const reply of await Promise.all(pages.map(ask))) shown = withPage(shown, shown.pageNum + 1, reply)
      }
      if (mine !== newest) return
      Object.assign(list, shown)
      taken?.(first === 1)
    }
    catch (error) {
      if (mine !== newest) return
      Object.assign(list, { failed: true, error: errorText(error), showNoData: false })
      if (tell) tell(list.error)
      else if (list.orderList.length) showInfo(list.error)
    }
    finally {
      if (mine === newest) busy = list.loading = false
    }
  }

  /** What is shown once this page has come, too. */
  function withPage(shown: Shown<T, Q, Beside>, page: number, reply: unknown): Shown<T, Q, Beside> {
    const came = recordsOf<T>(reply)
    const { records: _, ...told } = (Array.isArray(reply) ? {} : reply ?? {}) as PageReply<T>
    const orderList = [...shown.orderList, ...came].slice(0, most)
    const ends = came.length === 0 || orderList.length >= most || isLast(page, came.length, orderList.length, told)
    const news = Object.fromEntries(Object.entries(withoutGaps(told)).map(([name, value]) => [name, isRecord(value) ? withoutGaps(value) : value]))
    return {
      pageNum: page,
      orderList,
      asked: shown.asked,
      beside: { ...shown.beside, ...news },
      searchLoading: !ends,
      searchLoadingComplete: ends && orderList.length > 0,
      showNoData: orderList.length === 0,
      failed: false,
      error: '',
    }
  }

  function isLast(page: number, came: number, held: number, { total, pages }: Omit<PageReply<T>, 'records'>) {
    if (byTotal && total) return held >= total
    return pages ? page >= pages : came < size
  }
}

/** For a list whose rows all come with one reply, which are too many to draw at once: gives them page by page. */
export function inPages<T, Q>(fetchAll: (query: Q) => Promise<T[] | null | undefined>) {
  let newest = 0
  let all: T[] = []
  return async (query: Q, page: number, size: number) => {
    if (page === 1) {
      const mine = ++newest
      const came = recordsOf<T>(await fetchAll(query))
      // The rows of a search that another has overtaken don't follow those of the other.
      if (mine === newest) all = came
    }
    return { records: all.slice((page - 1) * size, page * size), pages: Math.ceil(all.length / size) }
  }
}

/** Pulling the page down, where `pages.json` allows it, loads its list anew; reaching its end asks for more. */
export function bindToPage(shown: () => PagedList<any> | undefined, reload: () => unknown = () => shown()?.reload()) {
  reloadOnPull(() => {
    shown()?.startOver()
    return reload()
  })
  onPageEnd(() => shown()?.more(), () => shown()?.orderList)
}
