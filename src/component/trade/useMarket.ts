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
  /** A code of the heading that sorts; empty for the server's own order. */
  sort: string
}

/** What one market has of its own. `T` are its rows, `C` the choices of its drawer, `B` what its replies hold beside the rows. */
export interface Market<T, C, B> {
  /** The heading of the server's own order. */
  plain: string
  /** The headings that sort, with the codes that taps on them send in turn. */
  sorts: readonly { name: string, codes: readonly [falling: string, rising: string] }[]
  /** The place of its banner. */
  banner: string
  fetch: (asked: MarketAsked<C>, page: number, size: number) => Promise<PageReply<T> & B>
  groups: (beside: Partial<B>) => Facet<C>[]
  /** Whether 确定 in the drawer loads anew; every chip does. */
  confirmLoads?: boolean
  /** Loads what else the page shows of the market. */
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
  /** Taps on each heading that sorts. */
  turns: number[]
  drawer: boolean
}

/** A market in which members order from one another: searched and sorted at its top, narrowed in a drawer. `MarketView` draws it. */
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
  // What was searched for ends when the page is pulled down; the drawer's choices stay.
  bindToPage(() => list, () => load({ keyword: '' }))

  return reactive({
    market,
    state,
    list,
    banners,
    /** The rows stand in the server's own order. */
    isPlain: computed(() => !list.asked?.sort),
    isNarrowed: computed(() => isNarrowed(list.asked?.chosen)),
    /** The arrow that is lit beside a heading. */
    arrow: (at: number) => (['down', 'up'] as const)[market.sorts[at]!.codes.indexOf(list.asked?.sort ?? '')],
    sortBy(at: number) {
      const turn = state.turns[at]!++
      load({ sort: market.sorts[at]!.codes[turn % 2] })
    },
    showAll: () => load(),
    search: () => load(),
    /** What is chosen there ends the sorting. */
    openDrawer: () => Object.assign(state, { drawer: true, sort: '' }),
    narrow: () => load(),
    confirm: () => market.confirmLoads && load(),
    reset() {
      state.chosen = {} as C
      load()
    },
  })
}
