import { expect, it } from 'vitest'
import { distanceText } from './distance'

it.each([[0.35, '350m'], ['0.07', '70m'], [1, '1km'], [2.5, '2.5km'], [0, '0m'], [null, ''], ['附近', '']])('%s km away reads %s', (kilometres, text) => {
  expect(distanceText(kilometres)).toBe(text)
})
