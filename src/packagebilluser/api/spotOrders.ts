import { newBaseUrl } from '@/core/endpointBases'
import { Failure } from '@/core/failure'
import { pathTo } from '@/core/path'
import { answer, type ApiReply, gateway, memberForm, type PageReply, send } from '@/core/request'

/** An order from stock, sold by the kilogram. */
export interface SpotOrder {
  id: number
  orderNo: string
  /** One of `spotStatus`. */
  status: number
  pmName: string
  zzName: string
  xhName: string
  /** Yuan a kilogram. */
  price: number | string
  /** The platform's surcharge a kilogram. */
  vellAddPrice: number | string
  /** Kilograms. */
  orderCount: number | string
  /** The price of the goods. Lists have it in `orderPrice`, details only in `totalPrice`. */
  orderPrice?: number | string
  totalPrice: number | string
  /** 0 until the supplier has named it. */
  freight: number | string
  /** 1 the buyer collects the goods, 2 they are delivered. */
  shippingMethod: number
  /** 2: within seven days. */
  payType: number
  /** 2: none. */
  needInvoice: number
  /** The id of the invoice details; 0 for none. */
  iiId: number
  provinceId: number | string
  provinceName: string
  cityId: number | string
  cityName: string
  areaId: number | string
  areaName: string
  addrDetail: string
  linkman: string
  phone: string
  ifDefault: number
  pic: string
  createTime: string
  packageStandard: string
  showDeliveryPlace: string
  hasCoa: number
}

const root = '/portal/smallOrderForm'

export const getSpotOrders = (asked: object) => gateway.post<PageReply<SpotOrder>>(`${root}/getList`, asked)
export const getSpotOrder = (id: number | string) => gateway.get<SpotOrder>(pathTo`${root}/${id}`)
export const cancelSpotOrder = (id: number) => gateway.put<unknown>(pathTo`${root}/cancelOrder/${id}`)

/** Changes the delivery address of an order to another one of the member's book. */
export async function changeAddress(id: string, caId: string) {
  const reply = await send(newBaseUrl + pathTo`${root}/${id}`, { caId }, 'PUT', memberForm()) as ApiReply
  if (Number(answer('requestNew', reply)) !== 1) throw new Failure(reply.msg)
}
