import type { MenuNode } from '../../src/component/basic/appMenu'
import type { BoardEntry, MarketHomeReply, OilPrice, ReferenceRow } from '../../src/pages/market/api'
import { gateway } from '../core'
import { daysAgo, daysBetween, type Grade, gradePrice, grades, priceOn, today, yesterday } from '../materials'
import { has } from '../members'
import { icon } from '../pictures'
import { cityNamed } from '../regions'
import { placesOf } from './industry'
import { supplyOf } from './quotes'

/** The crude oils: name, base price, and a seed for its course. */
export const oils = { wti: ['WTI原油', 71.4, 3], brentPrice: ['布伦特原油', 75.2, 5], opec: ['OPEC一揽子', 73.6, 8] } as const
/** The price on a day, in US dollars a barrel. */
export const oilOn = (key: keyof typeof oils, day: string) => priceOn(oils[key][1] * 100, day, oils[key][2]) / 100

const oil = (key: keyof typeof oils): OilPrice => {
  const days = daysBetween(daysAgo(20), yesterday()).map(dateTime => ({ dateTime, value: oilOn(key, dateTime) }))
  const [before, last] = days.slice(-2).map(({ value }) => value) as [number, number]
  return { name: oils[key][0], value: last, amountOfIncrease: (last - before).toFixed(2), changepercent: ((last - before) / before * 100).toFixed(2), list: days }
}

const entry = (id: number, name: string, page: string, picture: string, colour: string): MenuNode =>
  ({ id, type: 2, name, pic: icon(picture, colour), pageUrl: `/packageHysj/${page}/index` })
const group = (id: number, name: string, ...children: MenuNode[]): MenuNode => ({ id, type: 1, name, children })
const menu = [
  group(
    1, '价格行情',
    entry(11, '参考价', 'marketPrice', 'currency-yuan', '#2598df'),
    entry(12, '出厂价', 'factoryPrices', 'building-factory-2', '#7a6ff0'),
    entry(13, '国际价格', 'nationPrices', 'world', '#2ba471'),
    entry(14, '单体价格', 'unitPrice', 'flask', '#f5a623'),
  ),
  group(
    2, '行业指数',
    entry(21, '价格指数', 'priceIndex', 'chart-line', '#e3703d'),
    entry(22, '库存指数', 'inventoryIndex', 'building-warehouse', '#4a7fd6'),
    entry(23, '活跃指数', 'activityIndex', 'activity', '#e8618c'),
    entry(24, '热搜指数', 'hotSearchIndex', 'flame', '#d9534f'),
    entry(25, 'PMI指数', 'pmiIndex', 'gauge', '#5b8c5a'),
    entry(26, '国际原油', 'crudeOil', 'droplet', '#3d4f6b'),
  ),
  group(
    3, '生产与下游',
    entry(31, '装置动态', 'deviceDynamics', 'settings', '#1fa7a0'),
    entry(32, '产量统计', 'outputStatistics', 'chart-bar', '#7a6ff0'),
    entry(33, '制品产量', 'productOutput', 'package', '#f5a623'),
    entry(34, '汽车产销', 'autoSalesProduction', 'car', '#4a7fd6'),
  ),
  group(
    4, '成交与海关',
    entry(41, '成交数据', 'tradeData', 'receipt', '#e3703d'),
    entry(42, '进口数据', 'importExportData', 'ship', '#2598df'),
    { ...entry(43, '出口数据', 'importExportData', 'anchor', '#1fa7a0'), pageUrl: '/packageHysj/importExportData/index?customsType=2' },
  ),
]
gateway.get('/portal/appMenu/getIndustryDataMenu', () => menu)

/** The row with a grade's reference price in 东莞. */
export const reference = (grade: Grade): ReferenceRow => ({
  ...grade,
  cityId: cityNamed('东莞').id,
  cityName: '东莞',
  cityNames: placesOf(grade.modelId).map(({ name }) => name),
  referencePrice: gradePrice(grade, today()),
  yesterdayReferencePrice: gradePrice(grade, yesterday()),
  supplierCount: supplyOf(grade),
})
const withheld = { locked: 1, referencePrice: null, lockedText: '开通行业数据会员后查看' }

type Move = BoardEntry & { referencePrice: number, amount: number, percent: number }
/** The grades whose prices have risen (`sign` 1) or fallen (-1) most since yesterday. */
function board(by: 'amount' | 'percent', sign: 1 | -1, length: number) {
  const moves = grades.filter(({ basePrice }) => basePrice < 20_000).map((grade): Move => {
    const [before, referencePrice] = [gradePrice(grade, yesterday()), gradePrice(grade, today())]
    const amount = referencePrice - before
    const percent = amount / before * 100
    return { ...grade, cityId: cityNamed('东莞').id, referencePrice, amount, percent, amountOfIncrease: amount, changepercent: percent.toFixed(2) }
  })
  return moves.filter(move => move[by] * sign > 0).sort((a, b) => (b[by] - a[by]) * sign).slice(0, length)
}
gateway.get('/portal/industryData/referencePrice/m/getRiseInPriceList/1', () => board('amount', 1, 20))
gateway.get('/portal/industryData/referencePrice/m/getFallInPriceList/1', () => board('amount', -1, 20))

gateway.get('/portal/industryData/m/getHomePage', ({ visitor }): MarketHomeReply => {
  return {
    petrifactionData: { dateTime: `${yesterday()} 00:00:00`, list: [oil('wti'), oil('brentPrice')] },
    menu,
    hotSearch: [{ keyname: '请输入牌号、厂家等关键字，如岚海石化' }],
    riseInPriceList: board('amount', 1, 5),
    fallInPriceList: board('amount', -1, 5),
    riseInPricePercentList: board('percent', 1, 5),
    fallInPricePercenList: board('percent', -1, 5),
    referencePrice: ['PP', 'LLDPE', 'HDPE', 'ABS', 'PC', 'PA66', 'PVC', 'POM'].map(name => ({
      name,
      list: grades.filter(grade => grade.tradeName === name).slice(0, 6).map((grade, position) => ({
        ...reference(grade),
        ...(position === 5 && !has(visitor, 'industry') && withheld),
      })),
    })),
  }
})
