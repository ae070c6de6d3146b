import { expect, it } from 'vitest'
import { numberText } from './numberText'

it.each([
  ['12.34', undefined, '12.34'],
  ['12.34', 1, '12.3'],
  ['1.2.3', undefined, '1.23'],
  ['12.', 1, '12.'],
  ['-1,200元', 0, '1200'],
  ['１２。5', undefined, '12.5'],
])('keeps of "%s" with %s decimals "%s"', (typed, decimals, kept) => {
  expect(numberText(typed, decimals)).toBe(kept)
})
