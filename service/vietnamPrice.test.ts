import { expect, it } from 'vitest'
import { vietnamPrice } from './vietnamPrice'

const rule = { exchangeRate: 7, taxRefund: 0.13, containerWeight: 28 }

it.each([
  // 7910 holds 910 of tax; all of it comes back.
  [7910, true, rule, 1000],
  [7910, true, { ...rule, taxRefund: 0 }, 1130],
  [7910, true, { ...rule, taxRefund: 0.09 }, 1040],
  [7000, false, rule, 1000],
  // 2800 + 700 + 980.5 + 419.5 yuan are 175 a tonne, 1400 dollars are 50.
  [7000, false, { ...rule, towingFee: 2800, customsClearanceFee: 700, portSundryFee: 980.5, otherFee: 419.5 }, 1025],
  [7000, false, { ...rule, oceanFreight: 1400 }, 1050],
  // Halves go up, also where binary fractions fall short of them.
  [7003.5, false, rule, 1001],
  [7178.5, false, { ...rule, exchangeRate: 7.1 }, 1011],
])('%d yuan, with tax: %s, by %o, are %d dollars', (price, withTax, rule, dollars) => expect(vietnamPrice(price, withTax, rule)).toBe(dollars))
