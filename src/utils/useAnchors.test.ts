import { expect, it } from 'vitest'
import { sectionAt } from './useAnchors'

it.each([
  [[500, 900, 1400], 0, 0],
  [[500, 900, 1400], 900, 1],
  [[500, 900, 1400], 9000, 2],
  // A section that could not be measured is never reached.
  [[500, 900, Infinity], 9000, 1],
])('of sections at %j, %i lies in number %i', (tops, position, section) => {
  expect(sectionAt(tops, position)).toBe(section)
})
