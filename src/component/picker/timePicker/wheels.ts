import { daysOf, formatTime } from '@/utils/dates'

/** The start or the end: the date on its wheels, and its time of day in milliseconds, which stays as it was given. */
export interface Side { year: number, month: number, day: number, clock: number }

/** Applies the turned wheels. A day that the new month lacks becomes the 1st. */
export function turned(side: Side, wheels: Partial<Side>): Side {
  const next = { ...side, ...wheels }
  return next.day > daysOf(next.year, next.month) ? { ...next, day: 1 } : next
}

/** Reads a text like "2024-03-05" or "2024-03-05 08:30:00"; any other text means `now`. */
export function sideOf(text: string, now: Date, yearStart: number, yearEnd: number): Side {
  const [year, month = 1, day = 1, hours = 0, minutes = 0, seconds = 0] = (text.match(/\d+/g) ?? []).map(Number)
  const date = year ? new Date(year, month - 1, day, hours, minutes, seconds) : now
  const shown = date.getFullYear()
  const side = {
    year: shown,
    month: date.getMonth() + 1,
    day: date.getDate(),
    clock: date.getTime() - new Date(shown, date.getMonth(), date.getDate()).getTime(),
  }
  return turned(side, { year: shown < yearStart || shown > yearEnd ? yearStart : shown })
}

const midnight = ({ year, month, day }: Side) => new Date(year, month - 1, day)
export const isAfter = (a: Side, b: Side) => midnight(a).getTime() + a.clock > midnight(b).getTime() + b.clock
export const dateOf = (side: Side) => formatTime(midnight(side))
