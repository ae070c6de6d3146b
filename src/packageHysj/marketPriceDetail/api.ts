import { type Rows, rowsOf } from '@/component/chart/rowsOf'
import { http } from '@/core/http'
import { isAndroid, isIos } from '@/platform/device'
import type { Figure } from '@/utils/numberFormat'
import { quietly } from '../api/indexes'

/** One producer's model of a plastic. If ids are missing, the names identify it. */
export interface Grade {
  tradeNameId: number
  modelId: number
  manufacturerId: number
  tradeName: string
  modelName: string
  manufacturerName: string
  /** Passed on to the servers as it came. */
  type: number
}

export interface City { id: string, name: string }
export interface CityChoice { cityId: number, cityName: string }

interface Quoted {
  referencePrice?: number | string | null
  yesterdayReferencePrice?: number | string | null
  supplierCount?: number | string | null
  /** The id of the grade's datasheet. */
  groupId?: number | string | null
}
export interface PriceDay extends Quoted {
  dateTime: string | number
  price?: number | string | null
  /** How much attention the grade got that day. */
  pv?: number | string | null
}
export type PriceHistory = Rows<PriceDay> & Quoted | PriceDay[] | null

export interface PriceQuestion extends Grade, CityChoice { startTime: string, endTime: string }

const platformCode = () => isAndroid() ? 3 : isIos() ? 4 : 2

export function getCityList({ type, ...grade }: Grade) {
  const known = Object.entries(grade).filter(([, value]) => typeof value === 'string' ? value.trim() : value)
  return http.read<Rows<{ id?: number | string | null, name?: string }>>('/search/referencePrice/m/getCityList', {
    currentPage: 1,
    size: 200,
    fromWhere: platformCode(),
    ...Object.fromEntries(known),
    ...([1, 2].includes(type) && { type }),
  }, quietly)
}

export const getPriceHistory = (question: PriceQuestion) =>
  http.read<PriceHistory>('/search/historicalPrice/m/getLineChar', { ...question, currentPage: 1, size: 20 }, quietly)

/**
 * A member's downloads of prices. `permission`: 1 on trial, 2 VIP, more for SVIP; `total`: how many a day; `surplus`: how many are left.
 */
export interface ExportQuota { permission?: Figure, total?: Figure, surplus?: Figure }
export const getExportQuota = async () => await http.get<ExportQuota | null>('/search/historicalPrice/m/exporCount') ?? {}

export interface ExportDay {
  dateTime?: string | number
  price?: Figure
  amountOfIncrease?: Figure
  changepercent?: Figure
  pv?: Figure
  yesterdayPrice?: Figure
}
export async function getExportDays({ startTime, endTime, manufacturerName, modelName, tradeName, type, ...ids }: PriceQuestion) {
  const { cityId, manufacturerId, modelId, tradeNameId } = ids
  const known = Object.entries({ cityId, manufacturerId, modelId, tradeNameId }).filter(([, id]) => id)
  return rowsOf(await http.read<Rows<ExportDay>>('/search/historicalPrice/m/v1/exportList', {
    currentPage: 1,
    size: 10000,
    startTime,
    endTime,
    manufacturerName,
    modelName,
    tradeName,
    type,
    ...Object.fromEntries(known),
  }))
}
