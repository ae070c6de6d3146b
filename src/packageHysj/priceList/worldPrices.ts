import { arrows, direction } from '@/component/chart/changes'
import { gradeQuery } from '@/component/product/grades'
import { joined } from '@/utils/joined'
import { fmtNum, toNumber } from '@/utils/numberFormat'
import { getInternationalChoices, getInternationalPrices, getMonomerChoices, getMonomerPrices, type WorldPrice } from './api'
import type { PriceMarket } from './usePriceList'

const unitOf = ({ unit }: WorldPrice) => unit || '美元/吨'

/** The lower and the higher of yesterday's price and today's. */
export function rangeText({ price, yesterdayPrice }: WorldPrice) {
  const [low, high] = [price, yesterdayPrice].filter(figure => toNumber(figure) !== null).sort((a, b) => Number(a) - Number(b)).map(figure => fmtNum(figure))
  return high && high !== low ? `${low}-${high}` : low ?? '--'
}

/** The list of plastics prices on the world's markets. */
export const internationalPrices: PriceMarket<WorldPrice> = {
  placeholder: '搜索品名，如ABS',
  empty: '暂无国际价格数据',
  filters: [
    { facet: 'tradeName', label: '品名', title: '选择品名', placeholder: '搜索品名，如ABS', recentKey: 'nationPriceRecentNames', emptyText: '未找到品名' },
    { facet: 'standard', label: '标准', title: '选择标准', placeholder: '搜索标准，如注塑', recentKey: 'nationPriceRecentStandards', emptyText: '未找到标准' },
    { facet: 'tradeType', label: '交货方式', title: '选择交货方式', placeholder: '搜索交货方式，如CFR东南亚', recentKey: 'nationPriceRecentTypes', emptyText: '未找到交货方式' },
  ],
  byName: true,
  getPrices: getInternationalPrices,
  getChoices: getInternationalChoices,
  row: price => ({
    title: [joined(price.tradeName, price.standard), joined(price.tradeType, price.market)].filter(Boolean).join(' / '),
    range: `${rangeText(price)} ${unitOf(price)}`,
    label: '主流价格：',
    price: fmtNum(price.price),
    unit: unitOf(price),
  }),
  detail: 'packageHysj/nationPriceDetail/index',
  query: price => gradeQuery(price, ['id', 'tradeName', 'tradeType', 'standard', 'market']),
}

/** The list of monomer prices on the world's markets; plastics are made from monomers. */
export const monomerPrices: PriceMarket<WorldPrice> = {
  placeholder: '搜索单体，如丙烯腈',
  empty: '暂无单体价格数据',
  filters: [
    { facet: 'tradeName', label: '全部单体', title: '选择单体', placeholder: '搜索单体，如丙烯腈', recentKey: 'dantiPriceRecentNames', emptyText: '未找到单体' },
    { facet: 'tradeType', label: '全部交货方式', title: '选择交货方式', placeholder: '搜索交货方式，如CIF西北欧', recentKey: 'dantiPriceRecentTypes', emptyText: '未找到交货方式' },
  ],
  byName: true,
  getPrices: getMonomerPrices,
  getChoices: getMonomerChoices,
  row(price) {
    const change = toNumber(price.amountOfIncrease) ?? 0
    return {
      title: [price.tradeName, price.tradeType].filter(Boolean).join(' / '),
      label: '主流价格：',
      before: fmtNum(price.yesterdayPrice, ''),
      price: fmtNum(price.price),
      unit: unitOf(price),
      direction: direction(change),
      since: '较上次报价：',
      change: change ? `${arrows[direction(change)]} ${Math.abs(change)}` : '',
    }
  },
  detail: 'packageHysj/unitPriceDetail/index',
  query: price => gradeQuery(price, ['id', 'tradeName', 'tradeType']),
}
