import { computed, reactive, ref, watch } from 'vue'
import { useListTop } from '../list/useListTop'
import { onPageEnd } from '@/utils/onPageEnd'
import type { Direction } from './changes'

export type TableRow<K extends string> = Record<K, string> & {
  id: string
  /** Rise or fall, which gives the colours; by column if they differ. */
  cls: Direction | { [column in K]?: Direction }
  /** The reasons why figures are withheld, by column. */
  locks?: Partial<Record<K, string>>
}
export interface Column<K extends string> {
  key: K
  title: string
  /** Has the colour of a rise or fall. */
  coloured?: boolean
  /** `strong`: the main figure; `change`: on a coloured background; `note`: a small remark. */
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
