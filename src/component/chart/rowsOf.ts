import { recordsOf } from '@/utils/records'

/** A reply with rows. The servers put them into one of several fields; `rowsOf` finds them. */
export type Rows<T> = T[] | { historicalPrice?: T[], records?: T[], list?: T[], page?: { records?: T[] } } | null

export function rowsOf<T>(reply?: Rows<T>): T[] {
  if (!reply || Array.isArray(reply)) return recordsOf(reply)
  return recordsOf([reply.historicalPrice, reply.records, reply.list, reply.page?.records].find(Array.isArray))
}
