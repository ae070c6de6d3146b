import type { ConsigneeAddress } from '@/component/form/addressBook'
import type { InvoiceInfo } from '@/component/form/invoiceBook'
import { newBaseUrl } from '@/core/endpointBases'
import { Failure } from '@/core/failure'
import { answer, type ApiReply, commonHeaders, refused, send } from '@/core/request'
import { fromWhere } from '@/platform/device'
import type { SpotListing } from '../api/spotMarket'
import { amountOf, firstPrice, tiersOf, typedQuantity, unitPrice } from '../detail/pricing'

/** 1 the buyer collects the goods, 2 they are delivered. */
export const shippingMethods = [{ name: '送货', code: 2 }, { name: '自提', code: 1 }] as const
/** 2: within seven days. */
export const payTypes = [{ name: '立即对公转账', code: 1 }, { name: '使用7天延期付款', code: 2 }] as const

/** The quantity and prices that the page of the listing has passed on. */
export interface Purchase { count: string, unitPrice: string, amount: string }

/** Sets the prices anew from the listing: those in the page's address may be forged. */
export function priced(listing: SpotListing, { count: asked, unitPrice: given }: Purchase): Purchase {
  const count = typedQuantity(asked)
  const isOwn = tiersOf(listing).some(({ finalPrice }) => Number(finalPrice) === Number(given))
  const price = unitPrice(listing, count, isOwn ? Number(given) : firstPrice(listing))
  return { count: String(count), unitPrice: String(price), amount: amountOf(price, count) }
}

export interface Choices {
  shippingMethod: number
  payType: number
  needInvoice: number
  address?: ConsigneeAddress
  /** The invoice is made out from these details, or else from a picture of them. */
  invoice?: InvoiceInfo
  fileUrl?: string
}

export const orderBody = (
  listing: SpotListing,
  { count, unitPrice, amount }: Purchase,
  { shippingMethod, payType, needInvoice, address, invoice, fileUrl }: Choices,
) => ({
  shippingMethod,
  caId: address?.id ?? '',
  linkman: address?.linkman ?? '',
  phone: address?.phone ?? '',
  provinceName: address?.provinceName ?? '',
  provinceId: address?.provinceId ?? '',
  cityName: address?.cityName ?? '',
  cityId: address?.cityId ?? '',
  areaName: address?.areaName ?? '',
  areaId: address?.areaId ?? '',
  addrDetail: address?.addrDetail ?? '',
  orderCount: count,
  price: unitPrice,
  totalPrice: amount,
  vellAddPrice: listing.vellAddPrice,
  soId: listing.id,
  pmId: listing.pmId,
  pmName: listing.pmName,
  zzId: listing.zzId,
  zzName: listing.zzName,
  xhId: listing.xhId,
  xhName: listing.xhName,
  packageStandard: listing.packageStandard,
  payType,
  needInvoice,
  fromWhere: fromWhere(),
  ...invoice && {
    iiId: invoice.id,
    iiLinkman: invoice.receiver,
    iiPhone: invoice.phone,
    iiProvice: invoice.provinceName,
    iiProviceId: invoice.provinceId,
    iicity: invoice.cityName,
    iicityId: invoice.cityId,
    iiArea: invoice.areaName,
    iiAreaId: invoice.areaId,
    iiAddrDetail: invoice.addrDetail,
    iiComAddress: invoice.comAddress,
    iiComPhone: invoice.comPhone,
  },
  ...fileUrl !== undefined && { fileUrl },
})
export type OrderBody = ReturnType<typeof orderBody>

/** Fails when the reply has no data: then there is no order, and the reply's text says why. */
export async function createOrder(order: OrderBody) {
  const reply = await send(`${newBaseUrl}/portal/smallOrderForm/createOrder`, order, 'POST', commonHeaders()) as ApiReply
  if (refused(answer('requestNew', reply, order)) || !reply.data) throw new Failure(reply.msg)
}
