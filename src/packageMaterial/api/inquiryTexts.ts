import type { Wanted } from './inquiries'

const sizes: Record<string, string> = { 10: '20尺柜', 20: '40尺柜' }
export const amountText = ({ quantity, freightType, cupboardSize }: Wanted) =>
  String(freightType) === '0' ? `${quantity ?? '--'}公吨` : `${quantity ?? '--'}个柜 ${sizes[String(cupboardSize)] ?? '40尺高柜'}`

/** What kind of material is wanted; `other` for any that has no name. */
export const materialText = (type: unknown, other: string) => ['塑胶原料', '改性新材料', '塑料助剂'][type == null || type === '' ? -1 : Number(type)] ?? other

const paymentTerms: Record<string, string> = { 100: 'T/T', 200: 'L/C', 300: 'D/P' }
export const paymentText = (terms: unknown) => paymentTerms[String(terms)] ?? '其它'
