import { describe, expect, it } from 'vitest'
import { type Offer, offerKinds, priceText, summaryOf } from './offerKinds'

const offer: Offer = {
  supplierName: '', tradeName: 'PP', modelName: 'T30S', manufacturerName: '岚海石化', title: '高流动', typeName: '黑母', color: '黑', colorCustomization: 1, ifFupai: 1,
  impact: 0, stretch: 25, applicablePlastics: ['PP', 'PE', 'ABS', 'PS'], materialBehaviors: ['耐候'], applicationAreas: ['家电', '汽车', '玩具', '灯具'],
}

describe('an offer', () => {
  it.each([
    [0, 'PP/T30S/岚海石化(2)', ['耐候', '家电', '汽车', '玩具']],
    [1, 'PP T30S 高流动', ['耐候', '家电', '汽车', '玩具']],
    [2, 'PP T30S', ['拉伸强度:25']],
    [3, 'PP T30S 高流动', ['耐候', '家电', '汽车', '玩具']],
    [4, '黑母 T30S 黑 可定制颜色', ['PP', 'PE', 'ABS', '家电', '汽车', '玩具']],
  ])('of kind %i reads %s', (kind, name, tags) => {
    expect([offerKinds[kind]!.name(offer), offerKinds[kind]!.tags(offer)]).toEqual([name, tags])
  })

  it('says nothing of strengths that nobody has measured', () => {
    expect(offerKinds[2]!.tags({ supplierName: '' })).toEqual([])
  })
})

it.each([[12345.6, '12,345.6'], ['8600', '8,600'], [0, ''], ['0', ''], ['0.00', ''], [null, ''], ['面议', '']])('prices %j at "%s"', (price, text) => {
  expect(priceText({ price })).toBe(text)
})

it('sums up a kind, also where nothing is there', () => {
  expect(summaryOf({ tradeName: 24, model: 1288, manufacturer: 12, supplier: 0, supplyInfo: 9735, supply: 438075 }, true).join(''))
    .toBe('共24种品名，1,288个型号，12家石化厂；推荐供应商0家，供应信息9,735条，供应总量438,075吨')
  expect(summaryOf({ supplier: 3 }, false).join('')).toBe('共3家生产企业，0条材料信息')
})
