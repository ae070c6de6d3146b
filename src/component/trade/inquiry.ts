import { measured } from '@/utils/records'
import { containerName } from '../product/containers'

type Figure = number | string | null

/** The quantity that a buyer overseas wants: in tonnes if `freightType` is 0, otherwise in containers. */
export interface Wanted {
  quantity: Figure
  freightType: Figure
  /** One of `containerCodes`. */
  cupboardSize?: Figure
}

export const amountText = ({ freightType, quantity, cupboardSize }: Wanted) =>
  measured(quantity, String(freightType) === '0' ? '公吨' : `个柜 ${containerName(cupboardSize)}`, '--')
