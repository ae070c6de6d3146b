import { expect, it } from 'vitest'
import { firstError } from '@/utils/checkHelpers'
import { typedFigures } from '../product/figureEdits'
import { changedQuote, type ListedQuote } from './api'
import { editOf, figuresOf, kindsFor, placeOf, type QuoteFigure, quoteOffices, titleOf } from './quoteOffices'
import type { Station } from './stations'

const quote = {
  id: 7,
  version: 3,
  priceType: 0,
  tradeName: 'PP',
  modelName: 'T30S',
  ifFupai: 1,
  price: '1250.5',
  quantity: 52,
  shipmentType: 1,
  standardContainers: 20,
  containerQuantity: 2,
  containerWeight: 26,
} as ListedQuote
const containers = (standardContainers: number) => ({ standardContainers, containerQuantity: 2, containerWeight: 26, quantity: 52 })

it.each<[string, Station, QuoteFigure, object, object, string | object]>([
  ['nothing for free', 'vietnam', 'price', {}, { price: '0' }, { price: 0 }],
  ['a price below nothing', 'international', 'price', {}, { price: '-1' }, '请输入有效的价格'],
  ['another size in Vietnam', 'vietnam', 'quantity', {}, { size: 2 }, containers(30)],
  ['another size elsewhere', 'international', 'quantity', {}, { size: 2 }, containers(60)],
  ['empty containers', 'vietnam', 'quantity', {}, { containerWeight: '0' }, '请输入有效的每柜装运重量'],
  ['a masterbatch, which Vietnam takes in bulk', 'vietnam', 'quantity', { priceType: 4 }, { quantity: '0' }, '请输入有效的供应量'],
  ['the same masterbatch in containers elsewhere', 'international', 'quantity', { priceType: 4 }, { size: -1 }, '请选择货柜尺寸'],
])('changes %s', (_, station, figure, stored, typed, expected) => {
  const edit = editOf(station, figure, { ...quote, ...stored })
  const fields = { ...typedFigures(quote, quoteOffices[station].containers), ...typed }
  expect(firstError(edit.checks(fields)) || edit.changes(fields)).toEqual(expected)
})

it('sends of a change what each station keeps', () => {
  expect(changedQuote('vietnam', quote)).toMatchObject({ version: 3, price: 1250.5, schemeType: 1, standardContainers: 20 })
  expect(changedQuote('vietnam', { ...quote, priceType: 1 })).toMatchObject({ standardContainers: '', containerWeight: '' })
  expect(changedQuote('international', { ...quote, shipmentType: 0 })).not.toHaveProperty('standardContainers')
  // A figure that the list lacks doesn't become 0.
  expect(changedQuote('vietnam', { ...quote, price: null as never }).price).toBeNull()
})

it('offers the kinds that are granted, and in Vietnam all when none is', () => {
  const member = { vietNameAdjuvantPermission: 1 }
  expect([kindsFor('vietnam', member), kindsFor('vietnam', {}), kindsFor('international', member)]).toEqual([[3, 4], [0, 1, 3, 4], []])
})

it('tells of a quote what its station knows', () => {
  const told = (station: Station, more: object) => {
    const own = { ...quote, ...more } as ListedQuote
    return [titleOf(station, own), placeOf(station, own).place, ...figuresOf(station, own).map(({ text }) => text)]
  }
  expect(told('vietnam', { portName: '岘港' })).toEqual(['PP/T30S(2)', 'CIF 岘港', '1,250.5', 52])
  expect(told('vietnam', { priceType: 4, price: null, quantity: '' })).toEqual(['PP/T30S', '', '--', '--'])
  expect(told('international', { deliveryTerms: 'EXW', provinceName: '广东省', cityName: '东莞市', areaName: null })[1]).toBe('交货地：广东省 东莞市')
  expect(told('international', { deliveryTerms: 'CIF', portName: '巴生港' })[1]).toBe('目的港：巴生港')
})
