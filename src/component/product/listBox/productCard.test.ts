import { describe, expect, it } from 'vitest'
import { type Product, productPrice, productTags, productTitle } from './productCard'

const product: Product = { id: 1, tradeName: 'PP', modelName: 'L30', title: '高抗冲', typeName: '通用', color: '黑', applicablePlastic: 'ABS', colorCustomization: 1, pcr: 1, pcrPercent: 30 }

describe('a product card', () => {
  it.each([
    [1, {}, 'PP L30|30%PCR|高抗冲'],
    [2, { manufacturerName: '绿环' }, 'PP 绿环 L30||高抗冲'],
    [3, { manufacturerName: '绿环' }, 'PP L30||高抗冲'],
    [4, {}, '通用 L30 黑 ABS 可定制颜色||'],
    [4, { xh_name: 'X7', pm_name: 'PA', cply: '家电' }, 'PA X7 家电 PP L30|30%PCR|高抗冲'],
  ] as const)('names a product of kind %i with %o', (kind, more, title) => {
    expect(productTitle({ ...product, ...more }, kind).join('|')).toBe(title)
  })

  it.each([
    [0, 1, '面议'], ['0', 1, '面议'], ['', 3, '面议'], ['面议', 3, '面议'], [undefined, 1, '面议'],
    [15800, 1, '15800元/吨'], ['32.5', 3, '32.5元/公斤'], [18, 4, '18元/公斤'],
  ] as const)('prices %o of kind %i', (price, kind, text) => {
    expect(productPrice({ id: 1, price }, kind).join('')).toBe(text)
  })

  it('shows the first four properties and three uses that are there', () => {
    expect(productTags({ id: 1, cltx: '阻燃,,耐候,食品级,高光', applicationAreas: ['家电', '汽车', '玩具', '灯具'] }))
      .toEqual(['阻燃', '耐候', '食品级', '家电', '汽车', '玩具'])
  })
})
