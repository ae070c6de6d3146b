import { expect, it } from 'vitest'
import { demandOf, inPairs, unitOf } from './leads'

it('names units and demands as far as they are known', () => {
  expect([0, '1', 2, null].map(quantityUnit => unitOf({ quantityUnit }))).toEqual(['公斤', '吨', '', ''])
  expect(['30吨', '0吨', ' ', '', undefined].map(monthDemand => demandOf({ monthDemand }))).toEqual(['30吨', '--', '--', '--', '--'])
})

it('lays five leads on three pages', () => {
  expect(inPairs([1, 2, 3, 4, 5])).toEqual([[1, 2], [3, 4], [5]])
})
