import { type Figure, toNumber } from '@/utils/numberFormat'
import { dayText, type Period } from '@/component/chart/periods'
import { type Rows, rowsOf } from '@/component/chart/rowsOf'
import { http } from '@/core/http'
import type { OilQuote } from '../crudeOil/oils'
import type { Quote } from '../indicator/quotes'
import { type Changed, changeOf, inOrder, withChanges } from '../indicator/points'
import type { IndexPage } from '../priceIndex/priceIndexes'
import type { PmiMonth } from '../pmiIndex/pmi'

const root = '/portal/industryData'
const window = ({ startTime, endTime }: Period) => ({ startTime, endTime })
/** For pages that invite a visitor to log in themselves: the request doesn't open the login. */
export const quietly = { skipAuthModal: true }

interface Day extends Changed { dateTime: string }
export interface StockDay extends Day { quantity?: Figure }
export interface ActivityDay extends Day { index?: Figure }

const daily = <D extends Day>(reply: Rows<D>, figureOf: (day: D) => Figure) => withChanges(inOrder(
  rowsOf<D>(reply).map(day => ({ date: dayText(day.dateTime), value: toNumber(figureOf(day)), ...changeOf(day) })),
))

export const getInventoryIndex = async (period: Period) =>
  daily(await http.read<Rows<StockDay>>(`${root}/dgRepertory/m/v1/getInventoryIndex`, window(period), quietly), ({ quantity }) => quantity)

/** The tonnes in stock day by day, of one product or, without a name, of all. */
export const getInventory = async (period: Period, tradeName: string) =>
  daily(await http.read<Rows<StockDay>>(`${root}/dgRepertory/m/v1/getInventoryList`, { ...window(period), tradeName }, quietly), ({ quantity }) => quantity)

/** Unlike the other requests, this one opens the login for a visitor. */
export const getActivityIndex = async (period: Period) =>
  daily(await http.read<Rows<ActivityDay>>(`${root}/animatedMarket/m/v1/getList`, window(period)), ({ index }) => index)

export const getOilQuotes = async () => rowsOf(await http.get<Rows<OilQuote>>(`${root}/priceYy/m/getPetrifactionData`, undefined, quietly))
export const getOilPrices = (period: Period) => http.read<unknown>(`${root}/priceYy/m/v1/getLineChart`, window(period), { ...quietly, keepHoles: true })

type IndexQuotes = Quote[] | { dateTime?: string | null, list?: Quote[], records?: Quote[] } | null
export async function getIndexQuotes() {
  const reply = await http.get<IndexQuotes>(`${root}/priceXhzs/m/v1/getPriceIndex`, undefined, quietly)
  const date = reply && 'dateTime' in reply && reply.dateTime
  return { date: date ? dayText(date) : '', quotes: rowsOf<Quote>(reply) }
}
export const getIndexPrices = (period: Period, page: { currentPage: number, size: number }) =>
  http.read<IndexPage | null>(`${root}/priceXhzs/m/v1/getLineChart`, { ...page, ...window(period) }, quietly)

export const getPmi = async (period: Period) => rowsOf(await http.read<Rows<PmiMonth>>(`${root}/managerExponent/m/getList`, window(period), quietly))
