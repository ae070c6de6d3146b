import { onLoad } from '@dcloudio/uni-app'
import { computed, reactive, ref } from 'vue'
import { usePage } from '@/core/page'
import type { Query } from '@/core/route'
import { showInfo } from '@/utils/dialog'
import { onNewDay } from '@/utils/onNewDay'
import { type Loaded, silent, useLoad } from '@/utils/useLoad'
import { bindToPage, type PagedList, usePagedList } from '@/utils/usePagedList'
import type { Choice, Choices, Facet, PricePage, Question } from './api'
import type { PriceRow } from './PriceCard.vue'

/** A filter by name. `label` stands on its chip while nothing is chosen; the other texts are those of its picker. */
export interface Filter {
  facet: Facet
  label: string
  title: string
  placeholder: string
  recentKey: string
  unit?: string
  emptyText: string
  /** True: a choice stays even when it is no longer offered. */
  stays?: boolean
}

/** The differences between one price list and the next. */
export interface PriceMarket<T> {
  placeholder: string
  empty: string
  filters: readonly Filter[]
  getPrices: (question: Question, page: number, size: number) => Promise<PricePage<T>>
  /** Loads the options that go with the present choices. Without it the options come with the prices. */
  getChoices?: (question: Question) => Promise<Choices>
  /** True: the search field chooses a name of the first filter, and each filter depends on those before it. */
  byName?: boolean
  row: (price: T) => PriceRow
  /** The page of one price's history. */
  detail: string
  query: (price: T) => Query
}

export interface PriceList<T = any> {
  market: PriceMarket<T>
  keyword: string
  chosen: Question['chosen']
  choices: Choices
  /** The loading of the choices, where they don't come with the prices. */
  offered?: Loaded<Choices>
  list: PagedList<T, Omit<PricePage<T>, 'records'>>
  /** Without a choice it clears the filter. */
  choose: (facet: Facet, choice?: Choice) => Promise<void>
  search: (submitted?: boolean) => Promise<void>
  clearSearch: () => Promise<void>
  reload: () => Promise<void>
}

/** The choice with this name, whatever its letter case; otherwise the first that has it in its name. */
function namedLike(choices: Choice[] | undefined, text: string) {
  const word = text.toLowerCase()
  return choices?.find(({ name }) => name.toLowerCase() === word) ?? choices?.find(({ name }) => name.toLowerCase().includes(word))
}

/** A list of prices that can be searched and narrowed. */
export function usePriceList<T extends object>(market: PriceMarket<T>, tell: (text: string) => void = showInfo): PriceList<T> {
  const keyword = ref('')
  const chosen = ref<Question['chosen']>({})
  /** True when the searched name isn't among the options: the list is then empty. */
  const unknown = ref(false)
  const question = (): Question => ({ keyword: market.byName ? '' : keyword.value.trim(), chosen: { ...chosen.value } })

  const list = usePagedList({
    size: 10,
    query: () => ({ unknown: unknown.value, ...question() }),
    fetch: async (query, page, size): Promise<PricePage<T>> => query.unknown ? { records: [] } : market.getPrices(query, page, size),
    taken: takeChoices,
    tell,
  }) as PriceList<T>['list']

  const offered = useLoad(async () => market.getChoices!(question()), silent)
  const told = ref<Choices>({})
  const choices = computed(() => market.getChoices ? offered.data ?? {} : told.value)

  return reactive({ market, keyword, chosen, choices, offered: market.getChoices && offered, list, choose, search, clearSearch, reload }) as PriceList<T>

  async function reload() {
    unknown.value = false
    await Promise.all([list.reload(), market.getChoices && refreshChoices()])
  }

  function takeChoices() {
    if (market.getChoices) return offered.failed && refreshChoices()
    // A filter that is in use keeps its options.
    for (const { facet } of market.filters) {
      if (!chosen.value[facet]) told.value[facet] = list.beside.choices?.[facet] ?? namesOf(facet)
    }
  }

  function namesOf(facet: Facet) {
    const names = list.orderList.map(price => (price as Partial<Record<Facet, string>>)[facet])
    return [...new Set(names)].flatMap(name => name ? { name } : [])
  }

  /** Reloads the options. Choices that are no longer offered are dropped, and the list reloads. */
  async function refreshChoices() {
    await offered.load()
    const lost = market.filters.filter(({ facet, stays }) => {
      const choice = chosen.value[facet]
      return choice && !stays && offered.data?.[facet]?.every(({ name }) => name !== choice.name)
    })
    for (const { facet } of lost) delete chosen.value[facet]
    if (lost.length) await reload()
  }

  async function choose(facet: Facet, choice?: Choice) {
    if (market.byName && facet === market.filters[0]!.facet) keyword.value = ''
    await set(facet, choice)
  }

  async function set(facet: Facet, choice?: Choice) {
    const at = market.filters.findIndex(filter => filter.facet === facet)
    for (const { facet: later } of market.byName ? market.filters.slice(at) : []) delete chosen.value[later]
    chosen.value[facet] = choice
    await reload()
  }

  async function search(submitted = false) {
    if (!market.byName) return reload()
    if (!offered.data) await offered.load()
    const { facet } = market.filters[0]!
    const word = keyword.value.trim()
    const found = word ? namedLike(choices.value[facet], word) : undefined
    if (word && !found) {
      unknown.value = submitted
      return submitted ? list.reload() : undefined
    }
    if (unknown.value || found?.name !== chosen.value[facet]?.name) await set(facet, found)
  }

  async function clearSearch() {
    if (market.byName) chosen.value = {}
    await reload()
  }
}

/** Makes a page of a price list. */
export function usePricePage<T extends object>(market: PriceMarket<T>) {
  const prices = usePriceList(market)
  usePage({}, { reload: prices.reload })
  bindToPage(() => prices.list, prices.reload)
  onNewDay(prices.reload)
  onLoad((query) => {
    prices.keyword = query?.keyword ?? ''
    prices.reload()
  })
  return prices
}
