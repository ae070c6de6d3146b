import { computed, reactive } from 'vue'
import { changeText, direction, percentChange } from '@/component/chart/changes'
import { rowsOf } from '@/component/chart/rowsOf'
import { joined } from '@/utils/joined'
import { fmtInt, toNumber } from '@/utils/numberFormat'
import { silent, useLoad } from '@/utils/useLoad'
import { getPriceBoard, type MovedPrice } from './api'

export function boardRow(row: MovedPrice) {
  const { tradeName, modelName, manufacturerName, referencePrice, amountOfIncrease, changepercent } = row
  const amount = toNumber(amountOfIncrease)
  const change = amount === null ? null : Math.round(amount)
  const price = toNumber(referencePrice)
  return {
    row,
    name: joined(tradeName, modelName) || '--',
    maker: manufacturerName || '',
    price: fmtInt(price && Math.abs(price)),
    amount: changeText(change),
    percent: toNumber(changepercent) === null ? '' : percentChange(changepercent, '0.00%'),
    cls: direction(change ?? 0),
  }
}

/** The grades whose prices have risen and fallen most. */
export function usePriceBoards() {
  const board = (direction: 'Rise' | 'Fall') => useLoad(async () => rowsOf(await getPriceBoard(direction)).map(boardRow), silent)
  const boards = [board('Rise'), board('Fall')] as const
  const isReady = computed(() => boards.every(({ data, failed }) => data && !failed))
  const isLoading = computed(() => boards.some(({ loading }) => loading))

  /** Loads the boards if they aren't there yet; with `again` in any case. */
  function load(again = false) {
    if (!isLoading.value && (again || !isReady.value)) boards.forEach(({ load }) => load())
  }
  return reactive({ boards, load })
}
export type PriceBoards = ReturnType<typeof usePriceBoards>
