import { expect, it } from 'vitest'
import { buildSparkline } from './sparkline'

const places = (values: number[]) => buildSparkline(values, 'red').map(({ left, top }) => [left, top])

it('joins the values from left to right, the highest on top', () => {
  expect(places([10, 20, 15, 15])).toEqual([[4, 62], [4 + 124 / 3, 10], [4 + 248 / 3, 36]])
  expect(buildSparkline([10, 20], 'red')).toMatchObject([{ width: Math.hypot(124, 52), angle: Math.atan2(-52, 124) * 180 / Math.PI, colour: 'red' }])
})

it.each([[[], 0], [[5], 0], [[5, 5, 5], 2]])('of %j has %i strokes', (values, strokes) => {
  expect(places(values)).toEqual(Array.from({ length: strokes }, (_, at) => [4 + 62 * at, 62]))
})
