import { describe, expect, it } from 'vitest'
import { productPrice, productTags, productTitle, type ShopProduct, stockLines } from './products'

const product = { id: 1, type: 0, tradeName: 'PP', manufacturerName: '岚海', modelName: 'T30', price: 7400 }

describe('a product in a shop', () => {
  it.each<[Partial<ShopProduct>, string, string]>([
    [{ ifFupai: 1 }, 'PP/岚海/T30 (2)', '7400元/吨'],
    [{ type: 3, price: 930 }, 'PP/岚海/T30', '930美元/吨'],
    [{ type: 4, price: 0 }, 'PP/T30', '面议'],
    [{ type: 5, price: null }, 'PP/T30', '面议'],
    [{ type: 6, color: '黑', colorCustomization: 1, price: 12 }, 'PP/T30/可定制颜色', '12元/公斤'],
    [{ type: 7, color: '黑', colorCustomization: 1, price: '12.5' }, 'PP/T30/黑/可定制颜色', '12.5元/公斤'],
  ])('is named and priced with %o', (more, title, price) => {
    expect(productTitle({ ...product, ...more })).toBe(title)
    expect(productPrice({ ...product, ...more }).join('')).toBe(price)
  })

  it('says that goods lie in bulk only where that is told', () => {
    expect([0, '0', 1, null].map(shipmentType => stockLines({ ...product, shipmentType }).amount[0])).toEqual(['散货', '散货', '柜货', '柜货'])
  })

  it('shows three properties and three uses at most', () => {
    expect(productTags({ ...product, materialBehavior: '阻燃,,耐候,低气味,耐磨', applicationArea: '家电' })).toEqual(['阻燃', '耐候', '低气味', '家电'])
  })

  it.each<[number, string[]]>([[0, []], [1, ['15天内交货']], [2, []], [3, ['15天内到港']]])('of market %i says when it comes', (type, delivery) => {
    expect(stockLines({ ...product, type, deliveryTime: '15天内' }).delivery).toEqual(delivery)
  })
})
