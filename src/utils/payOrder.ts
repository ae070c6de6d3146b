import { Failure, isTurnedDown } from '@/core/failure'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { payInWeChat, type PaymentOrder } from '@/platform/payment'
import { errorText, showInfo } from './dialog'
import type { PayWay } from './payWays'
import { whileHere } from './useIsHere'

export { payWays } from './payWays'

/** The server's parameters for the payment of one order. */
export interface WechatPayParams {
  appid: string
  nonceStr: string
  package: string
  partnerid: string
  prepayid: string
  timeStamp: string
  paySign: string
}

const providerOrder = (params: WechatPayParams): PaymentOrder => ({
  appid: params.appid,
  partnerid: params.partnerid,
  prepayid: params.prepayid,
  package: params.package,
  noncestr: params.nonceStr,
  timestamp: params.timeStamp,
  sign: params.paySign,
})

/** Asks for an order's payment parameters. Never settles if the person has left the page: no payment opens over another one. */
export const getPayData = (orderNo: string, way: PayWay) => whileHere(gateway.post<WechatPayParams>(pathTo`${way.parameters}/${orderNo}`))

/**
 * Lets the person pay an order in WeChat; throws if he doesn't. `paid` runs once he has, also when WeChat answers after this has given up
 * waiting; if he has left the page by then, he only reads that it worked. `params` come from `getPayData`; without them this asks for them.
 */
export async function payOrder(orderNo: string, way: PayWay, paid: () => unknown, params?: WechatPayParams) {
  const page = getCurrentPages().at(-1)
  const order = providerOrder(params ?? await getPayData(orderNo, way))
  try {
    await payInWeChat(order, finish)
  }
  catch (error) {
    const isCancelled = /cancel/i.test(String((error as { errMsg?: string }).errMsg))
    throw new Failure(isCancelled ? '支付已取消' : errorText(error, '支付失败！'))
  }
  await finish()

  async function finish() {
    if (way.check) gateway.get(pathTo`${way.check}/${orderNo}`).catch(() => {})
    await new Promise(done => setTimeout(done, 500))
    if (!page || getCurrentPages().includes(page)) await paid()
    else showInfo('支付成功', 'success')
  }
}

/**
 * Gives a function that buys something: it places the order and lets the person pay. If he cancels and buys the same
 * again, he pays the same order, so that nothing is ordered twice. `order` places an order and gives its number; `paid` is as for `payOrder`.
 */
export function usePurchase<T>(order: (wanted: T) => Promise<string>, wayOf: (wanted: T) => PayWay, paid: () => unknown) {
  let unpaid: { wanted: string, orderNo: string, wasPayable?: true } | undefined
  return async (wanted: T) => {
    const asked = JSON.stringify(wanted)
    if (unpaid?.wanted !== asked) {
      const orderNo = await whileHere(order(wanted))
      if (!orderNo) throw new Failure('下单失败，请稍后再试')
      unpaid = { wanted: asked, orderNo }
    }
    const way = wayOf(wanted)
    let params: WechatPayParams
    try {
      params = await getPayData(unpaid.orderNo, way)
    }
    catch (error) {
      // The order has lapsed or is paid by now: the next try places a new one.
      if (unpaid.wasPayable && isTurnedDown(error)) unpaid = undefined
      throw error
    }
    unpaid.wasPayable = true
    await payOrder(unpaid.orderNo, way, () => {
      unpaid = undefined
      return paid()
    }, params)
  }
}
