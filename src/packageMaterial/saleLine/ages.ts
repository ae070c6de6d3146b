import { formatTime, fromYesterday, getTimeDifference, monthLessTime, serverInstant } from '@/utils/dates'

const week = 7 * 86_400_000

/** The ages by which the list groups inquiries, each with the first and last day to ask the server for. */
export const ages: Record<string, () => [start: string, end: string]> = {
  近7天: () => [formatTime(new Date(Date.now() - week)), fromYesterday()],
  近1个月: () => [monthLessTime(new Date(), 1), fromYesterday(0, 7)],
  近3个月: () => [monthLessTime(new Date(), 3), fromYesterday(-1)],
  更早之前: () => ['', monthLessTime(new Date(), 3)],
}

/** Groups rows by age, the newest first. Rows with an unreadable time count as the oldest. */
export const byAge = <T extends { currentDate: string, updateTime: string }>(rows: readonly T[]) => Object.keys(ages)
  .map(age => ({ age, rows: rows.filter(row => getTimeDifference(serverInstant(row.currentDate), serverInstant(row.updateTime)) === age) }))
  .filter(({ rows }) => rows.length)
