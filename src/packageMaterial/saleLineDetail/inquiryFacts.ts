import { type Fact, said } from '@/component/product/facts'
import { amountText } from '@/component/trade/inquiry'
import { callNumber } from '@/platform/phone'
import { copyInfo } from '@/utils/commonUtils'
import { plainText } from '@/utils/htmlSigns'
import type { InquiryDetail } from '../api/inquiries'
import { materialText, paymentText } from '../api/inquiryTexts'

/** The lines on the wanted product. With source "1", the international station, the price is in dollars. */
export const productFacts = (inquiry: InquiryDetail, source: string): Fact[] => [
  ...said('产品名称', inquiry.productName),
  { label: '材料类型', text: materialText(inquiry.materialType, '其它') },
  ...said('产品应用', inquiry.applicationArea),
  { label: '采购数量', text: amountText(inquiry) },
  ...said('采购频率', inquiry.purchaseFrequency),
  ...said('目标单价', Number(inquiry.unitPrice) ? inquiry.unitPrice : '', source === '1' ? '美元' : '越南盾/公吨'),
  ...said('产品要求', inquiry.productRequire),
  ...said('详细要求', plainText(String(inquiry.productDesc ?? ''))),
]

export const termFacts = (inquiry: InquiryDetail): Fact[] => [
  ...said('运输方式', inquiry.shippingMethodName),
  ...said('目的国', inquiry.destinationCountry),
  ...said('目的港', inquiry.destinationPort),
  ...said('贸易条款', inquiry.termName),
  { label: '支付条款', text: paymentText(inquiry.paymentTerms) },
]

export const companyFacts = ({ companyNameV, companyName }: InquiryDetail): Fact[] =>
  [...said('公司名称', companyNameV), ...said('公司中文名称', companyName)]

export const isUnlocked = ({ permission }: InquiryDetail) => Number(permission) === 1

/** Until the contact is unlocked, the service hides parts of it behind stars. */
export function contactFacts(inquiry: InquiryDetail): Fact[] {
  const copied = (label: string, text?: string | null) => said(label, text)
    .map(fact => isUnlocked(inquiry) ? { ...fact, copy: () => copyInfo(fact.text!) } : fact)
  const { whatsApp, email, telephone } = inquiry
  return [
    ...copied('WhatsApp', whatsApp),
    ...copied('电子邮箱', email),
    ...said('联系电话', telephone).map(fact => fact.text!.includes('*') ? fact : { ...fact, open: () => callNumber(fact.text!) }),
  ]
}
