import { direction, type Direction } from '@/component/chart/changes'
import { type Figure, toNumber } from '@/utils/numberFormat'

/** One of the figures on a page, like a sort of crude oil. A text that contains one of its `words` means it. */
export interface Kind<K extends string = string> { key: K, name: string, words: readonly string[] }

export interface Quote {
  name?: string | null
  value?: Figure
  amountOfIncrease?: Figure
  changepercent?: Figure
}

export interface FigureCard<K extends string> { key: K, name: string, value: string, change: string, cls: Direction }

export const means = ({ words }: Kind, text: unknown = '') => words.some(word => String(text).toLowerCase().includes(word))

/** The quote of each kind: the one that names it, or else the unnamed one at its position. */
export function quotesOf<Q extends Quote, K extends string>(kinds: readonly Kind<K>[], quotes: readonly Q[]) {
  const known = (quote?: Q) => kinds.some(kind => means(kind, quote?.name))
  return kinds.map((kind, at) => ({ kind, quote: quotes.find(quote => means(kind, quote.name)) ?? (known(quotes[at]) ? undefined : quotes[at]) }))
}

export const moveOf = (quote?: Quote) => direction(toNumber(quote?.amountOfIncrease) ?? toNumber(quote?.changepercent) ?? 0)
