import { expect, it } from 'vitest'
import { amountText } from './inquiry'

it.each([
  [{ freightType: 0, quantity: 50 }, '50公吨'],
  [{ freightType: 1, quantity: 2, cupboardSize: 10 }, '2个柜 20尺柜'],
  [{ freightType: 1, quantity: 2, cupboardSize: 20 }, '2个柜 40尺柜'],
  [{ freightType: 1, quantity: 2, cupboardSize: 30 }, '2个柜 40尺高柜'],
  [{ freightType: null, quantity: 2, cupboardSize: 10 }, '2个柜 20尺柜'],
])('%j is %s', (inquiry, text) => {
  expect(amountText(inquiry)).toBe(text)
})
