import { recordsOf } from '@/utils/records'

/** The servers put the rows of a reply in one of several places. */
export type Rows<T> = T[] | { historicalPrice?: T[], records?: T[], list?: T[], page?: { records?: T[] } } | null

export function rowsOf<T>(reply?: Rows<T>): T[] {
  if (!reply || Array.isArray(reply)) return recordsOf(reply)
  return recordsOf([reply.historicalPrice, reply.records, reply.list, reply.page?.records].find(Array.isArray))
}
