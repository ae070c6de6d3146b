import { openPage } from '@/core/route'
import { type Figure, toNumber } from '@/utils/numberFormat'
import { arrows, direction } from '../chart/changes'

type Id = number | string

/** One producer's model of a plastic. */
export interface GradeRecord {
  tradeNameId?: Id | null
  manufacturerId?: Id | null
  modelId?: Id | null
  tradeName?: string | null
  manufacturerName?: string | null
  modelName?: string | null
  /** 1: second-grade goods. */
  ifFupai?: Id | null
}

/** What opens the supplier quote list of a grade; a search row or an own quote serves as it is. */
export interface SupplyListParams extends GradeRecord {
  /** The market, by its place in `quoteMarkets`. */
  typeId?: Id | null
  cityId?: Id | null
  cityName?: string | null
  supplierName?: string | null
  priceType?: number
  ptype?: number
}

export const gradeTitle = ({ tradeName, manufacturerName, modelName, ifFupai }: GradeRecord, separator = '/') =>
  [tradeName, manufacturerName, modelName].filter(Boolean).join(separator) + (Number(ifFupai) === 1 ? '(2)' : '')

/** The fields that a page's address carries, in their order; empty where the grade lacks one. */
export const gradeQuery = <T extends object, K extends keyof T>(grade: T, keys: readonly K[]) =>
  Object.fromEntries(keys.map(key => [key, grade[key] ?? ''])) as Record<K, Id>

/** What the price history reads of a grade. */
export const historyKeys = ['tradeNameId', 'modelId', 'manufacturerId', 'tradeName', 'modelName', 'manufacturerName'] as const
export const openPriceHistory = (grade: GradeRecord) => openPage('packageHysj/marketPriceDetail/index', gradeQuery(grade, historyKeys))
/** Where nothing is said of the market, it is the mainland's. */
export const openSupplierQuotes = (grade: SupplyListParams) => openPage('pages/gyList/gyList', {}, { ...grade, typeId: grade.typeId ?? 0 })

/** How a price has moved since yesterday, in whole money; not at all where one of the two is missing. */
export function priceMove(today: Figure, yesterday: Figure) {
  const [now, before] = [toNumber(today), toNumber(yesterday)]
  const change = now === null || before === null ? 0 : Math.round(now - before)
  return { cls: direction(change) || 'flat', arrow: change ? arrows[direction(change)] : '', amount: Math.abs(change) } as const
}
