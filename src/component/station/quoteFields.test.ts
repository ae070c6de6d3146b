import { expect, it, vi } from 'vitest'
import { firstError } from '@/utils/checkHelpers'
import { installFakeUni } from '../../../test/fakeUni'
import { checks } from './quoteFields'
import { blankQuote, following, type StationForm } from './stationQuote'
import type { Station, StationKind } from './stations'

const filled = (station: Station, kind: StationKind): StationForm => ({
  ...blankQuote(station, kind),
  pm_name: 'PP',
  zz_name: '禾田石化',
  xh_name: 'H100',
  pictures: ['a.png'],
  cply: ['薄膜'],
  zt: ['PE'],
  color: ['黑色'],
  sysl: ['PP'],
  priceInput: '1150',
  quantity: 5,
  containerWeight: '26',
  portId: 141,
  contact_id: 1,
})

it.each<[string, Station, StationKind, Partial<StationForm>]>([
  ['', 'international', 4, {}],
  ['请选择适用塑料！', 'international', 4, { sysl: [], priceInput: '' }],
  ['请选择起运港口', 'international', 0, { portId: '' }],
  ['请选择目的港口', 'international', 0, { portId: '', term: 'CIF' }],
  ['请选择交货地', 'international', 3, { term: 'EXW' }],
  ['', 'international', 3, { term: 'EXW', s_id: 6, portId: '', productHighlights: 'UL94 V-0, 30% GF!' }],
  ['产品亮点请输入英文字符!', 'international', 3, { productHighlights: 'V-0 阻燃' }],
  ['单价不能为空', 'international', 0, { priceInput: '.' }],
  ['每柜重量不能为空', 'vietnam', 0, { containerWeight: '' }],
  ['', 'vietnam', 1, { containerWeight: '' }],
  ['供应量不能为空', 'vietnam', 3, { quantity: '' }],
  ['请选择目的港', 'vietnam', 0, { portId: '', priceInput: '' }],
  ['每公吨的单价须为整数', 'vietnam', 4, { priceInput: '2.5', priceMeasureUnit: 0, stored: { price: 2.5, priceMeasureUnit: 1 } }],
  ['', 'vietnam', 4, { priceInput: '2150.5', priceMeasureUnit: 0, stored: { price: 2150.5 } }],
  ['', 'vietnam', 0, { priceInput: 1250.8, containerWeight: 26.4 }],
])('says "%s" on the %s station, kind %i with %o', (text, station, kind, own) => {
  installFakeUni()
  uni.setStorageSync('if_sh', '1')
  expect(firstError(checks[station]({ ...filled(station, kind), ...own }))).toBe(text)
  vi.unstubAllGlobals()
})

it('the next quote begins without goods, price and port, and keeps how it is sold', () => {
  const next = following('vietnam', { ...filled('vietnam', 0), containerQuantity: 3, quantity: 78 })
  expect(next).toMatchObject({ pm_name: '', xh_id: '-1', priceInput: '', portId: '', contact_id: 1, containerWeight: '26', containerQuantity: 1, quantity: 26 })
})
