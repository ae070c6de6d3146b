import { describe, expect, it } from 'vitest'
import type { MarketHomeReply } from './api'
import { amountText, buildMarketView, buildReferencePriceRow, oilKey, percentText } from './marketView'

const oils = (list: object[]) => buildMarketView({ petrifactionData: list } as MarketHomeReply).oils

it.each([
  ['布伦特原油', 'brentPrice'],
  ['OPEC一揽子 (WTI)', 'opec'],
  ['WIT原油', 'wti'],
  ['迪拜原油', ''],
  [null, ''],
])('the crude-oil page knows %s as "%s"', (name, key) => expect(oilKey(name)).toBe(key))

it.each([
  [1200.4, '+1,200', '+1200.40%'],
  ['-350', '-350', '-350.00%'],
  [2.5, '+3', '+2.50%'],
  [-2.5, '-2', '-2.50%'],
  [0, '0', '0.00%'],
  ['', '--', '--'],
  ['暂无', '--', '--'],
])('a change of %j reads %s, as a percent %s', (value, amount, percent) => {
  expect([amountText(value), percentText(value)]).toEqual([amount, percent])
})

describe('an oil card', () => {
  it('takes its direction from the percent, else from the amount', () => {
    expect(oils([
      { changepercent: '-0.8', amountOfIncrease: 3 },
      { changepercent: '', amountOfIncrease: 3 },
      {},
    ]).map(({ cls, pct }) => [cls, pct])).toEqual([['down', '-0.80%'], ['up', '--'], ['flat', '--']])
  })

  it('draws the latest twelve days that have a price', () => {
    const day = (n: number, value: unknown = n) => ({ dateTime: `2026-03-${String(n).padStart(2, '0')}`, value })
    const list = [...Array.from({ length: 20 }, (_, n) => day(20 - n)), day(21, null), day(22, '')]
    const [{ segs }] = oils([{ list }]) as [ReturnType<typeof oils>[number]]
    expect(segs).toHaveLength(11)
    expect(segs.every(({ angle }) => angle < 0)).toBe(true)
  })
})

describe('the functions', () => {
  it('are the first eight of the tree, each before those below it', () => {
    const leaf = (id: number) => ({ id, type: 2, name: `功能${id}` })
    const menu = { id: 0, type: 1, name: '组', children: [{ ...leaf(1), children: [leaf(2), { type: 2, name: '' }, null] }, ...Array.from({ length: 9 }, (_, n) => leaf(n + 3))] }
    expect(buildMarketView({ menu }).menus.map(({ id }) => id)).toEqual(['1-0', '2-1', '3-2', '4-3', '5-4', '6-5', '7-6', '8-7'])
  })
})

describe('the boards', () => {
  it('read the misspelt list whenever there is one', () => {
    const entry = { tradeName: 'PP', changePercent: -1 }
    expect(buildMarketView({ fallInPricePercenList: [], fallInPricePercentList: [entry] }).falls[1]).toEqual([])
    expect(buildMarketView({ fallInPricePercentList: [null, entry] }).falls[1]).toMatchObject([{ name: 'PP', chg: '-1.00%' }])
  })
})

describe('a reference price', () => {
  it.each([
    [9050.4, 9000, '9,050', '↑ 50 元/吨', 'up'],
    [9000.4, '9000', '9,000', '', 'flat'],
    [7800, 9000, '7,800', '↓ 1200 元/吨', 'down'],
    [9050, '', '9,050', '', 'flat'],
    [null, 9000, '--', '', 'flat'],
  ])('of %s after %s', (referencePrice, yesterdayReferencePrice, price, chg, cls) => {
    expect(buildReferencePriceRow({ referencePrice, yesterdayReferencePrice }, 0)).toMatchObject({ title: '参考价', price, chg, cls, count: 0, locked: false })
  })

  it('names up to three cities', () => {
    expect(buildReferencePriceRow({ cityNames: '上海,广州，，深圳、东莞' }, 0).cities).toEqual(['上海', '广州', '深圳'])
  })

  it.each<[MarketHomeReply['referencePrice'], [string, number][]]>([
    [[{ name: '', tradeName: 'PP', list: [{}, null] }, { list: null }, null], [['PP', 1], ['品种2', 0]]],
    [[{ tradeName: 'PP' }, { name: 'ABS' }, { tradeName: 'PP' }, {}], [['PP', 2], ['ABS', 1], ['其他', 1]]],
  ])('stands under its trade name: %j', (referencePrice, groups) => {
    expect(buildMarketView({ referencePrice }).trades.map(({ name, list }) => [name, list.length])).toEqual(groups)
  })
})

it('without anything is empty', () => {
  expect(buildMarketView(null)).toMatchObject({ empty: true, placeholder: '搜索牌号 / 厂家', oilDate: '' })
  expect(buildMarketView({ riseInPricePercentList: [{}], petrifactionData: { dateTime: '更新 2026-03-09 08:00' } })).toMatchObject({ empty: false, oilDate: '2026-03-09' })
})
