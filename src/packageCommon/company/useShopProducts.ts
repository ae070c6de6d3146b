import { computed, shallowReactive } from 'vue'
import { recordsOf } from '@/utils/records'
import { silent, useLoad } from '@/utils/useLoad'
import { usePagedList } from '@/utils/usePagedList'
import { getProducts, getTradeNames, type TradeName } from './api'
import type { ShopKind } from './kinds'
import type { ShopProduct } from './products'

export interface Entry { label: string, value: string | number }
const all: Entry = { label: '全部', value: '' }

/** The products of a shop: one kind at a time, filtered by keyword and trade name. */
export function useShopProducts(shopId: () => string) {
  const state = shallowReactive({ kind: undefined as ShopKind | undefined, keyword: '', tradeNameId: all.value })

  const list = usePagedList({
    query: () => ({ ...state }),
    fetch: ({ kind, keyword, tradeNameId }, currentPage, size) => getProducts(kind!, { currentPage, keyword, tradeNameId, size, userId: shopId() }),
    byTotal: true,
    tell: silent,
  }) as ReturnType<typeof usePagedList<ShopProduct>>

  const tradeNames = useLoad(() => getTradeNames(state.kind!, { keyword: state.keyword, userId: shopId() }), silent)
  const pmList = computed<Entry[]>(() => {
    const named = recordsOf<TradeName>(tradeNames.data).filter(({ name }) => name)
    return [all, ...named.map(({ id, name }) => ({ label: name, value: id }))]
  })

  const reload = async () => {
    if (state.kind) await Promise.all([list.reload(), tradeNames.load()])
  }

  function onCategorySelect(kind?: ShopKind) {
    if (kind === state.kind) return
    Object.assign(state, { kind, tradeNameId: all.value })
    tradeNames.data = undefined
    reload()
  }
  function onSearch(keyword: string) {
    if (keyword === state.keyword) return
    Object.assign(state, { keyword, tradeNameId: all.value })
    reload()
  }
  function selectTradeName({ value }: Entry) {
    state.tradeNameId = value
    if (state.kind) list.reload()
  }
  return { state, list, pmList, reload, onCategorySelect, onSearch, selectTradeName }
}
