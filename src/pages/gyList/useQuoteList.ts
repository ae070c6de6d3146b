import { onPageScroll, onReachBottom } from '@dcloudio/uni-app'
import { computed, markRaw, reactive, ref, shallowRef, watch } from 'vue'
import { withLoading } from '@/utils/useAction'
import { useLoad } from '@/utils/useLoad'
import type { SupplierQuote } from './api'
import { filterQuotes, type QuoteFilter, type SortKey, sortQuotes } from './quoteOrder'

const step = 20
/** A quote and the gap below it, in rpx; all are equally high, so that those out of sight need not be drawn. */
export const rowHeight = 252

const toTop = () => uni.pageScrollTo({ scrollTop: 0, duration: 0 })

/** All quotes of a grade, sorted and filtered on the phone and shown a step at a time. */
export function useQuoteList(fetch: () => Promise<SupplierQuote[]>) {
  const orderList = shallowRef<readonly SupplierQuote[]>([])
  const pageList = shallowRef(orderList.value)
  const dataSize = ref(step)
  const searchLoading = ref(true)
  const scrollTop = ref(0)

  const loaded = useLoad(async () => markRaw(await withLoading(fetch())), () => {})
  watch(() => loaded.data, (quotes = []) => {
    orderList.value = pageList.value = quotes
    dataSize.value = step
    searchLoading.value = quotes.length >= step
    toTop()
  })

  function reload() {
    loaded.data = undefined
    return loaded.load()
  }

  function sort(key: SortKey, ascending: boolean) {
    const sorted = sortQuotes(pageList.value, key, ascending)
    // Unfiltered, the order holds for later filters too.
    if (pageList.value === orderList.value) orderList.value = sorted
    pageList.value = sorted
    scrollTop.value = 0
    toTop()
  }

  function filter(wanted: QuoteFilter) {
    const kept = filterQuotes(orderList.value, wanted)
    pageList.value = kept.length === orderList.value.length ? orderList.value : kept
    searchLoading.value = kept.length >= dataSize.value
  }

  /** Narrows what is shown at present. */
  function narrow(supplierName: string) {
    const kept = filterQuotes(pageList.value, { supplierName })
    if (kept.length < pageList.value.length) pageList.value = kept
    dataSize.value = step
    searchLoading.value = kept.length > step
  }

  onReachBottom(() => {
    if (!searchLoading.value) return
    if (dataSize.value >= pageList.value.length) searchLoading.value = false
    else dataSize.value += step
  })

  onPageScroll(event => (scrollTop.value = event.scrollTop))
  const stepOnScreen = computed(() => Math.floor(scrollTop.value / uni.upx2px(step * rowHeight)))
  const steps = computed(() => Array.from({ length: Math.ceil(Math.min(dataSize.value, pageList.value.length) / step) }, (_, at) => {
    const quotes = pageList.value.slice(at * step, (at + 1) * step)
    // The first step holds an advert of unknown height and stays.
    const drawn = at === 0 || Math.abs(at - stepOnScreen.value) <= 1
    return { from: at * step, quotes: drawn ? quotes : [], height: drawn ? '' : `${quotes.length * rowHeight}rpx` }
  }))

  return reactive({ loaded, orderList, pageList, steps, searchLoading, reload, sort, filter, narrow })
}
