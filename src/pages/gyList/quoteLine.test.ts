import { expect, it } from 'vitest'
import { quoteMarkets } from '@/component/product/quoteMarkets'
import type { SupplierQuote } from './api'
import { quoteLine } from './quoteLine'

const quote = { quantity: 50, pack: '25KG/包', cityName: '东莞', areaName: '请选择', selfDelivery: 1, shortNames: ['禾通', '岚运'] } as SupplierQuote

it('tells what a market knows of a quote', () => {
  expect(quoteLine(quote, quoteMarkets[0])).toBe('50吨|25KG/包|东莞|门店自提|禾通/岚运')
  expect(quoteLine({ ...quote, areaName: '长安镇' }, quoteMarkets[2])).toBe('50公吨|25KG/包|东莞长安镇')
})
