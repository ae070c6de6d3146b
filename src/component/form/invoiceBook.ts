import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { gateway, memberForm, type PageReply } from '@/core/request'
import { userId } from '@/core/session'

/** The details for an invoice, and the address to which its paper is sent. */
export interface InvoiceInfo {
  id: number
  /** 1: a special VAT invoice, which also names the company's address, telephone and bank. */
  type: 1 | 2
  title: string
  /** The taxpayer's number. */
  number: string
  comAddress: string
  comPhone: string
  depositBank: string
  bankAccount: string
  receiver: string
  phone: string
  provinceId: number | string
  provinceName: string
  cityId: number | string
  cityName: string
  areaId: number | string
  areaName: string
  addrDetail: string
  isDefault: 0 | 1
}

export const invoiceKinds = ['增值税专用发票', '普通发票'] as const
export const invoiceKind = (type: unknown) => invoiceKinds[Number(type) === 1 ? 0 : 1]

const root = '/portal/invoiceInfo'

/** The first 20 invoice details of the member. */
export const getInvoices = () => gateway.post<PageReply<InvoiceInfo>>(`${root}/getList`, { currentPage: 1, size: 20, userid: userId() })

/** The invoice details that the member has marked as his default, in a list. */
export const getDefaultInvoices = () =>
  gateway.post<PageReply<InvoiceInfo>>(`${root}/getList`, { currentPage: 1, size: 20, isDefault: 1, userId: userId() }, memberForm())

export const getInvoice = (id: number | string) => gateway.get<InvoiceInfo>(pathTo`${root}/${id}`)
/** Like `getInvoice`, for the form that changes the details. */
export const getOwnInvoice = (id: number | string) => gateway.get<InvoiceInfo>(pathTo`/member/invoiceInfo/${id}`)

export async function deleteInvoice(id: number) {
  if (Number(await gateway.delete(pathTo`${root}/${id}`, {}, memberForm())) !== 1) throw new Failure('删除失败，请稍后再试！')
}

/** Saves invoice details, without an `id` as new ones; gives the id. */
export async function saveInvoice(invoice: Omit<InvoiceInfo, 'id'>, id: number | string) {
  const body = { ...invoice, userId: userId() }
  const reply = id ? await gateway.put(`${root}/updateById`, { ...body, id }) : await gateway.post(`${root}/add`, body)
  if (!reply && reply !== 0) throw new Failure('保存失败，请稍后再试！')
  return id || reply as number
}

/** Sets the details for the invoice of a membership order. */
export const bindInvoice = (orderId: number | string, invoiceId: number | string) => gateway.put(pathTo`/portal/orderInfo/updateInvoice/${orderId}/${invoiceId}`)
