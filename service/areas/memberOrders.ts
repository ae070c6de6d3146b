import { membershipKinds } from '../../src/component/member/membershipKinds'
import type { InvoiceInfo } from '../../src/component/form/invoiceBook'
import type { ContractParam, MemberOrder, OrderReply } from '../../src/packageRenew/api/memberOrders'
import { memberOrderStatus } from '../../src/packageRenew/order/orderRules'
import { expiryDate, services } from '../../src/packageRenew/services'
import { formatTime, serverInstant } from '../../src/utils/dates'
import { type Asked, gateway, paged, Refusal, resource } from '../core'
import { daysAgo, today } from '../materials'
import type { Member } from '../members'
import { servePdf } from '../pdf'
import { checkCode, sendCode } from '../sms'
import { invoiceOf, invoices } from './invoices'
import { notify } from './notices'

/** A stored membership order. */
interface StoredOrder extends Omit<MemberOrder, 'invoice' | 'issueAnInvoice'> {
  memberId: number
  serviceId: number
  /** The invoice details, from the member's book or as a picture (`fileUrl`). Without both, no invoice is wanted. */
  invoiceInfo?: InvoiceInfo
  fileUrl: string
  /** The days on which the membership that was bought begins and ends, once it is paid. */
  term?: Term
}
interface Term { from: string, until: string }

export const memberOrders = resource<StoredOrder>([
  { id: 3, memberId: 102, serviceId: 9, orderNo: 'LHT202600003', orderStatus: memberOrderStatus.unpaid, name: '塑料助剂会员', method: 1, serviceMonth: 1, numberOfType: 2, price: 1800, createTime: `${daysAgo(0)} 00:00:10`, payMethod: 2, contractStatus: 0, fileUrl: '' },
  { id: 2, memberId: 102, serviceId: 1, orderNo: 'LHT202600002', orderStatus: memberOrderStatus.paid, name: '塑胶原料会员', method: 1, serviceMonth: 12, numberOfType: 1, price: 3600, createTime: `${daysAgo(135)} 09:26:41`, payMethod: 1, contractStatus: 1, invoiceInfo: invoices.find(1), fileUrl: '', term: { from: daysAgo(135), until: daysAgo(-230) } },
  { id: 1, memberId: 102, serviceId: 6, orderNo: 'LHT202600001', orderStatus: memberOrderStatus.cancelled, name: '改性新材料会员', method: 0, serviceMonth: 30, numberOfType: 0, price: 199, createTime: `${daysAgo(212)} 16:02:05`, payMethod: 2, contractStatus: 0, fileUrl: '' },
])

/** The orders of the member who asks. One that isn't paid within a day lapses. */
export function ownOrders({ me }: Asked) {
  const own = memberOrders.rows.filter(({ memberId }) => memberId === me.id)
  for (const order of own) if (order.orderStatus === memberOrderStatus.unpaid && Date.now() - serverInstant(order.createTime) > 86_400_000) order.orderStatus = memberOrderStatus.lapsed
  return own
}

/** Finds an order of the member who asks, by id or number. */
export function ownOrder(asked: Asked, key: string) {
  const order = ownOrders(asked).find(({ id, orderNo }) => orderNo === key || id === Number(key))
  if (!order) throw new Refusal(500, '订单不存在')
  return order
}

const fieldOf = ({ serviceId }: StoredOrder) => membershipKinds[(Object.keys(services) as (keyof typeof services)[]).find(kind => services[kind].id === serviceId)!].field

/** The term of the membership that an order buys. It begins when the present one ends. */
function termOf({ bought }: Member, order: StoredOrder): Term {
  const { until: end = '' } = bought[fieldOf(order)] ?? {}
  const from = end > today() ? end : today()
  const [year, month, day] = expiryDate({ numberOfType: order.numberOfType, numberTimeOfService: order.serviceMonth }, 0, new Date(`${from}T00:00`)).split('-').map(Number)
  return { from, until: formatTime(new Date(year!, month! - 1, day)) }
}

