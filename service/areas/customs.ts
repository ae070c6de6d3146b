/*
 * Derives import and export statistics for plastics from the base figures in varieties. Each data
 * request gets its months from monthsFor; traded then adds up ofVariety over months and varieties
 * and, if a country is chosen, takes that partner's part. From there getStatistics compares whole
 * periods, monthly compares single months and structure divides the total into parts. The ids that
 * the app sends are positions in the tables, counted from 1.
 */
import type { CustomsChoice, CustomsMonths, CustomsPart, CustomsParts, CustomsTotals, Named } from '../../src/packageHysj/api/customs'
import { type Asked, gateway } from '../core'
import { today } from '../materials'
import { before, made, monthsAsked, round } from './production'

const root = '/portal/industryData/customsdata/m'

/** The tonnes that are imported and exported in a month, and the price in dollars a tonne. */
const varieties: [name: string, brought: number, sent: number, price: number][] = [
  ['PE', 1_120_000, 98_000, 1010],
  ['PP', 265_000, 212_000, 1085],
  ['PVC', 21_000, 246_000, 705],
  ['ABS', 92_000, 24_000, 1420],
  ['PC', 61_000, 43_000, 1930],
  ['PS', 47_000, 31_000, 1180],
  ['PET', 9_000, 520_000, 890],
  ['PA', 28_000, 46_000, 2240],
  ['POM', 23_000, 4_000, 1710],
  ['EVA', 78_000, 22_000, 1350],
]

/** Parts with their share of the quantity in per cent, and a factor for their price. */
type Split = [name: string, share: number, dearness: number][]
/**
 * The shares must add up to 100, or the parts no longer give the whole quantity. Moving a row
 * changes its id, since tradingPartnerCode is the position plus one.
 */
const partners: Split = [
  ['韩国', 17, 1.04],
  ['沙特阿拉伯', 15, 0.95],
  ['美国', 14, 0.97],
  ['阿联酋', 11, 0.96],
  ['新加坡', 9, 1.03],
  ['泰国', 8, 1],
  ['日本', 6, 1.42],
  ['越南', 5, 0.98],
  ['马来西亚', 5, 1],
  ['俄罗斯联邦', 4, 0.92],
  ['德国', 3, 1.66],
  ['印度', 2, 0.99],
  ['其他', 1, 1.05],
]
const provinces: Split = ([['浙江省', 24], ['广东省', 22], ['上海市', 16], ['江苏省', 13], ['山东省', 9], ['福建省', 7], ['天津市', 4], ['北京市', 3], ['其他', 2]] as const)
  .map(([name, share]) => [name, share, 1])
const trades: Split = ([['一般贸易', 71], ['进料加工贸易', 12], ['海关特殊监管区域物流货物', 9], ['保税监管场所进出境货物', 5], ['来料加工贸易', 2], ['其他', 1]] as const)
  .map(([name, share]) => [name, share, 1])

/**
 * The collective entry 其他 can't be chosen and is skipped. The position is counted before skipping,
 * so the remaining ids still match their rows.
 */
const named = (names: readonly (readonly [string, ...unknown[]])[]) => names.flatMap(([name], at): Named[] => name === '其他' ? [] : [{ id: at + 1, name }])

/** Tonnes and 10,000 dollars. */
interface Traded { quantity: number, price: number }
const sum = (parts: Traded[]): Traded => parts.reduce((all, { quantity, price }) => ({ quantity: all.quantity + quantity, price: all.price + price }), { quantity: 0, price: 0 })
const ofVariety = (month: string, customsType: number, at: number): Traded => {
  const [, brought, sent, price] = varieties[at]!
  // The second argument keeps the series apart: type 1 uses 50 to 59, type 2 uses 100 to 109, and
  // the prices below use 300 to 309 for both directions. More than 50 varieties would make the two
  // types overlap.
  const quantity = made(month, customsType * 50 + at, customsType === 2 ? sent : brought)
  // Dividing by 10,000 gives the unit of Traded: 1000 tonnes at 1010 dollars are 101.
  return { quantity, price: quantity * made(month, 300 + at, price) / 10_000 }
}
/** Gives one part of the whole. All parts together give the whole again, in tonnes and in dollars. */
function partOf({ quantity, price }: Traded, split: Split, at: number): Traded {
  const [, share, dearness] = split[at]!
  // Weighs each share with its price factor. Two halves with factors 1 and 1.5 give 125, so a
  // price of 250 divides into 100 and 150.
  const worth = split.reduce((all, [, share, dearness]) => all + share * dearness, 0)
  return { quantity: quantity * share / 100, price: price * share * dearness / worth }
}

