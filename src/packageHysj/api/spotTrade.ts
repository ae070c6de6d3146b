import { monthText, type Period } from '@/component/chart/periods'
import { http } from '@/core/http'
import { type Figure, toNumber } from '@/utils/numberFormat'
import { recordsOf } from '@/utils/records'
import { type Changed, changeOf, inOrder, withChanges } from '../indicator/points'
import { quietly } from './indexes'

const root = '/portal/industryData/dgwsStat/m/v1'

/** A product's or a producer's volume in tonnes. */
export interface TradeShare extends Changed { name?: string | null, quantity?: Figure, proportion?: Figure }
/** Its month stands in one of four fields. */
export interface TradeMonth extends Changed, Partial<Record<'name' | 'yearMonth' | 'dateTime' | 'indate', string | null>> {
  quantity?: Figure
  linkRelative?: Figure
}

const lists = ['list', 'records', 'chartList', 'dgwsStatHistory', 'dgwsStatProportionList'] as const
type Reply<T> = T[] | (Partial<Record<typeof lists[number], T[] | null>> & Partial<T> & { total?: Figure }) | null

function itemsOf<T extends { name?: string | null, quantity?: Figure }>(reply: Reply<T>): T[] {
  if (!reply || Array.isArray(reply)) return recordsOf(reply)
  const list = lists.map(name => reply[name]).find(Array.isArray)
  return list ? recordsOf(list) : (reply.name || reply.quantity != null ? [reply as T] : [])
}

const monthsOf = (reply: Reply<TradeMonth>) => withChanges(inOrder(itemsOf(reply).map((month) => {
  const name = month.name || month.yearMonth || month.dateTime || month.indate || ''
  const { change, percent } = changeOf(month)
  return { date: monthText(name) || name, value: toNumber(month.quantity), change: change ?? toNumber(month.linkRelative), percent }
})))

function splitOf(reply: Reply<TradeShare>) {
  const items = itemsOf(reply)
  const told = Array.isArray(reply) ? {} : reply ?? {}
  const total = toNumber(told.total) ?? items.reduce((sum, { quantity }) => sum + (toNumber(quantity) ?? 0), 0)
  return { items, total, ...changeOf(told as Changed) }
}

/** The volume of the spot market in one month, by product. */
export const getMonthTrade = async (yearMonth: string) =>
  splitOf(await http.read<Reply<TradeShare>>(`${root}/getTransactionStatistics`, { yearMonth }, quietly))

/** The volume of one product, month by month. */
export const getProductTrade = async ({ startTime, endTime }: Period, tradeName: string) =>
  monthsOf(await http.read<Reply<TradeMonth>>(`${root}/getTradeNameStatistics`, { startTime, endTime, tradeName }, quietly))

/** The volume of one product in one month, by producer. */
export const getProducerTrade = async (dateTime: string, tradeName: string) =>
  splitOf(await http.read<Reply<TradeShare>>(`${root}/getManufacturerStatistics`, { dateTime, tradeName }, quietly))

export const getProducerMonths = async ({ startTime, endTime }: Period, tradeName: string, manufacturerName: string) =>
  monthsOf(await http.read<Reply<TradeMonth>>(`${root}/getDgwsStaModelChart`, { startTime, endTime, tradeName, manufacturerName }))
