import { formatTime } from '@/utils/dates'

export interface Period { range: number, startTime: string, endTime: string }

/** Entries of the range bar; the last one opens the date range picker. */
export const dailyRanges = ['近7天', '近30天', '近90天', '近1年', '自定义'] as const
export const customRange = 4

/** The statistics window of an entry, today included. */
export function periodOf(range: number, today = new Date()) {
  const [year, month, day] = [today.getFullYear(), today.getMonth(), today.getDate()]
  const daysBack = [6, 29, 89][range]
  const start = daysBack === undefined ? new Date(year - 1, month, day) : new Date(year, month, day - daysBack)
  return { startTime: formatTime(start), endTime: formatTime(today) }
}

/** A server's date as "YYYY-MM-DD"; what reads as none stays as it is. */
export function dayText(value: string | number) {
  const day = typeof value === 'string' && value.match(/\d{4}-\d{2}-\d{2}/)?.[0]
  if (day) return day
  const date = new Date(typeof value === 'string' ? value.replace(/-/g, '/') : value)
  return Number.isNaN(date.getTime()) ? String(value ?? '') : formatTime(date)
}
