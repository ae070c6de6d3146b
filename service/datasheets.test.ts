import { describe, expect, it } from 'vitest'
import type { PropertyCondition } from '../src/packageWxb/api/grades'
import { comparisonOf, datasheets, facetOf, searchDatasheets, type Wanted } from './datasheets'

const measuring = (name: string, asked: Partial<PropertyCondition>): Wanted =>
  ({ physicalProperty: [{ classificationSubclassName: '', classificationSubClassName: name, testMethod: '', testUnit: '', ...asked }] })

describe('the property database', () => {
  it.each<[string, Wanted, string[]]>([
    ['a word', { keyword: 'pa66' }, ['PA66']],
    ['words in any order', { keyword: ' 岚海石化  PP 阻燃级' }, ['PP']],
    ['picked names', { tradeName: 'PC', processMethod: '注塑成型', materialBehavior: '阻燃V0', authentication: 'UL' }, ['PC']],
    ['the values between which a property lies', measuring('密度', { testResultStart: 0.9, testResultEnd: 0.91 }), ['PP']],
    ['a least value', measuring('熔点', { testResultStart: 300, testResultEnd: null }), ['PEEK']],
    ['a tag', { ...measuring('相比漏电起痕指数', { testResult: 'PLC 0' }), tradeName: 'PBT' }, ['PBT']],
    ['the thickness at which it reaches a flame rating', { ...measuring('V-0级厚度', { testConditionStart: 2, testConditionEnd: 3 }), tradeName: 'PP' }, ['PP']],
    ['a property that none has', measuring('拉伸强度', { testResultStart: 900, testResultEnd: 1000 }), []],
  ])('finds a grade by %s', (_, wanted, plastics) => {
    expect(facetOf(searchDatasheets(wanted), 'tradeName')).toEqual(plastics)
  })

  it('sets what two grades measure side by side, with a gap where one lacks it', () => {
    const [pc, pa] = ['PC', 'PA66'].map(tradeName => datasheets.find(sheet => sheet.tradeName === tradeName)!)
    const lines = comparisonOf(pc!, pa!, ['one', 'two']).flatMap(({ subclass }) => subclass)
    const results = (name: string) => lines.filter(line => line.classificationSubclassName === name).map(({ one, two }) => [one.testResult !== '', two.testResult !== ''])
    expect([results('密度'), results('熔点'), results('透光率')]).toEqual([[[true, true]], [[false, true]], [[true, false]]])
  })
})
