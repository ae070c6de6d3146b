const day = 86_400_000
export const twoDigits = (value: number) => String(value).padStart(2, '0')

/** YYYY-MM-DD */
export const formatTime = (date: Date) =>
  [String(date.getFullYear()).padStart(4, '0'), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())].join('-')

/** The servers write times in China's time zone. */
const aheadInChina = 8 * 3_600_000
/** Turns a server's text like "2024-03-05 08:30:00" into milliseconds. Some phones can't parse it with `new Date`. */
export function serverInstant(text?: string | null) {
  const [year = NaN, month = 1, date = 1, hours = 0, minutes = 0, seconds = 0] = (String(text ?? '').match(/\d+/g) ?? []).map(Number)
  return Date.UTC(year, month - 1, date, hours, minutes, seconds) - aheadInChina
}
/** Turns a server's milliseconds into its date, YYYY-MM-DD. */
export const serverDay = (time: number) => new Date(time + aheadInChina).toISOString().slice(0, 10)

/** How many days a month has; January is 1. */
export const daysOf = (year: number, month: number) => new Date(year, month, 0).getDate()

/** Today, YYYY-MM-DD. `getnowDate` of `commonUtils` is another function: `fromYesterday`. */
export const getNowDate = () => formatTime(new Date())

/** Gives the date so many months earlier. It changes `date` itself! */
export function monthLessTime(date: Date, months: number) {
  date.setMonth(date.getMonth() - months)
  return formatTime(date)
}

/** The date three months ago for 近3个月, and so on. */
export const getDate = (tag: string) => monthLessTime(new Date(), Number(tag.replace(/\D/g, '')))

/** Yesterday's date, plus `months`, minus `days`. */
export function fromYesterday(months: number | '' = 0, days: number | '' = 0) {
  const now = new Date()
  return formatTime(new Date(now.getFullYear(), now.getMonth() + Number(months), now.getDate() - 1 - Number(days)))
}

/** Names the period between two times: 近7天, 近1个月, 近3个月 or 更早之前. */
export function getTimeDifference(later: Date | number, earlier: Date | number) {
  const days = Math.floor((Number(later) - Number(earlier)) / day)
  if (days <= 7) return '近7天'
  if (days <= 30) return '近1个月'
  if (days <= 90) return '近3个月'
  return '更早之前'
}
