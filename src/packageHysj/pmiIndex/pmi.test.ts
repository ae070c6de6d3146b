import { expect, it } from 'vitest'
import { pmiPoints, pmiRows } from './pmi'

it('tells each month against the one before and against the year before', () => {
  const points = pmiPoints([{ yearMonth: '202406', linkRelative: 0 }, { yearMonth: '2024-05-01', exponent: '49.75', linkRelative: -0.25, yearOnYear: 1 }])
  expect(points[0]).toMatchObject({ date: '2024-05', value: 49.8, percent: expect.closeTo(-0.6) })
  expect(pmiRows(points)).toMatchObject([
    { date: '2024-06', pmi: '--', mom: '0', yoy: '--', cls: { mom: '', yoy: '' } },
    { date: '2024-05', pmi: '49.8', mom: '↓ 0.3', yoy: '↑ 1', cls: { mom: 'down', yoy: 'up' } },
  ])
})
