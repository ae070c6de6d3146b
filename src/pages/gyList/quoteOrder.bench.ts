import { bench } from 'vitest'
import type { SupplierQuote } from './api'
import { filterQuotes, sortQuotes } from './quoteOrder'

const quotes = Array.from({ length: 5000 }, (_, n) => ({
  price: 7000 + n * 7919 % 1500,
  dateTime: `2026-03-${10 + n % 20} 08:${10 + n * 31 % 50}:00`,
  bill: n % 3 ? '13%增值税发票' : '其它商业票据',
  ifYc: n % 2,
  supplierName: `东莞禾林${n % 96}塑胶有限公司`,
})) as unknown as SupplierQuote[]

bench('5,000 quotes by price', () => void sortQuotes(quotes, 'price', false))
bench('5,000 quotes by time', () => void sortQuotes(quotes, 'dateTime', true))
bench('5,000 quotes filtered', () => void filterQuotes(quotes, { bill: '13%增值税发票', ifYc: 1, supplierName: '禾林4' }))
