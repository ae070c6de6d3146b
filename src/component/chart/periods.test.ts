import { expect, it } from 'vitest'
import { dayText, periodOf } from './periods'

it.each([
  [0, '2024-03-05', '2024-02-28'],
  [1, '2024-03-05', '2024-02-05'],
  [3, '2024-02-29', '2023-03-01'],
])('range %i on %s starts on %s', (range, today, startTime) => {
  expect(periodOf(range, new Date(`${today}T12:00`))).toEqual({ startTime, endTime: today })
})

it.each([
  ['2024-05-06 09:30:00', '2024-05-06'],
  [new Date(2024, 4, 6).getTime(), '2024-05-06'],
  ['2024-5-6', '2024-05-06'],
  ['昨天', '昨天'],
])('reads the day of %s', (value, day) => {
  expect(dayText(value)).toBe(day)
})
