import { arrows, direction, percentChange } from '@/component/chart/changes'
import { customRange, monthText, periodOf, periodSets } from '@/component/chart/periods'
import { type Figure, fmtNum, toNumber } from '@/utils/numberFormat'
import { recordsOf } from '@/utils/records'
import type { CustomsChoice, CustomsMonth } from '../api/customs'
import { byDate, inOrder, type Point } from '../indicator/points'

export const flowOf = (customsType: number) => customsType === 2 ? '出口' : '进口'

/** The ways to split a period's figures. `dear`: an average price makes sense. */
const segments = [
  { type: 1, title: '品种结构', head: '品名', dear: true },
  { type: 2, title: '贸易国/地区', head: '国家', dear: true },
  { type: 3, title: '企业地区', head: '地区', dear: false },
  { type: 4, title: '贸易方式', head: '贸易方式', dear: false },
] as const
/** The ways that make sense: a single variety can't be split by variety. */
export const segmentsOf = (tradeNameId: number) => tradeNameId ? segments.slice(1) : segments

/** Reads the choice from a page's address. Without a period it is the last three months. */
export function choiceFrom({ customsType, startTime, endTime, tradeNameId, tradingPartnerCode }: Record<string, string | undefined>) {
  const usual = periodOf(0, periodSets.quarters)
  const start = monthText(startTime) || usual.startTime
  const end = monthText(endTime) || usual.endTime
  return {
    range: customRange(periodSets.calendar),
    customsType: Number(customsType) === 2 ? 2 : 1,
    startTime: start,
    endTime: end < start ? start : end,
    tradeNameId: Number(tradeNameId) || 0,
    tradingPartnerCode: Number(tradingPartnerCode) || 0,
  }
}

export const varietyName = (id: number, name = '') => id && name && name !== '全部' ? name : '全部品种'

/** True for more than four years, which only the industry data membership includes. */
export function isLong({ startTime, endTime }: Pick<CustomsChoice, 'startTime' | 'endTime'>) {
  const monthsTo = (month: string) => Number(month.slice(0, 4)) * 12 + Number(month.slice(5))
  return monthsTo(endTime) - monthsTo(startTime) > 48
}

/** A change as text, like ↑ +3.20%. */
export function changeLine(label: string, value: Figure) {
  const cls = direction(toNumber(value) ?? 0)
  return { label, text: `${arrows[cls]} ${percentChange(value)}`, cls }
}

const monthOf = ({ dateTime }: CustomsMonth) => monthText(dateTime) || dateTime || ''

/** The quantities of the months as a line. */
export const monthPoints = (months: readonly CustomsMonth[] | null | undefined) => inOrder(recordsOf<CustomsMonth>(months).map((month): Point => {
  const [value, before] = [toNumber(month.quantity), toNumber(month.lastMonthQuantity)]
  return { date: monthOf(month), value, change: value === null || before === null ? null : value - before, percent: toNumber(month.linkRelative) }
}))

/** The text for a touched month in the chart. */
export const monthTip = (flow: string) => ({ date, value, change, percent }: Point) => [
  date,
  `● ${flow}量: ${fmtNum(value)}`,
  `较上月: ${arrows[direction(change ?? 0)]} ${change === null ? '--' : fmtNum(Math.abs(change))} (${percentChange(percent)})`,
].join('\n')

export const metrics = ['quantity', 'price'] as const
const units = ['量(吨)', '额(万美元)']
export const valueHead = (customsType: number, metric: number) => flowOf(customsType) + units[metric]

/** The months as a table, the newest first. */
export const monthRows = (months: readonly CustomsMonth[] | null | undefined, metric = 0) =>
  byDate(recordsOf<CustomsMonth>(months).map(month => ({ ...month, date: monthOf(month) }))).map(({ date, linkRelative, yearOnYear, ...month }, at) => ({
    id: `${date}-${at}`,
    date: date || '--',
    value: fmtNum(month[metrics[metric]!]),
    mom: percentChange(linkRelative),
    yoy: percentChange(yearOnYear),
    cls: { mom: direction(toNumber(linkRelative) ?? 0), yoy: direction(toNumber(yearOnYear) ?? 0) },
  })).reverse()
