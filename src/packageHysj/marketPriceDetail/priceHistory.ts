import { BLUE, lineOption, shortLabels } from '@/component/chart/chartOptions'
import { fmtInt, toNumber } from '@/utils/numberFormat'
import { arrows, direction, percentText, signed, unsigned } from '@/component/chart/changes'
import { dayText } from '@/component/chart/periods'
import { rowsOf } from '@/component/chart/rowsOf'
import { byDate } from '../indicator/points'
import type { PriceDay, PriceHistory } from './api'

interface PricePoint {
  date: string
  price: number
  /** Attention; absent on days without any. */
  pv?: number
  /** The change against the day before. */
  change: number
  base?: number
}

/** The days that have a price, the oldest first. */
export function pricePoints(reply?: PriceHistory): PricePoint[] {
  const points: PricePoint[] = []
  for (const { date, price: told, pv } of sortedDays(reply)) {
    const price = toNumber(told)
    if (price === null) continue
    const base = points[points.length - 1]?.price
    points.push({ date, price, pv: Math.max(0, toNumber(pv) ?? 0) || undefined, change: base === undefined ? 0 : price - base, base })
  }
  return points
}

const sortedDays = (reply?: PriceHistory) => byDate(rowsOf<PriceDay>(reply).map(day => ({ ...day, date: dayText(day.dateTime) })))

/** The head card: today's price and the range of the chosen window. */
export function headline(reply: PriceHistory | undefined, points: readonly PricePoint[]) {
  const days = sortedDays(reply)
  const record: Partial<PriceDay> = Array.isArray(reply) ? {} : reply ?? {}
  const lastDay = days[days.length - 1]
  const lastPoint = points[points.length - 1]
  const told = (field: 'referencePrice' | 'yesterdayReferencePrice' | 'supplierCount') => toNumber(record[field]) ?? toNumber(lastDay?.[field])

  const price = told('referencePrice') ?? lastPoint?.price
  const yesterday = told('yesterdayReferencePrice')
  const compared = price !== undefined && yesterday !== null
  const change = compared ? price - yesterday : lastPoint?.change ?? 0
  const base = compared ? yesterday : lastPoint?.base
  const prices = points.map(point => point.price)
  const [low, high] = [Math.min(...prices), Math.max(...prices)]

  return {
    priceText: fmtInt(price),
    chgText: price === undefined ? '--' : `${change ? `${arrows[direction(change)]} ` : ''}${unsigned(change)}  ${percentText(change, base)}`,
    cls: direction(price === undefined ? 0 : change),
    rangeText: points.length ? `${fmtInt(low)} - ${fmtInt(high)}` : '--',
    waveText: points.length ? `${fmtInt(high - low)}元/吨` : '--',
    // Undefined without a reply: the page then says nothing of suppliers.
    supplierCount: reply === undefined ? undefined : Math.max(0, told('supplierCount') ?? 0),
    groupId: String([record, ...rowsOf<PriceDay>(reply)].find(({ groupId }) => groupId != null && groupId !== '')?.groupId ?? ''),
  }
}

export const priceColumns = [
  { key: 'date', title: '日期' },
  { key: 'price', title: '价格(元/吨)', coloured: true },
  { key: 'chg', title: '涨跌值', coloured: true },
  { key: 'pct', title: '涨跌幅', coloured: true },
  { key: 'pv', title: '关注度' },
] as const

/** The table, the newest day first. */
export function priceRows(points: readonly PricePoint[]) {
  const dates = shortLabels(points.map(point => point.date))
  return points.map(({ date, price, pv, change, base }, at) => ({
    id: date,
    date: dates[at]!,
    price: fmtInt(price),
    chg: change ? signed(change, unsigned(change)) : '0',
    pct: change && base ? percentText(change, base) : '0%',
    pv: fmtInt(pv),
    cls: direction(change),
  })).reverse()
}

export function tooltip({ date, price, pv, change, base }: PricePoint) {
  return [
    date,
    `●  参考价: ${fmtInt(price)}`,
    `较昨日：  ${arrows[direction(change)]} ${unsigned(change)}  (${percentText(change, base)})`,
    `●  关注度: ${fmtInt(pv)}`,
  ].join('\n')
}

export function priceChart(points: readonly PricePoint[]) {
  const prices = { name: '价格', data: points.map(point => point.price) }
  const attention = { name: '关注度', data: points.map(point => point.pv), color: BLUE, area: false, yAxisIndex: 1, counts: true }
  return lineOption({
    labels: shortLabels(points.map(point => point.date)),
    series: points.some(point => point.pv) ? [prices, attention] : [prices],
    legend: true,
    // Narrow scales have steps below one, which would read "12, 12, 12".
    yFormatter: value => Number.isInteger(value) ? fmtInt(value) : '',
    tip: ({ dataIndex }) => tooltip(points[dataIndex]!),
  })
}
