import { onLoad } from '@dcloudio/uni-app'
import { computed, reactive } from 'vue'
import { usePage } from '@/core/page'
import { pathTo } from '@/core/path'
import { gateway, type PageReply } from '@/core/request'
import { recordsOf, withoutGaps } from '@/utils/records'
import { silent, useLoad } from '@/utils/useLoad'
import { bindToPage, type PagedList, usePagedList } from '@/utils/usePagedList'
import { type Facet, isNarrowed } from '../list/facets'

export interface MarketAsked<C> {
  keyword: string
  chosen: C
  /** One of the `codes` of a heading; empty for the server's own order. */
  sort: string
}

/** What differs between the markets. `T` is a row, `C` the choices of the drawer, `B` what replies hold beside the rows. */
export interface Market<T, C, B> {
  /** The heading for the server's own order. */
  plain: string
  /** The headings that sort. Taps send their two codes in turn. */
  sorts: readonly { name: string, codes: readonly [falling: string, rising: string] }[]
  /** The server's code for its banners. */
  banner: string
  fetch: (asked: MarketAsked<C>, page: number, size: number) => Promise<PageReply<T> & B>
  groups: (beside: Partial<B>) => Facet<C>[]
  /** True: 确定 in the drawer loads the list, too. Every chip does in any case. */
  confirmLoads?: boolean
  /** Loads other data that the page shows. */
  also?: () => unknown
  view: { name: string, title: string }
}

export interface Banner { pictureUrl: string, wxUrl?: string | null }

const getBanners = async (place: string) =>
  recordsOf<Banner>(await gateway.get(pathTo`/portal/slideshow/getAdvertisingPicture/${place}`)).filter(({ pictureUrl }) => pictureUrl)

interface State<C> {
  keyword: string
  chosen: C
  sort: string
  /** The number of taps on each heading that sorts. */
  turns: number[]
  drawer: boolean
}

/** A market in which members order from one another, with search, sorting and filters in a drawer. `MarketView` draws it. */
export function useMarket<T, C extends object, B extends object>(market: Market<T, C, B>) {
  const state = reactive({ keyword: '', chosen: {}, sort: '', turns: market.sorts.map(() => 0), drawer: false }) as State<C>

  const list: PagedList<T, B, MarketAsked<C>> = usePagedList<T, MarketAsked<C>, B>({
    query: () => ({ keyword: state.keyword, chosen: withoutGaps(state.chosen) as C, sort: state.sort }),
    fetch: market.fetch,
  })
  const banners = useLoad(() => getBanners(market.banner), silent)

  function load(changes: Partial<State<C>> = {}) {
    Object.assign(state, { sort: '' }, changes)
    return list.reload()
  }
  function loadAll() {
    market.also?.()
    return list.reload()
  }

  usePage({}, { reload: loadAll, view: market.view })
  onLoad(() => {
    banners.load()
    loadAll()
  })
  // Pulling the page down clears the keyword; the drawer's choices stay.
  bindToPage(() => list, () => load({ keyword: '' }))

  return reactive({
    market,
    state,
    list,
    banners,
    /** True when the rows are in the server's own order. */
    isPlain: computed(() => !list.asked?.sort),
    isNarrowed: computed(() => isNarrowed(list.asked?.chosen)),
    /** The arrow that a heading lights. */
    arrow: (at: number) => (['down', 'up'] as const)[market.sorts[at]!.codes.indexOf(list.asked?.sort ?? '')],
    sortBy(at: number) {
      const turn = state.turns[at]!++
      load({ sort: market.sorts[at]!.codes[turn % 2] })
    },
    showAll: () => load(),
    search: () => load(),
    /** Opens the drawer and ends the sorting: a choice made there loads the list in the server's own order. */
    openDrawer: () => Object.assign(state, { drawer: true, sort: '' }),
    narrow: () => load(),
    confirm: () => market.confirmLoads && load(),
    reset() {
      state.chosen = {} as C
      load()
    },
  })
}
