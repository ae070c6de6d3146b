import type { Typed } from '@/component/form/typed'
import { joined } from '@/utils/joined'
import type { PropertyCondition } from '../api/grades'
import type { Wanted } from '../gradeList/filter'
import type { PropertyItem } from './api'

/** The ids of the properties that UL grades with a tag. */
const TAG_SELECT = [505, 506, 507, 508]
const tags = ['PLC 0', 'PLC 1', 'PLC 2', 'PLC 3', 'PLC 4']
/** The ids of the properties that are filtered by their test condition. */
const TEST_CONDITION_RANGE = { first: 405, last: 410 }

export const isTestCondition = ({ id }: PropertyItem) => id >= TEST_CONDITION_RANGE.first && id <= TEST_CONDITION_RANGE.last

/** Tells how the person enters a value. Undefined when the server names a way that isn't known here. */
export function askedBy({ id, selectType }: PropertyItem) {
  if (TAG_SELECT.includes(id)) return { kind: 'tag', tags } as const
  if (selectType === 1) return { kind: 'single' } as const
  if (selectType === 2) return { kind: 'range' } as const
}

/** The kind of text field for a value. A number keyboard is too little for temperatures below zero and for resistivities like 1E13. */
export function typedAs({ selectType, unitName }: PropertyItem): Typed {
  if (/[ΩΩ°℃]|ohm/i.test(unitName ?? '')) return 'measure'
  return unitName || selectType === 2 ? 'digit' : 'text'
}

export const isOf = (item: PropertyItem, condition: PropertyCondition) => item.key
  ? item.key === condition.classificationSubclassName
  : item.classificationSubclassName === condition.classificationSubClassName

/** Turns a single typed value into a condition: a number becomes a range from itself to itself, any other text gets its unit. */
export function singleValue(typed: string, { unitName }: PropertyItem): Wanted {
  const isNumber = /^[\d.]+(E[+-]?\d+)?$/i.test(typed) && Number.isFinite(Number(typed))
  return isNumber ? [Number(typed), Number(typed)] : joined(typed, unitName)
}

export function conditionOf(item: PropertyItem, wanted: Wanted): PropertyCondition {
  const [text, start, end] = typeof wanted === 'string' ? [wanted, null, null] : ['', ...wanted]
  return {
    classificationSubclassName: item.key ?? '',
    classificationSubClassName: item.classificationSubclassName,
    testMethod: item.testMethod ?? '',
    testUnit: item.unitName ?? '',
    ...isTestCondition(item)
      ? { testCondition: text, testConditionStart: start, testConditionEnd: end }
      : { testResult: text, testResultStart: start, testResultEnd: end },
  }
}
