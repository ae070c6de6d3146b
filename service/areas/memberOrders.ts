import type { InvoiceInfo } from '../../src/component/form/invoiceBook'
import type { MemberOrder, MemberOrderDetail } from '../../src/packageRenew/api/memberOrders'
import { type Asked, gateway, paged, Refusal, resource } from '../core'
import { daysAgo } from '../materials'
import { invoiceOf, invoices } from './invoices'

/** A membership order as the service keeps it. */
export interface StoredOrder extends Omit<MemberOrder, 'invoice' | 'issueAnInvoice'> {
  memberId: number
  serviceId: number
  /** Its invoice's details: those of the member's book, or a picture. Without either no invoice is wanted. */
  invoiceInfo?: InvoiceInfo
  fileUrl: string
}

export const memberOrders = resource<StoredOrder>([
  { id: 3, memberId: 102, serviceId: 9, orderNo: 'LHT202600003', orderStatus: 0, name: '塑料助剂会员', method: 1, serviceMonth: 1, numberOfType: 2, price: 1800, createTime: `${daysAgo(0)} 00:00:10`, payMethod: 2, contractStatus: 0, fileUrl: '' },
  { id: 2, memberId: 102, serviceId: 1, orderNo: 'LHT202600002', orderStatus: 1, name: '塑胶原料会员', method: 1, serviceMonth: 12, numberOfType: 1, price: 3600, createTime: `${daysAgo(135)} 09:26:41`, payMethod: 1, contractStatus: 1, invoiceInfo: invoices.find(1), fileUrl: '' },
  { id: 1, memberId: 102, serviceId: 6, orderNo: 'LHT202600001', orderStatus: 2, name: '改性新材料会员', method: 0, serviceMonth: 30, numberOfType: 0, price: 199, createTime: `${daysAgo(212)} 16:02:05`, payMethod: 2, contractStatus: 0, fileUrl: '' },
])

export const ownOrders = ({ me }: Asked) => memberOrders.rows.filter(({ memberId }) => memberId === me.id)

/** The asker's order with this id, or this number. */
export function ownOrder(asked: Asked, key: string) {
  const order = ownOrders(asked).find(({ id, orderNo }) => orderNo === key || id === Number(key))
  if (!order) throw new Refusal(500, '订单不存在')
  return order
}

/** The order is paid: the membership runs, and its contract is ready. */
export function settle(order: StoredOrder) {
  Object.assign(order, { orderStatus: 1, contractStatus: 1 })
}

const isInvoiced = ({ invoiceInfo, fileUrl }: StoredOrder) => invoiceInfo || fileUrl ? 1 : 0

gateway.post('/member/orderInfo/getList', asked => paged(ownOrders(asked).map((order): MemberOrder =>
  ({ ...order, invoice: isInvoiced(order), issueAnInvoice: 0 })), asked.body))

gateway.get('/portal/orderInfo/getDetailById/:id', (asked): MemberOrderDetail => {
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
