import type { CarMonth, CarReply, OutputMonth } from '../../src/packageHysj/api/production'
import type { MonthReply } from '../../src/packageHysj/monthTable/months'
import { type Asked, gateway } from '../core'
import { random, today } from '../materials'
import { has } from '../members'

const root = '/portal/industryData'

/** The complete months from `startTime` to `endTime`, like 2025-03. */
export function monthsAsked({ startTime, endTime }: { startTime: string, endTime: string }) {
  const months: string[] = []
  const now = today().slice(0, 7)
  for (let month = startTime; month < now && month <= endTime; month = before(month, -1)) months.push(month)
  return months
}

export const round = (value: number) => Number(value.toFixed(2))

/** A monthly quantity around `usual`: more in spring and autumn, and a little more each year. */
export function made(month: string, seed: number, usual: number) {
  const [year = 0, number = 0] = month.split('-').map(Number)
  const next = random(year * 131 + number * 17 + seed)
  next()
  return round(usual * (1 + (year - 2024) * 0.04 + 0.08 * Math.cos(number / 12 * 4 * Math.PI) + 0.06 * next()))
}
export const before = (month: string, months: number) => {
  const day = new Date(`${month}-15T12:00`)
  day.setMonth(day.getMonth() - months)
  return `${day.getFullYear()}-${String(day.getMonth() + 1).padStart(2, '0')}`
}

export const lastMonth = () => before(today().slice(0, 7), 1)

function outputOf(month: string, seed: number, usual: number) {
  const at = (month: string) => made(month, seed, usual)
  const ofYear = Array.from({ length: Number(month.slice(5)) }, (_, n) => at(before(month, n)))
  return {
    yearMonth: month,
    quantity: at(month),
    yearTotalQuantity: round(ofYear.reduce((sum, quantity) => sum + quantity)),
    linkRelative: round(at(month) - at(before(month, 1))),
    yearOnYear: round(at(month) - at(before(month, 12))),
  }
}

/** Months older than a year belong to the industry data membership; a visitor learns nothing but the newest. */
function withLocks<R extends { yearMonth: string }>({ visitor }: Asked, rows: R[]) {
  if (has(visitor, 'industry')) return { list: rows, locked: false }
  const open = before(today().slice(0, 7), 6)
  return {
    list: rows.map(row => row.yearMonth < open ? { ...row, locked: true } : row),
    locked: true,
    lockedText: visitor ? '会员可见' : '登录可见',
  }
}

const materials: [string, number][] = [['PP', 312], ['PE', 268], ['PVC', 196], ['PS', 41], ['ABS', 58], ['PC', 27], ['PA6', 52], ['POM', 6], ['PET', 148], ['PMMA', 4]]
gateway.post(`${root}/productionStatistics/m/getList`, (asked): MonthReply<OutputMonth> =>
  withLocks(asked, materials.flatMap(([tradeName, usual], at) =>
    monthsAsked(asked.body).map(month => ({ ...outputOf(month, at, usual), tradeName, unit: '万吨' })))))

/** Plastic goods, air conditioners, refrigerators, washing machines, televisions, computers. */
const goods = [640, 2100, 820, 930, 1650, 3100]
gateway.post(`${root}/plasticProductOutput/m/getList`, (asked): MonthReply<OutputMonth> =>
  withLocks(asked, monthsAsked(asked.body).map(month => outputOf(month, 40 + Number(asked.body.type), goods[asked.body.type - 1] ?? 0))))

const cars: [string, number][] = [['汽车', 268], ['乘用车', 231], ['商用车', 37], ['新能源汽车', 112]]
gateway.get(`${root}/carProductionSales/m/getType`, () => cars.map(([name], at) => ({ id: at + 1, name })))
gateway.post(`${root}/carProductionSales/m/getList`, (asked): CarReply => {
  const { type } = asked.body
  const usual = cars[type - 1]?.[1] ?? 0
  return withLocks(asked, monthsAsked(asked.body).map((month): CarMonth => {
    const [production, sales] = [outputOf(month, 60 + type, usual), outputOf(month, 70 + type, usual * 0.99)]
    return {
      yearMonth: month,
      production: production.quantity,
      sales: sales.quantity,
      productionLinkRelative: production.linkRelative,
      salesLinkRelative: sales.linkRelative,
    }
  }))
})
