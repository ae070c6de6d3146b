import { direction, type Direction } from '@/component/chart/changes'
import type { IndexData, IndexKey, TransactionStatistic } from './api'

/** A figure of the day in the industry-data strip. */
export interface StripCard {
  title: string
  value: string
  change: { text: string, tone: Direction }
  percent: { text: string, tone: Direction }
  /** The page behind the card. */
  route: string
  query: Record<string, string>
}

const indexTitles: Record<IndexKey, string> = {
  rawMaterial: '华南塑胶原料',
  abs: 'ABS价格指数',
  pc: 'PC价格指数',
  pp: 'PP价格指数',
  pa: 'PA价格指数',
}
const indexes = Object.entries(indexTitles) as [IndexKey, string][]
export const indexCount = indexes.length

const textOf = (value: unknown, unit = '') => value == null || value === '' ? '--' : `${value}${unit}`

function changeOf(value: unknown, unit = '') {
  const tone = direction(Number(value))
  return { text: (tone === 'up' && !String(value).startsWith('+') ? '+' : '') + textOf(value, unit), tone }
}

/** The tab of the transaction page that an entry belongs to. */
export function tradeTab({ tradeName, type, k, name }: Partial<TransactionStatistic>) {
  const words = String(tradeName || type || k || name || '').toUpperCase()
  return ['ABS', 'PC', 'PP'].find(tab => words.includes(tab)) ?? 'ALL'
}

/** The price indexes, then the transaction statistics. */
export function stripCards({ industryData, transactionStatistics }: IndexData): StripCard[] {
  const prices = indexes.map(([key, title]): StripCard => ({
    title,
    value: textOf(industryData?.[key]),
    change: changeOf(industryData?.[`${key}AmountOfIncrease`]),
    percent: changeOf(industryData?.[`${key}Changepercent`], '%'),
    route: 'packageHysj/priceIndex/index',
    query: { type: key },
  }))
  const trades = Array.isArray(transactionStatistics) ? transactionStatistics : []
  return [...prices, ...trades.map((trade): StripCard => ({
    title: trade.name,
    value: textOf(trade.quantity, '吨'),
    change: changeOf(trade.linkRelative),
    percent: changeOf(trade.changepercent, '%'),
    route: 'packageHysj/tradeData/index',
    query: { tab: tradeTab(trade) },
  }))]
}
