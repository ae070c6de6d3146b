import { expect, it } from 'vitest'
import type { PriceTier, SpotListing } from '../api/spotMarket'
import { amountOf, firstPrice, quantityFault, stepped, tierLabel, typedQuantity, unitPrice } from './pricing'

const tier = (startCount: number, endCount: number, finalPrice: number): PriceTier => ({ startCount, endCount, finalPrice })
const parcel = (count: number, smallOrderPriceVOS: PriceTier[] = [], packageStandard = '25KG/包') => ({ count, smallOrderPriceVOS, packageStandard, totalPrice: 11 }) as SpotListing
const steps = [tier(1, 100, 10.5), tier(100, 500, 10.2), tier(500, -1, 10)]
const gap = [tier(1, 100, 10.5), tier(200, -1, 9.9)]

it('a tier is named by its quantities', () =>
  expect([...steps, tier(500, 0, 10)].map(tierLabel)).toEqual(['100KG及以下', '100-500KG', '≥500KG', '≥500KG']))

it.each([
  ['the first tier', steps, 0, 99, 10.5, '1039.50'],
  ['the next begins', steps, 99, 100, 10.2, '1020.00'],
  ['the last has no end', steps, 0, 500, 10, '5000.00'],
  ['no tier: the price stays, the amount follows', gap, 99, 150, 10.5, '1575.00'],
  ['no tiers at all', [], 0, 25, 11, '275.00'],
])('%s', (_, tiers, before, quantity, price, amount) => {
  const listing = parcel(5000, tiers)
  const found = unitPrice(listing, quantity, unitPrice(listing, before, firstPrice(listing)))
  expect([found, amountOf(found, quantity)]).toEqual([price, amount])
})

it.each([
  [975, 1, 1000], [1000, 1, 1010], [1010, 1, 1010], [40, -1, 25], [25, -1, 25], ['', 1, ''],
] as const)('from %s a step of %d leads to %s', (from, by, to) => expect(stepped(parcel(1010), from, by)).toBe(to))

it.each([['120.9', 120], [' 30kg', 30], ['-5', ''], ['abc', ''], ['', '']])('"%s" is read as "%s"', (text, quantity) => expect(typedQuantity(text)).toBe(quantity))

it.each([
  [5000, 0, '请输入采购数量'],
  [3010, 3025, '超出供应量'],
  [5000, 3025, '不能超过3000公斤'],
  [5000, 3000, undefined],
  [1010, 1010, '整包采购'],
  [1010, '', '整包采购'],
] as const)('of %d kilograms, %s are refused for "%s"', (count, quantity, text) => {
  const fault = quantityFault(parcel(count), quantity)
  if (text) expect(fault?.text).toContain(text)
  else expect(fault).toBeUndefined()
})

it('without a package size nothing can be ordered', () => expect(quantityFault(parcel(500, [], '散装'), 25)?.text).toContain('整包采购'))
