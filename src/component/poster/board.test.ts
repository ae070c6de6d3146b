import { expect, it } from 'vitest'
import { wrap } from './board'

const widthOf = (text: string) => [...text].reduce((width, letter) => width + (letter < '⺀' ? 1 : 2), 0)

it.each<[text: string, width: number, limit: number, lines: string[]]>([
  ['', 10, 9, ['']],
  ['长按图片识别二维码', 10, 9, ['长按图片识', '别二维码']],
  ['改性 PA66 GF30', 10, 9, ['改性 PA66 ', 'GF30']],
  ['ABCDEFGHIJKLM', 5, 9, ['ABCDE', 'FGHIJ', 'KLM']],
  ['汽车内饰、家电外壳', 10, 1, ['汽车内饰…']],
  ['汽车', 1, 9, ['汽', '车']],
])('wraps "%s" at %i', (text, width, limit, lines) => {
  expect(wrap(text, width, widthOf, limit)).toEqual(lines)
})
