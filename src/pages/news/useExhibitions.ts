import { computed, reactive, ref } from 'vue'
import type { FilterItem } from '@/component/list/optionFilterBar/optionFilterBar.vue'
import { formatTime } from '@/utils/dates'
import { showInfo } from '@/utils/dialog'
import { usePagedList } from '@/utils/usePagedList'
import { getExhibitionAddr, getExhibitionList } from './api'

const day = 86_400_000
const options = (names: string[], values = names) => names.map((label, at) => ({ label, value: values[at] }))

/** The date so many days from today; empty for no days. */
const startTimeIn = (days: string) => days && formatTime(new Date(Date.now() + Number(days) * day))

/** Trade fairs and conferences with their filters. */
export function useExhibitions() {
  const filterParams = reactive({ type: '', time: '', area: '' })
  const places = ref<string[]>([])
  const filterItems = computed<FilterItem[]>(() => [
    { key: 'type', label: '类别', options: options(['线下会议', '线下会展', '线上会议'], ['1', '2', '3']) },
    { key: 'time', label: '时间', options: options(['近7天', '近30天', '近60天'], ['7', '30', '60']) },
    { key: 'area', label: '地区', options: options(places.value) },
  ])

  const exhibitionList = usePagedList({
    query: () => ({ type: filterParams.type, startTime: startTimeIn(filterParams.time), addr: filterParams.area }),
    fetch: getExhibitionList,
    size: 10,
    tell: text => text && showInfo('加载失败'),
  })

  function handleFilterChange(chosen: Record<string, unknown>) {
    Object.assign(filterParams, chosen)
    exhibitionList.reload()
  }

  /** Loads the places to filter by. A failure isn't shown: all exhibitions can be seen without them. */
  const loadPlaces = () => getExhibitionAddr().then(names => (places.value = names)).catch(() => {})

  return { filterItems, exhibitionList, handleFilterChange, loadPlaces }
}
