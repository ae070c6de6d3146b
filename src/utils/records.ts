export const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null && !Array.isArray(value)

/** The records of a reply: a list, or a page of one. Whatever else it holds, or is, counts as nothing. */
export function recordsOf<T>(reply: unknown) {
  const given = Array.isArray(reply) ? reply : (reply as { records?: unknown } | null | undefined)?.records
  return (Array.isArray(given) ? given : []).filter(row => row !== null && typeof row === 'object') as T[]
}

/** Those of them that bear a name: the others can't be chosen. */
export const namedOf = <T extends { name: string }>(reply: unknown) =>
  recordsOf<T>(reply).map(row => ({ ...row, name: String(row.name ?? '') })).filter(({ name }) => name.trim())

/** The texts of a reply's list; whatever else it is counts as none. */
export const textsOf = (reply: unknown) => (Array.isArray(reply) ? reply : []).filter((text): text is string => typeof text === 'string' && text !== '')

/** The names of a list, or of a text that has commas, slashes or blanks between them. */
export const namesIn = (given?: string[] | string | null) => (Array.isArray(given) ? given : (given ?? '').split(/[,，、/\s]+/)).filter(Boolean)

/** The fields that have a value. */
export const withoutGaps = <T extends object>(record: T) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value != null)) as { [K in keyof T]?: NonNullable<T[K]> }

/** A value with its unit, or with what else belongs to it; `instead` where there is no value. */
export const measured = (value: number | string | null | undefined | false, unit: string, instead = '') =>
  value == null || value === '' || value === false ? instead : `${value}${unit}`

/** A whole number with its unit, which it may have already; nothing for none. */
export function withUnit(value: number | string | null | undefined, unit: string) {
  const number = Number.parseInt(String(value))
  return Number.isNaN(number) ? undefined : `${number}${unit}`
}
