/** The markets in which raw materials are quoted; the servers know each by its place here. */
export const quoteMarkets = [
  { delivery: '现货', mainland: true, money: '元', weight: '吨' },
  { delivery: '远期现货', mainland: true, money: '元', weight: '吨' },
  { delivery: '香港现货', mainland: false, money: '美元', weight: '公吨' },
  { delivery: '香港期货', mainland: false, money: '美元', weight: '公吨' },
] as const

export type QuoteMarket = typeof quoteMarkets[number]
export type MarketId = 0 | 1 | 2 | 3
