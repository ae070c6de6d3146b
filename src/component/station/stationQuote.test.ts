import { expect, it } from 'vitest'
import { blankQuote, firstChoices, formOf, quoteOf, type StationForm, type StationQuote } from './stationQuote'
import { type Station, type StationKind, validityChoices, yuanHint } from './stations'

const lists = {
  packings: [{ id: 5, name: '25KG/包' }, { id: 6, name: '750KG/包' }],
  materials: [{ id: 7, name: '纸袋', nameE: 'Paper bag' }, { id: 8, name: '编织袋', nameE: 'Woven bag' }],
  types: [{ id: 1, name: '黑色母粒' }, { id: 2, name: '白色母粒' }],
}
const filled = (station: Station, kind: StationKind, own: Partial<StationForm> = {}): StationForm =>
  ({ ...blankQuote(station, kind), ...firstChoices(lists), portId: 142, s_id: 6, s_name: '广东', contact_id: 9, ...own })

it.each([
  [115, 7.1, '≈816人民币'],
  ['12.5', '7.1', '≈88人民币'],
  [0.1, 7.1, ''],
  ['', 7.1, ''],
  [115, undefined, ''],
])('a price of %s dollars at a rate of %s reads "%s"', (price, rate, text) => expect(yuanHint(price, rate)).toBe(text))

it.each<[Station, StationKind, Partial<StationForm>, Partial<StationQuote>]>([
  ['vietnam', 0, { containerSize: 2, containerQuantity: 3, containerWeight: '26', quantity: 78 }, { standardContainers: 30, containerQuantity: 3, containerWeight: 26, quantity: 78, shipmentType: 1, deliveryTerms: 'CIF', periodOfValidity: 7 }],
  ['vietnam', 0, { priceInput: '1250.8', packingMaterial: '编织袋(Woven bag)' }, { price: 1250.8, packingMaterial: 'Woven bag', packingMaterialId: 8 }],
  ['vietnam', 4, { priceInput: '2.5', priceMeasureUnit: 1, typeName: '白色母粒' }, { price: 2.5, type: 2, linkmanId: 9, leaguerLinkmanId: 9, deliveryTerms: 'CIF', pigmentContent: null }],
  ['international', 0, { priceInput: '1250.8', validity: '14天', term: 'CIF' }, { price: 1250.8, periodOfValidity: 14, deliveryTerms: 5, portId: 142, packingMaterial: '纸袋' }],
  ['international', 3, { term: 'EXW', xh_id: 55 }, { deliveryTerms: 2, provinceId: 6, provinceName: '广东', modelId: -1, produced: 0 }],
  ['international', 1, { zz_id: 0, zz_name: '自产', xh_id: 55 }, { modelId: -1, produced: 0, deliveryTerms: 1 }],
  ['international', 1, { zz_id: 201, xh_id: 55 }, { modelId: 55, produced: 1 }],
])('%s, kind %i with %o sends %o', (station, kind, own, sent) => expect(quoteOf(station, filled(station, kind, own))).toMatchObject(sent))

it('sends only what belongs to a trade term or a kind', () => {
  expect(quoteOf('international', filled('international', 3, { term: 'EXW' }))).not.toHaveProperty('portId')
  expect(quoteOf('international', filled('international', 3))).not.toHaveProperty('provinceId')
  for (const kind of [1, 3] as const) {
    const sent = quoteOf('vietnam', filled('vietnam', kind))
    expect(sent).not.toHaveProperty('deliveryTerms')
    expect(sent).not.toHaveProperty('periodOfValidity')
  }
})

it.each<[Station, StationKind]>([['international', 0], ['international', 1], ['international', 4], ['vietnam', 0], ['vietnam', 1], ['vietnam', 4]])('a stored quote that is saved untouched stays as it was: %s, kind %i', (station, kind) => {
  const form = filled(station, kind, {
    id: 12, version: 3, pm_id: 31, zz_id: 201, zz_name: '禾田石化', xh_id: 77, xh_name: 'H100', priceInput: 1180, quantity: 52, containerWeight: 26, containerQuantity: 2,
    containerSize: 0, cert: 1, validity: '3天', pictures: ['a.png'], description: '说明', cltx: ['阻燃'], zt: ['PE'], physicalProperty: ['p.png'], pigmentContent: 30,
  })
  const stored = { ...quoteOf(station, form), packageStandard: '30KG/桶', packageStandardId: 99, packingMaterial: '铁桶', packingMaterialId: 98 }
  // As the server gives it back.
  const { auth, type, ...rest } = stored
  const read = { ...rest, auths: auth, ...station === 'vietnam' ? { typeName: form.typeName } : { type } }
  const opened = { ...filled(station, kind), contact_id: '' }
  expect(quoteOf(station, { ...opened, ...formOf(read, opened), id: 12 })).toEqual(stored)
})

it('takes up a stored quote whose lists came as texts', () => {
  const read = { id: 12, applicationAreas: '薄膜,管材', auths: '', compareInfo: '', productImages: '' } as unknown as StationQuote
  expect(formOf(read, blankQuote('vietnam', 1))).toMatchObject({ cply: ['薄膜', '管材'], displayCply: '薄膜,管材', auth: [], compareInfo: [], pictures: [] })
})

it('offers a fortnight unless the service has switched it off', () => {
  expect(validityChoices('true').at(-1)).toBe('14天')
  expect(validityChoices(undefined).at(-1)).toBe('14天')
  expect(validityChoices('false').at(-1)).toBe('7天')
})
