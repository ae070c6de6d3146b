import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { gateway } from '@/core/request'
import { userId } from '@/core/session'
import { recordsOf } from '@/utils/records'

/** A time for which a membership can be bought, with its price. */
export interface ServicePriceOption {
  id: number
  price: number | string
  /** The unit of `numberTimeOfService`: 0 days, 1 months, else years. */
  numberOfType: number
  numberTimeOfService: number
  /** Its name. */
  remark?: string | null
}

/** Gives the options that have a price and a duration. */
export async function getOptions(serviceId: number | string) {
  const reply = await gateway.get<ServicePriceOption[]>(pathTo`/member/memberServicesType/getMemberServicesTypeList/${serviceId}`)
  return recordsOf<ServicePriceOption>(reply).filter(({ price, numberTimeOfService }) => price != null && numberTimeOfService)
}

/** A text of the service's help, in HTML. */
export interface Terms { title?: string | null, content?: string | null }
export const getTerms = (id: number) => gateway.get<Terms | null>(pathTo`/portal/helpContent/getHelpContentDetails/${id}`)
/** The text of the special offer that comes with an option; empty for none. */
export async function getSpecialOffer(option: number | string) {
  const reply = await gateway.get<unknown>(pathTo`/member/memberServices/getSpecialOffer/${option}`)
  return typeof reply === 'string' ? reply : ''
}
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
export async function createOrder(order: NewOrder) {
  const created = await gateway.post<{ id: number, orderNo: string } | null>('/member/orderInfo/createOrder', { ...order, orderFrom: 4 })
  if (!created?.orderNo) throw new Failure('提交失败，请稍后再试！')
  return created
}
