import { changeText, marks, percentChange } from '@/component/chart/changes'
import { type Figure, fmtNum, toNumber } from '@/utils/numberFormat'
import { dayText } from '@/component/chart/periods'
import { recordsOf } from '@/utils/records'
import { type FigureCard, type Kind, moveOf, type Quote, quotesOf } from '../indicator/quotes'
import { byDate, type Changed, changeOf, type Point } from '../indicator/points'

export type IndexKey = 'rawMaterial' | 'abs' | 'pc' | 'pp' | 'pa'

const indexes: readonly Kind<IndexKey>[] = [
  { key: 'rawMaterial', name: '华南塑胶原料', words: ['原料', 'raw'] },
  { key: 'abs', name: 'ABS', words: ['abs'] },
  { key: 'pc', name: 'PC', words: ['pc'] },
  { key: 'pp', name: 'PP', words: ['pp'] },
  { key: 'pa', name: 'PA', words: ['pa'] },
]

export const indexNamed = (key?: string) => indexes.find(index => index.key === key)?.key ?? 'rawMaterial'

export const indexCards = (quotes: readonly Quote[] = []) => quotesOf(indexes, quotes).map(({ kind, quote = {} }): FigureCard<IndexKey> => {
  const change = changeText(quote.amountOfIncrease, marks.spacedArrows)
  const percent = percentChange(quote.changepercent)
  return {
    key: kind.key,
    name: String(quote.name ?? '').replace(/价格指数/g, '').trim() || kind.name,
    value: fmtNum(quote.value),
    change: change === percent ? change : `${change} ${percent}`,
    cls: moveOf(quote),
  }
})

export interface IndexDay extends Changed { dataTime: string, price?: Figure }
export type IndexPage = Partial<Record<IndexKey, IndexDay[] | null>>

/** Loads the course of every index. The server sends it in pages, which may overlap; at most three are loaded. */
export async function indexSeries(ask: (page: { currentPage: number, size: number }) => Promise<IndexPage | null>) {
  const size = 400
  const found = indexes.map(({ key }) => ({ key, days: new Map<string, IndexDay>() }))
  for (let currentPage = 1, more = true; more && currentPage <= 3; currentPage++) {
    const page = await ask({ currentPage, size })
    more = false
    for (const { key, days } of found) {
      const told = recordsOf<IndexDay>(page?.[key])
      const known = days.size
      for (const day of told) if (!days.has(day.dataTime)) days.set(day.dataTime, day)
      more ||= told.length >= size && days.size > known
    }
  }
  const pointOf = (day: IndexDay): Point => ({ date: dayText(day.dataTime), value: toNumber(day.price), ...changeOf(day) })
  return Object.fromEntries(found.map(({ key, days }) => [key, byDate([...days.values()].map(pointOf))])) as Record<IndexKey, Point[]>
}
