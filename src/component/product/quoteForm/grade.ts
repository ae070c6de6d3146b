import type { Check, Field } from '@/component/form/fields'
import { pickGrade } from '../../picker/openPicker'
import { type GradeRecord, gradeTitle } from '../grades'

type Id = number | string

/** The form's fields for a grade, still empty; the pickers write into them. `id` is this form's value for "nothing picked". */
export const noGrade = (id: Id = '') => ({ pm_id: id, pm_name: '', zz_id: id, zz_name: '', xh_id: id, xh_name: '' })
export type FormGrade = ReturnType<typeof noGrade>

export const gradeCells: Extract<Field<FormGrade>, { of: 'page' }>[] = [
  { of: 'page', label: '品名', key: 'pm_name', star: true, open: form => pickGrade('raw', 'tradeName', form) },
  { of: 'page', label: '制造商', key: 'zz_name', star: true, open: form => pickGrade('raw', 'producer', form) },
  { of: 'page', label: '型号', key: 'xh_name', star: true, open: form => pickGrade('raw', 'model', form) },
]

export const gradeChecks = ({ pm_name, zz_name, xh_name }: FormGrade, first = '请选择品名'): Check<FormGrade>[] => [
  [!pm_name, first, 'pm_name'],
  [!zz_name, '请选择制造商', 'zz_name'],
  [!xh_name, '请选择型号', 'xh_name'],
]

export const gradeText = ({ pm_name, zz_name, xh_name }: FormGrade) =>
  gradeTitle({ tradeName: pm_name, manufacturerName: zz_name, modelName: xh_name })

export const gradeIds = ({ pm_id, zz_id, xh_id }: FormGrade) => ({ tradeNameId: pm_id, manufacturerId: zz_id, modelId: xh_id })

/** Turns a server's grade into fields of the form. */
export const formGrade = (grade: GradeRecord): FormGrade => ({
  pm_id: grade.tradeNameId ?? '',
  pm_name: grade.tradeName ?? '',
  zz_id: grade.manufacturerId ?? '',
  zz_name: grade.manufacturerName ?? '',
  xh_id: grade.modelId ?? '',
  xh_name: grade.modelName ?? '',
})
