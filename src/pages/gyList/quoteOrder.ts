import type { SupplierQuote } from './api'

export type SortKey = 'price' | 'dateTime' | 'turnover' | 'quantity'

const whole = (value: unknown) => Number.parseInt(String(value)) || 0
/** Dates are compared by their digits: script engines read different forms of them. */
const moment = (value: unknown) => Number(String(value ?? '').replace(/\D/g, '').slice(0, 14).padEnd(14, '0'))

/** The quotes from the highest to the lowest, or the other way; equal ones keep their order. */
export function sortQuotes(quotes: readonly SupplierQuote[], key: SortKey, ascending: boolean) {
  const read = key === 'dateTime' ? moment : whole
  const sign = ascending ? 1 : -1
  return quotes
    .map(quote => ({ quote, rank: read(quote[key]) * sign }))
    .sort((a, b) => a.rank - b.rank)
    .map(({ quote }) => quote)
}

/** The filters of a list of quotes. A missing field lets every quote pass. */
export interface QuoteFilter {
  bill?: SupplierQuote['bill']
  ifYc?: number
  supplierLogo?: string
  supplierName?: string
}

export const filterQuotes = (quotes: readonly SupplierQuote[], { bill, ifYc, supplierLogo, supplierName = '' }: QuoteFilter) =>
  quotes.filter(quote =>
    (bill === undefined || quote.bill === bill)
    && (ifYc === undefined || Number(quote.ifYc) === ifYc)
    && (supplierLogo === undefined || quote.supplierLogo === supplierLogo)
    && String(quote.supplierName ?? '').includes(supplierName))

/** The logos by which an agent can be chosen. */
export const agentLogos = (quotes: readonly SupplierQuote[]) =>
  [...new Set(quotes.filter(quote => Number(quote.ifProxy) === 1 && quote.supplierLogo).map(quote => quote.supplierLogo))]
