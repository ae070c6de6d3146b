import { expect, it } from 'vitest'
import type { PresaleOrder } from './api/presaleOrders'
import { leadActions } from './leadRules'
import { statusOf } from './orderStatus'
import { presaleActions } from './presaleRules'
import { spotAmounts } from './spotAmounts'

it.each([
  ['spot', 9, '费用待确认'],
  ['presale', 9, '已付款'],
  ['lead', 9, '已完成'],
  ['lead', '6', '待审核'],
  ['lead', null, '已完成'],
] as const)('a %s order in status %j reads %s', (kind, status, text) => expect(statusOf(kind, status)[0]).toBe(text))

it.each([
  [{ totalPrice: '1234.50', freight: 0.7, shippingMethod: 2 }, '￥0.7', '￥1235.2', '1235.2元'],
  [{ totalPrice: 5675, freight: 0, shippingMethod: 2 }, '费用待定', '费用待定', '费用待定'],
  [{ totalPrice: 5675, freight: 0, shippingMethod: 1 }, '￥0', '￥5675', '5675元'],
])('%j costs', (order, freight, total, due) => expect(spotAmounts(order)).toMatchObject({ freight, total, due }))

it.each([
  [{ status: 8, type: 1, accompanyVisit: 1, comment: 0 }, []],
  [{ status: 10, type: 1, accompanyVisit: 0, comment: 0 }, ['complete']],
  [{ status: 10, type: 1, accompanyVisit: 1, comment: 0 }, ['invite']],
  [{ status: 1, type: 0, accompanyVisit: 1, comment: 0 }, ['invite', 'judge']],
  [{ status: 9, type: 1, accompanyVisit: 0, comment: 1 }, []],
  [{ status: 7, type: 1, accompanyVisit: 0, comment: 0 }, ['pay']],
])('the lead order %j offers %j', (order, offered) => expect(leadActions(order).map(({ act }) => act)).toEqual(offered))

it.each([
  [{ type: 1, status: 0 }, { setsDelivery: true, cancels: false, pays: undefined }],
  [{ type: 0, status: 0 }, { setsDelivery: false, cancels: true, pays: { name: '定金', price: '60元', buyway: 1 } }],
  [{ type: 0, status: 2 }, { cancels: true, pays: { name: '尾款', price: '140元', buyway: undefined } }],
  [{ type: 0, status: 3 }, { cancels: false, seesContract: true, pays: undefined }],
  [{ type: 1, status: 1 }, { setsDelivery: false, cancels: false, seesContract: false, pays: undefined }],
])('the presale order %j offers %j', (order, offered) =>
  expect(presaleActions({ ...order, tradeType: 0, earnestMoney: 60, balancePayment: 140 } as PresaleOrder)).toMatchObject(offered))
