import { expect, it } from 'vitest'
import { feedbackFault, feedbackOf } from './feedback'

it.each<[number, string, string, string]>([
  [-1, '900', '1000', '请选择偏高或偏低'],
  [0, '900', '', '请填写价格区间'],
  [0, '900', '.', '请填写价格区间'],
  [1, '1000', '900', '最低价格不能大于最高价格'],
  [1, '900', '1000', ''],
  [1, '900', '900', ''],
])('the opinion %i with %s to %s: "%s"', (at, lowest, highest, fault) => {
  expect(feedbackFault({ at, range: [lowest, highest] })).toBe(fault)
})

it('names the grade that was checked, and nothing else of the answer', () => {
  const checked = { tradeNameId: 30, tradeName: 'PP', cityId: 74, status: 1, suggestionMsg: '<p>' }
  expect(feedbackOf({ at: 1, range: ['900.5', '1000'] }, checked)).toEqual({ tradeNameId: 30, tradeName: 'PP', cityId: 74, priceStatus: '2', minPriceInclTax: 900.5, maxPriceInclTax: 1000 })
})
