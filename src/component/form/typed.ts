/**
 * What is typed into a field. An amount is a `number` where it is whole, a `digit` where it may have a point, and a `measure` where it may
 * also lie below zero or be written like 1E13. Of a mobile number (`phone`) and a `code` every digit counts. A `tel` may have an extension,
 * an `id` has letters, as has an `email`; none of them has blanks.
 */
export type Typed = 'text' | 'number' | 'digit' | 'measure' | 'phone' | 'code' | 'tel' | 'id' | 'email'

export const keyboards = {
  text: 'text', number: 'numeric', digit: 'decimal', measure: 'text', phone: 'numeric', code: 'numeric', tel: 'tel', id: 'text', email: 'email',
} as const

/** Chinese keyboards and documents have letters, digits and signs that are as wide as a character, and several lines that stand for a minus. */
const narrow = (text: string) => text.replace(/[！-～]/g, wide => String.fromCharCode(wide.charCodeAt(0) - 0xFEE0)).replace(/。/g, '.').replace(/[‐-―−]/g, '-')

/** The first amount of a text that tells more, like "6,800.5-6,900元/吨"; a blank or a comma may stand between groups of three digits. */
const firstAmount = (text: string) => /^[^\w.]*\.\d+|(?:\d{1,3}(?:[,\s]\d{3})+(?!\d)|\d+)(?:\.\d*|,\d\d?(?![\d,]))?/.exec(text)?.[0] ?? ''
/** The same of a measure, which may have a sign and a power of ten: "-40~80°C", "1e13Ω". */
const firstMeasure = (text: string) => /[+-]?\s*(?:(?:\d{1,3}(?:,\d{3})+(?!\d)|\d+)(?:\.\d*|,\d\d?(?![\d,]))?|\.\d+)(?:E[+-]?\d+)?/i.exec(text)?.[0] ?? ''
const firstOf: Partial<Record<Typed, (text: string) => string>> = { number: firstAmount, digit: firstAmount, measure: firstMeasure }

/** Whether more than one key's worth has come into a text at once. */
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

/** Where people write 7,5 a phone's number keyboard has a comma in place of the point. Before three digits it stands between thousands. */
const hasComma = (text: string) => /^\d*,\d*$/.test(text)
const pointed = (text: string) => hasComma(text) && !/^[1-9]\d{0,2},\d{3}$/.test(text) ? text.replace(',', '.') : text

/** What may stand in the field of all that was typed or pasted, unfinished as it is: "12." */
export function fitting(type: Typed, typed: string, decimals?: number, pasted = false) {
  const text = (pasted && firstOf[type] || String)(narrow(typed))
  switch (type) {
    case 'text': return typed
    // A point or a comma stays until the number is done: without it 12.5 would become 125 on the way.
    case 'number':
    case 'digit': return hasComma(text) ? text : amount(text, decimals)
    case 'measure': return text.toUpperCase().replace(/[^\d.,E+-]/g, '')
    // A number of the mainland is asked for without its country's code.
    case 'phone': return text.replace(/[^\d+]/g, '').replace(/^(\+|00)86|^86(?=1\d{10}$)/, '')
    case 'code': return text.replace(/\D/g, '')
    default: return text.replace(/\s/g, '')
  }
}

/** What a text that fits comes to: 12 for "12.", 0.96 for ".96", 9800 for "09800" or "9,800". */
export function finished(type: Typed, text: string, decimals?: number) {
  if (type === 'phone') return text.replace(/\+/g, '')
  if (type === 'measure') return text.replace(/\d*,\d*/, pointed).replace(/,/g, '')
  if (type !== 'number' && type !== 'digit') return text
  const [, whole, part = ''] = /^0*(\d*)(\.\d+)?/.exec(amount(pointed(text), decimals))!
  return /\d/.test(text) ? `${whole || 0}${type === 'digit' ? part : ''}` : ''
}
