import { beforeEach, describe, expect, it, vi } from 'vitest'
import { firstError } from '@/utils/checkHelpers'
import { getNowDate } from '@/utils/dates'
import { installFakeUni } from '../../../test/fakeUni'
import type { OwnQuote } from '../api/ownQuotes'
import { blank, checks, following, fromRecord, type MainlandQuote, sections, toRecord } from './mainlandQuote'

const grade = { pm_id: 30, pm_name: 'PP', zz_id: 201, zz_name: '岚海石化', xh_id: 32010, xh_name: 'T303GP' }
const place = { s_id: 1, s_name: '江苏省', city_id: 2, city_name: '苏州市', area_id: 3, area_name: '虎丘区' }
const form = (own: Partial<MainlandQuote> = {}): MainlandQuote => ({ ...blank(), ...grade, ...place, contact_id: 7, price: '7400', quantity: '5', ...own })

it('a quick quote takes the usual values for all that it does not ask', () => {
  expect(toRecord(form({ publishMode: 'quick' }))).toEqual({
    type: 1, yesterdayPrice: 0, tradeNameId: 30, manufacturerId: 201, modelId: 32010, ifFupai: 0, packageStandard: '25KG/包', packingMaterial: '纸袋',
    provinceId: 1, provinceName: '江苏省', cityId: 2, cityName: '苏州市', areaId: 3, areaName: '虎丘区', vellWarehouse: 0, wares: [], selfDelivery: 0,
    cert: 0, shipmentType: 0, quantity: '5', price: '7400', ptype: 1, bankRegulation: 1, leaguerLinkmanId: 7, periodOfValidity: 7,
  })
})

it.each<[string, Partial<MainlandQuote>, object]>([
  ['containers come with a certificate and weigh whole tonnes', { shipmentType: 1, containerWeight: '25.5', containerQuantity: 3, quantity: 76.5 }, { cert: 1, containerWeight: 25, quantity: 76.5 }],
  ['a forward quote', { market: 1 }, { periodOfValidity: getNowDate(), deliveryTime: getNowDate(), advancePayment: 5 }],
  ['other papers', { ptype: 2 }, { ptype: 2, bankRegulation: undefined }],
])('%s', (_, own, record) => {
  const { bankRegulation, ...rest } = toRecord(form(own))
  expect({ ...rest, bankRegulation }).toMatchObject(record)
})

describe('a stored quote', () => {
  const stored: OwnQuote = {
    id: 9, tradeNameId: 30, tradeName: 'PP', manufacturerId: 201, manufacturerName: '岚海石化', modelId: 32010, modelName: 'T303GP',
    ifFupai: 1, price: 7400, quantity: 76.5, ptype: 2, cert: 1, packageStandard: '1250KG/吨袋', packingMaterial: '木箱', leaguerLinkmanId: 7,
    shipmentType: 1, standardContainers: 20, containerQuantity: 3, containerWeight: 25, minimumTradingVolume: null, periodOfValidity: 30,
    provinceId: 1, provinceName: '江苏省', cityId: 2, cityName: '苏州市', areaId: 3, areaName: '虎丘区', vellWarehouse: 1, wares: [{ wareId: 20, warechildIds: [201] }], selfDelivery: 1,
  }
  const { minimumTradingVolume: _, tradeName, manufacturerName, modelName, ...kept } = stored
  it.each<[0 | 1, Partial<OwnQuote>]>([
    [0, {}],
    [1, { periodOfValidity: '2026-07-01', deliveryTime: '2026-08-01', advancePayment: 12 }],
  ])('of market %i goes back as it came, whatever the lists offer', (market, own) => {
    const read = { ...blank(), market, ...fromRecord({ ...stored, ...own }, market) }
    expect(toRecord(read)).toEqual({ ...kept, ...own, type: 1, yesterdayPrice: 0 })
    expect(firstError(checks(read))).toBe('')
  })
})

it.each<[string, Partial<MainlandQuote>]>([
  ['', {}],
  ['请选择品名', { pm_name: '' }],
  ['请选择牌号', { pm_name: '', publishMode: 'quick' }],
  ['请选择制造商', { zz_name: '', city_id: '' }],
  ['请选择型号', { xh_name: '' }],
  ['请选择交货地', { city_id: '', quantity: '' }],
  ['请选择仓库地址', { vellWarehouse: 1 }],
  ['', { vellWarehouse: 1, wares: [{ wareId: 20, warechildIds: [201] }] }],
  ['供应单价不能为空', { price: '', contact_id: '' }],
  ['价格不得低于3000元,不超过10000000元', { price: '2999.99' }],
  ['价格不得低于3000元,不超过10000000元', { price: '.' }],
  ['', { price: '10000000' }],
  ['请选择联系人', { contact_id: '' }],
])('says "%s" where the form has %o', (text, own) => {
  expect(firstError(checks(form(own)))).toBe(text)
})

describe('the days of a forward quote', () => {
  const set = (key: string, day: string, form: MainlandQuote) => sections.flatMap(({ fields }) => fields).find(field => field.key === key)!.set!(day, form)
  beforeEach(() => void vi.unstubAllGlobals())
  it('keep their order', () => {
    const fake = installFakeUni()
    const quote = form({ market: 1, lastDay: '2026-07-01', deliveryTime: '2026-07-05' })
    set('deliveryTime', '2026-07-01', quote)
    set('lastDay', '2026-07-05', quote)
    expect(fake.toasts()).toEqual(['交货日期需在有效期之后', '有效期不得超过交货日期'])
    set('lastDay', '2026-07-04', quote)
    expect(quote).toMatchObject({ lastDay: '2026-07-04', deliveryTime: '2026-07-05' })
  })
})

it('the next quote keeps market, place and contact, and nothing of the goods', () => {
  const next = following(form({ market: 1, ptype: 2, wares: [{ wareId: 20, warechildIds: [201] }] }))
  expect(next).toEqual({ ...blank(), ...place, market: 1, contact_id: 7 })
})
