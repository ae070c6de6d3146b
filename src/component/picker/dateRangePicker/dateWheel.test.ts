import { describe, expect, it } from 'vitest'
import { normalDay, openingRange, spanText, wheelColumns } from './dateWheel'

it.each([
  ['2024/5/6', 'date', '2024-05-06'],
  ['更新于 2024-05-06 09:30', 'date', '2024-05-06'],
  ['2024-05', 'date', '2024-05-01'],
  [new Date(2024, 4, 6).getTime(), 'month', '2024-05'],
  ['2024年5月', 'date', '2000-01-01'],
  ['2024-13-01', 'date', '2000-01-01'],
])('reads %s as a %s', (value, mode, day) => {
  expect(normalDay(value, '2000-01-01', mode)).toBe(day)
})

describe('the wheel', () => {
  it('ends at the bounds', () => {
    const { pickYears, pickMonths, pickDays, pickIndex, value } = wheelColumns('2022-03-04', '2024-05-20', '2024-05-20', 'date')
    expect([pickYears, pickMonths, pickDays.length, pickIndex, value]).toEqual([[2022, 2023, 2024], [1, 2, 3, 4, 5], 20, [2, 4, 19], '2024-05-20'])
  })

  it.each([
    ['2024-02-31', 'date', '2024-02-29'],
    ['2021-12-31', 'date', '2022-03-04'],
    ['2022-03-01', 'date', '2022-03-04'],
    ['2024-12-01', 'date', '2024-05-20'],
    ['', 'date', '2022-03-04'],
    ['2024-12', 'month', '2024-05'],
  ])('moves %s (%s) to %s', (wanted, mode, value) => {
    expect(wheelColumns('2022-03-04', '2024-05-20', wanted, mode).value).toBe(value)
  })

  it('is empty without bounds', () => {
    expect(wheelColumns('', '2024-05-20', '2024-05-01', 'date')).toMatchObject({ pickYears: [], value: '' })
  })
})

it.each([
  ['2023-11', '2024-02', 'month', '共 4 个月'],
  ['2024-02-27', '2024-03-01', 'date', '共 4 天'],
  ['2024-03-02', '2024-03-01', 'date', ''],
])('%s to %s', (start, end, mode, text) => {
  expect(spanText(start, end, mode)).toBe(text)
})

describe('the opening range', () => {
  const now = new Date(2024, 4, 20).getTime()
  const open = (given: object) => Object.values(openingRange({ start: '', end: '', minDate: '', maxDate: '', ...given }, 'date', now))

  it.each([
    [{}, ['2014-05-23', '2024-05-20', '2014-05-23', '2024-05-20']],
    [{ minDate: '2024-03-01', maxDate: '2024-01-01' }, ['2024-01-01', '2024-03-01', '2024-01-01', '2024-03-01']],
    [{ minDate: '2024-01-01', start: '2023-01-01', end: '2025-01-01' }, ['2024-01-01', '2024-05-20', '2024-01-01', '2024-05-20']],
    [{ minDate: '2024-01-01', start: '2024-04-01', end: '2024-03-01' }, ['2024-01-01', '2024-05-20', '2024-03-01', '2024-03-01']],
    [{ minDate: '2024-01-01', start: '2023-01-01', end: '2023-02-01' }, ['2024-01-01', '2024-05-20', '2024-01-01', '2024-01-01']],
  ])('of %j', (given, range) => {
    expect(open(given)).toEqual(range)
  })
})
