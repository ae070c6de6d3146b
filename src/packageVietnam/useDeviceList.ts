import { computed, reactive, ref } from 'vue'
import { useRowSteps } from '@/component/chart/useRowSteps'
import { useSelection } from '@/utils/useSelection'

interface Row { id: number | string }
const step = 20

/** A list that the server sends whole. The phone searches it and draws twenty rows at a time; rows can be chosen. `ImportList` draws it. */
export function useDeviceList<T extends Row>(rows: () => T[], matches: (row: T, keyword: string) => boolean) {
  const keyword = ref('')
  const found = computed(() => {
    const word = keyword.value.trim().toLowerCase()
    return word ? rows().filter(row => matches(row, word)) : rows()
  })
  const steps = useRowSteps(() => found.value, step)
  const drawn = computed(() => steps.rows)

  const selection = useSelection(rows)
  const all = computed(() => drawn.value.length > 0 && drawn.value.every(selection.has))

  return reactive({
    found,
    drawn,
    page: computed(() => Math.ceil(drawn.value.length / step)),
    pages: computed(() => Math.ceil(found.value.length / step)),
    /** All that are chosen, also those that the search hides. */
    chosen: computed(() => selection.chosen),
    chosenFound: computed(() => found.value.filter(selection.has)),
    /** True when every row that is drawn is chosen. */
    all,
    has: selection.has,
    toggle: selection.toggle,
    toggleAll() {
      const gives = all.value
      drawn.value.filter(row => selection.has(row) === gives).forEach(selection.toggle)
    },
    search: (text: string) => (keyword.value = text),
  })
}
export type DeviceList = Pick<ReturnType<typeof useDeviceList<Row>>, 'page' | 'pages' | 'all' | 'toggleAll' | 'search'> & { found: unknown[], drawn: readonly unknown[], chosenFound: unknown[] }
