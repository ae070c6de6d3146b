import { gateway, type PageReply } from '@/core/request'

/** A membership that a member has ordered. */
export interface MemberOrder {
  id: number
  orderNo: string
  /** 0: to be paid, 1: paid, 2 and 4: cancelled. */
  orderStatus: number
  /** The service bought. */
  name: string
  /** 0: opened, else renewed. */
  method: number | string
  serviceMonth: number
  /** What `serviceMonth` counts: 0 days, 1 months, else years. */
  numberOfType: number
  price: number | string
  createTime: string
  /** 1: by bank transfer, else in the app. */
  payMethod: number
  /** 1: the contract can be read. */
  contractStatus: number
  /** 1: an invoice is wanted. */
  invoice: number
  /** 0: the invoice's details can be seen. */
  issueAnInvoice: number
}

/** One order names the marks of its invoice otherwise, and has the invoice's details. */
export interface MemberOrderDetail extends Omit<MemberOrder, 'invoice' | 'issueAnInvoice'> {
  field1: number
  field2: number
  iiType?: number
  title?: string
  number?: string
  bankAccount?: string
  depositBank?: string
  iiLinkman?: string
  iiPhone?: string
  iiProvice?: string
  iiCity?: string
  iiArea?: string
  iiAddrDetail?: string
}

export const getOrders = (currentPage: number, size: number) => gateway.post<PageReply<MemberOrder>>('/member/orderInfo/getList', { currentPage, size })
export const getOrder = (id: number | string) => gateway.get<MemberOrderDetail>(`/portal/orderInfo/getDetailById/${id}`)
