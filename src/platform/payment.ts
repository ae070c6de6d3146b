import { answerOfWeChat, isCancelled } from './wechat'

/** A payment as the server has signed it, under the provider's names. */
export interface PaymentOrder {
  appid: string
  partnerid: string
  prepayid: string
  package: string
  noncestr: string
  timestamp: string
  sign: string
}

/**
 * Lets the person pay in WeChat; fails if he doesn't. `paidLate` runs if he comes back without an answer, and pays at another visit.
 * In a browser he chooses the outcome from a list.
 */
export function payInWeChat(order: PaymentOrder, paidLate: () => void): Promise<void> {
  // #ifdef APP-PLUS
  const payment = new Promise<void>((done, fail) => uni.requestPayment({
    provider: 'wxpay',
    orderInfo: order as never,
    success: () => done(),
    fail: fault => fail(isCancelled(fault) ? { errMsg: 'requestPayment:fail cancel' } : fault),
  }))
  return answerOfWeChat(payment, '未收到支付结果，如已付款请勿重复支付', paidLate)
  // #endif
  // #ifndef APP-PLUS
  return new Promise((done, fail) => uni.showActionSheet({
    title: '微信支付',
    itemList: ['确认支付', '支付失败'],
    success: ({ tapIndex }) => tapIndex === 0 ? done(payAtDesk(order)) : fail({ errMsg: '支付失败！' }),
    fail: () => fail({ errMsg: 'requestPayment:fail cancel' }),
  }))
  // #endif
}

/** Tells the local service of a payment. Real servers hear of it from WeChat. */
function payAtDesk({ prepayid }: PaymentOrder) {
  const desk = import.meta.env.VITE_PAYMENT_DESK
  return desk ? new Promise<void>(done => uni.request({ url: `${desk}/${encodeURIComponent(prepayid)}`, method: 'POST', complete: () => done() })) : undefined
}
