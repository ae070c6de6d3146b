import { expect, it } from 'vitest'
import { sumText } from './sumText'

it.each([
  ['3600', true],
  ['12,500.00', true],
  // A container of 26.125 tonnes at 1050.55.
  ['27445.61875美元', true],
  ['9139.39元', true],
  ['费用待定', true],
  ['6222021234567890', false],
  ['100元，请汇至6222', false],
  ['', false],
])('"%s" is an amount: %s', (text, isAmount) => {
  expect(sumText(text)).toBe(isAmount ? text : '--')
})
