import { onLoad } from '@dcloudio/uni-app'
import { computed, reactive, ref } from 'vue'
import { usePage } from '@/core/page'
import { openPage } from '@/core/route'
import { confirm } from '@/utils/dialog'
import { silent } from '@/utils/useLoad'
import { bindToPage, usePagedList } from '@/utils/usePagedList'
import { type GradeFilter, getGrades, type ListedGrade } from '../api/grades'
import { buildFilterTags, noFilter } from './filter'
import { useCompareList } from './useCompareList'

const most = 100

/** The list of a page with grades: all of them, or those that match the keyword in its address. `GradeList` draws it. */
export function useGradeList({ byKeyword = false } = {}) {
  const keyword = ref<string>()
  /** The filter page writes into `filterData`. */
  const page = usePage({ filterData: noFilter() }, { reload })
  const list = usePagedList<ListedGrade, { filter: GradeFilter, keyword?: string }>({
    size: 10,
    most,
    query: () => ({ filter: page.filterData, keyword: keyword.value }),
    fetch: ({ filter, keyword }, at, size) => getGrades(filter, keyword, at, size),
    taken: () => compare.sync(),
    tell: silent,
  })
  const compare = useCompareList(() => list.orderList)
  bindToPage(() => list)
  onLoad((query) => {
    if (byKeyword) keyword.value = query?.key ?? ''
    list.reload()
  })

  return reactive({
    keyword,
    list,
    compare,
    tags: computed(() => buildFilterTags(page.filterData)),
    end: computed(() => list.orderList.length === most ? `最多显示${most}条数据` : undefined),
    narrow,
    clear,
    openFilter: () => openPage('packageWxb/filterPage/index', {}, page.filterData),
  })

  function reload(): Promise<void> {
    return list.reload()
  }

  function narrow(filter: GradeFilter) {
    page.filterData = filter
    reload()
  }

  async function clear() {
    if (await confirm('确认清空', '确定要清空所有筛选条件吗？')) narrow(noFilter())
  }
}
export type GradeList = ReturnType<typeof useGradeList>
