import { expect, it } from 'vitest'
import { inOrder, newestOf, pointRows, pointTip, withChanges } from './points'

const told = (date: string, value: number | null, change: number | null = null, percent: number | null = null) => ({ date, value, change, percent })

it('reckons only the changes that were not told, from the last day that has a figure', () => {
  const points = withChanges(inOrder([told('2024-05-03', 130, 10), told('2024-05-02', null), told('2024-05-01', 100), told('2024-05-04', 0), told('2024-05-05', 5)]))
  expect(points.map(({ change, percent }) => [change, percent])).toEqual([[0, 0], [10, 10], [-130, -100], [5, 0]])
})

it('writes the newest day first, with its year only where the table crosses one', () => {
  expect(pointRows([told('2024-12-31', 1200, -35.5, -2.96), told('2025-01-02', 1200, 0, 0)], true)).toMatchObject([
    { date: '2025-01-02', value: '1,200', chg: '0', pct: '0%', cls: '' },
    { date: '2024-12-31', value: '1,200', chg: '-35.5', pct: '-2.96%', cls: 'down' },
  ])
})

it('tells the newest point in the head and the touched one in the chart', () => {
  const point = told('2024-03-05', 1234.5, 12, 0.98)
  expect(newestOf([point], '库存总量', '吨')).toMatchObject({ title: '3月5日库存总量', value: '1,234.5', arrow: '↑', chg: '+12吨', pct: '+0.98%' })
  expect(pointTip(point, { name: '库存指数' })).toBe('2024-03-05\n●  库存指数: 1,234.5\n较昨日：  ↑ 12  (+0.98%)')
})
