import { type MarketId, quoteMarkets } from '@/component/product/quoteMarkets'
import { joined } from '@/utils/joined'
import { measured } from '@/utils/records'
import type { QuoteDetail } from './api'

const isSet = (value: unknown) => Boolean(Number(value))

/** The terms of the price: terminal handling charge, kind of trade and invoice. */
export function priceTerms({ thc, ptype, bill }: QuoteDetail, market: MarketId) {
  const harbour = !quoteMarkets[market].mainland && `${Number(thc) === 1 ? '不含' : '含'}THC`
  return joined(harbour, Number(ptype) === 1 ? 'B2B' : 'C2C', '-', bill)
}

/** The change against yesterday's price; undefined when there is none, or no such price. */
export function priceChange({ price, yesterdayPrice }: QuoteDetail) {
  // Two decimals: 1020.3 less 1020.1 would be 0.1999…
  const change = isSet(yesterdayPrice) ? Number((price - yesterdayPrice!).toFixed(2)) : 0
  return change ? { rises: change > 0, text: `${change > 0 ? '+' : ''}${change}元` } : undefined
}

function supplyText(quote: QuoteDetail, market: MarketId) {
  const { weight, mainland } = quoteMarkets[market]
  if (Number(quote.shipmentType) !== 0) {
    const container = [measured(quote.containerWeight, weight), measured(quote.standardContainers, '尺')].filter(Boolean).join('/')
    const containers = joined(container, measured(quote.containerQuantity, '个柜'))
    return [measured(quote.quantity, `${weight}(柜货)`), containers && `(${containers})`].filter(Boolean).join(' | ')
  }
  const { minimumTradingVolume: least, maximumTradingVolume: most } = quote
  return [
    measured(quote.quantity, `${weight}(散货)`),
    isSet(least) && `${least}${weight}起订`,
    mainland && isSet(most) && `订购上限${most}${weight}`,
  ].filter(Boolean).join(' | ')
}

const arrival = ({ latestPortDate, tailStorehouseDate }: QuoteDetail) => latestPortDate || tailStorehouseDate
/** The further facts on the delivery that each market has. */
const deliveryFacts: Record<MarketId, (quote: QuoteDetail) => unknown[]> = {
  0: () => [],
  1: ({ deliveryTime, advancePayment }) => [deliveryTime, measured(advancePayment, '%预付款')],
  2: quote => [arrival(quote)],
  3: quote => [arrival(quote), quote.demurrageFreeTime != null && `免仓期${quote.demurrageFreeTime}天`],
}

function placeText(quote: QuoteDetail, market: MarketId) {
  if (!quoteMarkets[market].mainland) return quote.placeOfDelivery ?? ''
  const area = quote.areaName !== '请选择' && quote.areaName
  return joined(quote.provinceName, quote.cityName, area, '(详细交货地由供应方确定)', Number(quote.selfDelivery) === 1 && '门店自提')
}

export const tradeFacts = (quote: QuoteDetail, market: MarketId) => [
  { label: '供应量', text: supplyText(quote, market) },
  { label: '交货时间', text: joined(quoteMarkets[market].delivery, ...deliveryFacts[market](quote)) },
  { label: '交货地', text: placeText(quote, market) },
]

export const materialFacts = (quote: QuoteDetail) => [
  ...[
    { label: '品牌', text: quote.brand },
    { label: '材料特性', text: quote.materialBehavior },
    { label: '典型应用', text: quote.applicationArea },
  ].filter(({ text }) => text),
  { label: '包装规格', text: quote.packageStandard },
  { label: '包装材质', text: quote.packingMaterial },
  { label: 'COA证书', text: Number(quote.cert) === 0 ? '不提供' : '提供' },
]
