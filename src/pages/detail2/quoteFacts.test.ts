import { expect, it } from 'vitest'
import type { MarketId } from '@/component/product/quoteMarkets'
import type { QuoteDetail } from './api'
import { materialFacts, priceChange, priceTerms, tradeFacts } from './quoteFacts'

const bulk = {
  quantity: 50, shipmentType: 0, minimumTradingVolume: 1, maximumTradingVolume: '30', thc: 1, ptype: 1, bill: '其它商业票据',
  deliveryTime: '15天内', advancePayment: 20, latestPortDate: '', tailStorehouseDate: '2026-04-01', demurrageFreeTime: 7,
  provinceName: '广东省', cityName: '东莞市', areaName: '请选择', selfDelivery: 1, placeOfDelivery: '葵涌',
} as QuoteDetail
const containers = { ...bulk, shipmentType: 1, containerWeight: 25, standardContainers: 40, containerQuantity: 2 } as QuoteDetail

it.each<[MarketId, QuoteDetail, string[]]>([
  [0, bulk, ['50吨(散货) | 1吨起订 | 订购上限30吨', '现货', '广东省 东莞市 (详细交货地由供应方确定) 门店自提']],
  [1, { ...bulk, minimumTradingVolume: 0, areaName: '长安镇', selfDelivery: 0 }, ['50吨(散货) | 订购上限30吨', '远期现货 15天内 20%预付款', '广东省 东莞市 长安镇 (详细交货地由供应方确定)']],
  [2, bulk, ['50公吨(散货) | 1公吨起订', '香港现货 2026-04-01', '葵涌']],
  [3, containers, ['50公吨(柜货) | (25公吨/40尺 2个柜)', '香港期货 2026-04-01 免仓期7天', '葵涌']],
])('market %i tells how a quote is delivered', (market, quote, texts) => {
  expect(tradeFacts(quote, market).map(({ text }) => text)).toEqual(texts)
})

it('only a Hong Kong price tells of harbour charges', () => {
  expect(priceTerms(bulk, 0)).toBe('B2B - 其它商业票据')
  expect(priceTerms(bulk, 2)).toBe('不含THC B2B - 其它商业票据')
  expect(priceTerms({ ...bulk, thc: 0, ptype: 0 }, 3)).toBe('含THC C2C - 其它商业票据')
})

it.each([
  [7400, 7350, { rises: true, text: '+50元' }],
  [1020.1, 1020.3, { rises: false, text: '-0.2元' }],
  [7400, 7400, undefined],
  [7400, 0, undefined],
])('a price of %d after %d', (price, yesterdayPrice, change) => {
  expect(priceChange({ ...bulk, price, yesterdayPrice })).toEqual(change)
})

it('leaves out what the material sheet lacks', () => {
  expect(materialFacts({ ...bulk, applicationArea: '家电', cert: 0 }).map(({ label, text }) => `${label} ${text ?? ''}`)).toEqual(['典型应用 家电', '包装规格 ', '包装材质 ', 'COA证书 不提供'])
})
