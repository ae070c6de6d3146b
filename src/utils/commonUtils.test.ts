import { afterEach, describe, expect, it, vi } from 'vitest'
import { checkEmpty, checkFileType } from './checkHelpers'
import { format, getDate, getnowDate, getTimeDifference, monthLessTime } from './commonUtils'

afterEach(() => {
  vi.useRealTimers()
})

describe('dates', () => {
  it.each([
    [[2024, 2, 1], ['', ''], '2024-02-29'],
    [[2023, 0, 15], [-1, ''], '2022-12-14'],
    [[2023, 2, 5], ['', 7], '2023-02-25'],
    [[2023, 11, 31], [3, undefined], '2024-03-30'],
  ] as const)('%j moved by %j is %s', ([year, month, day], [months, days], expected) => {
    vi.useFakeTimers({ now: new Date(year, month, day, 23, 59) })
    expect(getnowDate(months, days)).toBe(expected)
  })

  it('goes back as far as a tag says', () => {
    vi.useFakeTimers({ now: new Date(2023, 7, 31) })
    expect(['近6个月', '全部'].map(getDate)).toEqual(['2023-03-03', '2023-08-31'])
  })

  it('goes back months on the date itself', () => {
    const date = new Date(2023, 2, 31)
    expect(monthLessTime(date, 1)).toBe('2023-03-03')
    expect(date.getDate()).toBe(3)
  })

  it.each([[-3, '近7天'], [7.96, '近7天'], [8, '近1个月'], [31, '近3个月'], [90, '近3个月'], [91, '更早之前']])('%s days ago is %s', (days, words) => {
    expect(getTimeDifference(new Date(days * 86_400_000), 0)).toBe(words)
  })
})

it.each([
  [1234567.891, '1,234,567.891'], [-1234, '-1,234'], [-123, '-123'], [1000.5, '1,000.5'], ['12000.00', '12,000.00'],
  ['0', '0'], [0, ''], ['', ''], [null, ''], [undefined, ''], ['面议', ''],
])('writes %j as %j', (value, text) => {
  expect(format(value)).toBe(text)
})

it('knows an empty text and a picture', () => {
  expect([' ', null, undefined, 0, ''].map(checkEmpty)).toEqual([false, false, false, false, true])
  expect(['a.b/c.JPG', 'x.webp', 'x.pdf', 'png', ''].map(checkFileType)).toEqual([true, true, false, false, false])
})
