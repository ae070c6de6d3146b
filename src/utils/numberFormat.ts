export type Figure = number | string | null | undefined

/** The number that a figure stands for; null when it is empty or a word. */
export function toNumber(value: unknown) {
  if (typeof value !== 'number' && typeof value !== 'string') return null
  if (String(value).trim() === '') return null
  return Number.isFinite(Number(value)) ? Number(value) : null
}

/** The digits of a whole number with a comma between groups of three. */
const thousands = (digits: string) => digits.replace(/\B(?=(\d{3})+$)/g, ',')

/** Rounds halves away from zero and groups by thousands; a negative figure that rounds to zero keeps its sign. */
function group(value: number, decimals: number) {
  const [whole = '', fraction] = Math.abs(value).toFixed(decimals).split('.')
  const text = (value < 0 ? '-' : '') + thousands(whole)
  return fraction ? `${text}.${fraction}` : text
}

/** 1234567.891 → 1,234,567.89 and 1000 → 1,000; null when there is no number. */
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

/** A number as it was sent, with a comma between groups of three digits; no text for nothing and 0. `fmtInt` rounds, `fmtNum` keeps two decimals. */
export function format(value?: number | string | null) {
  if (!value || Number.isNaN(Number(value))) return ''
  const [whole = '', ...decimals] = String(value).split('.')
  return [thousands(whole), ...decimals].join('.')
}
