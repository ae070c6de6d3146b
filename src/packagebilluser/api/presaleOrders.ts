import { pathTo } from '@/core/path'
import { gateway, type PageReply } from '@/core/request'
import type { presaleStatus } from '../orderStatus'

/** An order of goods that are still at sea, sold by the container. */
export interface PresaleOrder {
  id: number
  orderNo: string
  /** One of `presaleStatus`. */
  status: number
  /** 1: the member is the supplier and sets the delivery time. Otherwise he is the buyer. */
  type: number
  tradeName: string
  manufacturerName: string
  modelName: string
  supplierName: string
  purchaseName: string
  /** For a tonne. */
  unitPrice: number | string
  /** 0 yuan with tax, 1 US dollars. */
  tradeType: number
  /** Containers. */
  amountPurchased: number | string
  /** Tonnes in each. */
  containerWeight: number | string
  totalMoney: number | string
  /** 1 a deposit is paid, 0 the buyer's earnest money stands for it. */
  deliveryGuarantee: number
  advancePaymentRatio: number | string
  earnestMoney: number | string
  balancePayment: number | string
  createTime: string
  packageStandard: string
  packagingMaterial: string
  containerSize: string
  port: string
  estimatedTimeOfDelivery: string
  /** The days between which the goods can be collected, once the supplier has said so. */
  startTimeOfDelivery: string | null
  endTimeOfDelivery: string | null
}

const root = '/member/presellOrderForm'

export const getPresaleOrders = (asked: object) => gateway.post<PageReply<PresaleOrder>>(`${root}/getList`, asked)
export const getPresaleOrder = (id: number | string) => gateway.get<PresaleOrder>(pathTo`${root}/getDetails/${id}`)
export const changePresaleOrder = (change: { id: number, status?: typeof presaleStatus.cancelled, startTimeOfDelivery?: string, endTimeOfDelivery?: string }) =>
  gateway.put<unknown>(`${root}/update`, change)
/** The address of the contract's document. */
export const getPresaleContract = (orderNo: string) => gateway.get<string>(pathTo`/portal/presellOrderForm/watchContract/${orderNo}`)
