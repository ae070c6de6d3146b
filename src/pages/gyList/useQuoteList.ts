import { onPageScroll } from '@dcloudio/uni-app'
import { computed, markRaw, reactive, ref, shallowRef, watch } from 'vue'
import { onPageEnd } from '@/utils/onPageEnd'
import { silent, useLoad } from '@/utils/useLoad'
import type { SupplierQuote } from './api'
import { filterQuotes, type QuoteFilter, type SortKey, sortQuotes } from './quoteOrder'

const step = 20
/** While the page scrolls, rows are drawn and removed in blocks of five. The first block stays, since an advert follows it. */
const block = 5
/** A quote and the gap below it, in rpx; all are equally high, so that those out of sight need not be drawn. */
const rowHeight = 252

/** All quotes of a grade, sorted and filtered on the phone and shown a step at a time. */
export function useQuoteList(fetch: () => Promise<SupplierQuote[]>) {
  const orderList = shallowRef<readonly SupplierQuote[]>([])
  const pageList = shallowRef(orderList.value)
  const dataSize = ref(step)
  const searchLoading = ref(true)
  const scrollTop = ref(0)

  function toTop() {
    scrollTop.value = 0
    uni.pageScrollTo({ scrollTop: 0, duration: 0 })
  }

  /** Sorting and filters that were chosen before the quotes had loaded. They are applied after that. */
  let chosen: (() => void)[] = []
  const loaded = useLoad(async () => markRaw(await fetch()), silent)
  watch(() => loaded.data, (quotes = []) => {
    orderList.value = pageList.value = quotes
    dataSize.value = step
    searchLoading.value = quotes.length >= step
    toTop()
    if (loaded.data) chosen.splice(0).forEach(choose => choose())
  })

  function reload() {
    chosen = []
    loaded.data = undefined
    return loaded.load()
  }

  const onQuotes = <A extends unknown[]>(choose: (...args: A) => void) => (...args: A) => {
    if (loaded.data) choose(...args)
    else chosen.push(() => choose(...args))
  }

  function sort(key: SortKey, ascending: boolean) {
    const sorted = sortQuotes(pageList.value, key, ascending)
    // Without a filter, the new order also holds for later filters.
    if (pageList.value === orderList.value) orderList.value = sorted
    pageList.value = sorted
    toTop()
  }

  function filter(wanted: QuoteFilter) {
    const kept = filterQuotes(orderList.value, wanted)
    pageList.value = kept.length === orderList.value.length ? orderList.value : kept
    searchLoading.value = kept.length >= dataSize.value
    toTop()
  }

  /** Filters the quotes that are shown at present. */
  function narrow(supplierName: string) {
    const kept = filterQuotes(pageList.value, { supplierName })
    if (kept.length < pageList.value.length) pageList.value = kept
    dataSize.value = step
    searchLoading.value = kept.length > step
    toTop()
  }

  onPageEnd(() => {
    if (!searchLoading.value) return
    if (dataSize.value >= pageList.value.length) searchLoading.value = false
    else dataSize.value += step
  }, () => [pageList.value, dataSize.value])

  onPageScroll(event => (scrollTop.value = event.scrollTop))
  const screen = uni.getSystemInfoSync().windowHeight
  const rowAt = (pixels: number) => Math.floor(pixels / uni.upx2px(block * rowHeight)) * block
  const from = computed(() => Math.max(block, rowAt(scrollTop.value - screen)))
  // Nothing is drawn ahead before the person scrolls: another order then shows at once.
  const to = computed(() => rowAt(scrollTop.value + screen * (scrollTop.value ? 2 : 1)) + block)
  const size = computed(() => Math.min(dataSize.value, pageList.value.length))

  /** The rows on and near the screen, with the height that is left out before each. */
  const rows = computed(() => pageList.value.slice(0, Math.min(size.value, to.value))
    .map((quote, at) => ({ quote, at, gap: at === from.value ? (at - block) * rowHeight : 0 }))
    .filter(({ at }) => at < block || at >= from.value))
  const gapBelow = computed(() => Math.max(0, size.value - to.value) * rowHeight)

  const choices = { sort: onQuotes(sort), filter: onQuotes(filter), narrow: onQuotes(narrow) }
  /** True when some of the quotes are filtered out. */
  const isNarrowed = computed(() => pageList.value !== orderList.value)
  return reactive({ loaded, isNarrowed, orderList, pageList, rows, gapBelow, searchLoading, reload, ...choices })
}
