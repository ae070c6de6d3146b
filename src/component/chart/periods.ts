import { formatTime, serverDay } from '@/utils/dates'

export interface Period { range: number, startTime: string, endTime: string }

interface Span { days?: number, months?: number, years?: number }

/** The periods that a page offers. The last label is for a period chosen by the calendar. */
export interface PeriodSet {
  labels: readonly string[]
  /** How far before the last day or month each period begins. */
  back: readonly Span[]
  /** True: the periods consist of whole months, and end with the last complete one. */
  monthly?: boolean
}

const inMonths = ['近1个月', '近3个月', '近6个月', '近1年', '自定义'] as const

export const periodSets = {
  daily: { labels: ['近7天', '近30天', '近90天', '近1年', '自定义'], back: [{ days: 6 }, { days: 29 }, { days: 89 }, { years: 1 }] },
  byMonths: { labels: inMonths, back: [{ months: 1 }, { months: 3 }, { months: 6 }, { years: 1 }] },
  byThirtyDays: { labels: inMonths, back: [{ days: 29 }, { days: 89 }, { days: 179 }, { years: 1 }] },
  halfYear: { labels: ['近1月', '近3月', '近6月', '自定义日期'], back: [{ months: 1 }, { months: 3 }, { months: 6 }] },
  years: { labels: ['近1年', '近2年', '近3年', '自定义日期'], back: [{ months: 11 }, { months: 23 }, { months: 35 }], monthly: true },
  /** Any months, by the calendar alone. */
  calendar: { labels: [], back: [], monthly: true },
  quarters: { labels: ['近3个月', '近6个月', '近1年', '自定义'], back: [{ months: 2 }, { months: 5 }, { months: 11 }], monthly: true },
} satisfies Record<string, PeriodSet>

/** The `range` of a period chosen by the calendar: the index of its label. */
export const customRange = (set: PeriodSet) => set.labels.length - 1

/** YYYY-MM */
export const monthOf = (date: Date) => formatTime(date).slice(0, 7)
export const lastMonth = (today = new Date()) => new Date(today.getFullYear(), today.getMonth() - 1)

/** Gives the dates of a usual period. `end` is its last day or month, by default today or the last complete month. */
export function periodOf(range: number, set: PeriodSet = periodSets.daily, end = set.monthly ? lastMonth() : new Date()) {
  const { days = 0, months = 0, years = 0 } = set.back[range] ?? {}
  const start = new Date(end.getFullYear() - years, end.getMonth() - months, end.getDate() - days)
  const write = set.monthly ? monthOf : formatTime
  return { startTime: write(start), endTime: write(end) }
}

/** Finds the usual period with the same months; if there is none, gives `customRange`. */
export function rangeOf({ startTime, endTime }: Omit<Period, 'range'>, set: PeriodSet) {
  const range = set.back.findIndex((_, at) => periodOf(at, set, new Date(`${endTime}-01T00:00`)).startTime === startTime)
  return range < 0 ? customRange(set) : range
}

/** The bounds of the calendar: the last ten years. */
export function boundsOf(set: PeriodSet, today = new Date()) {
  const last = set.monthly ? lastMonth(today) : today
  const first = new Date(last.getFullYear() - 10, last.getMonth(), last.getDate())
  const write = set.monthly ? monthOf : formatTime
  return { minDate: write(first), maxDate: write(last) }
}

/** Moves a usual period that ended with the newest day or month of `before` on to today's; undefined for any other period. */
export function movedOn({ range, endTime }: Period, set: PeriodSet, before: Date): Period | undefined {
  const newest = boundsOf(set).maxDate
  if (range === customRange(set) || endTime === newest || endTime !== boundsOf(set, before).maxDate) return
  return { range, ...periodOf(range, set) }
}

/** Writes a server's date as "YYYY-MM-DD"; a text that is no date stays as it is. */
export function dayText(value?: string | number | null) {
  if (value == null) return ''
  if (/^\d{12,13}$/.test(String(value))) return serverDay(Number(value))
  const day = typeof value === 'string' && value.match(/\d{4}-\d{2}-\d{2}/)?.[0]
  if (day) return day
  const date = new Date(typeof value === 'string' ? value.replace(/-/g, '/') : value)
  return Number.isNaN(date.getTime()) ? String(value) : formatTime(date)
}

/** Writes a month as "YYYY-MM", from 202405, 2024/5/1, 2024年5月, seconds or milliseconds; empty if it isn't one. */
export function monthText(value: unknown): string {
  const text = String(value ?? '').trim()
  if (/^\d{10,13}$/.test(text)) return serverDay(Number(text) * (text.length === 10 ? 1000 : 1)).slice(0, 7)
  const [, year, month] = text.match(/(\d{4})[-/.年]?(\d{1,2})/) ?? []
  return year && Number(month) >= 1 && Number(month) <= 12 ? `${year}-${month!.padStart(2, '0')}` : ''
}
