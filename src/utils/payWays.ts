import { pathTo } from '@/core/path'

/** Where the orders of one kind are paid; an order's number follows each path. */
export interface PayWay {
  parameters: string
  /** Has the server look after the payment. */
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
