import { describe, expect, it } from 'vitest'
import type { DatedPrice, PriceReply } from './api'
import { exFactory, international, monomer, type HistoryMarket } from './markets'
import { pricesOf, priceRows, priceTip, tabsOf } from './prices'

const day = (terms: Partial<DatedPrice> = {}): DatedPrice => ({ dateTime: '2024-05-06', price: 1000, ...terms })

it.each<[string, HistoryMarket, PriceReply, string[]]>([
  ['groups', international, { list: [
    { tradeType: 'CFR', market: '东南亚', list: [day()] }, { tradeType: 'CFR', market: 'CFR中国', list: [] }, { tradeType: 'FOB', list: [] }, { market: '西北欧', list: [] }, { list: [] },
  ] }, ['CFR东南亚 1', 'CFR中国 0', 'FOB 0', '西北欧 0']],
  ['groups told apart by their prices', international, { list: [{ list: [day({ tradeType: 'CFR', market: '中国' })] }] }, ['CFR中国 1']],
  ['groups that leave it to their prices', international, { list: [{ tradeType: null, market: '', list: [null, day({ tradeType: 'CFR', market: '中国' })] }] } as unknown as PriceReply, ['CFR中国 1']],
  ['bare prices', international, { records: [day({ tradeType: 'CIF' }), day({ tradeType: 'FOB' }), day({ tradeType: 'CIF' })] }, ['CIF 2', 'FOB 1']],
  ['bare prices of nothing', international, [day(), day()], ['PP 拉丝 2']],
  ['monomers by terms', monomer, { tradeTypes: [{ name: 'CFR中国', list: [day()] }] }, ['CFR中国 1']],
  ['areas', exFactory, [{ area: '华东', list: [day()] }, { list: [day()] }], ['华东 1']],
  ['one area', exFactory, { list: [day({ area: '华东' }), day()] }, ['华东 2']],
  ['no area', exFactory, [day()], ['全部 1']],
  ['nothing', exFactory, { list: [] }, []],
])('puts %s on tabs', (_, market, reply, tabs) => {
  expect(tabsOf(reply, market, market.unnamed('PP 拉丝', '')).map(({ label, list }) => `${label} ${list.length}`)).toEqual(tabs)
})

describe('a series of prices', () => {
  const prices = pricesOf([
    { dateTime: '2024-05-06', price: '1050', priceChange: '' },
    { dateTime: '2024-05-04', price: 1000, yesterdayPrice: null },
    { dateTime: '2024-05-08 09:00', price: 980, amountOfIncrease: null, priceChange: -20, remark: '检修' },
    { dateTime: '2024-05-07', price: 0 },
    { dateTime: '2024-05-09', price: null, locked: true },
  ], international)

  it('is listed with the newest first, and a day without a quote moves nothing', () => {
    expect(priceRows(prices, '开通会员后查看').map(({ id: _, locks, ...row }) => [...Object.values(row), locks?.price].join(' '))).toEqual([
      '05-09 锁定 -- --  开通会员后查看',
      '05-08 980 -20 检修 down ',
      '05-07 0 -- --  ',
      '05-06 1,050 +50 -- up ',
      '05-04 1,000 0 --  ',
    ])
  })

  it('of a producer moves only as it says itself', () => {
    const days = [day({ yesterdayPrice: 900 }), day({ dateTime: '2024-05-07', price: 1100, amountOfIncrease: 5 }), day({ dateTime: '2024-05-08', price: 1100, priceChange: -20 })]
    expect(pricesOf(days, exFactory).map(({ change }) => change)).toEqual([0, 100, -20])
    expect(pricesOf(days, monomer).map(({ change }) => change)).toEqual([100, 5, -20])
  })

  it('tells a touched price against the one before', () => {
    expect(priceTip(prices[1]!, '美元/吨', international.tip)).toBe('2024-05-06\n●  国际价格: 1,050 美元/吨\n较昨日：  ↑ 50  (+5.00%)')
    expect(priceTip(prices[3]!, '元/吨', exFactory.tip)).toBe('2024-05-08\n●  出厂价    980 元/吨\n较上次报价  ↓ 20  (-2.00%)')
  })
})
