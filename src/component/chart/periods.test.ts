import { expect, it } from 'vitest'
import { dayText, lastMonth, monthText, periodOf, periodSets, rangeOf } from './periods'

it.each([
  ['daily', 0, '2024-03-05', '2024-02-28'],
  ['daily', 1, '2024-03-05', '2024-02-05'],
  ['daily', 3, '2024-02-29', '2023-03-01'],
  // A day that the earlier month lacks runs on into the next.
  ['byMonths', 0, '2023-03-31', '2023-03-03'],
  ['byThirtyDays', 0, '2023-03-31', '2023-03-02'],
] as const)('range %s %i on %s starts on %s', (set, range, today, startTime) => {
  expect(periodOf(range, periodSets[set], new Date(`${today}T12:00`))).toEqual({ startTime, endTime: today })
})

it.each([
  ['years', 0, '2025-01-31', '2024-01', '2024-12'],
  ['quarters', 0, '2025-03-31', '2024-12', '2025-02'],
] as const)('range %s %i on %s covers whole months, %s to %s', (set, range, today, startTime, endTime) => {
  expect(periodOf(range, periodSets[set], lastMonth(new Date(`${today}T12:00`)))).toEqual({ startTime, endTime })
})

it.each([
  ['2024-05-06 09:30:00', '2024-05-06'],
  // Midnight in China.
  [Date.UTC(2024, 4, 5, 16), '2024-05-06'],
  [String(Date.UTC(2024, 4, 5, 16)), '2024-05-06'],
  ['2024-5-6', '2024-05-06'],
  ['昨天', '昨天'],
  [null, ''],
])('reads the day of %s', (value, day) => {
  expect(dayText(value)).toBe(day)
})

it.each([
  ['2024/05', '2024-05'],
  ['202405', '2024-05'],
  ['2024-05-01', '2024-05'],
  ['统计2024年5月', '2024-05'],
  [Date.UTC(2024, 3, 30, 16), '2024-05'],
  [Date.UTC(2024, 3, 30, 16) / 1000, '2024-05'],
  ['2024-13', ''],
  [undefined, ''],
  ['五月', ''],
])('reads the month of %s', (value, month) => {
  expect(monthText(value)).toBe(month)
})

it.each([['2023-12', '2024-02', 0], ['2023-03', '2024-02', 2], ['2023-06', '2024-02', 3]])('%s to %s is entry %i', (startTime, endTime, range) => {
  expect(rangeOf({ startTime, endTime }, periodSets.quarters)).toBe(range)
})
