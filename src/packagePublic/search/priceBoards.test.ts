import { expect, it } from 'vitest'
import { boardRow } from './priceBoards'

it.each([
  [{ tradeName: 'PP', modelName: 'L100', referencePrice: 12345.6, amountOfIncrease: 120.4, changepercent: '0.985' }, 'PP L100 12,346 +120 +0.98% up'],
  [{ tradeName: 'PP', referencePrice: '900', amountOfIncrease: -49.6, changepercent: -1 }, 'PP 900 -50 -1.00% down'],
  [{ amountOfIncrease: -49.5, changepercent: 0 }, '-- -- -49 0.00% down'],
  [{ modelName: 'L100', referencePrice: '', amountOfIncrease: 0.4 }, 'L100 -- 0  '],
  [{ referencePrice: 0, amountOfIncrease: null, changepercent: '' }, '-- 0 --  '],
])('a board shows %o as %s', (row, shown) => {
  const { name, price, amount, percent, cls } = boardRow(row)
  expect([name, price, amount, percent, cls].join(' ')).toBe(shown)
})
