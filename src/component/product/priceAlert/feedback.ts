import { firstError } from '@/utils/checkHelpers'
import type { PriceCheck } from './api'

/** An empty opinion on a reference price: `at` is the index in 偏高, 偏低, `range` holds the prices that the member finds right. */
export const noOpinion = () => ({ at: -1, range: ['', ''] as [string, string] })
type Opinion = ReturnType<typeof noOpinion>

export function feedbackFault({ at, range }: Opinion) {
  const [lowest, highest] = range.map(price => price.trim() ? Number(price) : NaN) as [number, number]
  return firstError([
    [at < 0, '请选择偏高或偏低'],
    [Number.isNaN(lowest + highest), '请填写价格区间'],
    [lowest > highest, '最低价格不能大于最高价格'],
  ])
}

/** Turns an opinion into the record to send, for the grade that was `checked`. */
export function feedbackOf({ at, range }: Opinion, checked: Partial<PriceCheck> = {}) {
  const { cityId, cityName, ifFupai, manufacturerId, manufacturerName, modelId, modelName, tradeName, tradeNameId } = checked
  const grade = { cityId, cityName, ifFupai, manufacturerId, manufacturerName, modelId, modelName, tradeName, tradeNameId }
  return { ...grade, priceStatus: String(at + 1), minPriceInclTax: Number(range[0]), maxPriceInclTax: Number(range[1]) }
}
