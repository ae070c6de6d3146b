import type { Wanted } from '@/component/trade/inquiry'
import { Failure } from '@/core/failure'
import { gateway, type PageReply } from '@/core/request'

type Figure = number | string

export interface Inquiry extends Wanted {
  id: Figure
  source: Figure
  productName: string
  destinationCountry: string
  destinationPort: string
  applicationArea?: string | null
  materialType: Figure
  shippingMethodName?: string | null
  tradeTermsName?: string | null
  paymentTermsName?: string | null
  /** When it was published. */
  updateTime: string
  /** The time on the server. */
  currentDate: string
  hit: Figure
  supplierQuantity: Figure
}

export interface Option { id: Figure, name: string }
export interface InquiryOptions { materialTypes: Option[], tradeTerms: Option[], paymentTerms: Option[], destinationCountries: string[] }

/** 0 and an empty text stand for no choice. */
export interface InquiryQuestion {
  keyword: string
  materialType: Figure
  tradeTerms: Figure
  paymentTerms: Figure
  destinationCountry: string
  startTime: string
  endTime: string
}

export interface InquiryDetail extends Wanted {
  productName?: string | null
  materialType: Figure
  applicationArea?: string | null
  purchaseFrequency?: string | null
  unitPrice?: Figure | null
  productRequire?: string | null
  /** May have HTML entities in it, like &nbsp;. */
  productDesc?: string | null
  inquiryAttachment?: string[] | null
  shippingMethodName?: string | null
  destinationCountry?: string | null
  destinationPort?: string | null
  termName?: string | null
  paymentTerms: Figure
  companyNameV?: string | null
  /** In Chinese. */
  companyName?: string | null
  whatsApp?: string | null
  email?: string | null
  telephone?: string | null
  /** 1: the contact is open to this member. */
  permission: Figure
  /** Free views that are left this month. */
  free: Figure
}

/** Identifies an inquiry: its id and its source, both from the page's address. */
export interface InquiryKey { id: string, source: string }

const root = '/portal/internation/inquiry'

export const getInquiries = (question: InquiryQuestion, currentPage: number, size: number) =>
  gateway.post<PageReply<Inquiry>>(`${root}/m/getInquiryPricePageM`, { ...question, source: 0, currentPage, size })
export const getInquiryOptions = () => gateway.get<Partial<InquiryOptions> | null>(`${root}/m/getFilterParamsM`)
export const getInquiry = ({ id, source }: InquiryKey) => gateway.get<InquiryDetail>(`${root}/m/getInquiryDetailM`, { id, source })

/** Opens the contact with a free view, or gives the number of the order to pay for it. */
export const orderContact = ({ id, source }: InquiryKey) =>
  gateway.post<{ free?: boolean, orderNo?: string } | null>(`${root}/createOrder`, { id, source, orderFrom: 4 })
export const getContactPrice = () => gateway.get<Figure | null>(`${root}/getPrice`)

interface SupplyIntention { price: string, deliveryDate: string }
export async function sendSupplyIntention({ id, source }: InquiryKey, { price, deliveryDate }: SupplyIntention) {
  if (!await gateway.post<unknown>(`${root}/m/pushInquiryInfo`, { id, source, price, deliveryDate })) throw new Failure('提交失败')
}
