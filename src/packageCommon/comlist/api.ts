import { http } from '@/core/http'
import type { PageReply } from '@/core/request'

type Flag = boolean | number | string | null
/** The kinds of goods that a company may supply. */
export type SupplyFlag = 'rawMaterial' | 'modified' | 'rebirth' | 'adjuvant' | 'masterbatch' | 'dull' | 'vietnam' | 'international'
export interface FoundCompany extends Partial<Record<SupplyFlag, Flag>> {
  id: number | string
  name: string
  logo?: string | null
  flagshipStore?: number | string | null
  ifProxy?: number | string | null
  typeName?: string | null
  provinceName?: string | null
  cityName?: string | null
  supplyCount?: number | string | null
  operatingYears?: number | string | null
  mainBusiness?: string | null
}
interface Named { name: string }
export interface SupplyKind extends Named { priceType: number | string }
export interface Search { keyword: string, type?: unknown, city?: unknown, priceType?: unknown }
interface Reply { page?: PageReply<FoundCompany> | null, type?: Named[] | null, city?: Named[] | null }

export const getPriceTypes = () => http.get<SupplyKind[] | null>('/search/company/getPriceType')

/** A page of the companies found, with the types and cities to narrow them by. */
export async function findCompanies(search: Search, currentPage: number, size: number) {
  const { page, type, city } = await http.read<Reply | null>('/search/company/m/list', { currentPage, size, ...search }) ?? {}
  return { records: [], ...page, type, city }
}
