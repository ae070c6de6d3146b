import type { Figure } from '@/utils/numberFormat'
import type { DatedPrice, Terms } from './api'

/** The differences between the markets whose prices have a history. */
export interface HistoryMarket {
  /** Part of the page's texts. */
  name: string
  /** The server's name for the market. */
  path: string
  unit: string
  /** The terms that name the product. */
  title: (keyof Terms)[]
  /** The name of a series' tab; empty when nothing names it. */
  tab: (of: Terms) => string
  /** The name of the tab for prices that come without one. */
  unnamed: (title: string, tab: string) => string
  /** The query for the series on `tab`, or for all of the product; nothing when it isn't known. */
  ask: (product: Terms, tab?: Terms) => Terms | undefined
  /** True: each tab has a series of its own, which is loaded when the tab is opened without prices. */
  tabsApart?: boolean
  /** The change that comes with a price. */
  change: (price: DatedPrice) => Figure
  /** The price before the oldest one. Without it the oldest one has no change. */
  from?: (price: DatedPrice) => Figure
  /** The labels of the price and of its change, in the text for a touched point. */
  tip: readonly [price: string, change: string]
  /** The storage key of the prices that the person follows. */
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
  // "CFR" and "东南亚" become CFR东南亚. Some markets have the trade terms in their name already.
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
