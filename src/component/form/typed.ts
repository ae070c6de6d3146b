/**
 * What can be typed into a field. Amounts: a `number` is whole, a `digit` may have decimals, a `measure` may also be negative or written
 * like 1E13. A mobile number (`phone`) and a `code` have only digits and keep leading zeros. A `tel` may have an extension; `id` and
 * `email` may have letters. Only a `text` may have blanks.
 */
export type Typed = 'text' | 'number' | 'digit' | 'measure' | 'phone' | 'code' | 'tel' | 'id' | 'email'

export const keyboards = {
  text: 'text', number: 'numeric', digit: 'decimal', measure: 'text', phone: 'numeric', code: 'numeric', tel: 'tel', id: 'text', email: 'email',
} as const

/** Replaces the full-width letters, digits and signs of Chinese keyboards and documents by plain ones, and all kinds of dash by a minus. */
const narrow = (text: string) => text.replace(/[！-～]/g, wide => String.fromCharCode(wide.charCodeAt(0) - 0xFEE0)).replace(/。/g, '.').replace(/[‐-―−]/g, '-')

/** Finds the first amount in a text like "6,800.5-6,900元/吨". A blank or a comma may stand between groups of three digits. */
const firstAmount = (text: string) => /^[^\w.]*\.\d+|(?:\d{1,3}(?:[,\s]\d{3})+(?!\d)|\d+)(?:\.\d*|,\d\d?(?![\d,]))?/.exec(text)?.[0] ?? ''
/** Finds the first measure in a text: it may have a sign and a power of ten, as in "-40~80°C" or "1e13Ω". */
const firstMeasure = (text: string) => /[+-]?\s*(?:(?:\d{1,3}(?:,\d{3})+(?!\d)|\d+)(?:\.\d*|,\d\d?(?![\d,]))?|\.\d+)(?:E[+-]?\d+)?/i.exec(text)?.[0] ?? ''
const firstOf: Partial<Record<Typed, (text: string) => string>> = { number: firstAmount, digit: firstAmount, measure: firstMeasure }

/** True when more than one character has come into the text at once. */
export function isPasted(typed: string, before: string) {
  const most = Math.min(typed.length, before.length)
  let start = 0
  let end = 0
  while (start < most && typed[start] === before[start]) start++
  while (end < most - start && typed[typed.length - 1 - end] === before[before.length - 1 - end]) end++
  return typed.length - start - end > 1
}

function amount(text: string, decimals = Infinity) {
  const [whole = '', ...rest] = text.replace(/[^\d.]/g, '').split('.')
  return rest.length && decimals ? `${whole}.${rest.join('').slice(0, decimals)}` : whole
}

/** In countries that write 7,5 the phone's number keyboard has a comma in place of the point. A comma before three digits separates thousands. */
const hasComma = (text: string) => /^\d*,\d*$/.test(text)
const pointed = (text: string) => hasComma(text) && !/^[1-9]\d{0,2},\d{3}$/.test(text) ? text.replace(',', '.') : text

/** Removes from a typed or pasted text what the field can't hold. The rest may be unfinished: "12." */
export function fitting(type: Typed, typed: string, decimals?: number, pasted = false) {
  const text = (pasted && firstOf[type] || String)(narrow(typed))
  switch (type) {
    case 'text': return typed
    // A whole number, too, keeps its point or comma until it is finished: otherwise 12.5 would become 125 while it is typed.
    case 'number':
    case 'digit': return hasComma(text) ? text : amount(text, decimals)
    case 'measure': return text.toUpperCase().replace(/[^\d.,E+-]/g, '')
    // Removes the mainland's country code.
    case 'phone': return text.replace(/[^\d+]/g, '').replace(/^(\+|00)86|^86(?=1\d{10}$)/, '')
    case 'code': return text.replace(/\D/g, '')
    default: return text.replace(/\s/g, '')
  }
}

/** Gives the value of a text that `fitting` has let through: 12 for "12.", 0.96 for ".96", 9800 for "09800" or "9,800". */
export function finished(type: Typed, text: string, decimals?: number) {
  if (type === 'phone') return text.replace(/\+/g, '')
  if (type === 'measure') return text.replace(/\d*,\d*/, pointed).replace(/,/g, '')
  if (type !== 'number' && type !== 'digit') return text
  const [, whole, part = ''] = /^0*(\d*)(\.\d+)?/.exec(amount(pointed(text), decimals))!
  return /\d/.test(text) ? `${whole || 0}${type === 'digit' ? part : ''}` : ''
}
