import { onLoad } from '@dcloudio/uni-app'
import { computed, reactive, ref, shallowRef } from 'vue'
import type { FilterValue } from '@/component/list/optionFilterBar/optionFilterBar.vue'
import type { Product } from '@/component/product/listBox/productCard'
import { bindToPage, usePagedList } from '@/utils/usePagedList'
import { getModifiedPlastics, type ModifiedSearch } from './api'
import { type FilterTag, groupsOf, type ModifiedChoice, type ModifiedOptions, tagsOf, without } from './categories'

/** The list of a page with modified plastics: all of them, or those that match the keyword in its address. `ModifiedList` draws it. */
export function useModifiedList() {
  const keyword = ref('')
  const options = shallowRef<ModifiedOptions>({})
  /** The choices in the bar above the list. */
  const bar = ref<{ tradeName?: FilterValue, sort?: FilterValue }>({})
  /** The choices in the filter panel; they apply once they are confirmed. */
  const ticked = ref<ModifiedChoice>({})
  const choice = ref<ModifiedChoice>()

  const list = usePagedList<Product, ModifiedSearch, { options: ModifiedOptions }>({
    size: 10,
    byTotal: true,
    query: () => ({ keyword: keyword.value, tradeName: String(bar.value.tradeName ?? ''), sort: Number(bar.value.sort) || '', choice: choice.value }),
    fetch: getModifiedPlastics,
    taken: () => (options.value = list.beside.options ?? {}),
    tell: text => text && uni.showToast({ title: '数据加载失败', icon: 'none', duration: 2000 }),
  })
  bindToPage(() => list)
  onLoad((query) => {
    keyword.value = query?.searchtext ?? ''
    list.reload()
  })

  function narrow(to?: ModifiedChoice) {
    choice.value = to
    return list.reload()
  }

  return reactive({
    keyword,
    list,
    ticked,
    menus: computed(() => [
      { key: 'tradeName', label: '品名', options: options.value.tradeNames?.map(name => ({ label: name, value: name })) ?? [] },
      { key: 'sort', label: '综合排序', options: ['关注度由高到低', '关注度由低到高', '发布时间由近到远', '发布时间由远到近'].map((label, at) => ({ label, value: at + 1 })) },
      { key: 'other', label: '筛选', lit: tagsOf(list.asked?.choice ?? {}).length > 0 },
    ]),
    groups: computed(() => groupsOf(options.value)),
    tags: computed(() => tagsOf(choice.value ?? {})),
    tick: (to: ModifiedChoice) => (ticked.value = to),
    confirm: () => narrow(ticked.value),
    /** Applies a choice in the bar, together with what is ticked in the panel. */
    chooseAbove(chosen: Record<string, FilterValue>) {
      bar.value = chosen
      narrow(ticked.value)
    },
    reset() {
      ticked.value = {}
      narrow({})
    },
    removeTag(tag: FilterTag) {
      ticked.value = without(ticked.value, tag)
      narrow(without(choice.value ?? {}, tag))
    },
    clear() {
      bar.value = ticked.value = {}
      narrow()
    },
  })
}
export type ModifiedList = ReturnType<typeof useModifiedList>