/** Marks an order as paid: the membership begins, and the contract is ready. */
export function settle(member: Member, order: StoredOrder) {
  if (order.orderStatus !== memberOrderStatus.unpaid) return
  const term = termOf(member, order)
  Object.assign(order, { orderStatus: memberOrderStatus.paid, contractStatus: 1, term })
  member.bought[fieldOf(order)] = { until: term.until }
  notify(member, { title: '会员服务合同已生成', contentIntro: `订单 ${order.orderNo} 已付款，点击查看合同。`, wxUrl: `/packageRenew/htPage/htPage?code=${order.orderNo}` })
}

const isInvoiced = ({ invoiceInfo, fileUrl }: StoredOrder) => invoiceInfo || fileUrl ? 1 : 0

gateway.post('/member/orderInfo/getList', asked => paged(ownOrders(asked).map((order): MemberOrder =>
  ({ ...order, invoice: isInvoiced(order), issueAnInvoice: 0 })), asked.body))

gateway.get('/portal/orderInfo/getDetailById/:id', (asked): OrderReply => {
  const order = ownOrder(asked, asked.param('id'))
  const { invoiceInfo, ...rest } = order
  const detail = { ...rest, field1: isInvoiced(order), field2: 0 }
  if (!invoiceInfo) return detail
  const { type, title, number, bankAccount, depositBank, ...to } = invoiceInfo
  return {
    ...detail, iiType: type, title, number, bankAccount, depositBank,
    iiLinkman: to.receiver, iiPhone: to.phone, iiProvice: to.provinceName, iiCity: to.cityName, iiArea: to.areaName, iiAddrDetail: to.addrDetail,
  }
})

gateway.put('/portal/orderInfo/updateInvoice/:id/:invoiceId', (asked) => {
  ownOrder(asked, asked.param('id')).invoiceInfo = invoiceOf(asked, asked.param('invoiceId'))
})

gateway.put('/portal/orderInfo/cancelOrder/:id', (asked) => {
  const order = ownOrder(asked, asked.param('id'))
  if (order.orderStatus !== memberOrderStatus.unpaid) throw new Refusal(500, '该订单不能取消')
  order.orderStatus = memberOrderStatus.cancelled
  return 1
})
gateway.post('/portal/orderInfo/applyContractPaper/:id', asked => ownOrder(asked, asked.param('id')).id)
gateway.get('/member/orderInfo/getOrderInvoice/:orderNo', (asked) => {
  const { fileUrl, invoiceInfo } = ownOrder(asked, asked.param('orderNo'))
  return { fileUrl, invoiceId: invoiceInfo?.id ?? 0 }
})

/** The codes for signing a member's contract, which go to his account manager. */
const signing = new Map<number, { phone: string, token: string }>()
gateway.get('/portal/orderInfo/sendSignContractMsg/:phone', (asked) => {
  const phone = asked.param('phone')
  signing.set(asked.me.id, { phone, token: sendCode(phone, 40) })
})

const contracts = '/portal/orderInfo/contract'
gateway.get('/member/orderInfo/getContractParam/:orderNo/:code', (asked) => {
  const { orderNo } = ownOrder(asked, asked.param('orderNo'))
  const sent = signing.get(asked.me.id)
  checkCode(sent?.token, sent?.phone ?? '', asked.param('code'))
  return { contractUrl: `/gateway${contracts}/${orderNo}.pdf` }
})
servePdf(`${contracts}/:name`, name => `Contract ${name}`)

gateway.get('/portal/orderInfo/getContractParam/:code', (asked) => {
  const order = ownOrder(asked, asked.param('code'))
  const { from, until } = order.term ?? termOf(asked.me, order)
  const param: ContractParam = { party: [{ name: asked.me.company }, { name: process.env.VITE_PAYEE ?? '' }], startDate: from, endDate: until }
  return JSON.stringify(param)
})
