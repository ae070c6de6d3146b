import { openPage } from '@/core/route'
import type { Fact } from '../product/facts'
import { type GradeRecord, gradeQuery } from '../product/grades'

/** Goods that can be ordered from another member. */
export interface Offer {
  grade: GradeRecord
  picture?: string | null
  pageView?: number | string | null
  /** The id of the grade's datasheet. */
  phId?: number | string | null
  facts: Fact[]
}

/** Opens the grade's datasheet. */
export function openDatasheet({ grade, phId }: Pick<Offer, 'grade' | 'phId'>) {
  const { tradeNameId: pm_id, manufacturerId: zz_id, modelId: xh_id, tradeName: pm_name, manufacturerName: zz_name, modelName: xh_name } = grade
  const fields = { id: phId, pm_id, zz_id, xh_id, pm_name, zz_name, xh_name }
  openPage('packageWxb/wxInfoNew/wxInfoNew', { ...gradeQuery(fields, Object.keys(fields) as (keyof typeof fields)[]), type: 4 })
}
