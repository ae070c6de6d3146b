import { expect, it } from 'vitest'
import { amountOf, demandOf, inPairs, unitOf } from './leads'

it.each([
  [{ freightType: 0, quantity: 50 }, '50公吨'],
  [{ freightType: 1, quantity: 2, cupboardSize: 10 }, '2个柜 20尺柜'],
  [{ freightType: 1, quantity: 2, cupboardSize: 20 }, '2个柜 40尺柜'],
  [{ freightType: 1, quantity: 2, cupboardSize: 30 }, '2个柜 40尺高柜'],
  [{ freightType: null, quantity: 2, cupboardSize: 10 }, '2个柜 20尺柜'],
])('%j is %s', (inquiry, text) => {
  expect(amountOf(inquiry)).toBe(text)
})

it('names units and demands as far as they are known', () => {
  expect([0, '1', 2, null].map(quantityUnit => unitOf({ quantityUnit }))).toEqual(['公斤', '吨', '', ''])
  expect(['30吨', '0吨', ' ', '', undefined].map(monthDemand => demandOf({ monthDemand }))).toEqual(['30吨', '--', '--', '--', '--'])
})

it('lays five leads on three pages', () => {
  expect(inPairs([1, 2, 3, 4, 5])).toEqual([[1, 2], [3, 4], [5]])
})
