import type { GradeFilter, PropertyCondition } from '../api/grades'

export const noFilter = (): GradeFilter => ({ pm_name: '', zz_name: '', processMethod: '', grade: '', auth: '', physicalProperty: [] })

/** The filters by name, with their labels. */
export const filterConfig = [
  { key: 'pm_name', label: '品名' },
  { key: 'zz_name', label: '制造商' },
  { key: 'processMethod', label: '加工方式' },
  { key: 'grade', label: '等级' },
  { key: 'auth', label: '认证' },
] as const satisfies { key: keyof GradeFilter, label: string }[]

/** A text or a range. */
export type Wanted = string | [from: number, to: number]

export function wantedBy({ testResult, testCondition, ...bounds }: PropertyCondition): Wanted {
  const start = bounds.testResultStart ?? bounds.testConditionStart
  const end = bounds.testResultEnd ?? bounds.testConditionEnd
  return testResult || testCondition || (start == null || end == null ? '' : [start, end])
}

/** A number as text. Large ones have a power of ten: resistivities run up to 1E17. */
export const shortNumber = (value: number) => Math.abs(value) < 1e6 ? String(value) : value.toExponential().toUpperCase().replace('+', '')

/** The value or the range of a condition; empty when it has none. */
export function formatPropertyValue(condition: PropertyCondition) {
  const wanted = wantedBy(condition)
  if (typeof wanted === 'string') return wanted
  return `${[...new Set(wanted)].map(shortNumber).join('-')} ${condition.testUnit}`.trim()
}

/** Gives a tag for each filter in use; `rest` is the filter without it. */
export const buildFilterTags = (filter: GradeFilter) => [
  ...filterConfig.filter(({ key }) => filter[key]).map(({ key, label }) => ({ text: `${label}：${filter[key]}`, rest: { ...filter, [key]: '' } })),
  ...filter.physicalProperty.map((condition, at) => ({
    text: `${condition.classificationSubClassName}：${formatPropertyValue(condition) || '未设置'}`,
    rest: { ...filter, physicalProperty: filter.physicalProperty.filter((_, n) => n !== at) },
  })),
]
