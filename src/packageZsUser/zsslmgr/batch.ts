import { firstError } from '@/utils/checkHelpers'
import type { Offer } from '../api/offers'

const isEmpty = (figure: unknown) => String(figure ?? '').trim() === ''
const isNumber = (figure: unknown) => !isEmpty(figure) && Number.isFinite(Number(figure))

/** Tells why the chosen offers can't be saved, with the row of the first one at fault; empty when they can. */
export function faultOf(chosen: readonly Offer[], list: readonly { id: Offer['id'] }[]) {
  for (const { id, sl, price, trial } of chosen) {
    const fault = firstError([
      [!isNumber(sl), '供应量不能为空'],
      [isEmpty(price), '价格不能为空'],
      [!(Number(price) > 0), '价格必须大于0'],
      [!isNumber(trial), '数量不能为空'],
    ])
    if (fault) return `第${list.findIndex(offer => offer.id === id) + 1}行,${fault}`
  }
  return ''
}
