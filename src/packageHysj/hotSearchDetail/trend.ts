import { changeText, direction, marks, percentChange } from '@/component/chart/changes'
import { fmtInt, toNumber } from '@/utils/numberFormat'
import { dayText } from '@/component/chart/periods'
import { recordsOf } from '@/utils/records'
import { formatTime } from '@/utils/dates'
import type { SearchedDay, TrendReply } from '../api/hotSearch'
import { inOrder, type Point, withChanges } from '../indicator/points'

const daysIn = (reply: TrendReply) => recordsOf<SearchedDay>(Array.isArray(reply) ? reply : Object.values(reply ?? {}).find(Array.isArray))

/** The last so many days up to the newest that is known. */
export function trendPoints(reply: TrendReply, days: number) {
  const points = inOrder(daysIn(reply).map(({ dateTime, quantity }) => ({ date: dayText(dateTime), value: toNumber(quantity), change: null, percent: null })))
    .filter(({ date }) => /^\d{4}-\d{2}-\d{2}$/.test(date))
  const [year, month, day] = (points[points.length - 1]?.date ?? '').split('-').map(Number)
  const first = year ? formatTime(new Date(year, month! - 1, day! - days + 1)) : ''
  return withChanges(points.filter(({ date }) => date >= first))
}

/** ↑ 120, or "-" where nothing has changed. */
const moveText = ({ change }: Point) => change ? changeText(change, marks.spacedArrows, fmtInt) : '-'

export const trendTip = (point: Point) =>
  [point.date, `热搜指数：${fmtInt(point.value)}`, `较昨日：${moveText(point)}${point.percent ? ` (${percentChange(point.percent)})` : ''}`].join('\n')

export const trendColumns = [{ key: 'date', title: '日期' }, { key: 'value', title: '热搜指数' }, { key: 'change', title: '较昨日', coloured: true }] as const

/** The table, the newest day first. */
export const trendRows = (points: readonly Point[]) => points.map(point => ({
  id: point.date,
  date: point.date.slice(5),
  value: fmtInt(point.value),
  change: moveText(point),
  cls: direction(point.change ?? 0),
})).reverse()
