import { expect, it, vi } from 'vitest'
import { firstError } from '@/utils/checkHelpers'
import { formatTime } from '@/utils/dates'
import { installFakeUni } from '../../../test/fakeUni'
import type { OwnQuote } from '../api/ownQuotes'
import { blank, checks, fromRecord, type HongKongQuote, sections, toRecord } from './hongKongQuote'

const form = (own: Partial<HongKongQuote> = {}): HongKongQuote => ({ ...blank(), pm_id: 30, pm_name: 'PP', zz_id: 201, zz_name: '岚海石化', xh_id: 32010, xh_name: 'T303GP', price: '920', ...own })

const stored: OwnQuote = {
  id: 3, tradeNameId: 30, tradeName: 'PP', manufacturerId: 201, manufacturerName: '岚海石化', modelId: 32010, modelName: 'T303GP',
  ifFupai: 1, price: 920, quantity: 51, minimumTradingVolume: 5, ptype: 1, cert: 0, packageStandard: '1250KG/吨袋', packingMaterial: '木箱', leaguerLinkmanId: 7,
  shipmentType: 1, standardContainers: 10, containerQuantity: 2, containerWeight: 25.5, periodOfValidity: '2026-07-01', tailStorehouseDate: '2026-06-20',
  placeOfDeliveryId: 9, placeOfDeliveryName: '元朗', dateOfArrival: '2026-08-01', demurrageFreeTime: 10, thc: 1, dicker: 1, sincerityGoldCounterOffer: 0, settlementOfDifference: 0,
}
it.each([10, '10', '10天'])('a stored futures quote with %j free days goes back as it came, whatever the lists offer', (demurrageFreeTime) => {
  const read: HongKongQuote = { ...blank(), market: 3, ...fromRecord({ ...stored, demurrageFreeTime }) }
  const { tradeName, manufacturerName, modelName, ...kept } = stored
  expect(toRecord(read)).toEqual({ ...kept, demurrageFreeTime: '10天', type: 1, bankRegulation: 0, offlineSettlement: 1 })
  expect(firstError(checks(read))).toBe('')
})

it.each([null, ''])('names a place by its id when the server gives %j as its name', (name) => {
  expect(fromRecord({ ...stored, placeOfDeliveryId: 2, placeOfDeliveryName: name as never }).placeOfDeliveryName).toBe('九龙')
})

it.each<[string, Partial<HongKongQuote>]>([
  ['', {}],
  ['请选择品名', { pm_name: '' }],
  ['价格不得低于500元,不超过10000000元', { price: '499' }],
  ['', { price: '500' }],
  ['有效期不得超过最迟到港日期', { market: 3 }],
])('says "%s" where the form has %o', (text, own) => {
  expect(firstError(checks(form(own)))).toBe(text)
})

it('refuses days that cannot be', () => {
  const fake = installFakeUni()
  const set = (key: string, value: string, form: HongKongQuote) => sections.flatMap(({ fields }) => fields).find(field => field.key === key)!.set!(value, form)
  const inDays = (days: number) => formatTime(new Date(Date.now() + days * 86_400_000))
  const quote = form({ market: 3, periodOfValidity: '2026-07-01', dateOfArrival: '2026-07-05' })
  set('tailStorehouseDate', inDays(21), quote)
  set('tailStorehouseDate', inDays(22), quote)
  set('dateOfArrival', '2026-07-01', quote)
  set('periodOfValidity', '2026-07-05', quote)
  expect(fake.toasts()).toEqual(['尾仓期必须在21天内', '最迟到港日期需在有效期之后', '有效期不得超过最迟到港日期'])
  expect(quote).toMatchObject({ tailStorehouseDate: inDays(21), periodOfValidity: '2026-07-01', dateOfArrival: '2026-07-05' })
  vi.unstubAllGlobals()
})
