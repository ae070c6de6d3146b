import { gateway } from '@/core/request'
import { userId } from '@/core/session'

/** A membership for a time, at a price. */
export interface ServicePriceOption {
  id: number
  price: number | string
  /** What `numberTimeOfService` counts: 0 days, 1 months, else years. */
  numberOfType: number
  numberTimeOfService: number
  /** What it is called. */
  remark?: string | null
}

export const getOptions = (serviceId: number | string) => gateway.get<ServicePriceOption[]>(`/member/memberServicesType/getMemberServicesTypeList/${serviceId}`)

/** A text of the service's help, in HTML. */
export const getTerms = (id: number) => gateway.get<{ title?: string | null, content?: string | null } | null>(`/portal/helpContent/getHelpContentDetails/${id}`)
/** What a member gets on top with an option. */
export const getSpecialOffer = (option: number | string) => gateway.get<string | null>(`/member/memberServices/getSpecialOffer/${option}`)
/** Records that the member has accepted the terms. */
export const recordConsent = () =>
  gateway.post('/portal/protocolClickStatictis/add', { comFrom: 4, leaguerId: userId(), typeCode: 100118, typeName: '诚意金交易会员' })

export const payMethods = { transfer: 1, wechat: 2 } as const
export type PayMethod = typeof payMethods[keyof typeof payMethods]

export interface NewOrder {
  /** "0": opens a membership, else renews one. */
  method: string
  serviceId: string
  /** 1: an invoice is wanted. */
  invoice: number
  payMethod: PayMethod
  serviceTypeId: number
  /** The details for the invoice, or a picture of them. */
  invoiceId?: number | ''
  fileUrl?: string
}
export const createOrder = (order: NewOrder) => gateway.post<{ id: number, orderNo: string }>('/member/orderInfo/createOrder', { ...order, orderFrom: 4 })
