import { gatewayKeeping } from '@/core/request'
import type { ComparedClass } from '../comparison/compared'

/** A grade in a comparison. */
export interface ComparedGrade {
  tradeName: string
  modelName: string
  manufacturerName: string
  brand?: string | null
  /** A picture's address. */
  manufacturerNameLogo?: string | null
  materialBehavior?: string | null
  applicationArea?: string | null
  authentications?: { name: string }[] | null
}
export interface Comparison {
  /** In the order of the columns. */
  materialsComparison: (ComparedGrade | null)[]
  physicalPropertyDataList?: ComparedClass<'comparisonDetailsOne' | 'comparisonDetailsTwo'>[] | null
}

export const getComparison = (groupIds: (number | string)[]) =>
  gatewayKeeping('materialsComparison').post<Comparison | null>('/search/physicalProperty/m/getPhysicalPropertyComparison', groupIds)
