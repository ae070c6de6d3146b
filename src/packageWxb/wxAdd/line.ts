import type { Check, Field } from '@/component/form/fields'
import type { OwnLine, SavedLine } from '../api/ownSheets'

/** The fields of a line that the person fills in, all empty. */
export const noValues = () => ({
  classificationId: '' as SavedLine['id'],
  classificationName: '',
  classificationSubclassId: '' as SavedLine['id'],
  classificationSubclassName: '',
  testCondition: '',
  testMethod: '',
  testResult: '',
  testUnit: '',
})
export const blank = () => ({ ...noValues(), id: 0 as SavedLine['id'], phId: '' as SavedLine['phId'] })
export type Line = ReturnType<typeof blank>

/** A line of a datasheet as the form's fields. */
export function lineOf({ testMethodName, testUnitName, ...line }: OwnLine & { classificationName?: string | null }): Partial<Line> {
  return {
    id: line.id,
    classificationId: line.classificationId,
    classificationName: line.classificationName ?? '',
    classificationSubclassId: line.classificationSubclassId,
    classificationSubclassName: line.classificationSubclassName,
    testCondition: line.testCondition ?? '',
    testMethod: testMethodName ?? '',
    testResult: line.testResult ?? '',
    testUnit: testUnitName ?? '',
  }
}

export const bodyOf = ({ id, phId, classificationId, classificationSubclassId, testCondition, testMethod, testResult, testUnit }: Line): SavedLine =>
  ({ id, phId, classificationId, classificationSubclassId, testCondition, testMethod, testResult, testUnit })

/** `open` opens the list of this name. */
export const fields = (open: (list: string, form: Line) => unknown): Field<Line>[] => [
  { of: 'page', label: '物性分类', key: 'classificationName', star: true, open: form => open('测试分类', form) },
  { of: 'page', label: '测试项目', key: 'classificationSubclassName', star: true, open: form => open('测试项目', form) },
  { of: 'text', label: '测试条件', key: 'testCondition' },
  { of: 'page', label: '测试方法', key: 'testMethod', open: form => open('测试方法', form) },
  { of: 'text', label: '测试结果', key: 'testResult', star: true },
  { of: 'page', label: '测试单位', key: 'testUnit', open: form => open('测试单位', form) },
]

export const checks = ({ classificationName, classificationSubclassName, testResult }: Line): Check<Line>[] => [
  [!classificationName, '请选择物性分类', 'classificationName'],
  [!classificationSubclassName, '请选择测试项目', 'classificationSubclassName'],
  [!testResult, '请输入测试结果', 'testResult'],
]

/** The fields that an entry of this list fills in. */
export function picked(list: string, { id, name }: { id: SavedLine['id'], name: string }): Partial<Line> {
  if (list === '测试分类') return { classificationId: id, classificationName: name }
  if (list === '测试项目') return { classificationSubclassId: id, classificationSubclassName: name }
  return list === '测试方法' ? { testMethod: name } : { testUnit: name }
}
