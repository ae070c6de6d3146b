import { computed, reactive, ref, watch } from 'vue'
import { useListTop } from '../list/useListTop'
import { onPageEnd } from '@/utils/onPageEnd'
import type { Direction } from './changes'

export type TableRow<K extends string> = Record<K, string> & {
  id: string
  /** Whether it tells a rise or a fall; by column where these differ. */
  cls: Direction | { [column in K]?: Direction }
  /** Why figures are withheld, by their columns. */
  locks?: Partial<Record<K, string>>
}
export interface Column<K extends string> {
  key: K
  title: string
  /** Shown in the colour of a rise or fall. */
  coloured?: boolean
  /** How the cell stands out: the figure that counts, a change on its coloured ground, or a remark. */
  look?: 'strong' | 'change' | 'note'
}

export interface RowSteps<T> {
  rows: readonly T[]
  /** Every row is shown. */
  noMore: boolean
}

/** Shows a long table a step at a time: more whenever the page's end is reached. */
export function useRowSteps<T>(all: () => readonly T[], step = 30) {
  const shown = ref(step)
  const noMore = computed(() => shown.value >= all().length)
  watch(all, () => (shown.value = step))
  useListTop(all)
  const rows = computed(() => all().slice(0, shown.value))
  onPageEnd(() => {
    if (!noMore.value) shown.value += step
  }, () => rows.value)
  return reactive({ rows, noMore }) as RowSteps<T>
}
