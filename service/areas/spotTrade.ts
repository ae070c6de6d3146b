import type { TradeMonth, TradeShare } from '../../src/packageHysj/api/spotTrade'
import type { TransactionStatistic } from '../../src/pages/index/api'
import { gateway } from '../core'
import { grades } from '../materials'
import { before, lastMonth, made, monthsAsked } from './production'

const root = '/portal/industryData/dgwsStat/m/v1'

/** The tonnes of each product that are traded in a month. */
const products: Record<string, number> = { ABS: 5200, PC: 3100, PP: 8900, PA6: 1700, POM: 1250, HDPE: 2600, PMMA: 640 }
const ownData = ['ABS', 'PC', 'PP']

/** The producers of a product with their shares: the first has half, the next half of the rest, and so on. */
function producersOf(tradeName: string) {
  const names = [...new Set(grades.filter(grade => grade.tradeName === tradeName).map(({ manufacturerName }) => manufacturerName)), '其他']
  return names.map((name, at) => ({ name, share: at === names.length - 1 ? 0.5 ** at : 0.5 ** (at + 1) }))
}

const traded = (month: string, product: string, share = 1) => Math.round(made(month, product.length * 7 + product.charCodeAt(0), products[product] ?? 0) * share)
const total = (month: string) => Object.keys(products).reduce((sum, name) => sum + traded(month, name), 0)
/** The volume of a month, and its change since the month before. */
function compared(month: string, volumeOf: (month: string) => number) {
  const [quantity, last] = [volumeOf(month), volumeOf(before(month, 1))]
  return { quantity, amountOfIncrease: quantity - last, changepercent: ((quantity - last) / last * 100).toFixed(2) }
}

/** The volumes of the newest month, for the home page. */
export const newestTrade = (): TransactionStatistic[] => [...ownData, ''].map((tradeName) => {
  const { quantity, amountOfIncrease, changepercent } = compared(lastMonth(), month => tradeName ? traded(month, tradeName) : total(month))
  return { name: tradeName ? `${tradeName}成交量` : '现货总成交量', tradeName, quantity, linkRelative: amountOfIncrease, changepercent }
})

gateway.post(`${root}/getTransactionStatistics`, ({ me, body: { yearMonth } }) => {
  const list = me && Object.keys(products).map((name): TradeShare => ({ name, ...compared(yearMonth, month => traded(month, name)) }))
  const { quantity, ...change } = compared(yearMonth, total)
  return {
    total: quantity,
    ...change,
    dgwsStatProportionList: list.sort((a, b) => Number(b.quantity) - Number(a.quantity)),
  }
})

const monthsOf = (asked: { startTime: string, endTime: string }, product: string, share = 1) =>
  monthsAsked(asked).map((yearMonth): TradeMonth => ({ yearMonth, ...compared(yearMonth, month => traded(month, product, share)) }))

gateway.post(`${root}/getTradeNameStatistics`, asked => asked.entitled('industry') && ownData.includes(asked.body.tradeName) && monthsOf(asked.body, asked.body.tradeName))
gateway.post(`${root}/getManufacturerStatistics`, asked => asked.entitled('industry') && {
  total: traded(asked.body.dateTime, asked.body.tradeName),
  list: producersOf(asked.body.tradeName).map(({ name, share }): TradeShare =>
    ({ name, proportion: share, quantity: traded(asked.body.dateTime, asked.body.tradeName, share) })),
})
gateway.post(`${root}/getDgwsStaModelChart`, (asked) => {
  const { tradeName, manufacturerName } = asked.body
  const producer = asked.entitled('industry') && producersOf(tradeName).find(({ name }) => name === manufacturerName)
  return producer ? { name: manufacturerName, list: monthsOf(asked.body, tradeName, producer.share) } : { list: [] }
})
