export const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null && !Array.isArray(value)

/** Gives the records of a reply, which may be a list or a page with `records`; an empty list for anything else. */
export function recordsOf<T>(reply: unknown) {
  const given = Array.isArray(reply) ? reply : (reply as { records?: unknown } | null | undefined)?.records
  return (Array.isArray(given) ? given : []).filter(row => row !== null && typeof row === 'object') as T[]
}

/** Like `recordsOf`, without the records that have no name: nobody could choose them. */
export const namedOf = <T extends { name: string }>(reply: unknown) =>
  recordsOf<T>(reply).map(row => ({ ...row, name: String(row.name ?? '') })).filter(({ name }) => name.trim())

/** Gives the texts of a reply that is a list; an empty list for anything else. */
export const textsOf = (reply: unknown) => (Array.isArray(reply) ? reply : []).filter((text): text is string => typeof text === 'string' && text !== '')

/** Gives a list of names, from a list or from a text with commas, slashes or blanks between them. */
export const namesIn = (given?: string[] | string | null) => (Array.isArray(given) ? given : (given ?? '').split(/[,，、/\s]+/)).filter(Boolean)

/** Copies a record without its null and undefined fields. */
export const withoutGaps = <T extends object>(record: T) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value != null)) as { [K in keyof T]?: NonNullable<T[K]> }

/** Writes a value with its unit or another ending; gives `instead` when there is no value. */
export const measured = (value: number | string | null | undefined | false, unit: string, instead = '') =>
  value == null || value === '' || value === false ? instead : `${value}${unit}`

/** Writes a whole number with its unit, also if the value already has one; undefined when there is no number. */
export function withUnit(value: number | string | null | undefined, unit: string) {
  const number = Number.parseInt(String(value))
  return Number.isNaN(number) ? undefined : `${number}${unit}`
}
