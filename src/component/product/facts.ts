import { type Figure, toNumber } from '@/utils/numberFormat'

export interface Fact {
  label: string
  text?: string
  /** Stands out, as a price does. */
  strong?: boolean
  unit?: string
  /** Bears the mark of a price with a 13% VAT invoice. */
  invoiced?: boolean
  /** Several words in place of a text. */
  tags?: string[]
  /** A tap on the text opens more. */
  open?: () => void
  /** Copies the text; a button at the line's end does it. */
  copy?: () => void
  /** A question mark behind the text says what it means. */
  explain?: () => void
}

type Text = string | number | null | undefined
const isThere = (value: unknown) => value != null && value !== '' && value !== false

/** A line of text; nothing when there is none, or when `unit` would stand alone. */
export const said = (label: string, text: Text | false, unit = ''): Fact[] => isThere(text) ? [{ label, text: `${text}${unit}` }] : []
/** A line that stands also when nothing is known. */
export const saidOr = (label: string, text: Text, unit = '', instead = '--'): Fact[] => [{ label, text: text ? `${text}${unit}` : instead }]
export const tagged = (label: string, tags?: readonly Text[] | null): Fact[] => {
  const there = (tags ?? []).filter(isThere).map(String)
  return there.length ? [{ label, tags: there }] : []
}
/** Without an amount the price is a matter of talk. */
export const priced = (label: string, price: Figure, unit: string): Fact => {
  const amount = toNumber(price)
  return amount ? { label, text: String(price), strong: true, unit: ` ${unit}` } : { label, text: '面议' }
}
export const seen = (label: string, picture?: string | null): Fact[] =>
  picture ? [{ label, text: '查看', open: () => uni.previewImage({ urls: [picture] }) }] : []

/** What a seller gives; 1: an invoice with VAT. */
export const invoiceText = (kind?: Figure) => Number(kind) === 1 ? '13%增值税发票' : '其他商业票据'
