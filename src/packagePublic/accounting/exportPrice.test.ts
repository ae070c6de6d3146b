import { describe, expect, it } from 'vitest'
import { firstError } from '@/utils/checkHelpers'
import { costsChecks, defaults, type ExportCosts, exportPrice } from './exportPrice'

const costs = (own: Partial<ExportCosts> = {}): ExportCosts =>
  ({ ...defaults, priceInput: '10000', weightInput: '25', ExchangeRate: '7', gzIndex: 0, insuranceIndex: 0, ...own })

describe('the export price', () => {
  it.each<[string, Partial<ExportCosts>, Partial<ReturnType<typeof exportPrice>>]>([
    ['carries the least fee for the tax refund', {}, { cifPriceUSD: 1291, cifPriceCNY: 9037, fobPriceCNY: 9037, totalTrsFee: 3000 }],
    // 20000 − 2300.88 + 4000 / 25 + 1710 / 25
    ['carries a higher fee in full', { priceInput: '20000' }, { fobPriceCNY: 17927, totalTrsFee: 4000 }],
    // 10000 + 3000 / 25 + 1710 / 25
    ['has no refund at rate 0, and the least fee whatever its rate', { TRrate: 0, trsFee: '5' }, { fobPriceCNY: 10188, totalTrsFee: 3000 }],
    // Port charges 890 become 220 + 500 + 50 + 50 + 10 + 30 + 30; telex and others count both ways.
    ['adds port charges item by item', { gzIndex: 1, telexFee: '1000', otherFee: '2500' }, { fobPriceCNY: 9177 }],
    // (1000 + 250) × 7 / 25 = 350 above FOB
    ['adds freight and insurance in dollars', { shippingFee: '1000', insuranceFee: '250' }, { fobPriceCNY: 9037, cifPriceCNY: 9387 }],
    // (9037.96 + 280) / (1 − 1.1 × 0.01)
    ['insures 110 % of the CIF value by a rate', { shippingFee: '1000', insuranceIndex: 1, insuranceRate: '1' }, { cifPriceCNY: 9421 }],
    ['leaves out the amounts of the other kind and what is no number', { insuranceIndex: 1, insuranceFee: '99999', truckFee: '.' }, { cifPriceCNY: 9037 }],
  ])('%s', (_, own, price) => {
    expect(exportPrice(costs(own))).toMatchObject(price)
  })
})

it.each<[string, Partial<ExportCosts>]>([
  ['', {}],
  ['', { TRrate: 0, trsFee: '' }],
  ['请填写含税报价、每柜装运重量', { weightInput: '' }],
  ['每柜装运重量须大于0', { weightInput: '0' }],
  ['请填写汇率', { ExchangeRate: '' }],
  ['请填写退税服务费率', { trsFee: '' }],
])('says "%s" where the costs are %o', (text, own) => {
  expect(firstError(costsChecks(costs(own)))).toBe(text)
})
