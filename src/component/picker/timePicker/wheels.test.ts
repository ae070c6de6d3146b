import { describe, expect, it } from 'vitest'
import { dateOf, isAfter, sideOf, turned } from './wheels'

const now = new Date(2025, 5, 15, 9, 30)
const side = (text: string) => sideOf(text, now, 1900, 2100)

it.each([
  ['2024-3-5', '2024-03-05'],
  ['2024-03-05 08:30:00', '2024-03-05'],
  ['', '2025-06-15'],
  ['长期', '2025-06-15'],
  ['1850-07-02', '1900-07-02'],
])('starts from "%s" at %s', (text, date) => {
  expect(dateOf(side(text))).toBe(date)
})

it.each([
  ['2024-03-31', { month: 4 }, '2024-04-01'],
  ['2024-02-29', { year: 2023 }, '2023-02-01'],
  ['2000-03-29', { month: 2 }, '2000-02-29'],
  ['2100-03-29', { month: 2 }, '2100-02-01'],
  ['2024-12-30', { month: 11 }, '2024-11-30'],
])('turns %s by %o to %s', (text, wheels, date) => {
  expect(dateOf(turned(side(text), wheels))).toBe(date)
})

describe('a start after the end', () => {
  it.each([
    ['2024-03-06', '2024-03-05', true],
    ['2024-03-05', '2024-03-05', false],
    ['2024-03-05 08:00:00', '2024-03-05', true],
    ['', '', false],
  ])('%s, %s: %s', (start, end, after) => {
    expect(isAfter(side(start), side(end))).toBe(after)
  })
})
