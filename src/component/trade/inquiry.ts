import { measured } from '@/utils/records'

type Figure = number | string | null

/** How much a buyer overseas wants: by weight where `freightType` is 0, otherwise in containers. */
export interface Wanted {
  quantity: Figure
  freightType: Figure
  /** Feet, 10 standing for 20 and 20 for 40. */
  cupboardSize?: Figure
}

const containers: Record<string, string> = { 10: '20尺柜', 20: '40尺柜' }
export const amountText = ({ freightType, quantity, cupboardSize }: Wanted) =>
  measured(quantity, String(freightType) === '0' ? '公吨' : `个柜 ${containers[String(cupboardSize)] ?? '40尺高柜'}`, '--')
