import { expect, it } from 'vitest'
import { layLines, lineFrom } from './letterLines'

it('finds the lines at a place of the list', () => {
  const names = (count: number) => Array.from({ length: count }, (_, at) => ({ name: `${at}` }))
  const { lines, height } = layLines([{ index: 'A', children: names(3) }, { index: 'B', children: [] }, { index: 'C', children: names(1) }], 10, 40)
  expect(lines.map(line => line.top)).toEqual([0, 10, 50, 90, 130, 140, 150])
  expect(height).toBe(190)
  expect([-800, 0, 11, 130, 900].map(top => lineFrom(lines, top))).toEqual([0, 0, 2, 4, 7])
})
