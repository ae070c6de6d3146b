import { gateway } from '@/core/request'
import type { GradeRecord } from './grades'

/** A grade of the same plastic. */
export interface Comparable { phId: number | string, manufacturerName: string, modelName: string }

/** Gives the grades whose datasheets can be compared with this one's. */
export const getComparables = ({ tradeNameId = '', manufacturerId = '', modelId = '' }: GradeRecord) =>
  gateway.post<Comparable[] | null>('/portal/chinaPrice/getRawMaterialComparison', { tradeNameId, manufacturerId, modelId })
