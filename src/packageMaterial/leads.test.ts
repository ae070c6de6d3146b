import { expect, it } from 'vitest'
import type { Lead } from './api/leads'
import { shareTitle } from './leadTexts'
import { leadFacts } from './materialList/leadFacts'
import { leadActions } from './pageButton/leadActions'

const lead = (fields: Partial<Lead>) => ({ id: 1, tradeName: 'PP', type: 0, ...fields }) as Lead

it.each([
  [{ businessSource: 0, checkCompany: 1, accompanyVisit: 1 }, '查看企业 协同拜访'],
  [{ businessSource: 0, checkCompany: 0, accompanyVisit: 2 }, ''],
  [{ businessSource: 1, checkCompany: 0, accompanyVisit: 1 }, '我要供应 我要拜访'],
  [{ businessSource: '1', checkCompany: 1 }, '查看企业 我要供应 我要拜访'],
  [{ businessSource: 2, checkCompany: 1, accompanyVisit: 1 }, '查看企业'],
])('offers what a lead allows: %o', (fields, labels) => {
  expect(leadActions(lead(fields as Partial<Lead>)).map(({ label }) => label).join(' ')).toBe(labels)
})

it.each([
  [{ businessSource: 1, monthDemand: 0 }, '--吨'],
  [{ businessSource: 1, monthDemand: 12500.5, type: 3 }, '12,500.5千克'],
  [{ businessSource: 2, monthDemand: 15 }, '15吨/月'],
  [{ businessSource: 2, monthDemand: 0 }, undefined],
] as const)('tells the monthly demand of %o', (fields, text) => {
  expect(leadFacts(lead(fields)).find(({ label }) => label === '月需求量')?.text).toBe(text)
})

it('shares a lead without the number that nobody has paid for', () => {
  expect(shareTitle(lead({ businessSource: 0, phone: null, modelName: 'T30' }), '1')).toBe('PP T30国内采购需求送达，有货的老板联系')
})
