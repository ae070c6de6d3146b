import { changeText, direction, marks } from '@/component/chart/changes'
import { gradeQuery, historyKeys, priceMove } from '@/component/product/grades'
import { joined } from '@/utils/joined'
import { type Figure, fmtInt, fmtNum, toNumber } from '@/utils/numberFormat'
import { namesIn } from '@/utils/records'
import { type ExFactoryPrice, getExFactoryChoices, getExFactoryPrices, getReferencePrices, type ReferencePrice } from './api'
import type { PriceRow } from './PriceCard.vue'
import type { PriceMarket } from './usePriceList'

const titleOf = ({ tradeName, modelName, manufacturerName }: ReferencePrice | ExFactoryPrice) => joined(tradeName, modelName, manufacturerName)

function referenceRow(price: ReferencePrice): PriceRow {
  const { cls, arrow, amount } = priceMove(price.referencePrice, price.yesterdayReferencePrice)
  return {
    title: titleOf(price),
    tags: namesIn(price.cityNames),
    label: '参考价：',
    price: fmtInt(price.referencePrice),
    unit: '元/吨',
    direction: cls === 'flat' ? '' : cls,
    change: amount ? `${arrow} ${fmtInt(amount)}` : '',
  }
}
const suppliers = ({ supplierCount }: ReferencePrice) => toNumber(supplierCount) ?? 0

/** The list of reference prices: what grades cost on the market. */
export const referencePrices: PriceMarket<ReferencePrice> = {
  placeholder: '搜索牌号/厂家',
  empty: '暂无参考价数据',
  filters: [
    { facet: 'tradeName', label: '全部品名', title: '选择品名', placeholder: '搜索品名，如ABS', recentKey: 'mktRecentTrade', unit: '个', emptyText: '未找到品名' },
    { facet: 'manufacturerName', label: '全部厂家', title: '选择厂家', placeholder: '搜索厂家，如浙江石化', recentKey: 'mktRecentMaker', unit: '家', emptyText: '未找到厂家' },
  ],
  getPrices: getReferencePrices,
  row(price) {
    const row = referenceRow(price)
    return { ...row, change: row.change && `${row.change} 元/吨`, aside: `${suppliers(price)} 家供应商` }
  },
  detail: 'packageHysj/marketPriceDetail/index',
  query(price) {
    const cities = namesIn(price.cityNames)
    const cityName = price.cityName || (cities.length === 1 ? cities[0] : '')
    return gradeQuery({ ...price, cityName }, ['tradeNameId', 'modelId', 'manufacturerId', 'cityId', 'cityName', 'tradeName', 'modelName', 'manufacturerName'])
  },
}

const exFactoryRow = (price: ExFactoryPrice, format: (value: Figure) => string = fmtNum): PriceRow => ({
  title: titleOf(price),
  tags: namesIn(price.areas ?? price.area),
  label: '出厂价：',
  price: format(price.price),
  unit: price.unit || '元/吨',
  direction: direction(toNumber(price.priceChange) ?? 0),
  since: '较上次报价：',
  change: toNumber(price.priceChange) ? changeText(price.priceChange, marks.spacedArrows, format) : '',
})

/** The list of ex-factory prices: what producers ask for their grades. */
export const exFactoryPrices: PriceMarket<ExFactoryPrice> = {
  placeholder: '搜索牌号/厂家',
  empty: '暂无出厂价数据',
  filters: [
    { facet: 'tradeName', label: '品名', title: '选择品名', placeholder: '搜索品名', recentKey: 'exFactoryRecentNames', emptyText: '未找到品名' },
    { facet: 'manufacturerName', label: '厂家', title: '选择厂家', placeholder: '搜索厂家，如浙江石化', recentKey: 'exFactoryRecentMakers', unit: '家', emptyText: '未找到厂家', stays: true },
  ],
  getPrices: getExFactoryPrices,
  getChoices: getExFactoryChoices,
  row: price => exFactoryRow(price),
  detail: 'packageHysj/factoryPricesDetail/index',
  query: price => gradeQuery(price, ['tradeName', 'modelName', 'manufacturerName']),
}

const tradeNames = (recentKey: string) => [
  { facet: 'tradeName', label: '全部品种', title: '选择品种', placeholder: '搜索品种，如 ABS', recentKey, unit: '个', emptyText: '未找到品种' },
] as const

/** Both lists, for the results of one search. */
export const foundPrices: { ref: PriceMarket<ReferencePrice>, ex: PriceMarket<ExFactoryPrice> } = {
  ref: {
    ...referencePrices,
    empty: '暂无市场参考价',
    filters: tradeNames('searchResTradeRef'),
    row: price => ({ ...referenceRow(price), tone: 'up', aside: `${suppliers(price)} 个报价` }),
    query: price => gradeQuery(price, [...historyKeys.slice(0, 3), 'cityId', ...historyKeys.slice(3)]),
  },
  ex: {
    ...exFactoryPrices,
    empty: '暂无石化出厂价',
    filters: tradeNames('searchResTradeEx'),
    getChoices: undefined,
    row: price => ({ ...exFactoryRow(price, fmtInt), tone: 'up' }),
  },
}
