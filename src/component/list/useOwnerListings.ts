import { computed, reactive, ref } from 'vue'
import { Failure, TakenElsewhere } from '@/core/failure'
import type { PageReply } from '@/core/request'
import { showInfo } from '@/utils/dialog'
import { recordsOf } from '@/utils/records'
import { bindToPage, type PagedList, usePagedList } from '@/utils/usePagedList'
import { type Selection, useSelection } from '@/utils/useSelection'
import { type Task, type Tell, useTask } from '@/utils/useTask'
import { changedElsewhere } from '../form/storedFields'

type Id = number | string

/** A drop-down menu that filters the listings. Requests have its choice in the field `key`. */
export interface ListingMenu<K> { key: K, title: string, options: readonly { id: Id, name: string }[] }

interface Options<T, K extends string, Q, B> {
  menus: () => readonly ListingMenu<K>[]
  /** Other fields of the request, such as the open tab. */
  query?: () => Q
  /** A menu without a choice gives an empty text. */
  fetch: (asked: Q & { keyword: string } & Partial<Record<K, Id>>, page: number, size: number) => Promise<PageReply<T> & B>
  size?: number
  /** Runs after each reload, for instance to load the menus' options again. */
  fresh?: () => unknown
  /** True: chosen rows stay chosen when choosing ends and begins again. For figures typed in place, which stay as well. */
  keeps?: boolean
  tell?: Tell
}

export interface OwnerListings<T extends { id: Id }> {
  list: PagedList<T>
  selection: Selection<T>
  menus: readonly ListingMenu<string>[]
  /** The chosen id of each menu, in the order of `menus`. */
  chosen: (Id | undefined)[]
  isFiltered: boolean
  isSearched: boolean
  search: (word: string) => void
  filter: (ids: (Id | undefined)[]) => void
}

/** A member's own listings of one kind. He can search and filter them, and change several together. `OwnerListings` draws them. */
export function useOwnerListings<T extends { id: Id }, K extends string, B = object, Q extends object = object>(
  { menus, query, fetch, size, fresh, keeps, tell = showInfo }: Options<T, K, Q, B>,
) {
  const keyword = ref('')
  const chosen = ref<(Id | undefined)[]>([])
  /** The menus with valid options only: they come from a server, and a wrong reply must not break the page. */
  const offered = () => menus().map(menu => ({ ...menu, options: recordsOf<ListingMenu<K>['options'][number]>(menu.options) }))
  const choices = () => Object.fromEntries(menus().map(({ key }, at) => [key, chosen.value[at] === 'all' ? '' : chosen.value[at] ?? ''])) as Partial<Record<K, Id>>
  const list = usePagedList<T, Q & { keyword: string } & Partial<Record<K, Id>>, B>({
    query: () => ({ ...query?.() as Q, keyword: keyword.value, ...choices() }),
    fetch,
    size,
    taken(anew) {
      if (!anew) return
      if (!staysChosen) clear()
      staysChosen = false
      for (const row of list.orderList as T[]) Object.assign(row, typed.get(row.id))
      fresh?.()
    },
    tell: text => showInfo(text),
  })
  bindToPage(() => list)
  const selection = useSelection(() => list.orderList as T[], keeps)
  const run = useTask(tell)
  /** What was typed into the listings themselves, by their id. */
  const typed = new Map<Id, Partial<T>>()
  /** Until a task has succeeded, its rows stay chosen and keep what was typed, though the list loads anew. */
  let staysChosen = false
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
    type,
    act,
    batch,
    current,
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

  /** Clears all menus and reloads, for instance for another tab. */
  function reset() {
    chosen.value = []
    return list.reload()
  }

  function clear() {
    selection.clear()
    typed.clear()
  }

  /** Takes figures that the member types into a listing in the list, and chooses it. */
  function type(row: T, figures: Partial<T>) {
    typed.set(row.id, { ...typed.get(row.id), ...figures })
    Object.assign(row, figures)
    selection.choose(row)
  }

  /** Runs a task; if it fails, its rows stay chosen. `by` is for a task that tells its outcome in another way than the list's others. */
  function act<R>(task: Task<R>, by = run) {
    const send = () => task.send().catch((error) => {
      staysChosen = true
      throw error
    })
    return by({ ...task, send })
  }

  /**
   * Reloads the list and gives these listings as they are now, with what was typed into them. Call it before a request that
   * sends more of a listing than was changed: else it would undo what the member has changed on another phone, or what was sold since.
   * Fails when the list no longer shows one of them: a save of the others would pass for a save of all.
   */
  async function current(rows: readonly T[]) {
    const ids = rows.map(({ id }) => id)
    staysChosen = true
    await list.reload()
    // The list itself has said why.
    if (list.failed) throw new TakenElsewhere()
    const found = (list.orderList as T[]).filter(({ id }) => ids.includes(id))
    if (!ids.length || !ids.every(id => found.some(row => row.id === id))) throw new Failure(changedElsewhere)
    return found
  }

  /**
   * Runs a task for the chosen listings, and ends choosing afterwards unless it `stays`. Shows the text `none` if none is chosen.
   * `task` may also give a text that says why the task can't run.
   */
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
