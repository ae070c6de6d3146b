import { expect, it } from 'vitest'
import { pictureFolder } from './pictureFolder'

it('keeps the pictures of a day together, its date without leading zeros', () => {
  expect(pictureFolder('smlImg', new Date(2024, 2, 5))).toBe('vell-image/smlImg/2024-3-5/')
})
