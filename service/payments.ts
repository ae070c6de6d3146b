import { randomBytes } from 'node:crypto'
import { Hono } from 'hono'
import type { WechatPayParams } from '../src/utils/payOrder'
import type { PayWay } from '../src/utils/payWays'
import { type Asked, gateway, Refusal } from './core'

/** What happens when a payment arrives, by its `prepayid`. */
const awaited = new Map<string, () => void>()

/**
 * Adds the payments of one kind of order. `due` finds the member's order, refuses if it needs no payment, and gives
 * a function that runs when it is paid.
 */
export function payments(way: PayWay, due: (orderNo: string, asked: Asked) => () => void) {
  gateway.post(`${way.parameters}/:orderNo`, (asked): WechatPayParams => {
    const paid = due(asked.param('orderNo'), asked)
    const prepayid = `wx${randomBytes(8).toString('hex')}`
    awaited.set(prepayid, paid)
    return { appid: 'wx-local', partnerid: 'local', prepayid, package: 'Sign=WXPay', nonceStr: randomBytes(8).toString('hex'), timeStamp: String(Math.floor(Date.now() / 1000)), paySign: 'local' }
  })
}

/** Receives the payments that the web build acts out. An order is paid only once, even if several payments have begun. */
export const paymentDesk = new Hono()
paymentDesk.post('/:prepayid', (context) => {
  const prepayid = context.req.param('prepayid')
  const paid = awaited.get(prepayid)
  if (!paid) return context.notFound()
  awaited.delete(prepayid)
  try {
    paid()
  }
  catch (error) {
    if (!(error instanceof Refusal)) throw error
  }
  return context.json({})
})

// After a payment the app asks the server to check it. This service already knows of it.
gateway.get('/portal/orderInfo/queryOrder/:orderNo', () => ({}))
gateway.get('/member/partTime/queryOrder/:orderNo', () => ({}))
