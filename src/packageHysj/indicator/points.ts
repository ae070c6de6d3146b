import { arrows, changeText, direction, percentChange } from '@/component/chart/changes'
import { type LineChart, lineOption, type LineSpec, shortLabels } from '@/component/chart/chartOptions'
import { type Figure, fmtNum, toNumber } from '@/utils/numberFormat'

/** One dated figure of an indicator, with its change against the one before. */
export interface Point {
  /** YYYY-MM-DD or YYYY-MM */
  date: string
  value: number | null
  change: number | null
  percent: number | null
}

/** The fields in which most servers write a change. */
export interface Changed {
  amountOfIncrease?: Figure
  changepercent?: Figure
  changePercent?: Figure
}
export const changeOf = ({ amountOfIncrease, changepercent, changePercent }: Changed) =>
  ({ change: toNumber(amountOfIncrease), percent: toNumber(changepercent ?? changePercent) })

/** Sorts by date, the oldest first. */
export const byDate = <P extends { date: string }>(points: readonly P[]) => [...points].sort((a, b) => a.date < b.date ? -1 : a.date > b.date ? 1 : 0)

/** Sorts by date, the oldest first, and leaves out points without a figure. */
export const inOrder = <P extends Point>(points: readonly P[]) => byDate(points.filter(({ value }) => value !== null))

/** Calculates missing changes from the point before. */
export function withChanges(points: readonly Point[]): Point[] {
  let before: number | null = null
  return points.map((point) => {
    const base = before
    before = point.value
    const change = point.change ?? (base === null ? 0 : point.value! - base)
    return { ...point, change, percent: point.percent ?? (base ? change / base * 100 : 0) }
  })
}

/**
 * The rows of a table, the newest first.
 * `wholeDates`: true shows the year if the points are from several years, "always" in any case.
 * `zero`: the text for a change of 0 percent.
 */
export function pointRows(points: readonly Point[], wholeDates: boolean | 'always' = false, zero?: string) {
  const short = shortLabels(points.map(({ date }) => date))
  const crossing = wholeDates && (wholeDates === 'always' || points[0]?.date.slice(0, 4) !== points[points.length - 1]?.date.slice(0, 4))
  return points.map(({ date, value, change, percent }, at) => ({
    id: `${date}-${at}`,
    date: (crossing ? date : short[at]) || '--',
    value: fmtNum(value),
    chg: changeText(change),
    pct: percentChange(percent, zero),
    cls: direction(change ?? percent ?? 0),
  })).reverse()
}

export const pointColumns = (value: string, change = '较昨日', percent = '变化幅度', date = '日期') => [
  { key: 'date', title: date },
  { key: 'value', title: value },
  { key: 'chg', title: change, coloured: true },
  { key: 'pct', title: percent, coloured: true },
] as const

interface TrendLook {
  name: string
  unit?: string
  against?: string
  /** The text for a change of 0 percent. */
  zero?: string
  legend?: boolean
  wholeDates?: boolean
}
interface Trend<P> extends TrendLook, Pick<LineChart, 'tipHeight'>, Pick<LineSpec, 'counts'> {
  /** The text for a touched point, if it isn't that of `pointTip`. */
  tip?: (point: P) => string
}

/** The usual text for a touched point, in three lines. */
export function pointTip({ date, value, change, percent }: Point, { name, unit = '', against = '较昨日', zero }: TrendLook) {
  const size = change === null ? '--' : fmtNum(Math.abs(change))
  return [date, `●  ${name}: ${fmtNum(value)}${unit}`, `${against}：  ${arrows[direction(change ?? 0)]} ${size}${unit}  (${percentChange(percent, zero)})`].join('\n')
}

/** The line chart of an indicator. */
export const trendOption = <P extends Point>(points: readonly P[], { tip: ownTip, counts, tipHeight, ...look }: Trend<P>) => lineOption({
  labels: look.wholeDates ? points.map(({ date }) => date) : shortLabels(points.map(({ date }) => date)),
  series: [{ name: look.name, data: points.map(({ value }) => value), counts }],
  tipHeight,
  legend: look.legend,
  yFormatter: value => fmtNum(value),
  tip({ dataIndex }) {
    const point = points[dataIndex]!
    return ownTip ? ownTip(point) : pointTip(point, look)
  },
})

/** A figure as a page's head shows it, large and with its change. */
export function headOf(title: string, { value, change, percent }: Omit<Point, 'date'>, unit = '') {
  const cls = direction(change ?? percent ?? 0)
  return { title, value: fmtNum(value), arrow: arrows[cls], chg: changeText(change) + unit, pct: percentChange(percent), cls }
}

/** The newest point in the head: 3月5日库存指数, or 3月ABS成交量 where the points are months. */
export function newestOf(points: readonly Point[], name: string, unit = '') {
  const point = points[points.length - 1]
  if (!point) return undefined
  const [, month, day] = point.date.match(/^\d{4}-(\d{2})(?:-(\d{2}))?/) ?? []
  const date = month ? `${Number(month)}月${day ? `${Number(day)}日` : ''}` : point.date || '--'
  return headOf(date + name, point, unit)
}
