import { onLoad } from '@dcloudio/uni-app'
import { computed, reactive, shallowRef, watch } from 'vue'
import { usePage } from '@/core/page'
import type { PageReply } from '@/core/request'
import { bindToPage, type PagedList, usePagedList } from '@/utils/usePagedList'
import { changeKeyword } from '../../list/changeKeyword'
import { type Facet, isNarrowed } from '../../list/facets'
import type { Product } from '../listBox/productCard'
import type { ProductKind } from '../productKinds'

export type SortKey = 'price' | 'time'
/** Taps on a heading send the two codes in turn; `first` is the arrow for the first one. */
interface Sort { codes: readonly [number, number], first: 'up' | 'down' }

export interface Asked<C> {
  keyword: string
  chosen: C
  /** The codes that sort by price and by time; 0: not sorted by it. */
  price: number
  time: number
}

/** What differs between the catalogues. `C` is the record of choices in the drawer, `O` the lists to choose from. */
export interface Catalogue<C, O> {
  type: ProductKind
  /** The placeholder of the search field. */
  hint: string
  /** The tab of the global search that a tap on the field opens. */
  searchTab: number
  advert: { pageId: number, posId: number }
  sorts: Partial<Record<SortKey, Sort>>
  /** A choice that stands among the headings that sort: making it ends the sorting, and sorting clears it. */
  insteadOfSort?: keyof C
  /** True: a heading starts with its first code again after another one was tapped. */
  restarts?: boolean
  fetch: (asked: Asked<C>, page: number, size: number) => Promise<PageReply<Product> & { options: O }>
  groups: (options: Partial<O>) => Facet<C>[]
  /** True: the drawer keeps its options, though the reply has others. */
  keeps?: (chosen: C) => boolean
  /** Gives the choices that remain after 重置. */
  reset: (chosen: C) => C
  /** True: 重置 and 综合 also clear the keyword, and 综合 all choices. */
  resetsAll?: boolean
  /** True: 重置 loads the list at once. */
  resetLoads?: boolean
  /** Shows every failure. */
  tell?: (text: string) => void
  view?: { name: string, title: string } | false
  /** The page's name in usage records of opened products. Without it they don't tell how a product was found. */
  counted?: string
}

interface State<C> {
  keyword: string
  chosen: C
  sortedBy?: SortKey
  /** The number of taps on each heading. */
  turns: Record<SortKey, number>
  drawer: boolean
}

/** A public catalogue with sorting at its top and filters in a drawer; searching opens another page. `preset` reads choices from the page's query. */
export function useCatalogue<C extends object, O extends object>(
  catalogue: Catalogue<C, O>,
  preset: (query: Record<string, string>) => Partial<C> = () => ({}),
) {
  const state = reactive({ keyword: '', chosen: {}, sortedBy: undefined, turns: { price: 0, time: 0 }, drawer: false }) as State<C>
  const options = shallowRef<Partial<O>>({})
  const codeOf = (key: SortKey) => state.sortedBy === key ? catalogue.sorts[key]!.codes[(state.turns[key] + 1) % 2]! : 0

  /** The choices without those that were cleared. */
  const made = () => Object.fromEntries(Object.entries(state.chosen).filter(([, choice]) => choice !== undefined && choice !== '')) as C

  const list: PagedList<Product, { options: O }, Asked<C>> = usePagedList<Product, Asked<C>, { options: O }>({
    query: () => ({ keyword: state.keyword, chosen: made(), price: codeOf('price'), time: codeOf('time') }),
    fetch: catalogue.fetch,
    tell: catalogue.tell,
  })
  watch(() => list.beside.options, (came) => {
    // An empty result has no options: the old ones stay, so that the person can change his choice.
    if (came && list.orderList.length && !catalogue.keeps?.(state.chosen)) options.value = came as O
  })

  usePage({}, { reload: list.reload, view: catalogue.view })
  bindToPage(() => list)
  onLoad((query) => {
    Object.assign(state, { keyword: query?.key ?? '', chosen: preset((query ?? {}) as Record<string, string>) })
    list.reload()
  })

  function unsort() {
    Object.assign(state, { sortedBy: undefined, turns: { price: 0, time: 0 } })
  }

  function endChoice() {
    if (catalogue.insteadOfSort) state.chosen = { ...state.chosen, [catalogue.insteadOfSort]: undefined }
  }

  return reactive({
    catalogue,
    state,
    options,
    list,
    /** True when the rows are neither sorted nor limited by `insteadOfSort`. */
    isPlain: computed(() => {
      const { price, time, chosen = {} } = list.asked ?? {}
      return !price && !time && !(catalogue.insteadOfSort && catalogue.insteadOfSort in chosen)
    }),
    isNarrowed: computed(() => isNarrowed(list.asked?.chosen, [catalogue.insteadOfSort])),
    /** The arrow that a heading lights. */
    arrow(key: SortKey) {
      const first = catalogue.sorts[key]?.first
      if (state.sortedBy !== key || !first) return undefined
      return state.turns[key] % 2 ? first : first === 'up' ? 'down' : 'up'
    },
    sortBy(key: SortKey) {
      endChoice()
      if (catalogue.restarts && state.sortedBy !== key) state.turns[key] = 0
      state.turns[key]++
      state.sortedBy = key
      list.reload()
    },
    /** Sets the choice `insteadOfSort`. */
    chooseInstead(value: C[keyof C] | undefined) {
      state.sortedBy = undefined
      state.chosen = { ...state.chosen, [catalogue.insteadOfSort!]: value }
      list.reload()
    },
    showAll() {
      unsort()
      endChoice()
      if (catalogue.resetsAll) Object.assign(state, { keyword: '', chosen: {} })
      list.reload()
    },
    /** Opens the drawer and ends the sorting: what is chosen there shows in the usual order. The rows stay as they are until the next load. */
    openDrawer() {
      unsort()
      state.drawer = true
    },
    reset() {
      state.chosen = catalogue.reset(state.chosen)
      if (catalogue.resetsAll) state.keyword = ''
      if (catalogue.resetLoads) list.reload()
    },
    search: () => changeKeyword(state.keyword, undefined, { tab: catalogue.searchTab }),
  })
}
