import type { GradeRecord } from '@/component/product/grades'
import { Failure } from '@/core/failure'
import { gateway, type PageReply } from '@/core/request'
import { fromWhere } from '@/platform/device'
import { withoutGaps } from '@/utils/records'

/** The filters of a list of datasheets; a field is missing while nothing is chosen. */
export type SheetChoice = Partial<Record<'tradeName' | 'materialBehavior' | 'applicationArea' | 'manufacturerName' | 'authentication' | 'grade' | 'color', string>>

export interface FoundSheet extends GradeRecord {
  id: number | string
  grade?: string | null
  brand?: string | null
  materialBehavior?: string | null
  applicationArea?: string | null
  authentications?: { name: string }[] | null
}

/** The options of the filters. */
export interface SheetFacets {
  tradeName?: string[]
  materialBehaviors?: string[]
  applicationAreas?: string[]
  manufacturers?: { name: string }[]
  grade?: string[]
  color?: string[]
}

export async function getSheets({ keyword, chosen }: { keyword: string, chosen: SheetChoice }, currentPage: number, size: number) {
  const { page, ...facets } = await gateway.post<{ page?: PageReply<FoundSheet> } & SheetFacets>('/search/physicalProperty/list', {
    currentPage,
    keyword,
    size: String(size),
    ...{ authentication: '', applicationArea: '', tradeName: '', color: '', grade: '', manufacturerName: '', materialBehavior: '' } satisfies SheetChoice,
    ...withoutGaps(chosen),
    fromWhere: fromWhere(),
  }) ?? {}
  if (!page) throw new Failure()
  return { ...page, ...facets }
}
