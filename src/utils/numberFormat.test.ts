import { expect, it } from 'vitest'
import { commaNum, fmtFixed, fmtInt, fmtNum } from './numberFormat'

it.each([
  [commaNum(1234567.891), '1,234,567.89'],
  [commaNum(1000), '1,000'],
  [commaNum(' 10.50 '), '10.5'],
  [commaNum(1.005), '1'],
  [commaNum(-0.001), '-0'],
  [commaNum(1234.5678, 0), '1,235'],
  [commaNum(''), null],
  [fmtInt(-1234.5), '-1,235'],
  [fmtInt('面议', ''), ''],
  [fmtFixed(1234.5), '1,234.50'],
  [fmtFixed(5, 0), '5'],
  [fmtFixed(-0.001), '-0.00'],
  [fmtFixed(null), '--'],
  [fmtNum('100000'), '100,000'],
  [fmtNum(undefined, ''), ''],
  [fmtNum('  '), '--'],
])('writes %s', (text, expected) => {
  expect(text).toBe(expected)
})
