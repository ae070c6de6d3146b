import { arrows, changeText, direction } from '@/component/chart/changes'
import { dayText } from '@/component/chart/periods'
import { fmtNum, toNumber } from '@/utils/numberFormat'
import { recordsOf } from '@/utils/records'
import { byDate, type Point } from '../indicator/points'
import type { DatedPrice, PriceReply, PriceSeries, Terms } from './api'
import type { HistoryMarket } from './markets'

export interface Tab extends Terms {
  label: string
  list: DatedPrice[]
}

const isSeries = (row?: PriceSeries | DatedPrice): row is PriceSeries => Array.isArray((row as PriceSeries)?.list)

function rowsIn(reply?: PriceReply): (PriceSeries | DatedPrice)[] {
  if (!reply || Array.isArray(reply)) return recordsOf(reply)
  const { list, types, tradeTypes, records, chartList, dataList } = reply
  return [list, types, tradeTypes, records, chartList, dataList].map(rows => recordsOf<PriceSeries | DatedPrice>(rows)).find(rows => rows.length) ?? []
}

/** The series of a reply, one for each tab. Bare prices are sorted into series by their own terms. */
export function tabsOf(reply: PriceReply | undefined, market: HistoryMarket, unnamed: string): Tab[] {
  const rows = rowsIn(reply)
  if (isSeries(rows[0])) {
    return rows.filter(isSeries).map((series) => {
      const list = recordsOf<DatedPrice>(series.list)
      // Terms that are empty in the series may stand in its prices.
      const told = Object.fromEntries(Object.entries(series).filter(([, value]) => value != null && value !== ''))
      const terms: PriceSeries = { ...list[0], ...told, list }
      return { ...terms, eid: terms.eid || series.id, label: market.tab(terms) }
    }).filter(({ label }) => label)
  }
  const tabs = new Map<string, Tab>()
  for (const price of rows as DatedPrice[]) {
    const label = market.tab(price) || unnamed || market.tab(rows[0]!) || '全部'
    const { eid, tradeName, standard } = price
    const tab = tabs.get(label) ?? { label, eid, tradeName, standard, list: [] }
    tabs.set(label, tab).get(label)!.list.push(price)
  }
  return [...tabs.values()]
}

interface Price extends Point { told: DatedPrice }

/** The prices of a tab, the oldest first. Missing changes are calculated from the price before. */
export function pricesOf(list: readonly DatedPrice[] = [], { change: changeOf, from: firstFrom }: Pick<HistoryMarket, 'change' | 'from'>): Price[] {
  let before: number | null | undefined
  const days = byDate(list.map(told => ({ told, date: dayText(String(told.dateTime ?? '')) })))
  return days.map(({ told, date }) => {
    const value = priceIn(told.price)
    const base = before === undefined ? priceIn(firstFrom?.(told)) : before
    before = value
    const change = toNumber(changeOf(told)) ?? (value && (base ? value - base : 0))
    const from = value && value - (change ?? 0)
    return { told, date, value, change, percent: from ? change! / from * 100 : 0 }
  })
}

/** Reads a price. 0 means that there was no quote. */
const priceIn = (told: unknown) => toNumber(told) || null

/** The columns of the table; only some markets have remarks. */
export const priceColumns = (unit: string, remarks = false) => [
  { key: 'date', title: '日期' },
  { key: 'price', title: `价格(${unit})`, look: 'strong' },
  { key: 'change', title: '涨跌值', look: 'change' },
  ...remarks ? [{ key: 'remark', title: '备注', look: 'note' } as const] : [],
] as const

/** The table, the newest price first. `why`: the text for locked prices that have none of their own. */
export const priceRows = (prices: readonly Price[], why = '') => prices.map(({ told, date, change }, at) => ({
  id: `${told.id ?? date}-${at}`,
  date: date.replace(/^\d{4}-/, ''),
  price: told.locked ? '锁定' : fmtNum(told.price),
  change: changeText(change),
  remark: told.remark || '--',
  cls: direction(change ?? 0),
  locks: told.locked ? { price: told.lockedText || why || '锁定' } : undefined,
})).reverse()

/** The text for a touched point in the chart. */
export function priceTip({ date, value, change, percent }: Price, unit: string, [price, against]: HistoryMarket['tip']) {
  const size = change ?? 0
  return [
    date,
    `${price}${fmtNum(value)} ${unit}`,
    `${against}${arrows[direction(size)]} ${Number(Math.abs(size).toFixed(2))}  (${size > 0 ? '+' : ''}${(percent ?? 0).toFixed(2)}%)`,
  ].join('\n')
}
