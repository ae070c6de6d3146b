import { describe, expect, it } from 'vitest'
import type { SupplierQuote } from './api'
import { agentLogos, filterQuotes, type QuoteFilter, type SortKey, sortQuotes } from './quoteOrder'

const taxed = '13%增值税发票'
const untaxed = '其它商业票据'
const quotes = [
  { id: 1, price: 7400.9, dateTime: '2026-03-09 09:05:00', turnover: 5, quantity: '100', bill: taxed, ifYc: 1, ifProxy: 1, supplierLogo: 'a', supplierName: '苏州岚通新材料' },
  { id: 2, price: 7400.1, dateTime: '2026-03-10 08:00:00', turnover: 0, quantity: '25', bill: untaxed, ifYc: 0, ifProxy: 0, supplierLogo: 'b', supplierName: '宁波石化贸易' },
  { id: 3, price: 980, dateTime: '2025-12-31 23:59:59', turnover: 12, quantity: '', bill: taxed, ifYc: 0, ifProxy: 1, supplierLogo: 'a', supplierName: null },
  { id: 4, price: 10200, dateTime: '2026-03-10 08:00', turnover: 12, quantity: '9', bill: untaxed, ifYc: 1, ifProxy: 1, supplierLogo: '', supplierName: '石化新材料' },
] as unknown as SupplierQuote[]
const ids = (rows: readonly SupplierQuote[]) => rows.map(({ id }) => id)

describe('the order of quotes', () => {
  it.each<[SortKey, boolean, number[]]>([
    // Fractions don't count: 1 and 2 keep their order either way.
    ['price', false, [4, 1, 2, 3]],
    ['price', true, [3, 1, 2, 4]],
    ['dateTime', false, [2, 4, 1, 3]],
    ['dateTime', true, [3, 1, 2, 4]],
    ['turnover', false, [3, 4, 1, 2]],
    ['quantity', true, [3, 4, 2, 1]],
  ])('by %s, ascending: %s', (key, ascending, expected) => {
    expect(ids(sortQuotes(quotes, key, ascending))).toEqual(expected)
    expect(ids(quotes)).toEqual([1, 2, 3, 4])
  })
})

it.each<[QuoteFilter, number[]]>([
  [{}, [1, 2, 3, 4]],
  [{ bill: taxed, ifYc: 1 }, [1]],
  [{ ifYc: 0 }, [2, 3]],
  [{ supplierLogo: 'a' }, [1, 3]],
  [{ supplierName: '石化', bill: undefined }, [2, 4]],
])('%j keeps %j', (filter, expected) => {
  expect(ids(filterQuotes(quotes, filter))).toEqual(expected)
})

it('offers every agent once', () => {
  expect(agentLogos(quotes)).toEqual(['a'])
})
