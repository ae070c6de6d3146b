import type { ActivityDay, StockDay } from '../../src/packageHysj/api/indexes'
import { gateway } from '../core'
import { daysBetween, today } from '../materials'

const root = '/portal/industryData'

/** A daily figure that wanders around `middle`, the same at every asking. */
const figureOn = (day: string, seed: number, middle: number, swing: number) => {
  const number = Date.parse(day) / 86_400_000
  const chance = Math.sin(number * 12.9898 + seed) * 43758.5453 % 1
  return middle + swing * (Math.sin(number / 29 + seed) + 0.4 * Math.sin(number / 7 + seed * 3) + 0.1 * chance)
}

/** The days asked for; nobody knows tomorrow's figures. */
const daysAsked = ({ startTime, endTime }: { startTime: string, endTime: string }, last = today()) => daysBetween(startTime, endTime < last ? endTime : last)

const dayBefore = (day: string) => new Date(Date.parse(day) - 86_400_000).toISOString().slice(0, 10)

/** How a figure has moved since the day before. */
function moveOn(day: string, valueOn: (day: string) => number) {
  const before = valueOn(dayBefore(day))
  const change = valueOn(day) - before
  return { amountOfIncrease: change.toFixed(2), changepercent: (change / before * 100).toFixed(2) }
}

/** Tonnes in the warehouses of 东莞; "" is all there is, of which these products are the greater part. */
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
