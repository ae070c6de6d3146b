import { afterEach, expect, it, vi } from 'vitest'
import { ages, byAge } from './ages'

afterEach(() => void vi.useRealTimers())

it.each([
  ['2026-03-01', [['2026-02-22', '2026-02-28'], ['2026-02-01', '2026-02-21'], ['2025-12-01', '2026-01-31'], ['', '2025-12-01']]],
  ['2024-03-31', [['2024-03-24', '2024-03-30'], ['2024-03-02', '2024-03-23'], ['2023-12-31', '2024-03-01'], ['', '2023-12-31']]],
  ['2026-01-15', [['2026-01-08', '2026-01-14'], ['2025-12-15', '2026-01-07'], ['2025-10-15', '2025-12-14'], ['', '2025-10-15']]],
])('on %s the ages ask for these days', (today, days) => {
  vi.useFakeTimers({ now: new Date(`${today}T12:00:00`) })
  expect(Object.values(ages).map(span => span())).toEqual(days)
})

it('groups by whole days', () => {
  const published = ['2026-04-23', '2026-04-22', '2026-03-31', '2026-03-30', '2026-01-30', '2026-01-29', '']
  const rows = published.map(updateTime => ({ updateTime: updateTime && `${updateTime} 09:00:00`, currentDate: '2026-04-30 09:00:00' }))
  expect(byAge(rows).map(({ age, rows }) => [age, rows.length])).toEqual([['近7天', 1], ['近1个月', 2], ['近3个月', 2], ['更早之前', 2]])
})
