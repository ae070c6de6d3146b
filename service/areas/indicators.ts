import type { StockDay } from '../../src/packageHysj/api/indexes'
import { gateway } from '../core'
import { daysBetween, random, today } from '../materials'

const root = '/portal/industryData'

/** A daily figure that wanders around `middle`, the same at every asking. */
const figureOn = (day: string, seed: number, middle: number, swing: number) => {
  const number = Date.parse(day) / 86_400_000
  const next = random(number * 7919 + seed)
  next()
  return middle + swing * (Math.sin(number / 29 + seed) + 0.4 * Math.sin(number / 7 + seed * 3) + 0.3 * next())
}

/** The days asked for; nobody knows tomorrow's figures. */
const daysAsked = ({ startTime, endTime }: { startTime: string, endTime: string }) => daysBetween(startTime, endTime < today() ? endTime : today())

gateway.post(`${root}/dgRepertory/m/v1/getInventoryIndex`, ({ me, body }): StockDay[] | false =>
  me && daysAsked(body).map(dateTime => ({ dateTime, quantity: figureOn(dateTime, 1, 1180, 90).toFixed(2) })))
