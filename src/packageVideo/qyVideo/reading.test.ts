import { expect, test } from 'vitest'
import { readOn } from './reading'

const tops = [100, 400, 700]
test.each([
  ['short of the first card\'s edge', [89], 0],
  ['past it', [90], 1],
  ['far down at once: one card a step', [690], 1],
  ['on and on, but no further than the last', [90, 360, 700, 900], 2],
  ['a little back', [90, 360, 350], 2],
  ['back in small moves that add up', [90, 360, 350, 346], 1 + 1],
  ['back above the card before', [90, 405, 395, 380], 1],
  ['back, but never to the first', [90, 360, 300, 50], 1],
  ['the very top', [90, 360, 0], 0],
])('scrolled %s', (_, way, card) => {
  expect(way.reduce((at, scrollTop) => readOn(at, scrollTop, tops), { card: 0, scrollTop: 0 }).card).toBe(card)
})
