import { expect, it } from 'vitest'
import { fixed, product, sum } from './decimals'

it.each([
  [[3, 26.4], 79.2],
  [['1', '24.6', 8123], 199825.8],
  [['', 25], 0],
])('the product of %j is %d', (factors, exact) => expect(product(...factors)).toBe(exact))

it.each([
  [['1234.50', 0.7], 1235.2],
  [[100000.1, -100000], 0.1],
  [[199825.8, '-59947.74'], 139878.06],
])('the sum of %j is %d', (terms, exact) => expect(sum(...terms)).toBe(exact))

it.each([
  [[1.005], '1.01'],
  [['1020'], '1020.00'],
  [[99.94, 1], '99.9'],
  [[0.25, 1], '0.3'],
])('%j is written as %s', ([value, decimals], text) => expect(fixed(value!, decimals as number)).toBe(text))
