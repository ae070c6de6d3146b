import { computed, ref, watch } from 'vue'
import { showInfo } from '@/utils/dialog'
import { useLoad } from '@/utils/useLoad'
import { usePagedList } from '@/utils/usePagedList'
import { getMenu, getNewsList } from './api'

/** The menu of categories and the articles of the chosen one. */
export function useArticles() {
  const tabIndex = ref(0)
  const subTabIndex = ref(0)
  const menu = useLoad(getMenu, text => text && showInfo('菜单加载失败'))
  const tabList = computed(() => menu.data ?? [])
  const subTabList = computed(() => {
    const children = tabList.value[tabIndex.value]?.children
    return Array.isArray(children) ? children : []
  })

  const blogList = usePagedList({
    query: () => ({ oneId: tabList.value[tabIndex.value]?.id, twoId: subTabList.value[subTabIndex.value]?.id }),
    fetch: getNewsList,
    size: 10,
    tell: text => text && showInfo('加载失败'),
  })

  function choose(index: number, subIndex = 0) {
    if (!tabList.value[index] || (index === tabIndex.value && subIndex === subTabIndex.value)) return
    tabIndex.value = index
    subTabIndex.value = subIndex
    blogList.reload()
  }

  watch(tabList, list => list.length && blogList.reload())
  const reload = () => tabList.value.length ? blogList.reload() : menu.load()

  return { menu, tabList, tabIndex, subTabList, subTabIndex, blogList, choose, reload }
}
