import { daysOf } from '@/utils/dates'

export interface Day { year: number, month: number, day: number }
interface Wheel {
  pickYears: number[]
  pickMonths: number[]
  /** Empty in month mode. */
  pickDays: number[]
  /** The position in each column. */
  pickIndex: number[]
  value: string
}

/** Reads a day from a date, from milliseconds, or from a text that contains "2024-5-6", "2024/05" or the like. */
function readDay(value: unknown): Day | undefined {
  if (typeof value === 'number') return readDay(new Date(value))
  if (value instanceof Date) {
    return Number.isNaN(value.getTime()) ? undefined : { year: value.getFullYear(), month: value.getMonth() + 1, day: value.getDate() }
  }
  const match = String(value ?? '').match(/(\d{4})[-/](\d{1,2})(?:[-/](\d{1,2}))?/)
  if (!match) return
  const [year, month, day] = [match[1], match[2], match[3] ?? 1].map(Number) as [number, number, number]
  return inside(month, 1, 12) === month && inside(day, 1, 31) === day ? { year, month, day } : undefined
}

/** YYYY-MM-DD, or YYYY-MM in month mode: texts that sort like their dates. */
function writeDay({ year, month, day }: Day, mode: string) {
  const parts = mode === 'month' ? [year, month] : [year, month, day]
  return parts.map(part => String(part).padStart(2, '0')).join('-')
}

export function normalDay(value: unknown, fallback: unknown, mode: string) {
  const day = readDay(value) ?? readDay(fallback)
  return day ? writeDay(day, mode) : ''
}

/** Gives the columns of the wheels between two bounds, and their positions at `current` or the nearest allowed day. */
export function wheelColumns(lowest: unknown, highest: unknown, current: unknown, mode: string): Wheel {
  const low = readDay(lowest)
  const high = readDay(highest)
  if (!low || !high) return { pickYears: [], pickMonths: [], pickDays: [], pickIndex: [0, 0, 0], value: '' }

  const wanted = readDay(current) ?? low
  const text = writeDay(wanted, mode)
  const near = text < writeDay(low, mode) ? low : text > writeDay(high, mode) ? high : wanted

  const { year } = near
  const pickYears = span(low.year, high.year)
  const pickMonths = span(year === low.year ? low.month : 1, year === high.year ? high.month : 12)
  const month = nearest(near.month, pickMonths)
  const value = { year, month, day: 1 }
  const pickIndex = [pickYears.indexOf(year), pickMonths.indexOf(month)]
  if (mode === 'month') return { pickYears, pickMonths, pickDays: [], pickIndex, value: writeDay(value, mode) }

  const isIn = (bound: Day) => year === bound.year && month === bound.month
  const lastDay = daysOf(year, month)
  const pickDays = span(isIn(low) ? low.day : 1, isIn(high) ? Math.min(high.day, lastDay) : lastDay)
  value.day = nearest(near.day, pickDays)
  return { pickYears, pickMonths, pickDays, pickIndex: [...pickIndex, pickDays.indexOf(value.day)], value: writeDay(value, mode) }
}

const nearest = (value: number, column: number[]) => inside(value, column[0] ?? value, column[column.length - 1] ?? value)
const span = (from: number, to: number) => Array.from({ length: Math.max(0, to - from + 1) }, (_, at) => from + at)
const inside = (value: number, low: number, high: number) => Math.min(Math.max(value, low), high)

/** Writes the length of the period, both ends included; empty if it isn't valid. */
export function spanText(start: string, end: string, mode: string) {
  const [from, to] = [readDay(start), readDay(end)]
  if (!from || !to || start > end) return ''
  if (mode === 'month') return `共 ${12 * (to.year - from.year) + to.month - from.month + 1} 个月`
  const midnight = ({ year, month, day }: Day) => new Date(year, month - 1, day).getTime()
  return `共 ${Math.round((midnight(to) - midnight(from)) / 86_400_000) + 1} 天`
}

/** Gives the bounds and the period with which the sheet opens. By default the bounds are ten years ago and today. */
export function openingRange({ start, end, minDate, maxDate }: Record<'start' | 'end' | 'minDate' | 'maxDate', unknown>, mode: string, now: number) {
  const [low, high] = [normalDay(minDate, now - 3650 * 86_400_000, mode), normalDay(maxDate, now, mode)].sort() as [string, string]
  const within = (day: string) => day < low ? low : day > high ? high : day
  const draftStart = within(normalDay(start, low, mode))
  const draftEnd = within(normalDay(end, high, mode))
  return { minDateStr: low, maxDateStr: high, draftStart: draftStart > draftEnd ? draftEnd : draftStart, draftEnd }
}
