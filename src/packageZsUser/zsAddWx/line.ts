import type { Check, Section } from '@/component/form/fields'
import { openPicker } from '@/component/picker/openPicker'
import { showInfo } from '@/utils/dialog'
import type { PropertyLine, SentLine } from '../api/properties'

type Id = string | number

export const blank = () => ({
  id: 0 as Id,
  rebirthId: '' as Id,
  wxKind: '',
  wxKindId: '' as Id,
  wxTest: '',
  wxTestId: '' as Id,
  /** True when another class was picked: the test item must then be chosen again. */
  changeValue: false,
  thingInput: '',
  wayInput: '',
  dwInput: '',
  resultInput: '',
})
export type Line = ReturnType<typeof blank>

export const sections: Section<Line>[] = [{ title: '填写物性', fields: [
  { of: 'page', label: '物性分类', key: 'wxKind', star: true, hint: '必填', open: () => openPicker('propertyClass') },
  {
    of: 'page',
    label: '测试项目',
    key: 'wxTest',
    star: true,
    hint: '必填',
    open: ({ wxKind, wxKindId }) => wxKind ? openPicker('property', { id: wxKindId }) : showInfo('请选择物性分类'),
  },
  { of: 'text', label: '测试条件', key: 'thingInput', max: 140 },
  { of: 'own', label: '测试方法', key: 'wayInput' },
  { of: 'own', label: '测试单位', key: 'dwInput' },
  { of: 'text', label: '测试结果', key: 'resultInput', star: true, max: 140 },
] }]

export const checks = (line: Line): Check<Line>[] => [
  [!line.wxKind, '请选择物性分类！', 'wxKind'],
  [!line.wxTest, '请选择测试项目！', 'wxTest'],
  [!line.resultInput, '请输入测试结果！', 'resultInput'],
]

export const recordOf = (line: Line): SentLine => ({
  id: line.id,
  rebirthId: line.rebirthId,
  classificationId: line.wxKindId,
  classificationSubclassId: line.wxTestId,
  testCondition: line.thingInput,
  testMethod: line.wayInput,
  testResult: line.resultInput,
  testUnit: line.dwInput,
})

export const fieldsOf = (line: PropertyLine): Partial<Line> => ({
  id: line.id,
  wxKind: line.classificationName,
  wxKindId: line.classificationId,
  wxTest: line.classificationSubclassName,
  wxTestId: line.classificationSubclassId,
  thingInput: line.testCondition ?? '',
  wayInput: line.testMethodName ?? '',
  dwInput: line.testUnitName ?? '',
  resultInput: line.testResult ?? '',
})
