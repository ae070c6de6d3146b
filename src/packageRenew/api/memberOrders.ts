import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { gateway, type PageReply, send } from '@/core/request'
import { settings } from '@/core/settings'

export interface MemberOrder {
  id: number
  orderNo: string
  /** One of `memberOrderStatus`. */
  orderStatus: number
  /** The service bought. */
  name: string
  /** 0: opened, else renewed. */
  method: number | string
  serviceMonth: number
  /** The unit of `serviceMonth`: 0 days, 1 months, else years. */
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

  /** Only a single order has these: the details of its invoice. */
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

/** A single order as the server sends it: `invoice` and `issueAnInvoice` have other names there. */
export interface OrderReply extends Omit<MemberOrder, 'invoice' | 'issueAnInvoice'> { field1: number, field2: number }

export const getOrders = (currentPage: number, size: number) => gateway.post<PageReply<MemberOrder>>('/member/orderInfo/getList', { currentPage, size })

export async function getOrder(id: number | string): Promise<MemberOrder> {
  const { field1, field2, ...order } = await gateway.get<OrderReply>(pathTo`/portal/orderInfo/getDetailById/${id}`)
  return { ...order, invoice: field1, issueAnInvoice: field2 }
}

export async function cancelOrder(id: number) {
  if (!await gateway.put(pathTo`/portal/orderInfo/cancelOrder/${id}`)) throw new Failure('取消失败，请稍后再试！')
}
export async function askForPaperContract(id: number) {
  if (!await gateway.post(pathTo`/portal/orderInfo/applyContractPaper/${id}`)) throw new Failure('申请失败，请稍后再试！')
}

/** A picture of the invoice's details, or the id of those in the member's book. */
export const getOrderInvoice = (orderNo: string) => gateway.get<{ fileUrl?: string, invoiceId?: number }>(pathTo`/member/orderInfo/getOrderInvoice/${orderNo}`)

/** Sends a code to the member's account manager; the contract opens with it. */
export const sendContractCode = (managerPhone: string) => gateway.get(pathTo`/portal/orderInfo/sendSignContractMsg/${managerPhone}`)
export const getContract = (orderNo: string, code: string) => gateway.get<{ contractUrl: string }>(pathTo`/member/orderInfo/getContractParam/${orderNo}/${code}`)

export interface ContractParam { party: { name: string }[], startDate: string, endDate: string }
export const getContractParam = async (code: string) => JSON.parse(await gateway.get<string>(pathTo`/portal/orderInfo/getContractParam/${code}`)) as ContractParam

/** The text of the membership agreement, with blanks for names and dates. */
export async function getContractTemplate() {
  const text = await send(settings.membershipContractUrl, undefined, 'GET', {})
  if (typeof text !== 'string' || !text) throw new Failure('合同加载失败')
  return text
}
