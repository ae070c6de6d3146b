import { describe, expect, it } from 'vitest'
import { headline, pricePoints, priceRows, tooltip } from './priceHistory'

const days = [
  { dateTime: '2024-01-02', price: 12315.5, pv: 0 },
  { dateTime: '2023-12-30 08:00', price: '12345.5', pv: 1234 },
  { dateTime: '2023-12-31', price: '', pv: 9 },
  { dateTime: '2024-01-03', price: 12315.5, groupId: 77 },
]

describe('the price history of a grade', () => {
  it('lists priced days, the newest first, with years where the list spans them', () => {
    expect(priceRows(pricePoints(days)).map(({ id: _, ...row }) => Object.values(row).join(' '))).toEqual([
      '24-01-03 12,316 0 0% -- ',
      '24-01-02 12,316 -30 -0.24% -- down',
      '23-12-30 12,346 0 0% 1,234 ',
    ])
  })

  it.each([
    ['the record', { list: days, referencePrice: 12300, yesterdayReferencePrice: '12000', supplierCount: '8', groupId: 5 }, { priceText: '12,300', chgText: '↑ 300  +2.50%', cls: 'up', supplierCount: 8, groupId: '5' }],
    ['the last day', days, { priceText: '12,316', chgText: '0  0.00%', cls: '', rangeText: '12,316 - 12,346', waveText: '30元/吨', supplierCount: 0, groupId: '77' }],
    ['nothing', null, { priceText: '--', chgText: '--', cls: '', rangeText: '--', waveText: '--', supplierCount: 0, groupId: '' }],
  ])('takes its head figures from %s', (_, reply, figures) => {
    expect(headline(reply, pricePoints(reply))).toMatchObject(figures)
  })

  it('tells a day in the tooltip', () => {
    expect(tooltip(pricePoints(days)[1]!)).toBe('2024-01-02\n●  参考价: 12,316\n较昨日：  ↓ 30  (-0.24%)\n●  关注度: --')
  })
})
