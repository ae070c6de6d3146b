import { expect, it } from 'vitest'
import { boardView } from './boards'

it.each([
  ['2025-03-01 00:00:00', '2025-03-31', '2025-03-01 至 2025-03-31'],
  ['2025-03-01 00:00:00', '2025-03-01 23:59:59', '2025-03-01'],
  ['2025-03-01', null, '2025-03-01'],
  [undefined, undefined, ''],
])('names the period from %s to %s', (startTime, endTime, period) => {
  expect(boardView({ startTime, endTime }, 0)).toMatchObject({ period, rows: [] })
})

it('keeps the server\'s order and tells changes only between two counts', () => {
  const hotSearchIndexVOS = [
    { keyname: ' PP ', thisTimeCount: 1345, lastTimeCount: '1000' },
    { keyname: 'ABS', thisTimeCount: 10, lastTimeCount: 40 },
    { keyname: 'PC', thisTimeCount: 7, lastTimeCount: 7 },
    { keyname: '', thisTimeCount: '', lastTimeCount: 9 },
  ]
  expect(boardView({ hotSearchIndexVOS }, 1).rows.map(row => Object.values(row).join(' '))).toEqual(['PP 1,345 ↑+345 up', 'ABS 10 ↓30 down', 'PC 7 -- ', '-- -- -- '])
})
