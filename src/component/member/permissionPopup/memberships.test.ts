import { expect, it } from 'vitest'
import { buildPriceRows } from './memberships'

it.each([
  [
    { name: '', priceServices: [{ id: 1, price: 1999, numberOfType: 2, numberTimeOfService: 1, recommend: 0 }, { id: 2, price: 599, numberOfType: '1', numberTimeOfService: 3, recommend: 1 }] },
    ['荐599元/3个月', '1999元/年'],
  ],
  [{ name: '', priceServices: [{ id: 1, price: 9, enable: 0, numberOfType: 0 }], price: 299 }, ['299元/月']],
  [{ name: '', priceServices: [null, { id: 1, price: 9, numberOfType: 5 }, { id: 2, price: 8, numberOfType: null }] }, ['9元/', '8元/']],
  [{ name: '', price: '' }, []],
])('prices a membership', (detail, rows) => {
  expect(buildPriceRows(detail, '月').map(({ hot, price, unit }) => `${hot ? '荐' : ''}${price}元/${unit}`)).toEqual(rows)
})
