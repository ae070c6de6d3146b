import { expect, it } from 'vitest'
import { expiryDate } from './services'

it.each<[string, number, number, number, string]>([
  ['2026-01-31', 1, 1, 0, '2026-2-28'],
  ['2028-02-29', 2, 1, 0, '2029-02-28'],
  ['2026-12-20', 0, 30, 5, '2027-01-24'],
  ['2026-11-05', 1, 4, 0, '2027-3-5'],
  ['2026-03-02', 1, 1, -2, '2026-3-28'],
])('from %s, unit %i × %i with %i days left, a membership runs to %s', (today, numberOfType, numberTimeOfService, left, end) => {
  expect(expiryDate({ numberOfType, numberTimeOfService }, left, new Date(`${today}T15:00:00`))).toBe(end)
})
