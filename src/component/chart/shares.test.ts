import { expect, it } from 'vitest'
import { sharesOf } from './shares'

it.each([
  ['told as parts of one', [{ value: 30, proportion: 0.253 }], [25.3]],
  ['told in percent', [{ value: 30, proportion: '25.3' }], [25.3]],
  ['not told', [{ value: 30 }, { value: '90' }], [25, 75]],
  ['of nothing', [{ value: 0 }, { value: null }], [0, 0]],
])('reads shares %s', (_, parts, percents) => {
  expect(sharesOf(parts).map(({ percent }) => Number(percent.toFixed(6)))).toEqual(percents)
})
