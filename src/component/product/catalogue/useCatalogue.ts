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
/** The codes that taps on a heading send in turn, and which of its arrows the first one lights. */
interface Sort { codes: readonly [number, number], first: 'up' | 'down' }

export interface Asked<C> {
  keyword: string
  chosen: C
  /** 0: not sorted by it. */
  price: number
  time: number
}

/** What one catalogue has of its own. `C` are the choices of its drawer, `O` the lists to choose from. */
export interface Catalogue<C, O> {
  type: ProductKind
  /** Stands in the search field. */
  hint: string
  /** The tab of the global search that a tap on the field opens. */
  searchTab: number
  advert: { pageId: number, posId: number }
  sorts: Partial<Record<SortKey, Sort>>
  /** A choice that stands in place of a sort: either ends the other. */
  insteadOfSort?: keyof C
  /** A heading begins anew after another was tapped. */
  restarts?: boolean
  fetch: (asked: Asked<C>, page: number, size: number) => Promise<PageReply<Product> & { options: O }>
  groups: (options: Partial<O>) => Facet<C>[]
  /** True while these choices must stay on offer, though the reply has others. */
  keeps?: (chosen: C) => boolean
  /** What is left of the choices after 重置. */
  reset: (chosen: C) => C
  /** 重置 clears the keyword too, as does 综合, which also ends all choices. */
  resetsAll?: boolean
  /** Whether 重置 loads at once. */
  resetLoads?: boolean
  /** Is told of every failure. */
  tell?: (text: string) => void
  view?: { name: string, title: string } | false
  /** What usage records of its products call the page, where they tell how a product was found. */
  counted?: string
}

interface State<C> {
  keyword: string
  chosen: C
  sortedBy?: SortKey
  /** Taps on each heading. */
  turns: Record<SortKey, number>
  drawer: boolean
}

/** A public catalogue: searched from elsewhere, sorted at its top and narrowed in a drawer. `preset` reads choices out of the page's address. */
export function useCatalogue<C extends object, O extends object>(
  catalogue: Catalogue<C, O>,
  preset: (query: Record<string, string>) => Partial<C> = () => ({}),
) {
  const state = reactive({ keyword: '', chosen: {}, sortedBy: undefined, turns: { price: 0, time: 0 }, drawer: false }) as State<C>
  const options = shallowRef<Partial<O>>({})
  const codeOf = (key: SortKey) => state.sortedBy === key ? catalogue.sorts[key]!.codes[(state.turns[key] + 1) % 2]! : 0

  /** A choice that was taken back counts as one that was never made. */
  const made = () => Object.fromEntries(Object.entries(state.chosen).filter(([, choice]) => choice !== undefined && choice !== '')) as C

  const list: PagedList<Product, { options: O }, Asked<C>> = usePagedList<Product, Asked<C>, { options: O }>({
    query: () => ({ keyword: state.keyword, chosen: made(), price: codeOf('price'), time: codeOf('time') }),
    fetch: catalogue.fetch,
    tell: catalogue.tell,
  })
  watch(() => list.beside.options, (came) => {
    // What finds nothing brings nothing to choose from: what was on offer stays, to choose another way.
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
    /** The rows are neither sorted nor limited by what stands in place of a sort. */
    isPlain: computed(() => {
      const { price, time, chosen = {} } = list.asked ?? {}
      return !price && !time && !(catalogue.insteadOfSort && catalogue.insteadOfSort in chosen)
    }),
    isNarrowed: computed(() => isNarrowed(list.asked?.chosen, [catalogue.insteadOfSort])),
    /** The arrow that is lit beside a heading. */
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
    /** Makes the choice that stands in place of a sort. */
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
    /** What is chosen there is shown in its usual order. Who only looks keeps his rows as they are; his next tap on 价格 begins anew. */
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
