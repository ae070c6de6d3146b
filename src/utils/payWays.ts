import { pathTo } from '@/core/path'

/** The server's paths for paying one kind of order. The order's number is added at the end. */
export interface PayWay {
  /** Gives the parameters of the payment. */
  parameters: string
  /** Called after the payment, so that the server checks it. */
  check?: string
}

const check = '/portal/orderInfo/queryOrder'
export const payWays = {
  /** A joint visit to a buyer, from a purchase lead. */
  jointVisit: (businessSource: number | string): PayWay => ({ parameters: pathTo`/portal/partTimeNew/wechaPayRechargeForApp/${businessSource}`, check }),
  leadBundle: { parameters: '/member/partTime/wechaPayRechargeForApp', check },
  inquiryContact: { parameters: '/portal/internation/inquiry/wechaPayForApp' },
  membership: { parameters: '/member/orderInfo/wechaPayForApp', check },
  /** A joint visit from the member's orders. */
  coVisit: { parameters: '/member/partTime/wechaPayForApp', check: '/member/partTime/queryOrder' },
}
