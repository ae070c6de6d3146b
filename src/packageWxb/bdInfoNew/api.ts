import { gateway } from '@/core/request'
import type { ComparedClass } from '../comparison/compared'

export const getComparison = (oneId: string, twoId: string) =>
  gateway.get<ComparedClass<'dataOne' | 'dataTwo'>[] | null>('/portal/physicalProperty/data/getPhysicalPropertyComparisonApp', { oneId, twoId })
