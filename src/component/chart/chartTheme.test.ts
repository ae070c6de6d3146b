import { describe, expect, it } from 'vitest'
import { niceScale, scaleOf, shortLabels, tipPosition } from './chartTheme'

describe('the scale of an axis', () => {
  it.each([
    [0, 1, [0, 1.5, 0.5]],
    [80, 90, [75, 95, 5]],
    [76.5, 79, [76, 80, 1]],
    [-3, 2, [-4, 4, 2]],
    [-12, -4, [-15, 0, 5]],
    [0, 100, [0, 150, 50]],
    [100, 100, [99, 101.5, 0.5]],
    [0, 0, [0, 0.2, 0.1]],
  ])('from %d to %d', (low, high, [min, max, interval]) => {
    expect(niceScale(low, high)).toEqual({ min, max, interval })
  })

  it('passes over gaps and words', () => {
    expect(scaleOf(['81', 82, null, '-'])).toEqual(niceScale(81, 82))
    expect(scaleOf([null, '', '停报'])).toEqual(niceScale(0, 1))
  })
})

it.each([
  [['2024-05-01', '2024-05-02'], ['05-01', '05-02']],
  [['2023-12-30', null, '2024-01-02'], ['23-12-30', '', '24-01-02']],
  [['2023-11', '2024-02'], ['23-11', '24-02']],
  [['2024-05-01 09:30'], ['05-01']],
  [['2024-05', '2024/6/1'], ['05', '2024/6/1']],
])('shortens %j', (labels, short) => {
  expect(shortLabels(labels)).toEqual(short)
})

it.each([
  [[300, 80], [168, 12]],
  [[100, 40], [112, 56]],
  [[100, 100], [112, 32]],
] as [[number, number], [number, number]][])('a finger on %j puts the tip at %j', (finger, place) => {
  expect(tipPosition(finger, null, null, null, { contentSize: [120, 60], viewSize: [375, 200] })).toEqual(place)
})
