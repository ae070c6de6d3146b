export type Figure = number | string | null | undefined

/** Turns a value into a number; null when it is empty or no number. */
export function toNumber(value: unknown) {
  if (typeof value !== 'number' && typeof value !== 'string') return null
  if (String(value).trim() === '') return null
  return Number.isFinite(Number(value)) ? Number(value) : null
}

/** Puts a comma between groups of three digits. */
const thousands = (digits: string) => digits.replace(/\B(?=(\d{3})+$)/g, ',')

/** Rounds halves away from zero and groups by thousands; a negative figure that rounds to zero keeps its sign. */
function group(value: number, decimals: number) {
  const [whole = '', fraction] = Math.abs(value).toFixed(decimals).split('.')
  const text = (value < 0 ? '-' : '') + thousands(whole)
  return fraction ? `${text}.${fraction}` : text
}

/** 1234567.891 → 1,234,567.89 and 1000 → 1,000; null for no number. */
export function commaNum(value: Figure, decimals = 2) {
  const number = toNumber(value)
  if (number === null) return null
  const text = group(number, decimals)
  return text.includes('.') ? text.replace(/\.?0+$/, '') : text
}

export const fmtInt = (value: Figure, fallback = '--') => fmtFixed(value, 0, fallback)

export function fmtFixed(value: Figure, decimals = 2, fallback = '--') {
  const number = toNumber(value)
  return number === null ? fallback : group(number, decimals)
}

/** Prices, indexes and quantities: at most two decimals. */
export const fmtNum = (value: Figure, fallback = '--') => commaNum(value) ?? fallback

/** Adds commas between groups of three digits and keeps all decimals; empty for 0 and no number. `fmtInt` rounds, `fmtNum` keeps two decimals. */
export function format(value?: number | string | null) {
  if (!value || Number.isNaN(Number(value))) return ''
  const [whole = '', ...decimals] = String(value).split('.')
  return [thousands(whole), ...decimals].join('.')
}
