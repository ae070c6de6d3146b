import { expect, it } from 'vitest'
import { pictureFolder } from './pictureFolder'

it.each([['smlImg', '2024-3-5'], ['ModifiedImg', '2024-3-5'], ['zsImg', '2024-03-05'], ['storefront', '2024-03-05']])('keeps the pictures of a day in %s together', (box, date) => {
  expect(pictureFolder(box, new Date(2024, 2, 5))).toBe(`vell-image/${box}/${date}/`)
})
