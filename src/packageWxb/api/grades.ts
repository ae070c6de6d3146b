import type { GradeRecord } from '@/component/product/grades'
import { Failure } from '@/core/failure'
import { gateway, type PageReply } from '@/core/request'
import type { GradeSummary } from '@/utils/compareManager'

/** A filter by a property: the value that a grade must have, or a range. */
export interface PropertyCondition {
  /** The property's key. */
  classificationSubclassName: string
  /** The property's name. Mind the capital C: it alone tells this field from the key. */
  classificationSubClassName: string
  testMethod: string
  testUnit: string
  testResult?: string
  testResultStart?: number | null
  testResultEnd?: number | null
  /** These replace the result for properties that are filtered by their test condition. */
  testCondition?: string
  testConditionStart?: number | null
  testConditionEnd?: number | null
}

/** The filters of the property database; a text is empty when nothing was picked. */
export interface GradeFilter {
  pm_name: string
  zz_name: string
  processMethod: string
  grade: string
  auth: string
  physicalProperty: PropertyCondition[]
}

/** A grade as the property database lists it. */
export interface ListedGrade extends GradeSummary, Pick<GradeRecord, 'tradeNameId' | 'manufacturerId' | 'modelId'> {
  /** Measured values, as short texts. */
  indicators?: string[] | null
}

/** Without a keyword all grades are searched. */
export async function getGrades(filter: GradeFilter, keyword: string | undefined, currentPage: number, size: number) {
  const { pm_name, zz_name, processMethod, grade, auth, physicalProperty } = filter
  const { page } = await gateway.post<{ page?: PageReply<ListedGrade> }>('/search/physicalPropertyNew/m/newList', {
    tradeName: pm_name,
    manufacturerName: zz_name,
    processMethod,
    grade,
    authentication: auth,
    physicalProperty,
    currentPage,
    size,
    keyword,
  }) ?? {}
  if (!page) throw new Failure()
  return page
}
