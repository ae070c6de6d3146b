import type { SyncCenterInfo } from '../src/packageVietnam/api/quoteImport'
import { fixed, product, sum } from '../src/utils/decimals'

/** The rate in China. */
const valueAddedTax = 0.13

/**
 * Converts a price in yuan into whole dollars a tonne at a port in Vietnam.
 * If the price includes tax, the supplier gets part of it back. A container's fees are spread over its tonnes.
 */
export function vietnamPrice(price: number, withTax: boolean, rule: SyncCenterInfo) {
  const [rate, weight] = [Number(rule.exchangeRate), Number(rule.containerWeight)]
  const refund = withTax ? product(price, rule.taxRefund ?? 0) / (1 + valueAddedTax) : 0
  const fees = sum(rule.towingFee ?? 0, rule.customsClearanceFee ?? 0, rule.portSundryFee ?? 0, rule.otherFee ?? 0)
  return Number(fixed((price - refund + fees / weight) / rate + Number(rule.oceanFreight ?? 0) / weight, 0))
}
