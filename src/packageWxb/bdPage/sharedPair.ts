import { queryJson } from '@/utils/queryJson'

/** The grades that a shared link names; nothing when it isn't one or two plain ids. */
export function sharedPair(data?: string) {
  const ids = queryJson(data)
  const isId = (id: unknown) => (typeof id === 'number' || typeof id === 'string') && /^\w{1,40}$/.test(String(id))
  return Array.isArray(ids) && (ids.length === 1 || ids.length === 2) && ids.every(isId) ? ids as (number | string)[] : undefined
}
