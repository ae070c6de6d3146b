import { expect, it } from 'vitest'
import { trendPoints, trendRows, trendTip } from './trend'

it('covers the days up to the newest known one, and tells each against the one before', () => {
  const days = [
    { dateTime: '2025-03-02', quantity: 1080 },
    { dateTime: '2025/02/24', quantity: 900 },
    { dateTime: '2025-02-28 00:00', quantity: 960 },
    { dateTime: '昨天', quantity: 1 },
    { dateTime: '2025-03-01', quantity: null },
    { dateTime: new Date(2025, 1, 23).getTime(), quantity: 5 },
  ]
  const points = trendPoints({ total: 6, hotKeywordIndex: days }, 7)
  expect(trendRows(points).map(({ id: _, ...row }) => Object.values(row).join(' '))).toEqual(['03-02 1,080 ↑ 120 up', '02-28 960 ↑ 60 up', '02-24 900 - '])
  expect(points.map(trendTip)).toEqual([
    '2025-02-24\n热搜指数：900\n较昨日：-',
    '2025-02-28\n热搜指数：960\n较昨日：↑ 60 (+6.67%)',
    '2025-03-02\n热搜指数：1,080\n较昨日：↑ 120 (+12.50%)',
  ])
  expect(trendPoints(null, 7)).toEqual([])
})
