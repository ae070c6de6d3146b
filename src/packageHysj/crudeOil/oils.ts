import { changeText, percentChange } from '@/component/chart/changes'
import { fmtNum, toNumber } from '@/utils/numberFormat'
import { dayText } from '@/component/chart/periods'
import { type FigureCard, type Kind, means, moveOf, type Quote, quotesOf } from '../indicator/quotes'
import { byDate, type Point } from '../indicator/points'

export type OilKey = 'wti' | 'brentPrice' | 'opec'
export interface OilQuote extends Quote { unit?: string | null }

/** The crude oils that the world's prices go by. */
const oils: readonly Kind<OilKey>[] = [
  { key: 'wti', name: 'WTI', words: ['wti', 'wit'] },
  { key: 'brentPrice', name: '布伦特', words: ['brent', '布伦特'] },
  { key: 'opec', name: 'OPEC一揽子', words: ['opec'] },
]

/** The oil that a page's address means, by its key or its name. */
export const oilNamed = (text = '') => oils.find(oil => means(oil, text))?.key ?? 'wti'

export const oilCards = (quotes: readonly OilQuote[] = []) => quotesOf(oils, quotes).map(({ kind, quote }): FigureCard<OilKey> => ({
  key: kind.key,
  name: (quote?.name || kind.name) + (quote?.unit ? ` (${quote.unit})` : ''),
  value: fmtNum(quote?.value),
  change: `${changeText(quote?.amountOfIncrease)} (${percentChange(quote?.changepercent)})`,
  cls: moveOf(quote),
}))

type Fields = Record<string, any>
const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value)
/** The value of the first of these fields that passes `holds`. */
const first = <T>(record: unknown, fields: readonly string[], holds: (value: unknown) => value is T) =>
  fields.map(field => (record as Fields | undefined)?.[field]).find(holds)
const lists = (record: unknown, fields: readonly string[]) => first(record, fields, Array.isArray)
const dateFields = ['dataTime', 'dateTime']
const percentFields = ['changepercent', 'changePercent']

/**
 * One oil's prices, the oldest first. The server writes them as days with every oil in them, or as a list for each
 * oil: of days, or of bare prices whose dates and changes stand in lists beside.
 */
function oilPoints(reply: unknown, names: readonly string[]): Point[] {
  const line = first(reply, names, isRecord)
  const own = line ? lists(line, ['data', 'price', 'value', 'list', ...names]) : lists(reply, names)
  const rows = Array.isArray(reply) ? reply : lists(reply, ['list', 'records']) ?? []
  const dates = lists(line, dateFields) ?? lists(reply, dateFields) ?? []
  const beside = (fields: string[]) => lists(line, fields) ?? fields.map(field => lists((reply as Fields | null)?.[field], names)).find(Boolean) ?? []
  const [changes, percents] = [beside(['amountOfIncrease']), beside(percentFields)]
  const isFigure = (value: unknown): value is number | string => toNumber(value) !== null

  return byDate((own ?? rows).flatMap((entry, at) => {
    const day = isRecord(entry) ? entry : undefined
    const value = toNumber(day ? first(day, own ? ['price', 'value'] : names, isFigure) : own && entry)
    // A bare price without a date is left out.
    if (value === null || (!day && dates.length > 0 && at >= dates.length)) return []
    return [{
      date: dayText(day?.dataTime ?? day?.dateTime ?? dates[at] ?? ''),
      value,
      change: toNumber(day?.amountOfIncrease ?? changes[at]),
      percent: toNumber(day?.changepercent ?? day?.changePercent ?? percents[at]),
    }]
  }))
}

export const oilSeries = (reply: unknown): Record<OilKey, Point[]> => ({
  wti: oilPoints(reply, ['wti', 'wit']),
  brentPrice: oilPoints(reply, ['brentPrice', 'brent']),
  opec: oilPoints(reply, ['opec']),
})
