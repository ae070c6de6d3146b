import type { Check } from '@/component/form/fields'

/** THC by container size: 20 feet, 40 feet, 40 feet high. */
export const thcFees = ['820', '1200', '1200']

/** The values that the button 清空数据 restores. */
export const defaults = {
  priceInput: '',
  weightInput: '',
  VATrate: 13,
  TRrate: 13,
  trsFee: '0.8',
  truckFee: '',
  customsFee: '',
  thcFee: thcFees[0]!,
  portFee: '890',
  bookingFee: '220',
  documentFee: '500',
  manifestFee: '50',
  sealFee: '50',
  vgmFee: '10',
  equipFee: '30',
  terminalFee: '30',
  telexFee: '',
  otherFee: '',
  shippingFee: '',
  insuranceFee: '',
  insuranceRate: '',
}

export interface ExportCosts extends Record<keyof typeof defaults, string | number> {
  /** Yuan for a US dollar. */
  ExchangeRate: string
  /** Port charges: 0 in one sum, 1 item by item. */
  gzIndex: number
  /** Insurance: 0 an amount, 1 a rate. */
  insuranceIndex: number
}

/** Whole numbers: dollars and yuan a tonne, the fee in yuan a container. */
export interface ExportPrice { cifPriceUSD: number, cifPriceCNY: number, fobPriceCNY: number, totalTrsFee: number }

const itemFees = ['bookingFee', 'documentFee', 'manifestFee', 'sealFee', 'vgmFee', 'equipFee', 'terminalFee'] as const
const alwaysDue = ['truckFee', 'customsFee', 'thcFee', 'telexFee', 'otherFee'] as const

/** The least fee for a tax refund, in yuan a container. */
const leastRefundFee = 3000

/** An optional amount; 0 when it is empty. */
const amount = (value: string | number) => Number(value) || 0
/** A required number; NaN when it is empty. */
const given = (value: string | number) => String(value).trim() === '' ? Number.NaN : Number(value)
/** Drops the fraction, but first rounds faults like 3999.9999999 to 4000. */
const whole = (value: number) => Math.trunc(Number(value.toFixed(6)))

/** The checks that a price can be calculated. */
export function costsChecks(costs: ExportCosts): Check<ExportCosts>[] {
  const missing = (value: string | number) => !(given(value) >= 0)
  const incomplete = '请填写含税报价、每柜装运重量'
  return [
    [costs.priceInput === '', incomplete, 'priceInput'],
    [costs.weightInput === '', incomplete, 'weightInput'],
    [missing(costs.priceInput), '含税报价有误，请重新填写', 'priceInput'],
    [!(given(costs.weightInput) > 0), '每柜装运重量须大于0', 'weightInput'],
    [!(given(costs.ExchangeRate) > 0), '请填写汇率', 'ExchangeRate'],
    [missing(costs.VATrate), '请填写增值税率、退税率', 'VATrate'],
    [missing(costs.TRrate), '请填写增值税率、退税率', 'TRrate'],
    [given(costs.TRrate) > 0 && missing(costs.trsFee), '请填写退税服务费率', 'trsFee'],
    [costs.insuranceIndex === 1 && 1.1 * amount(costs.insuranceRate) >= 100, '保险费率有误，请重新填写', 'insuranceRate'],
  ]
}

/** Calculates the FOB and CIF price of a tonne from a domestic price with tax. */
export function exportPrice(costs: ExportCosts): ExportPrice {
  const price = given(costs.priceInput)
  const weight = given(costs.weightInput)
  const exchange = given(costs.ExchangeRate)
  const refundRate = given(costs.TRrate) / 100

  const refund = price / (1 + given(costs.VATrate) / 100) * refundRate
  const refundFee = refundRate === 0 ? leastRefundFee : Math.max(leastRefundFee, price * weight * given(costs.trsFee) / 100)
  const fees = [...alwaysDue, ...costs.gzIndex === 0 ? ['portFee'] as const : itemFees]
  const local = fees.reduce((sum, fee) => sum + amount(costs[fee]), 0)
  const freight = amount(costs.shippingFee) * exchange

  const fob = price - refund + (refundFee + local) / weight
  // A rate insures the goods at 110 % of their CIF value.
  const cif = costs.insuranceIndex === 0
    ? fob + (freight + amount(costs.insuranceFee) * exchange) / weight
    : (fob + freight / weight) / (1 - 1.1 * amount(costs.insuranceRate) / 100)

  return { cifPriceUSD: whole(cif / exchange), cifPriceCNY: whole(cif), fobPriceCNY: whole(fob), totalTrsFee: whole(refundFee) }
}
