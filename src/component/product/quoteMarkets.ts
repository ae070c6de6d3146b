/** The markets in which raw materials are quoted. The servers use their index. */
export const quoteMarkets = [
  { name: '大陆现货', delivery: '现货', mainland: true, money: '元', weight: '吨' },
  { name: '国内期货', delivery: '远期现货', mainland: true, money: '元', weight: '吨' },
  { name: '香港现货', delivery: '香港现货', mainland: false, money: '美元', weight: '公吨' },
  { name: '香港期货', delivery: '香港期货', mainland: false, money: '美元', weight: '公吨' },
] as const

export type QuoteMarket = typeof quoteMarkets[number]
export type MarketId = 0 | 1 | 2 | 3
