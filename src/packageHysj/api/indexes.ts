import { type Figure, toNumber } from '@/component/chart/numberFormat'
import { dayText, type Period } from '@/component/chart/periods'
import { type Rows, rowsOf } from '@/component/chart/rowsOf'
import { http } from '@/core/http'
import { type Changed, changeOf, inOrder, withChanges } from '../indicator/points'

const root = '/portal/industryData'
const window = ({ startTime, endTime }: Period) => ({ startTime, endTime })
/** The pages invite a visitor to log in by themselves. */
export const quietly = { skipAuthModal: true, dedupe: false }

export interface StockDay extends Changed { dateTime: string, quantity?: Figure }

const stockPoints = (reply: Rows<StockDay>) => withChanges(inOrder(
  rowsOf<StockDay>(reply).map(day => ({ date: dayText(day.dateTime), value: toNumber(day.quantity), ...changeOf(day) })),
))

export const getInventoryIndex = async (period: Period) =>
  stockPoints(await http.post<Rows<StockDay>>(`${root}/dgRepertory/m/v1/getInventoryIndex`, window(period), quietly))
