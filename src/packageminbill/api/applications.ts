import { gateway } from '@/core/request'
import { userId } from '@/core/session'

/** The price and quantity that a buyer proposes for a listing. */
export interface CounterOffer {
  soId: string
  /** Kilograms. */
  count: string
  /** Yuan a kilogram, with tax. */
  price: string
  linkman: string
  company: string
  phone: string
}

export const sendCounterOffer = (offer: CounterOffer) => gateway.post<unknown>('/portal/smallOrderCountBid/add/1', { ...offer, from: '2' })

export interface SupplierApplication { linkman: string, name: string, tel: string }

/** Gives 1 when it was taken. */
export const applyAsSupplier = (application: SupplierApplication) =>
  gateway.post<unknown>('/portal/leaguerBjph/add', { ...application, field1: 131, content: '申请成为【原料现货小单供应商】', userid: userId() })
