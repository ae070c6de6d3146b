import { getCurrentScope, onScopeDispose, reactive } from 'vue'
import type { PageReply } from '@/core/request'
import { errorText, showInfo } from './dialog'
import { onPageEnd } from './onPageEnd'
import { isRecord, recordsOf, withoutGaps } from './records'
import { forgetLoad, loadEnded, reloadOnPull } from './useLoad'

interface Shown<T, Q, Beside> {
  /** The number of the last page that has been loaded. */
  pageNum: number
  orderList: T[]
  /** The query that the rows belong to. What has been chosen on the page since isn't in force yet. */
  asked?: Q
  /** Other fields of the replies: totals, counts, lists to filter by. A value stays until a later page brings another. */
  beside: Partial<Omit<PageReply<T> & Beside, 'records'>>
  /** More rows may follow. It doesn't mean that a request is running. */
  searchLoading: boolean
  /** There are rows, and no more follow. */
  searchLoadingComplete: boolean
  showNoData: boolean
  failed: boolean
  error: string
}
export interface PagedList<T, Beside = object, Q = any> extends Shown<T, Q, Beside> {
  /** True while `reload` runs, not while `more` does. */
  loading: boolean
  /**
   * Loads all pages anew that are shown, so that the person keeps his place; the old rows stay until then.
   * If `query` has changed, it empties the list and loads only the first page.
   */
  reload: () => Promise<void>
  /** Loads the next page, if there is one. */
  more: () => Promise<void>
  /** Makes the next `reload` load only the first page. */
  startOver: () => void
}

interface Source<T, Q, Beside> {
  /** The filters, as plain data. Read by `reload`; later pages use the same. */
  query?: () => Q
  fetch: (query: Q, page: number, size: number) => Promise<(PageReply<T> & Beside) | T[] | null | undefined>
  size?: number
  /** True: the list ends at `total` rows. False: it ends at the last of `pages`, or at a page with fewer rows than `size`. */
  byTotal?: boolean
  /** The most rows that the list shows. */
  most?: number
  /** Runs after rows were added to the list; `anew` is true after a reload. */
  taken?: (anew: boolean) => void
  /** Shows every failure. Without it a toast tells of a failure if there are rows; an empty page shows it itself. */
  tell?: (text: string) => void
}

/** A list that loads page by page. A reload replaces any running request; a page that fails is asked for again by `more`. */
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
  // A reply that comes after the page has closed is ignored.
  if (getCurrentScope()) onScopeDispose(() => {
    newest++
    forgetLoad(list)
  })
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
      loadEnded(list, reload)
    }
    catch (error) {
      if (mine !== newest) return
      Object.assign(list, { failed: true, error: errorText(error), showNoData: false })
      loadEnded(list, reload, error)
      if (tell) tell(list.error)
      else if (list.orderList.length) showInfo(list.error)
    }
    finally {
      if (mine === newest) busy = list.loading = false
    }
  }

  /** The list's fields after this page has been added. */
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

/** Makes a `fetch` for `usePagedList` from an operation that sends all rows at once: too many to draw together. */
export function inPages<T, Q>(fetchAll: (query: Q) => Promise<T[] | null | undefined>) {
  let newest = 0
  let all: T[] = []
  return async (query: Q, page: number, size: number) => {
    if (page === 1) {
      const mine = ++newest
      const came = recordsOf<T>(await fetchAll(query))
      // Ignores the rows of an older search that a newer one has overtaken.
      if (mine === newest) all = came
    }
    return { records: all.slice((page - 1) * size, page * size), pages: Math.ceil(all.length / size) }
  }
}

/** Reloads the list when the page is pulled down, where `pages.json` allows it, and loads more at the page's end. */
export function bindToPage(shown: () => PagedList<any> | undefined, reload: () => unknown = () => shown()?.reload()) {
  reloadOnPull(() => {
    shown()?.startOver()
    return reload()
  })
  onPageEnd(() => shown()?.more(), () => shown()?.orderList)
}
