import { type MenuNode, menuPicUrl } from '@/component/basic/appMenu'
import { type Figure, fmtInt, toNumber } from '@/utils/numberFormat'
import { gradeQuery, historyKeys, priceMove, type SupplyListParams } from '@/component/product/grades'
import { direction } from '@/component/chart/changes'
import { joined } from '@/utils/joined'
import { namesIn } from '@/utils/records'
import type { BoardEntry, MarketHomeReply, OilPrice, ReferenceGroup, ReferenceRow } from './api'
import { buildSparkline } from './sparkline'

const priceKeys = [...historyKeys, 'cityId'] as const
const quoteKeys = ['tradeNameId', 'manufacturerId', 'modelId', 'cityId', 'tradeName', 'manufacturerName', 'modelName', 'cityName'] as const

/** The entries of a list without its gaps; empty for anything that isn't a list. */
const entries = <T>(list: unknown) => (Array.isArray(list) ? list : []).filter(entry => entry != null) as T[]

const colours = { up: '#e34d59', down: '#2ba471', flat: 'var(--muted)' }

export function percentText(value: Figure) {
  const percent = toNumber(value)
  return percent === null ? '--' : `${percent > 0 ? '+' : ''}${percent.toFixed(2)}%`
}

export function amountText(value: Figure) {
  const amount = toNumber(value)
  if (amount === null) return '--'
  const whole = Math.round(amount)
  return (whole > 0 ? '+' : whole < 0 ? '-' : '') + fmtInt(Math.abs(whole))
}

/** The name by which the crude oil page knows an oil; empty for others. */
export function oilKey(name?: string | null) {
  const text = (name ?? '').toLowerCase()
  if (/布伦特|brent/.test(text)) return 'brentPrice'
  if (/opec|一揽子/.test(text)) return 'opec'
  return /wti|wit/.test(text) ? 'wti' : ''
}

function buildOil(oil: OilPrice, id: number) {
  const cls = direction(toNumber(oil.changepercent) ?? toNumber(oil.amountOfIncrease) ?? 0) || 'flat'
  const days = entries<{ dateTime?: string | null, value?: Figure }>(oil.list)
    .map(({ dateTime, value }) => ({ day: String(dateTime ?? ''), value: toNumber(value) }))
    .filter(({ value }) => value !== null)
    .sort((a, b) => a.day < b.day ? -1 : a.day > b.day ? 1 : 0)
  return {
    id,
    type: oilKey(oil.name),
    name: oil.name || '--',
    price: toNumber(oil.value)?.toFixed(2) ?? '--',
    pct: percentText(oil.changepercent),
    cls,
    segs: buildSparkline(days.slice(-12).map(({ value }) => value!), colours[cls]),
  } as const
}

/** The functions of a menu tree, each before those below it. */
const functionsOf = (nodes: MenuNode[]): MenuNode[] =>
  nodes.flatMap(node => [...(Number(node.type) === 2 && node.name ? [node] : []), ...functionsOf(entries(node.children))])

const buildMenuCell = ({ id, name, pic, pageUrl, url }: MenuNode, position: number) => ({
  id: id == null ? `m-${position}` : `${id}-${position}`,
  name: name!,
  pic: menuPicUrl(pic),
  url: (pageUrl || url || '').trim(),
})

const buildBoard = (list: unknown, change: (entry: BoardEntry) => string) => entries<BoardEntry>(list).slice(0, 5).map((entry, position) => ({
  id: `${entry.tradeNameId || 0}-${entry.modelId || 0}-${position}`,
  name: joined(entry.tradeName, entry.modelName) || '--',
  chg: change(entry),
  q: gradeQuery(entry, priceKeys),
}))

export function buildReferencePriceRow(row: ReferenceRow, position: number) {
  const { cls, arrow, amount } = priceMove(row.referencePrice, row.yesterdayReferencePrice)
  return {
    id: `${row.tradeNameId || 0}-${row.modelId || 0}-${row.manufacturerId || 0}-${position}`,
    title: joined(row.tradeName, row.modelName, row.manufacturerName) || '参考价',
    cities: namesIn(row.cityNames).slice(0, 3),
    price: fmtInt(row.referencePrice),
    chg: amount ? `${arrow} ${amount} 元/吨` : '',
    cls,
    count: toNumber(row.supplierCount) ?? 0,
    locked: Boolean(row.locked),
    lockedText: row.lockedText || '暂无查看权限',
    q: gradeQuery(row, priceKeys),
    quote: { ...gradeQuery(row, quoteKeys), ifFupai: 0, typeId: 0, supplierName: '' } as SupplyListParams,
  }
}

/** The grades by trade name. The server sends them in groups, or as one list that is grouped here. */
function buildTrades(reply: unknown) {
  const rows = entries<ReferenceGroup & ReferenceRow>(reply)
  const groups = new Map<string | number, { name: string, list: ReferenceRow[] }>()
  const grouped = rows.some(row => Array.isArray(row.list))
  rows.forEach((row, position) => {
    if (grouped) return groups.set(position, { name: row.name || row.tradeName || `品种${position + 1}`, list: entries(row.list) })
    const name = row.tradeName || row.name || '其他'
    if (!groups.has(name)) groups.set(name, { name, list: [] })
    groups.get(name)!.list.push(row)
  })
  return [...groups.values()].map(({ name, list }) => ({ name, list: list.map(buildReferencePriceRow) }))
}

/** All that the market tab shows. */
export function buildMarketView(reply?: MarketHomeReply | null) {
  const { petrifactionData, menu, hotSearch, referencePrice, ...boards } = reply ?? {}
  const oilData = Array.isArray(petrifactionData) ? { list: petrifactionData } : petrifactionData
  const byAmount = (entry: BoardEntry) => amountText(entry.amountOfIncrease)
  const byPercent = (entry: BoardEntry) => percentText(entry.changepercent ?? entry.changePercent)

  const view = {
    oils: entries<OilPrice>(oilData?.list).map(buildOil),
    menus: functionsOf(entries(Array.isArray(menu) ? menu : [menu])).slice(0, 8).map(buildMenuCell),
    /** By amount, then by percent. */
    rises: [buildBoard(boards.riseInPriceList, byAmount), buildBoard(boards.riseInPricePercentList, byPercent)] as const,
    falls: [buildBoard(boards.fallInPriceList, byAmount), buildBoard(boards.fallInPricePercenList ?? boards.fallInPricePercentList, byPercent)] as const,
    trades: buildTrades(referencePrice),
  }
  const ranked = [...view.rises, ...view.falls].some(board => board.length > 0)
  return {
    ...view,
    ranked,
    oilDate: String(oilData && 'dateTime' in oilData ? oilData.dateTime : '').match(/\d{4}-\d{2}-\d{2}/)?.[0] ?? '',
    placeholder: entries<{ keyname?: string }>(hotSearch)[0]?.keyname || '搜索牌号 / 厂家',
    empty: !(view.oils.length || view.menus.length || view.trades.length || ranked),
  }
}

export type MarketView = ReturnType<typeof buildMarketView>
export type OilCard = MarketView['oils'][number]
export type RankRow = MarketView['rises'][0][number]
export type ReferencePriceRow = ReturnType<typeof buildReferencePriceRow>
