import { type Figure, toNumber } from '@/utils/numberFormat'

export interface Fact {
  label: string
  text?: string
  /** Large and coloured, like a price. */
  strong?: boolean
  unit?: string
  /** Shows the mark for a price with a 13% VAT invoice. */
  invoiced?: boolean
  /** Several words, in place of `text`. */
  tags?: string[]
  /** Makes the text a link that runs this. */
  open?: () => void
  /** Shows a button 复制 that runs this. */
  copy?: () => void
  /** Shows a question mark after the text that runs this. */
  explain?: () => void
}

type Text = string | number | null | undefined
const isThere = (value: unknown) => value != null && value !== '' && value !== false

/** Gives a list with one fact, or an empty list if there is no text. */
export const said = (label: string, text: Text | false, unit = ''): Fact[] => isThere(text) ? [{ label, text: `${text}${unit}` }] : []
/** Gives a list with one fact; without a text it says `instead`. */
export const saidOr = (label: string, text: Text, unit = '', instead = '--'): Fact[] => [{ label, text: text ? `${text}${unit}` : instead }]
/** Like `said`, for several words. */
export const tagged = (label: string, tags?: readonly Text[] | null): Fact[] => {
  const there = (tags ?? []).filter(isThere).map(String)
  return there.length ? [{ label, tags: there }] : []
}
/** Gives the fact of a price; without an amount it says 面议. */
export const priced = (label: string, price: Figure, unit: string): Fact => {
  const amount = toNumber(price)
  return amount ? { label, text: String(price), strong: true, unit: ` ${unit}` } : { label, text: '面议' }
}
/** Like `said`, for a picture: the link 查看 shows it. */
export const seen = (label: string, picture?: string | null): Fact[] =>
  picture ? [{ label, text: '查看', open: () => uni.previewImage({ urls: [picture] }) }] : []

/** The text for a kind of invoice; 1: with VAT. */
export const invoiceText = (kind?: Figure) => Number(kind) === 1 ? '13%增值税发票' : '其他商业票据'
