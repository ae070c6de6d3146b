import type { ActivityDay, StockDay } from '../../src/packageHysj/api/indexes'
import type { OilQuote } from '../../src/packageHysj/crudeOil/oils'
import type { Quote } from '../../src/packageHysj/indicator/quotes'
import type { PmiMonth } from '../../src/packageHysj/pmiIndex/pmi'
import type { IndexDay, IndexKey, IndexPage } from '../../src/packageHysj/priceIndex/priceIndexes'
import { gateway, paged } from '../core'
import { daysBetween, today, yesterday } from '../materials'
import { indexOn } from './home'
import { oilOn, oils } from './market'

const root = '/portal/industryData'

/** A daily figure that moves around `middle`, the same for every request. */
const figureOn = (day: string, seed: number, middle: number, swing: number) => {
  const number = Date.parse(day) / 86_400_000
  const chance = Math.sin(number * 12.9898 + seed) * 43758.5453 % 1
  return middle + swing * (Math.sin(number / 29 + seed) + 0.4 * Math.sin(number / 7 + seed * 3) + 0.1 * chance)
}

/** The days of the request, up to today. */
const daysAsked = ({ startTime, endTime }: { startTime: string, endTime: string }, last = today()) => daysBetween(startTime, endTime < last ? endTime : last)

const dayBefore = (day: string) => new Date(Date.parse(day) - 86_400_000).toISOString().slice(0, 10)

/** The change of a figure since the day before. */
function moveOn(day: string, valueOn: (day: string) => number) {
  const before = valueOn(dayBefore(day))
  const change = valueOn(day) - before
  return { amountOfIncrease: change.toFixed(2), changepercent: (change / before * 100).toFixed(2) }
}

/** The tonnes in the warehouses of 东莞, by product; "" is the total, which includes other products. */
const stocks: Record<string, (day: string) => number> = {
  'ABS': day => Math.round(figureOn(day, 2, 21_400, 1500)),
  'PC': day => Math.round(figureOn(day, 3, 12_800, 1100)),
  'PP': day => Math.round(figureOn(day, 4, 17_600, 1300)),
  '': day => ['ABS', 'PC', 'PP'].reduce((sum, name) => sum + stocks[name]!(day), Math.round(figureOn(day, 1, 14_200, 800))),
}
const stockIndexOn = (day: string) => stocks['']!(day) / 56

gateway.post(`${root}/dgRepertory/m/v1/getInventoryIndex`, ({ me, body }): StockDay[] | false =>
  me && daysAsked(body).map(dateTime => ({ dateTime, quantity: stockIndexOn(dateTime).toFixed(2), ...moveOn(dateTime, stockIndexOn) })))
gateway.post(`${root}/dgRepertory/m/v1/getInventoryList`, (asked): StockDay[] => {
  const stockOn = asked.entitled('industry') && stocks[asked.body.tradeName]
  return stockOn ? daysAsked(asked.body).map(dateTime => ({ dateTime, quantity: stockOn(dateTime), ...moveOn(dateTime, stockOn) })) : []
})

const activityOn = (day: string) => figureOn(day, 5, 860, 110)
gateway.post(`${root}/animatedMarket/m/v1/getList`, ({ me, body }): ActivityDay[] | false =>
  me && daysAsked(body).map(dateTime => ({ dateTime, index: activityOn(dateTime).toFixed(2), ...moveOn(dateTime, activityOn) })))

type OilKey = keyof typeof oils
const oilKeys = Object.keys(oils) as OilKey[]
const byOil = <T>(tell: (key: OilKey) => T) => Object.fromEntries(oilKeys.map(key => [key, tell(key)])) as Record<OilKey, T>

/** Yesterday's prices are the newest: the exchanges close after midnight. */
gateway.get(`${root}/priceYy/m/getPetrifactionData`, ({ me }): OilQuote[] | false =>
  me && oilKeys.map(key => ({ name: oils[key][0], unit: '美元/桶', value: oilOn(key, yesterday()), ...moveOn(yesterday(), day => oilOn(key, day)) })))
gateway.post(`${root}/priceYy/m/v1/getLineChart`, ({ me, body }) => {
  const days = me && daysAsked(body, yesterday())
  const moves = byOil(key => days.map(day => moveOn(day, day => oilOn(key, day))))
  return {
    dateTime: days,
    ...byOil(key => days.map(day => oilOn(key, day))),
    amountOfIncrease: byOil(key => moves[key].map(({ amountOfIncrease }) => amountOfIncrease)),
    changepercent: byOil(key => moves[key].map(({ changepercent }) => changepercent)),
  }
})

const indexNames: Record<IndexKey, string> = { rawMaterial: '华南塑胶原料', abs: 'ABS', pc: 'PC', pp: 'PP', pa: 'PA' }
const indexKeys = Object.keys(indexNames) as IndexKey[]

gateway.get(`${root}/priceXhzs/m/v1/getPriceIndex`, ({ me }) => me && {
  dateTime: `${today()} 09:00:00`,
  list: indexKeys.map((key): Quote => ({ name: `${indexNames[key]}价格指数`, value: indexOn(key, today()), ...moveOn(today(), day => indexOn(key, day)) })),
})
/** The newest days come first. */
gateway.post(`${root}/priceXhzs/m/v1/getLineChart`, (asked): IndexPage => {
  const days = asked.entitled('industry') && paged(daysAsked(asked.body).reverse(), asked.body).records
  return Object.fromEntries(indexKeys.map(key => [
    key,
    days.map((dataTime): IndexDay => ({ dataTime, price: indexOn(key, dataTime), ...moveOn(dataTime, day => indexOn(key, day)) })),
  ]))
})

/** The PMI of a month; it is published with one decimal. */
const pmiOn = (month: number) => Number((49.9 + 0.5 * Math.sin(month / 2.5) + 0.3 * Math.sin(month * 1.7)).toFixed(1))
gateway.post(`${root}/managerExponent/m/getList`, ({ me, body }): PmiMonth[] | false => {
  const numberOf = (yearMonth: string) => Number(yearMonth.slice(0, 4)) * 12 + Number(yearMonth.slice(5, 7)) - 1
  const [first, last] = [numberOf(body.startTime), Math.min(numberOf(body.endTime), numberOf(today()) - 1)]
  return me && Array.from({ length: Math.max(0, last - first + 1) }, (_, at) => first + at).map(month => ({
    yearMonth: `${Math.floor(month / 12)}-${String(month % 12 + 1).padStart(2, '0')}`,
    exponent: pmiOn(month),
    linkRelative: (pmiOn(month) - pmiOn(month - 1)).toFixed(1),
    yearOnYear: (pmiOn(month) - pmiOn(month - 12)).toFixed(1),
  }))
})
