import { expect, it } from 'vitest'
import type { MemberOrder } from '../api/memberOrders'
import { buttonsOf } from './orderRules'

it.each([
  [{ orderStatus: 0, invoice: 0 }, '取消订单 申请开票 付款'],
  [{ orderStatus: 0, invoice: 1, issueAnInvoice: 0 }, '取消订单 查看发票 付款'],
  [{ orderStatus: 1, invoice: 1, issueAnInvoice: 1, contractStatus: 0 }, '联系客服 申请纸质合同'],
  [{ orderStatus: 1, invoice: 0, contractStatus: 1 }, '联系客服 查看合同 申请纸质合同 申请开票'],
  [{ orderStatus: 4, invoice: 0 }, ''],
  [{ orderStatus: 3, invoice: 0 }, ''],
])('offers for %o: %s', (order, texts) => {
  expect(buttonsOf(order as MemberOrder).map(({ text }) => text).join(' ')).toBe(texts)
})