type Choice = Pick<CustomsChoice, 'customsType' | 'tradeNameId' | 'tradingPartnerCode'>
/**
 * Without a tradeNameId all varieties count; an id outside the table selects none, and the sums
 * stay zero.
 */
const varietiesOf = ({ tradeNameId }: Choice) => varieties.map((_, at) => at).filter(at => !tradeNameId || at === tradeNameId - 1)
function traded(months: string[], choice: Choice, among = varietiesOf(choice)) {
  const all = sum(months.flatMap(month => among.map(at => ofVariety(month, choice.customsType, at))))
  return choice.tradingPartnerCode ? partOf(all, partners, choice.tradingPartnerCode - 1) : all
}

/**
 * From 100 to 120 is 20 per cent. If the earlier value is zero there is no percentage, hence null.
 */
const percent = (now: number, then: number) => then ? round((now - then) / then * 100) : null
const earlier = (months: string[], by: number) => months.map(month => before(month, by))

/** Gives the months of the request. Data older than a year needs the industry data membership. */
function monthsFor(asked: Asked) {
  // The months are compared as text, which orders them correctly because the year comes first.
  if (asked.me && asked.body.startTime < before(today().slice(0, 7), 12)) asked.entitled('industry')
  return monthsAsked(asked.body)
}

gateway.post(`${root}/getParameter`, () => ({ tradeNames: named(varieties), tradingPartners: named(partners) }))

gateway.post(`${root}/getStatistics`, (asked): CustomsTotals => {
  const months = monthsFor(asked)
  // Moves the whole period back by its own length and by a year. April to June is thus compared
  // with January to March, and with the same months a year earlier.
  const [now, last, yearAgo] = [0, months.length, 12].map(by => traded(earlier(months, by), asked.body)) as [Traded, Traded, Traded]
  return {
    price: round(now.price),
    quantityLinkRelative: percent(now.quantity, last.quantity),
    quantityYearOnYear: percent(now.quantity, yearAgo.quantity),
    priceLinkRelative: percent(now.price, last.price),
    priceYearOnYear: percent(now.price, yearAgo.price),
  }
})

function monthly(months: string[], choice: Choice & { metric?: number }): CustomsMonths['list'] {
  const metric = choice.metric ? 'price' : 'quantity'
  return months.map((dateTime) => {
    const [now, last, yearAgo] = [0, 1, 12].map(by => traded([before(dateTime, by)], choice)) as [Traded, Traded, Traded]
    return {
      dateTime,
      quantity: round(now.quantity),
      price: round(now.price),
      lastMonthQuantity: round(last.quantity),
      linkRelative: percent(now[metric], last[metric]),
      yearOnYear: percent(now[metric], yearAgo[metric]),
    }
  })
}

function structure(months: string[], choice: Choice & { type: number, metric?: number }): CustomsPart[] {
  const metric = choice.metric ? 'price' : 'quantity'
  const all = traded(months, choice)
  // Types 2, 3 and 4 select partners, provinces and trades. Any other type that arrives here finds
  // no table and divides by variety.
  const split = [partners, provinces, trades][choice.type - 2]
  const parts = split
    ? split.map(([typeName], at) => ({ typeName, ...partOf(all, split, at) }))
    : varietiesOf(choice).map(at => ({ typeName: varieties[at]![0], ...traded(months, choice, [at]) }))
  // If the request is for one country, only that one has a share.
  const isOneCountry = choice.type === 2 && choice.tradingPartnerCode > 0
  // For one country, all is already that partner's part. Dividing it by partner again would shrink
  // it a second time, so it is shown whole, with a proportion of 100.
  const shown = isOneCountry ? [{ typeName: partners[choice.tradingPartnerCode - 1]![0], ...all }] : parts
  return shown.map(part => ({
    typeName: part.typeName,
    quantity: round(part.quantity),
    price: round(part.price),
    proportion: round(part[metric] / all[metric] * 100),
    averagePrice: round(part.price * 10_000 / part.quantity),
  }))
}

gateway.post(`${root}/getCustomsDataList`, (asked): CustomsMonths | CustomsParts => {
  const months = monthsFor(asked)
  const { quantity, price } = traded(months, asked.body)
  // The total is in units of 10,000 tonnes, whereas the rows of the list are in tonnes. A missing
  // or zero type gives the monthly list.
  return { quantity: round(quantity / 10_000), price: round(price), list: asked.body.type ? structure(months, asked.body) : monthly(months, asked.body) }
})
