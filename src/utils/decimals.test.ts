import { expect, it } from 'vitest'
import { product } from './decimals'

it.each([
  [[3, 26.4], 79.2],
  [['1', '24.6', 8123], 199825.8],
  [['', 25], 0],
])('the product of %j is %d', (factors, exact) => expect(product(...factors)).toBe(exact))
