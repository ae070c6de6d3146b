import { computed, reactive, ref } from 'vue'
import type { PageReply } from '@/core/request'
import { showInfo } from '@/utils/dialog'
import { recordsOf } from '@/utils/records'
import { bindToPage, type PagedList, usePagedList } from '@/utils/usePagedList'
import { type Selection, useSelection } from '@/utils/useSelection'
import { type Task, type Tell, useTask } from '@/utils/useTask'

type Id = number | string

/** A drop-down menu over the listings; what is chosen in it is asked for under its `key`. */
export interface ListingMenu<K> { key: K, title: string, options: readonly { id: Id, name: string }[] }

interface Options<T, K extends string, Q, B> {
  menus: () => readonly ListingMenu<K>[]
  /** What else the listings depend on, as the tab that is open. */
  query?: () => Q
  /** A menu without a choice asks for the empty text. */
  fetch: (asked: Q & { keyword: string } & Partial<Record<K, Id>>, page: number, size: number) => Promise<PageReply<T> & B>
  size?: number
  /** Runs when the first page has come anew: there may be other things to filter by. */
  fresh?: () => unknown
  /** Who stops choosing and begins again finds chosen what was: for figures typed in place, which stay as well. */
  keeps?: boolean
  tell?: Tell
}

export interface OwnerListings<T extends { id: Id }> {
  list: PagedList<T>
  selection: Selection<T>
  menus: readonly ListingMenu<string>[]
  /** What is chosen in each menu, by their places. */
  chosen: (Id | undefined)[]
  isFiltered: boolean
  isSearched: boolean
  search: (word: string) => void
  filter: (ids: (Id | undefined)[]) => void
}

/** A member's own listings of one kind: searched, filtered, chosen and changed together. `OwnerListings` draws them. */
export function useOwnerListings<T extends { id: Id }, K extends string, B = object, Q extends object = object>(
  { menus, query, fetch, size, fresh, keeps, tell = showInfo }: Options<T, K, Q, B>,
) {
  const keyword = ref('')
  const chosen = ref<(Id | undefined)[]>([])
  /** What to filter by comes from a server: the listings stay, whatever it has said. */
  const offered = () => menus().map(menu => ({ ...menu, options: recordsOf<ListingMenu<K>['options'][number]>(menu.options) }))
  const choices = () => Object.fromEntries(menus().map(({ key }, at) => [key, chosen.value[at] === 'all' ? '' : chosen.value[at] ?? ''])) as Partial<Record<K, Id>>
  const list = usePagedList<T, Q & { keyword: string } & Partial<Record<K, Id>>, B>({
    query: () => ({ ...query?.() as Q, keyword: keyword.value, ...choices() }),
    fetch,
    size,
    taken(anew) {
      if (!anew) return
      selection.clear()
      fresh?.()
    },
    tell: text => showInfo(text),
  })
  bindToPage(() => list)
  const selection = useSelection(() => list.orderList as T[], keeps)
  const act = useTask(tell)
  return reactive({
    list,
    selection,
    menus: computed(offered),
    chosen,
    isFiltered: computed(() => Object.values(choices()).some(id => id !== '')),
    isSearched: computed(() => keyword.value !== ''),
    choices,
    search,
    filter,
    reset,
    act,
    batch,
  })

  function search(word: string) {
    keyword.value = word
    list.reload()
  }

  function filter(ids: (Id | undefined)[]) {
    const before = JSON.stringify(choices())
    chosen.value = ids
    if (JSON.stringify(choices()) !== before) list.reload()
  }

  /** Puts all menus back and loads anew, as for another tab. */
  function reset() {
    chosen.value = []
    return list.reload()
  }

  /** Does something to the chosen listings; `none` is told when there are none. Then choosing ends, unless it `stays`. */
  function batch<R>(none: string, task: (rows: T[]) => Task<R> | string, stays = false) {
    const rows = selection.chosen as T[]
    if (!rows.length) return tell(none)
    const wanted = task(rows)
    if (typeof wanted === 'string') return tell(wanted)
    act({
      ...wanted,
      next() {
        if (!stays) selection.leave()
        list.reload()
      },
    })
  }
}
