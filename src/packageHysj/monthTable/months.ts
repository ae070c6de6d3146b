import { monthText } from '@/component/chart/periods'
import { type Rows, rowsOf } from '@/component/chart/rowsOf'

/** One month of a statistic. Its figures may be locked. */
export interface MonthRecord {
  id?: number | string
  yearMonth: string
  locked?: boolean | null
  lockedText?: string | null
}
export type MonthReply<R extends MonthRecord> = R[] | (Rows<R> & { locked?: boolean | null, lockedText?: string | null }) | null

export interface Month<R> {
  id: string
  year: string
  /** Like 03月. */
  month: string
  /** The text in place of locked figures. */
  lock?: string
  figures: R
}

/** The months of a reply, the newest first. If any of them is locked, a visitor sees only the newest. */
export function monthsOf<R extends MonthRecord>(reply: MonthReply<R> | undefined, isVisitor: boolean, wanted: (row: R) => boolean = () => true): Month<R>[] {
  const all = rowsOf<R>(reply)
  const told = Array.isArray(reply) ? undefined : reply
  const lockedText = told?.lockedText || all.find(row => row.lockedText)?.lockedText || '登录可见'
  const isWithheld = told?.locked === true || all.some(({ locked }) => locked === true)
  return all
    .filter(wanted)
    .sort((a, b) => a.yearMonth < b.yearMonth ? 1 : a.yearMonth > b.yearMonth ? -1 : 0)
    .map((row, at) => {
      const [year, month] = monthText(row.yearMonth).split('-')
      const isLocked = isVisitor && isWithheld ? at > 0 : row.locked === true
      return {
        id: String(row.id ?? `${row.yearMonth}-${at}`),
        year: year || '--',
        month: month ? `${month}月` : '--',
        lock: isLocked ? row.lockedText || lockedText : undefined,
        figures: row,
      }
    })
}
