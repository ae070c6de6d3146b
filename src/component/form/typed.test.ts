import { expect, it } from 'vitest'
import { finished, fitting, isPasted, type Typed } from './typed'

it.each<[Typed, string, string, string, number?]>([
  ['digit', '12.34', '12.34', '12.34'],
  ['digit', '12.34', '12.3', '12.3', 1],
  ['digit', '1.2.3', '1.23', '1.23'],
  ['digit', '.96', '.96', '0.96'],
  ['digit', '09800.', '09800.', '9800'],
  ['digit', '0.50', '0.50', '0.50'],
  ['digit', '.', '.', ''],
  ['digit', '7,5', '7,5', '7.5'],
  ['digit', '7,55', '7,55', '7.5', 1],
  ['digit', '6,800', '6,800', '6800'],
  ['digit', '0,125', '0,125', '0.125'],
  ['digit', '1,234,567', '1234567', '1234567'],
  ['digit', '¥ 6,800.5元/吨', '6800.5', '6800.5'],
  ['digit', '１２。5', '12.5', '12.5'],
  ['number', '12.5', '12.5', '12'],
  ['number', '00', '00', '0'],
  ['measure', '１e13', '1E13', '1E13'],
  ['measure', '-40°C', '-40', '-40'],
  ['measure', '−40', '-40', '-40'],
  ['measure', '-59,5', '-59,5', '-59.5'],
  ['measure', '1,000', '1,000', '1000'],
  ['phone', '138 1234-5678', '13812345678', '13812345678'],
  ['phone', '+86 138 1234 5678', '13812345678', '13812345678'],
  ['phone', '8613812345678', '13812345678', '13812345678'],
  ['phone', '+8', '+8', '8'],
  ['code', '验证码：０12 345', '012345', '012345'],
  ['tel', ' 0755－8100009 ', '0755-8100009', '0755-8100009'],
  ['id', '９１32 0594 MA1X', '91320594MA1X', '91320594MA1X'],
  ['email', 'lin@mail。cn ', 'lin@mail.cn', 'lin@mail.cn'],
  ['text', ' １2 ', ' １2 ', ' １2 '],
])('as a %s, "%s" stands as "%s" and comes to "%s"', (type, typed, fits, comes, decimals) => {
  expect(fitting(type, typed, decimals)).toBe(fits)
  expect(finished(type, fits, decimals)).toBe(comes)
})

it.each<[Typed, string, string]>([
  ['digit', '6800-6900元/吨', '6800'],
  ['digit', '6.8-6.9', '6.8'],
  ['digit', '¥6,800.50/吨，含税13%', '6800.50'],
  ['digit', '约６８００～６９００', '6800'],
  ['digit', '6 800', '6800'],
  ['digit', '6800 6900', '6800'],
  ['digit', '6800,6900', '6800'],
  ['digit', '7,5 USD/kg', '7,5'],
  ['digit', 'No.6800', '6800'],
  ['digit', '¥.96', '.96'],
  ['digit', '面议', ''],
  ['number', '25KG/包 × 40', '25'],
  ['measure', '−40~80°C', '-40'],
  ['measure', '1e13Ω', '1E13'],
  ['measure', '- 1,000 ~ 20', '-1,000'],
  ['measure', '59,5 °C', '59,5'],
])('of a pasted %s "%s", "%s" counts', (type, pasted, left) => {
  expect(fitting(type, pasted, undefined, true)).toBe(left)
})

it.each([
  ['6800-6900', '6800', true],
  ['68-69', '12345678', true],
  ['68a00', '6800', false],
  ['680', '6800', false],
  ['7', '6800', false],
])('"%s" after "%s" is pasted: %s', (typed, before, pasted) => {
  expect(isPasted(typed, before)).toBe(pasted)
})
