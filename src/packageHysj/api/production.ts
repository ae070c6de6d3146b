import type { Period } from '@/component/chart/periods'
import { type Rows, rowsOf } from '@/component/chart/rowsOf'
import { http } from '@/core/http'
import type { Figure } from '@/utils/numberFormat'
import type { MonthRecord, MonthReply } from '../monthTable/months'

const root = '/portal/industryData'

export interface OutputMonth extends MonthRecord {
  /** The product; appliances and plastic goods come one at a time and have none. */
  tradeName?: string
  quantity?: Figure
  /** The output of the year up to this month. */
  yearTotalQuantity?: Figure
  /** The change against the month before. */
  linkRelative?: Figure
  /** The change against the same month a year before. */
  yearOnYear?: Figure
  unit?: string | null
}

export const getOutput = ({ startTime, endTime }: Period) =>
  http.read<MonthReply<OutputMonth>>(`${root}/productionStatistics/m/getList`, { startTime, endTime })

export const getProductOutput = ({ startTime, endTime, type }: Period & { type: number }) =>
  http.read<MonthReply<OutputMonth>>(`${root}/plasticProductOutput/m/getList`, { startTime, endTime, type })

export interface CarMonth extends MonthRecord {
  production?: Figure
  sales?: Figure
  productionLinkRelative?: Figure
  salesLinkRelative?: Figure
}
export type CarReply = MonthReply<CarMonth> & { totalProduction?: Figure, totalSales?: Figure }

export const getCarTypes = async () =>
  rowsOf(await http.get<Rows<{ id: number | string, name?: string }>>(`${root}/carProductionSales/m/getType`)).flatMap(({ id, name }) => name ? { id: String(id), name } : [])

export const getCars = ({ startTime, endTime, type }: Period & { type: string }) =>
  http.read<CarReply>(`${root}/carProductionSales/m/getList`, { startTime, endTime, type: Number(type) })
