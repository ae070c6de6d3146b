import type { Check, Field } from '@/component/form/fields'
import { openPage } from '@/core/route'
import { showInfo } from '@/utils/dialog'
import { type GradeRecord, gradeTitle } from '../grades'

type Id = number | string

/** A form's grade, under the names by which the pickers write it. */
export const noGrade = () => ({ pm_id: '' as Id, pm_name: '', zz_id: '' as Id, zz_name: '', xh_id: '' as Id, xh_name: '' })
export type FormGrade = ReturnType<typeof noGrade>

const open = (query: { type: number, name: string, pm_id?: Id, zz_id?: Id }) => openPage('pages/zmpx/zmpx', query)

/** Each is picked from a list that depends on those before it. */
export const gradeCells: Extract<Field<FormGrade>, { of: 'page' }>[] = [
  { of: 'page', label: '品名', key: 'pm_name', star: true, open: () => open({ type: 118, name: '品名' }) },
  {
    of: 'page',
    label: '制造商',
    key: 'zz_name',
    star: true,
    open: ({ pm_id, pm_name }) => pm_name ? open({ type: 102, name: '制造商', pm_id }) : showInfo('请选择品名'),
  },
  {
    of: 'page',
    label: '型号',
    key: 'xh_name',
    star: true,
    open: ({ pm_id, zz_id, zz_name }) => zz_name ? open({ type: 103, name: '型号', pm_id, zz_id }) : showInfo('请选择制造商'),
  },
]

export const gradeChecks = ({ pm_name, zz_name, xh_name }: FormGrade, first = '请选择品名'): Check<FormGrade>[] => [
  [!pm_name, first, 'pm_name'],
  [!zz_name, '请选择制造商', 'zz_name'],
  [!xh_name, '请选择型号', 'xh_name'],
]

export const gradeText = ({ pm_name, zz_name, xh_name }: FormGrade) =>
  gradeTitle({ tradeName: pm_name, manufacturerName: zz_name, modelName: xh_name })

export const gradeIds = ({ pm_id, zz_id, xh_id }: FormGrade) => ({ tradeNameId: pm_id, manufacturerId: zz_id, modelId: xh_id })

/** A grade of the servers as the form keeps it. */
export const formGrade = (grade: GradeRecord): FormGrade => ({
  pm_id: grade.tradeNameId ?? '',
  pm_name: grade.tradeName ?? '',
  zz_id: grade.manufacturerId ?? '',
  zz_name: grade.manufacturerName ?? '',
  xh_id: grade.modelId ?? '',
  xh_name: grade.modelName ?? '',
})
