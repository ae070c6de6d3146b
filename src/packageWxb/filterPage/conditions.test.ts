import { expect, it } from 'vitest'
import { buildFilterTags, noFilter, type Wanted, wantedBy } from '../gradeList/filter'
import type { PropertyItem } from './api'
import { conditionOf, singleValue } from './conditions'

const item = (id: number, unitName?: string): PropertyItem => ({ id, key: `k${id}`, classificationSubclassName: '物性', unitName, selectType: 1, testMethod: 'ISO' })
const typed = (text: string, of: PropertyItem): [PropertyItem, Wanted] => [of, singleValue(text, of)]

it.each<[string, [PropertyItem, Wanted], string, object]>([
  ['one number', typed('12', item(201, 'MPa')), '12 MPa', { testResult: '', testResultStart: 12, testResultEnd: 12 }],
  ['a text', typed('V-0', item(404)), 'V-0', { testResult: 'V-0', testResultStart: null, testResultEnd: null }],
  ['a text that begins like a number', typed('5VA', item(404)), '5VA', { testResult: '5VA', testResultStart: null, testResultEnd: null }],
  ['a text with its unit', typed('-40', item(301, '°C')), '-40 °C', { testResult: '-40 °C', testResultStart: null, testResultEnd: null }],
  ['a range', [item(202), [10, 20]], '10-20', { testResult: '', testResultStart: 10, testResultEnd: 20 }],
  ['a range below zero', [item(301, '°C'), [-40, 0]], '-40-0 °C', { testResult: '', testResultStart: -40, testResultEnd: 0 }],
  ['a resistivity', typed('1E13', item(502, 'Ω·cm')), '1E13 Ω·cm', { testResult: '', testResultStart: 1e13, testResultEnd: 1e13 }],
  ['what it was tested at', [item(405, 'mm'), [0.8, 1.5]], '0.8-1.5 mm', { testCondition: '', testConditionStart: 0.8, testConditionEnd: 1.5 }],
  ['nothing', [item(201, 'MPa'), ''], '未设置', { testResult: '', testResultStart: null, testResultEnd: null }],
])('a property is asked for by %s', (_, [of, wanted], shown, sent) => {
  const condition = conditionOf(of, wanted)
  expect(condition).toEqual({ classificationSubclassName: of.key, classificationSubClassName: '物性', testMethod: 'ISO', testUnit: of.unitName ?? '', ...sent })
  expect(buildFilterTags({ ...noFilter(), physicalProperty: [condition] })[0]!.text).toBe(`物性：${shown}`)
  expect(wantedBy(condition)).toEqual(wanted)
})

it('a tag that goes takes only its own part of the filter', () => {
  const [one, two] = [conditionOf(item(201), [1, 2]), conditionOf(item(202), [3, 4])]
  const filter = { ...noFilter(), auth: 'UL', pm_name: 'PP', physicalProperty: [one, two] }
  const tags = buildFilterTags(filter)
  expect(tags.map(({ text }) => text)).toEqual(['品名：PP', '认证：UL', '物性：1-2', '物性：3-4'])
  expect(tags[1]!.rest).toEqual({ ...filter, auth: '' })
  expect(tags[2]!.rest).toEqual({ ...filter, physicalProperty: [two] })
})
