import { direction } from '@/component/chart/changes'
import { lineOption, lineSeries, shortLabels } from '@/component/chart/chartOptions'
import { periodOf, type PeriodSet } from '@/component/chart/periods'
import type { TableRow } from '@/component/chart/useRowSteps'
import type { FlowDayRecord, FlowPeriod, FlowVisitRecord } from '../api'

export const periods = { labels: ['近30天', '近90天', '自定义日期'], back: [{ days: 30 }, { days: 90 }] } satisfies PeriodSet
export const latest = (at = 0, today = new Date()): FlowPeriod => periodOf(at, periods, today)
export const periodText = ({ startTime, endTime }: FlowPeriod) => `${startTime}至${endTime}`

/** How many rows the overview shows of a table. */
export const overviewRows = 11

export const whole = (count: unknown) => Number.parseInt(String(count)) || 0
export const sumOf = (counts: unknown[]) => counts.reduce<number>((sum, count) => sum + whole(count), 0)

const bands = [[100, '#4473f1'], [80, '#7397f3'], [60, '#9fbaf9'], [40, '#c5d5fb'], [20, '#e0e8fc']] as const
/** The more views, the darker the province. */
export const provinceColour = (views: number) => bands.find(([above]) => views > above)?.[1] ?? '#e8e8e8'
export const provinceTip = ({ name, value }: { name: string, value: number }) => value ? `${name}地区浏览量（次）：${value}` : '暂无数据'

const visitedKinds = ['原料', '新材料', '再生', '助剂', '呆滞', '网站', '博文']
export const visitText = ({ ipProvinceName, productType, productName }: FlowVisitRecord) =>
  `${ipProvinceName ?? ''}地区访客查看了您的 「${visitedKinds[productType] ?? '视频'}」${productName ? `「${productName}」` : ''}信息`

export const dayColumns = [
  { key: 'dateTime', title: '日期', look: 'note' },
  { key: 'pv', title: '浏览量' },
  { key: 'pVLinkRelative', title: '较上一日', coloured: true },
  { key: 'uv', title: '访客量' },
  { key: 'uVLinkRelative', title: '较上一日', coloured: true },
] as const
type DayField = typeof dayColumns[number]['key']

/** The rows of the table, the newest day first. Changes are shown as the server sends them. */
export const dayRows = (days: readonly FlowDayRecord[]) => days.map((day, at): TableRow<DayField> => ({
  ...Object.fromEntries(dayColumns.map(({ key }) => [key, String(day[key] ?? '')])) as Record<DayField, string>,
  id: String(at),
  cls: { pVLinkRelative: direction(Number(day.pVLinkRelative)), uVLinkRelative: direction(Number(day.uVLinkRelative)) },
})).reverse()

const lines = [['浏览量', 'pv', '#1890ff'], ['访客量', 'uv', '#91cb74']] as const

/** The chart of views and visitors: straight lines with a mark for each day. */
export function dayOption(days: readonly FlowDayRecord[]) {
  const series = lines.map(([name, key, color]) => ({ name, color, data: days.map(day => whole(day[key])), area: false, width: 2, counts: true }))
  const labels = days.map(({ dateTime }) => String(dateTime ?? ''))
  const short = shortLabels(labels)
  const { xAxis, yAxis, ...option } = lineOption({ labels, legend: true, series }) as Record<string, any>
  const step = Math.ceil(days.length / 8)
  const isLong = days.length > 40
  return {
    ...option,
    xAxis: { ...xAxis, axisTick: { show: true }, axisLabel: { ...xAxis.axisLabel, fontSize: 12, color: '#667283', rotate: 45, formatter: (_: string, at: number) => short[at], interval: (at: number) => at % step === 0, showMaxLabel: null } },
    yAxis: { ...yAxis, splitLine: { show: true, lineStyle: { color: '#e3e6eb', type: [8, 8] } } },
    series: series.map((line, at) => ({
      ...lineSeries(line, at),
      smooth: false,
      sampling: undefined,
      symbol: 'circle',
      symbolSize: isLong ? 3 : 6,
      itemStyle: { color: line.color, borderColor: '#fff', borderWidth: isLong ? 0 : 1 },
      emphasis: { scale: 2, itemStyle: { color: '#fff', borderColor: line.color, borderWidth: 2 } },
    })),
  }
}
