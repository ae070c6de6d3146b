import { expect, it } from 'vitest'
import { firstError } from '@/utils/checkHelpers'
import type { OwnQuote } from '../api/ownQuotes'
import { figuresOf, ownQuoteKinds, type QuoteFigure, statusOf, strays } from './ownQuoteKinds'
import { editedQuote, editOf, typedOf } from './quoteEdits'

const quote = { id: 7, price: 7400, quantity: 51, periodOfValidity: '2026-08-20', deliveryTime: '2026-08-25', dateOfArrival: '2026-08-30', shipmentType: 0, standardContainers: 20, containerQuantity: 2, containerWeight: 25.5 } as OwnQuote
const inContainers = { shipmentType: 1 }

it.each<[string, number, QuoteFigure, object, string | object]>([
  ['the mainland\'s lowest price', 0, 'price', { price: '2999' }, '价格范围3000~1000000'],
  ['the same price in Hong Kong', 2, 'price', { price: '2999' }, { price: 2999 }],
  ['no number', 0, 'price', { price: '1.2.3' }, '请输入有效的价格'],
  ['no quantity', 3, 'quantity', { quantity: '0' }, '请输入有效的数量'],
  ['the tonnes of a quote in containers', 1, 'quantity', inContainers, { standardContainers: 20, containerQuantity: 2, containerWeight: 25.5, quantity: 51 }],
  ['no size', 0, 'quantity', { ...inContainers, size: -1 }, '请选择货柜尺寸'],
  ['no containers', 0, 'quantity', { ...inContainers, containerQuantity: '' }, '请输入有效的货柜数量'],
  ['containers that Hong Kong doesn\'t count', 2, 'quantity', inContainers, { quantity: 51 }],
  ['dates of a forward quote', 1, 'validity', {}, { deliveryTime: '2026-08-25', periodOfValidity: '2026-08-20' }],
  ['a quote that outlasts its delivery', 1, 'validity', { deliveryTime: '2026-08-19' }, '有效期不能超过交货日期'],
  ['a last day only', 2, 'validity', { deliveryTime: '', dateOfArrival: '' }, { periodOfValidity: '2026-08-20' }],
  ['an arrival on the last day', 3, 'validity', { dateOfArrival: '2026-08-20' }, '最迟到港日期需在有效日期之后'],
])('%s', (_, kind, figure, typed, expected) => {
  const edit = editOf(ownQuoteKinds[kind]!, figure, { ...quote, ...typed })
  const fields = { ...typedOf(quote), ...typed }
  expect(firstError(edit.checks(fields)) || edit.changes(fields)).toEqual(expected)
})

it('counts what lies in the containers as it is typed', () => {
  const { cells } = editOf(ownQuoteKinds[0]!, 'quantity', { ...quote, ...inContainers })
  const typed = typedOf(quote)
  const type = (key: string, value: string) => cells.find(cell => cell.key === key)!.set!(value, typed)
  type('containerQuantity', '3')
  type('containerWeight', '26.4')
  expect(typed.quantity).toBe('79.2')
  type('containerWeight', '')
  expect(typed.quantity).toBe('')
})

it('sends what each market takes', () => {
  const sent = (kind: number) => Object.keys(editedQuote(ownQuoteKinds[kind]!, quote)).slice(4)
  expect([1, 2, 3].map(sent)).toEqual([['containerQuantity', 'containerWeight', 'standardContainers', 'deliveryTime'], [], ['dateOfArrival']])
})

it('shows a quote as its market counts', () => {
  const shown = (kind: number, more: object) => figuresOf(ownQuoteKinds[kind]!, { ...quote, ...more }).map(({ label, text }) => `${label} ${text}`)
  expect(shown(0, { periodOfValidity: 7, price: 0 })).toEqual(['价格(元/吨) --', '数量(吨) 51', '有效期 7天'])
  expect(shown(2, { quantity: null })).toEqual(['价格(美元/公吨) 7400', '数量(公吨) --', '有效期 2026-08-20'])
  expect([0, '1', 2, 5, undefined].map(status => statusOf({ ...quote, status } as OwnQuote).name)).toEqual(['有效', '撤盘', '已过期', '已过期', '已过期'])
  expect([0, '0', 1, undefined].map(priceStatus => strays({ ...quote, priceStatus }))).toEqual([false, false, true, true])
})
