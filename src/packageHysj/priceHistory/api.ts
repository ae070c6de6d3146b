import type { Period } from '@/component/chart/periods'
import { http } from '@/core/http'
import { pathTo } from '@/core/path'
import type { Figure } from '@/utils/numberFormat'
import { quietly } from '../api/indexes'

/** The terms that say what a price is for; each market uses some of them. */
export interface Terms {
  /** The id of a series of prices. */
  eid?: string | number
  id?: string | number
  tradeName?: string
  standard?: string
  modelName?: string
  manufacturerName?: string
  tradeType?: string
  market?: string
  area?: string
  name?: string
  label?: string
}

interface Lock { locked?: boolean | number, lockedText?: string }

export interface DatedPrice extends Terms, Lock {
  dateTime: string
  price?: Figure
  amountOfIncrease?: Figure
  priceChange?: Figure
  yesterdayPrice?: Figure
  unit?: string
  remark?: string
}
export interface PriceSeries extends Terms { list: DatedPrice[] }

/** One series or several. The markets put them in different fields. */
type Listed = PriceSeries[] | DatedPrice[]
type Place = 'list' | 'types' | 'tradeTypes' | 'records' | 'chartList' | 'dataList'
export type PriceReply = Listed | Terms & Lock & Partial<Record<Place, Listed>> | null

export const getPriceHistory = (market: string, of: Terms, { startTime, endTime }: Period) =>
  http.read<PriceReply>(pathTo`/portal/industryData/${market}/m/getChartList`, { ...of, startTime, endTime }, quietly)
