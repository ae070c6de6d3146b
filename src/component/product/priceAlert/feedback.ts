import { firstError } from '@/utils/checkHelpers'
import type { PriceCheck } from './api'

/** What a member thinks of a reference price: the position in 偏高, 偏低, and the range that he finds right. */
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

/** It concerns the grade that was checked last. */
export function feedbackOf({ at, range }: Opinion, checked: Partial<PriceCheck> = {}) {
  const { cityId, cityName, ifFupai, manufacturerId, manufacturerName, modelId, modelName, tradeName, tradeNameId } = checked
  const grade = { cityId, cityName, ifFupai, manufacturerId, manufacturerName, modelId, modelName, tradeName, tradeNameId }
  return { ...grade, priceStatus: String(at + 1), minPriceInclTax: Number(range[0]), maxPriceInclTax: Number(range[1]) }
}
