import { changeText, direction, marks } from '@/component/chart/changes'
import { monthText } from '@/component/chart/periods'
import { type Figure, fmtNum, toNumber } from '@/utils/numberFormat'
import { byDate, type Point } from '../indicator/points'

export interface PmiMonth {
  yearMonth: string
  exponent?: Figure
  /** In index points: against the month before, and against the same month a year ago. */
  linkRelative?: Figure
  yearOnYear?: Figure
}
interface PmiPoint extends Point { yearOnYear: number | null }

/** Rounds to one decimal, as the index is published. */
function rounded(figure: Figure) {
  const value = toNumber(figure)
  return value === null ? null : Number(value.toFixed(1))
}

/** The months, the oldest first. A month without an index stays: the table shows it. */
export const pmiPoints = (months: readonly PmiMonth[] = []) => byDate(months.map(({ yearMonth, exponent, linkRelative, yearOnYear }): PmiPoint => {
  const [value, change] = [rounded(exponent), rounded(linkRelative)]
  const before = value !== null && change !== null ? value - change : null
  return { date: monthText(yearMonth), value, change, percent: before ? change! / before * 100 : before, yearOnYear: rounded(yearOnYear) }
}))

export const pmiColumns = [
  { key: 'date', title: '日期' },
  { key: 'pmi', title: 'PMI' },
  { key: 'mom', title: '环比上月', coloured: true },
  { key: 'yoy', title: '同比去年', coloured: true },
] as const

export const pmiRows = (points: readonly PmiPoint[]) => points.map(({ date, value, change, yearOnYear }, at) => ({
  id: `${date}-${at}`,
  date: date || '--',
  pmi: fmtNum(value),
  mom: changeText(change, marks.spacedArrows),
  yoy: changeText(yearOnYear, marks.spacedArrows),
  cls: { mom: direction(change ?? 0), yoy: direction(yearOnYear ?? 0) },
})).reverse()
