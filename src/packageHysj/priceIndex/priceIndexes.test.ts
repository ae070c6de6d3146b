import { expect, it } from 'vitest'
import { indexCards, type IndexDay, indexSeries } from './priceIndexes'

it('puts each index on its card without the words that all share', () => {
  const [all, abs, , , pa] = indexCards([
    { name: 'ABS价格指数', value: 10188, amountOfIncrease: '-33', changepercent: -0.324 },
    { name: '华南塑胶原料价格指数', value: 9928, amountOfIncrease: 0, changepercent: 0 },
  ])
  expect(all).toMatchObject({ name: '华南塑胶原料', value: '9,928', change: '0 0%', cls: '' })
  expect(abs).toMatchObject({ name: 'ABS', value: '10,188', change: '↓ 33 -0.32%', cls: 'down' })
  expect(pa).toMatchObject({ name: 'PA', value: '--', change: '--' })
})

const days = (from: number, count: number) => Array.from({ length: count }, (_, at): IndexDay =>
  ({ dataTime: new Date((from + at) * 86_400_000).toISOString().slice(0, 10), price: from + at }))

it.each([
  ['a short page ends it', [days(0, 399)], 399],
  ['full pages lead on, to the third at most', [days(0, 400), days(400, 400), days(800, 400), days(1200, 400)], 1200],
  ['days told again count once, and a page of nothing else ends it', [days(0, 400), days(0, 400), days(400, 400)], 400],
])('%s', async (_, pages, count) => {
  const { pp, abs } = await indexSeries(async ({ currentPage }) => ({ pp: pages[currentPage - 1], abs: null }))
  expect(pp).toHaveLength(count)
  expect(abs).toEqual([])
})
