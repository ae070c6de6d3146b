import type { Figure } from '@/utils/numberFormat'
import type { DatedPrice, Terms } from './api'

/** What differs between the markets whose prices have a history. */
export interface HistoryMarket {
  /** The texts of the page are made of it. */
  name: string
  /** The server's name for the market. */
  path: string
  unit: string
  /** The terms that name the product. */
  title: (keyof Terms)[]
  /** The tab on which a series stands; empty where nothing names it. */
  tab: (of: Terms) => string
  /** Prices that come without a name for their tab. */
  unnamed: (title: string, tab: string) => string
  /** Asks for the series on `tab`, or for all of the product; nothing where it isn't known. */
  ask: (product: Terms, tab?: Terms) => Terms | undefined
  /** An empty tab has a series of its own, which is asked for. */
  tabsApart?: boolean
  /** By how much a price says that it has moved. */
  change: (price: DatedPrice) => Figure
  /** What the oldest price has moved from; where nothing is said, it hasn't. */
  from?: (price: DatedPrice) => Figure
  /** What stands before the price and its change at a touched point. */
  tip: readonly [price: string, change: string]
  /** Where the phone keeps which prices are followed. */
  follows?: string
  remarks?: boolean
}

const onWorldMarkets: Pick<HistoryMarket, 'unit' | 'tabsApart' | 'change' | 'from'> = {
  unit: '美元/吨',
  tabsApart: true,
  change: ({ amountOfIncrease, priceChange }) => amountOfIncrease ?? priceChange,
  from: ({ yesterdayPrice }) => yesterdayPrice,
}
const series = (eid: Terms['eid']) => eid ? { eid } : undefined

export const international: HistoryMarket = {
  ...onWorldMarkets,
  name: '国际价格',
  path: 'internationalPrice',
  title: ['tradeName', 'standard'],
  // "CFR" and "东南亚" are CFR东南亚; some markets begin with the terms already.
  tab: ({ tradeType, market, name, label }) => (market?.startsWith(tradeType ?? '') ? market : `${tradeType ?? ''}${market ?? ''}`) || name || label || '',
  unnamed: title => title,
  ask: ({ eid }) => series(eid),
  tip: ['●  国际价格: ', '较昨日：  '],
  follows: 'nationPriceFollow',
}

export const monomer: HistoryMarket = {
  ...onWorldMarkets,
  name: '单体价格',
  path: 'dantiPrice',
  title: ['tradeName'],
  tab: ({ tradeType, name, label }) => tradeType || name || label || '',
  unnamed: (title, tab) => tab || title,
  ask: ({ eid }, tab) => series(tab?.eid || eid),
  tip: ['●  单体价格    ', '较上次报价  '],
  follows: 'dantiPriceFollow',
}

export const exFactory: HistoryMarket = {
  name: '出厂价',
  path: 'exFactory',
  unit: '元/吨',
  title: ['tradeName', 'modelName'],
  tab: ({ area }) => area ?? '',
  unnamed: () => '',
  ask: ({ tradeName = '', modelName = '', manufacturerName = '' }) => ({ area: '', tradeName, modelName, manufacturerName }),
  change: ({ priceChange }) => priceChange,
  tip: ['●  出厂价    ', '较上次报价  '],
  remarks: true,
}
