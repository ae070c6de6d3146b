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

/** The params of the page with suppliers' quotes for a grade. A search result or an own quote can be given as it is. */
export interface SupplyListParams extends GradeRecord {
  /** An index of `quoteMarkets`. */
  typeId?: Id | null
  cityId?: Id | null
  cityName?: string | null
  supplierName?: string | null
  priceType?: number
  ptype?: number
}

export const gradeTitle = ({ tradeName, manufacturerName, modelName, ifFupai }: GradeRecord, separator = '/') =>
  [tradeName, manufacturerName, modelName].filter(Boolean).join(separator) + (Number(ifFupai) === 1 ? '(2)' : '')

/** Picks fields of a grade for a page's address, in this order; missing ones are empty. */
export const gradeQuery = <T extends object, K extends keyof T>(grade: T, keys: readonly K[]) =>
  Object.fromEntries(keys.map(key => [key, grade[key] ?? ''])) as Record<K, Id>

/** The fields of a grade that the page with its price history needs. */
export const historyKeys = ['tradeNameId', 'modelId', 'manufacturerId', 'tradeName', 'modelName', 'manufacturerName'] as const
export const openPriceHistory = (grade: GradeRecord) => openPage('packageHysj/marketPriceDetail/index', gradeQuery(grade, historyKeys))
/** Opens the suppliers' quotes for a grade; without a `typeId` those of the mainland. */
export const openSupplierQuotes = (grade: SupplyListParams) => openPage('pages/gyList/gyList', {}, { ...grade, typeId: grade.typeId ?? 0 })

/** The change of a price since yesterday, as a whole number; 0 if one of the two prices is missing. */
export function priceMove(today: Figure, yesterday: Figure) {
  const [now, before] = [toNumber(today), toNumber(yesterday)]
  const change = now === null || before === null ? 0 : Math.round(now - before)
  return { cls: direction(change) || 'flat', arrow: change ? arrows[direction(change)] : '', amount: Math.abs(change) } as const
}
