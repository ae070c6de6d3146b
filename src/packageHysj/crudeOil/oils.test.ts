import { expect, it } from 'vitest'
import { oilCards, oilNamed, oilSeries } from './oils'

it.each([['brentPrice', 'brentPrice'], ['BRENT', 'brentPrice'], ['布伦特原油', 'brentPrice'], ['opec', 'opec'], ['煤', 'wti'], [undefined, 'wti']])('%s means %s', (text, key) => {
  expect(oilNamed(text)).toBe(key)
})

it('puts each quote on its own card, whatever their order', () => {
  const cards = oilCards([{ name: '布伦特原油', unit: '美元/桶', value: 75.2, amountOfIncrease: 0.5, changepercent: 0.67 }, { name: 'WTI原油', value: '70.7', changepercent: -0.4 }])
  expect(cards).toEqual([
    { key: 'wti', name: 'WTI原油', value: '70.7', change: '-- (-0.40%)', cls: 'down' },
    { key: 'brentPrice', name: '布伦特原油 (美元/桶)', value: '75.2', change: '+0.5 (+0.67%)', cls: 'up' },
    { key: 'opec', name: 'OPEC一揽子', value: '--', change: '-- (--)', cls: '' },
  ])
})

const days = ['2025-01-02 00:00:00', '2025-01-01', '2025-01-03']
const points = [{ date: '2025-01-01', value: 71, change: -1, percent: -1.4 }, { date: '2025-01-02', value: 72, change: 1, percent: 1.4 }]

it.each<[string, unknown]>([
  ['bare prices with shared dates', { dateTime: days, brent: [72, '71', '-', 99], amountOfIncrease: { brent: [1, -1] }, changePercent: { brentPrice: [1.4, -1.4] } }],
  ['a record of lists', { brentPrice: { value: [72, 71, null, 99], dataTime: days, amountOfIncrease: [1, -1], changepercent: [1.4, -1.4] } }],
  ['days of its own', { brentPrice: [{ price: '', value: 72, dataTime: days[0], amountOfIncrease: 1, changepercent: 1.4 }, null, { price: 71, dateTime: days[1], amountOfIncrease: -1, changePercent: -1.4 }] }],
  ['days with every oil in them', { records: [{ dateTime: days[0], brentPrice: 72, amountOfIncrease: 1, changepercent: 1.4 }, { dataTime: days[1], brent: 71, amountOfIncrease: -1, changepercent: -1.4 }, { wti: 5 }] }],
  ['such days with a gap, and their dates beside', { dateTime: [days[2], days[0], days[1]], list: [null, { brent: 72, amountOfIncrease: 1, changepercent: 1.4 }, { brent: 71, amountOfIncrease: -1, changepercent: -1.4 }] }],
])('reads a course told as %s', (_, reply) => {
  expect(oilSeries(reply).brentPrice).toEqual(points)
})

it('has no course without a reply', () => expect(oilSeries(null)).toEqual({ wti: [], brentPrice: [], opec: [] }))
