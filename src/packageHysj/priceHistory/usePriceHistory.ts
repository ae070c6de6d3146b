import { onLoad, onPageScroll } from '@dcloudio/uni-app'
import { computed, reactive, ref } from 'vue'
import { useIndicator } from '../indicator/useIndicator'
import { getPriceHistory, type Terms } from './api'
import type { HistoryMarket } from './markets'
import { pricesOf, tabsOf } from './prices'
import { useFollows } from './useFollows'

/** The state of a page that shows how the price of one product has moved, with a tab for each of its series. */
export function usePriceHistory(market: HistoryMarket) {
  /** The product, from the page's address. */
  const product = ref<Terms>({})
  const wanted = ref('')
  const showTop = ref(false)
  // Must come before `useIndicator`, whose first request needs the product.
  onLoad((query: Terms = {}) => {
    product.value = { ...query, eid: query.id || query.eid }
    wanted.value = market.tab(query)
  })
  onPageScroll(({ scrollTop }) => (showTop.value = scrollTop >= 200))

  const { choice, choose, series, popup } = useIndicator({
    range: 1,
    keep: 0,
    gateCodes: [8001],
    async send(period) {
      const asked = market.ask(product.value, tab.value)
      return asked ? getPriceHistory(market.path, asked, period) : null
    },
  })

  const reply = computed(() => Array.isArray(series.data) ? undefined : series.data)
  const titleOf = (...told: (Terms | null | undefined)[]) => market.title.map(field => told.find(terms => terms?.[field])?.[field] ?? '')
  const tabs = computed(() => tabsOf(series.data, market, market.unnamed(titleOf(reply.value, product.value).filter(Boolean).join(' '), wanted.value)))
  const tab = computed(() => tabs.value.find(({ label }) => label === wanted.value) ?? tabs.value[0])
  const label = computed(() => tab.value?.label ?? wanted.value)
  const names = computed(() => titleOf(reply.value, tab.value, product.value))
  const prices = computed(() => reply.value?.locked ? [] : pricesOf(tab.value?.list, market))

  function onTab(label: string) {
    if (label === tab.value?.label) return
    wanted.value = label
    // Another tab's answer, which may be on its way, would leave this one empty.
    if (market.tabsApart && (series.loading || !tab.value?.list.length)) series.fetch(true)
  }

  const history = reactive({
    market,
    choice,
    choose,
    series,
    tabs,
    label,
    onTab,
    prices,
    title: computed(() => names.value.filter(Boolean).join(' ')),
    maker: computed(() => reply.value?.manufacturerName || product.value.manufacturerName),
    unit: computed(() => prices.value[0]?.told.unit || market.unit),
    /** The text when the whole series is locked; empty when it isn't. */
    lock: computed(() => reply.value?.locked ? reply.value.lockedText || '锁定' : ''),
    why: computed(() => reply.value?.lockedText),
    showTop,
    ...market.follows ? useFollows(market.follows, () => [...names.value, label.value].join('|')) : {},
  })
  return { history, popup }
}
