import { expect, it } from 'vitest'
import type { Offer } from '../api/offers'
import { faultOf } from './batch'

const offer = (id: number, change: Partial<Offer> = {}): Offer => ({ id, eId: id, pm_id: 1, status: 0, priceSource: 0, sl: 20, price: '5200', trial: 0, ...change })

it.each<[string, Partial<Offer>, string]>([
  ['whole', {}, ''],
  ['without a quantity', { sl: '', price: '' }, '第3行,供应量不能为空'],
  ['without a price', { price: '' }, '第3行,价格不能为空'],
  ['free', { price: '0' }, '第3行,价格必须大于0'],
  ['with a price that is no number', { price: '5.2.1' }, '第3行,价格必须大于0'],
  ['without an amount for trials', { trial: '' }, '第3行,数量不能为空'],
])('an offer %s', (_, change, fault) => {
  const [first, second, third] = [offer(11), offer(12, { price: '' }), offer(13, change)]
  expect(faultOf([first, third], [first, second, third])).toBe(fault)
})
