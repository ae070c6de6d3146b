import { expect, it } from 'vitest'
import type { PresaleOffer } from '@/component/trade/presale'
import { firstError } from '@/utils/checkHelpers'
import { blank, checks, fromRecord, type OfferForm, toRecord } from './offer'

const stored: PresaleOffer = {
  id: 7, tradeNameId: 30, tradeName: 'PP', manufacturerId: 201, manufacturerName: '岚海石化', modelId: 32010, modelName: 'T30% #&',
  packageStandard: '1000KG/包', packagingMaterial: '编织袋', containerSize: '20尺', containerWeight: 26.4, countersQuantity: 3, restrictionQuantity: 0,
  quotePrice: 1020, tradeType: 1, tradeClause: 'CFR', deliveryGuarantee: 0, advancePaymentRatio: '', port: '香港港', etimatedDateOfArrival: '2026-08-01',
  estimatedTimeOfDelivery: '2026-08', estimatedTimeOfDeliveryType: '中旬（最迟不超过20号24点）', deadline: '2026-07-01',
}
const form = (own: Partial<OfferForm> = {}): OfferForm => ({ ...blank(), tradeType: 1, ...fromRecord(stored), ...own })

it('a stored offer goes back as it came, with the exact quantity', () => {
  expect(toRecord(form())).toEqual({ ...stored, supplyQuantity: 79.2 })
})

it('a new offer on the mainland has neither an id nor a trade clause', () => {
  expect(Object.keys(toRecord({ ...form(), id: '', tradeType: 0 }))).not.toEqual(expect.arrayContaining([expect.stringMatching(/^(id|tradeClause)$/)]))
})

it.each<[string, Partial<OfferForm>]>([
  ['', {}],
  ['请输入预付款比例！', { security: 0 }],
  ['请选择时间范围！', fromRecord({ ...stored, estimatedTimeOfDeliveryType: '请选择' })],
])('says "%s" where the form has %o', (text, own) => {
  expect(firstError(checks(form(own)))).toBe(text)
})
