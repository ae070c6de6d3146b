import { expect, it } from 'vitest'
import { exFactoryPrices, foundPrices, referencePrices } from './gradePrices'
import { internationalPrices, monomerPrices, rangeText } from './worldPrices'

it.each([
  [12000, 12050, '12,000', '↓ 50 元/吨', 'down'],
  ['12050.4', 11000, '12,050', '↑ 1,050 元/吨', 'up'],
  [12000, 12000, '12,000', '', ''],
  [12000, null, '12,000', '', ''],
  ['', 12000, '--', '', ''],
])('a reference price of %j after %j', (referencePrice, yesterdayReferencePrice, price, change, direction) => {
  expect(referencePrices.row({ referencePrice, yesterdayReferencePrice })).toMatchObject({ price, change, direction, aside: '0 家供应商' })
})

it('a reference price leads to the history in its city, where that is a single one', () => {
  const grade = { tradeNameId: 30, modelId: 1, tradeName: 'PP', modelName: 'T30 S&1', manufacturerName: null }
  const cityOf = (cities: object) => referencePrices.query({ ...grade, ...cities }).cityName
  expect([{ cityNames: '上海，宁波、广州' }, { cityNames: ['宁波', ''] }, { cityNames: '上海,宁波', cityName: '上海' }, {}].map(cityOf)).toEqual(['', '宁波', '上海', ''])
  expect(Object.keys(foundPrices.ref.query(grade))).toEqual(['tradeNameId', 'modelId', 'manufacturerId', 'cityId', 'tradeName', 'modelName', 'manufacturerName'])
})

it.each([
  [-35, '↓ 35', 'down'],
  ['1250.5', '↑ 1,250.5', 'up'],
  [0, '', ''],
  ['持平', '', ''],
])('an ex-factory price that has moved by %j', (priceChange, change, direction) => {
  expect(exFactoryPrices.row({ price: 8000, priceChange, areas: '华东/华南 华北' })).toMatchObject({ price: '8,000', change, direction, tags: ['华东', '华南', '华北'] })
})

it.each([
  [1180, 1200, '1,180-1,200'],
  ['1200', 980, '980-1,200'],
  [1180, '1180', '1,180'],
  [1180, null, '1,180'],
  ['', 1200, '1,200'],
  [undefined, undefined, '--'],
])('from %j and %j the range is %s', (price, yesterdayPrice, range) => expect(rangeText({ price, yesterdayPrice })).toBe(range))

it('a price on the world markets is named by what is known of it', () => {
  expect(internationalPrices.row({ tradeName: 'PP', standard: '注塑', tradeType: 'CFR', market: '中国' }).title).toBe('PP 注塑 / CFR 中国')
  expect(internationalPrices.row({ tradeName: 'PP' }).title).toBe('PP')
  expect(monomerPrices.row({ tradeName: '丙烯', price: 790, yesterdayPrice: 0, amountOfIncrease: -12.5 })).toMatchObject({ title: '丙烯', before: '0', change: '↓ 12.5', unit: '美元/吨' })
})
