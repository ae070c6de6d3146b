import type { MarketId } from '../../src/component/product/quoteMarkets'
import type { PriceDay, QuoteDetail, QuotePage } from '../../src/pages/detail2/api'
import type { QuoteListHead, SupplierQuote } from '../../src/pages/gyList/api'
import { type Asked, gateway, Refusal } from '../core'
import { datasheetOf, propertiesOf } from '../datasheets'
import { ageText, daysAgo, daysBetween, type Grade, gradeOf, gradePrice, grades, isNewGrade, isVisited, manufacturers, random, suppliers, timeText, today, yesterday } from '../materials'
import { memberById } from '../members'
import { pictureOf } from '../pictures'
import { cityNamed } from '../regions'
import { marksOf } from '../sellers'
import { warehouseOf, warehousesIn } from '../warehouses'
import { memberQuote, published, publishedQuotes, rates, shopQuotes } from './ownQuotes'

/** A grade with 5000 quotes, to try long lists. */
const busiest = grades[2]!
const quoteCount = ({ modelId }: Pick<Grade, 'modelId'>) => modelId === busiest.modelId ? 5000 : isNewGrade({ modelId }) ? 0 : 3 + modelId % 29

/** The number of quotes for a grade in the mainland's spot market, and so of its suppliers. */
export const supplyOf = ({ modelId }: Pick<Grade, 'modelId'>) => quoteCount({ modelId }) + publishedQuotes(0, modelId, 0).length

/** The share of a grade's suppliers that sell in each market. */
const shares = [1, 0.5, 0.35, 0.2] as const
export interface Offer { market: MarketId, grade: Grade, second: number }

export const referencePrice = ({ market, grade, second }: Offer, day: string) => Math.round(gradePrice(grade, day) * rates[market] * (second ? 0.9 : 1))
const offered = ({ market, grade, second }: Offer) => Math.floor(quoteCount(grade) * shares[market] * (second ? 0.3 : 1))

const commas = new Intl.NumberFormat('en')
const packs = ['25KG/包', '25KG/包', '750KG/吨袋', '1000KG/吨袋']
/** The warehouses with the goods. */
const stores = (cityName: string) => warehousesIn(cityNamed(cityName).id).slice(0, 2)
/** The producer whose agent a company is, as "…代理"; empty for others. */
export const agentOf = (userId: number) => userId % 9 === 0 ? `${manufacturers[userId / 9 % 6]!.name.slice(0, 2)}代理` : ''

export const deliveryRegions = [
  { region: '华南', cityNames: ['东莞', '广州', '佛山', '汕头'] },
  { region: '华东', cityNames: ['苏州', '上海', '余姚', '厦门'] },
  { region: '华北', cityNames: ['天津', '青岛'] },
  { region: '港澳', cityNames: ['香港'] },
]
const mainland = deliveryRegions.slice(0, 3).flatMap(({ cityNames }) => cityNames)
/** The city in which a grade is delivered. */
export const deliveryCity = ({ market, grade }: Pick<Offer, 'market' | 'grade'>) => market < 2 ? mainland[(grade.modelId * 7 + market) % mainland.length]! : '香港'

const sellerAt = ({ grade }: Offer, n: number) => suppliers[(grade.modelId + n * 37) % suppliers.length]!

/** The n-th quote of a grade, the same for every request. */
function quoteAt(offer: Offer, n: number): SupplierQuote {
  const { market, grade, second } = offer
  const seed = (grade.modelId * 97 + n) * 1595 + market * 101 + second
  // Mixes the seed: similar seeds would give similar quotes.
  const next = random(Math.imul(seed ^ seed >>> 15, 2654435761))
  const supplier = sellerAt(offer, n)
  const step = market < 2 ? 50 : 5
  const price = referencePrice(offer, today()) + Math.round((next() - 0.5) * 12) * step
  const minutes = Math.floor(next() ** 3 * 4000)
  const cityName = deliveryCity(offer)
  const districts = cityNamed(cityName).children
  const { phoneNumber, city: _, ...seller } = supplier
  const { rawMaterialYear: yearsOfRawMaterial, ...marks } = marksOf(supplier.userId)
  return {
    ...seller,
    id: (grade.modelId * 2 + second) * 10_000 + n,
    mobilePhone: phoneNumber,
    supplierLogo: agentOf(supplier.userId) && pictureOf(agentOf(supplier.userId)),
    ifProxy: agentOf(supplier.userId) ? 1 : 0,
    price,
    price2: commas.format(price),
    yestodayPrice: next() < 0.1 ? 0 : price + Math.round((next() - 0.5) * 4) * step,
    bill: next() < 0.7 ? '13%增值税发票' : '其它商业票据',
    turnover: next() < 0.4 ? Math.round(next() * 60) : 0,
    updateTime: ageText(minutes),
    dateTime: timeText(Date.now() - minutes * 60_000),
    quantity: Math.ceil(next() * 20) * 5,
    pack: packs[Math.floor(next() * packs.length)]!,
    cityName,
    areaName: next() < 0.3 ? '请选择' : districts[Math.floor(next() * districts.length)]?.name ?? '请选择',
    selfDelivery: next() < 0.3 ? 1 : 0,
    shortNames: n % 2 ? stores(cityName).flatMap(({ shortName }) => shortName || []) : [],
    ...marks,
    yearsOfRawMaterial,
    top: n === 0 && grade.modelId % 2 === 0 ? 1 : 0,
  }
}

function offerOf(market: MarketId, { modelId, ifFupai }: { modelId?: unknown, ifFupai?: unknown }): Offer | undefined {
  const grade = gradeOf(modelId)
  return grade && { market, grade, second: Number(ifFupai) === 1 ? 1 : 0 }
}

const made = new Map<string, SupplierQuote[]>()
function quotesOf(offer: Offer) {
  const key = `${offer.market}/${offer.grade.modelId}/${offer.second}`
  if (!made.has(key)) made.set(key, Array.from({ length: offered(offer) }, (_, n) => quoteAt(offer, n)))
  return [...publishedQuotes(offer.market, offer.grade.modelId, offer.second), ...made.get(key)!]
}

/** The number of quotes, the first one, and the promoted one if a supplier has paid for it. */
export function sellersOf(offer: Offer) {
  const members = publishedQuotes(offer.market, offer.grade.modelId, offer.second)
  const others = offered(offer)
  const first = others ? quoteAt(offer, 0) : undefined
  return { count: members.length + others, first: members[0] ?? first, promoted: first?.top ? first : undefined }
}

/** The quotes for a grade in the mainland's spot market. */
export const spotQuotes = (grade: Grade) => quotesOf({ market: 0, grade, second: 0 })

/** The head of the list of quotes. The city in the request doesn't count: suppliers deliver everywhere. */
const head = (market: MarketId) => ({ body }: Asked): QuoteListHead | null => {
  const offer = offerOf(market, body)
  return offer ? {
    todayReferenceValue: referencePrice(offer, today()),
    yestodayReferenceValue: referencePrice(offer, yesterday()),
    totalSupply: quotesOf(offer).reduce((sum, { quantity }) => sum + Number(quantity), 0),
    groupId: offer.grade.modelId,
  } : null
}
/** The quotes for a grade. The supplier that the request names comes first. */
const list = (market: MarketId) => ({ sealed }: Asked) => {
  const offer = offerOf(market, sealed)
  const isNamed = ({ supplierName }: SupplierQuote) => Number(supplierName === sealed.supplierName)
  return offer ? quotesOf(offer).sort((a, b) => isNamed(b) - isNamed(a)) : []
}

const inMainland = { deliveryTime: '15天内', advancePayment: 20 }
const overseas = () => ({ latestPortDate: daysAgo(-12), demurrageFreeTime: 7, placeOfDelivery: '香港葵涌货柜码头', thc: 1 })

/** The details that a member has entered for his quote; they replace the invented ones. */
function ownWords(market: MarketId, id: number): Partial<QuoteDetail> {
  const quote = memberQuote(market, id)
  if (!quote) return {}
  const { packageStandard, packingMaterial, cert, shipmentType, containerQuantity, containerWeight, ptype, vellWarehouse = 0, provinceName = '' } = quote
  return {
    packageStandard,
    packingMaterial,
    cert,
    shipmentType,
    // In feet; the stored code for 20 feet is 10.
    standardContainers: Number(quote.standardContainers) === 10 ? 20 : 40,
    containerQuantity,
    containerWeight,
    ptype,
    vellWarehouse,
    provinceName,
    minimumTradingVolume: quote.minimumTradingVolume ?? 0,
    maximumTradingVolume: 0,
    ...market === 1 && { deliveryTime: quote.deliveryTime, advancePayment: quote.advancePayment },
    ...market > 1 && {
      thc: quote.thc,
      placeOfDelivery: quote.placeOfDeliveryName,
      latestPortDate: market === 3 ? quote.dateOfArrival : '',
      tailStorehouseDate: quote.tailStorehouseDate,
      demurrageFreeTime: Number.parseInt(String(quote.demurrageFreeTime)),
    },
  }
}

/** The offers of a company: all quotes of a member, or a sample company's, at most one for each grade and market. */
export const offersOf = (userId: number) => memberById(userId)
  ? shopQuotes(userId).map(({ market, id, modelId }) => ({ market, id, grade: gradeOf(modelId)! }))
  : ([0, 1, 2, 3] as const).flatMap(market => grades.flatMap(grade => ([0, 1] as const).flatMap((second) => {
      const offer = { market, grade, second }
      const n = Array.from({ length: Math.min(offered(offer), suppliers.length) }).findIndex((_, n) => sellerAt(offer, n).userId === userId)
      return n < 0 ? [] : { market, id: Number(quoteAt(offer, n).id), grade }
    })))

/** The page of a quote. */
export function quotePage(market: MarketId, id: number): QuotePage {
  const lot = Math.floor(id / 10_000)
  const own = memberQuote(market, id)
  const offer = offerOf(market, own ?? { modelId: Math.floor(lot / 2), ifFupai: lot % 2 })
  const quote = own ? published(own) : offer && quotesOf(offer).find(quote => quote.id === id)
  if (!quote || !offer) throw new Refusal(500, '该报价已下架')
  const { id: _, basePrice, ...names } = offer.grade
  const sheet = datasheetOf(names.modelId)!
  const userId = Number(quote.userId)
  const { turnover, quantity, price, cityName, yestodayPrice, yearsOfRawMaterial, ...rest } = quote
  const inContainers = id % 3 === 0
  const containerQuantity = Math.ceil(Number(quantity) / 25)
  const pics = id % 5 ? [pictureOf(`${names.tradeName} ${names.modelName}`), pictureOf(names.manufacturerName)] : []
  const details: QuoteDetail = {
    ...names,
    ...rest,
    ...(market < 2 ? inMainland : overseas()),
    eid: id,
    userId,
    pics,
    pageView: id % 700,
    ifFuPai: offer.second,
    certification: userId % 2,
    rawMaterialYear: yearsOfRawMaterial,
    lastTtransaction: turnover && Math.min(turnover, 5),
    turnover,
    price,
    yesterdayPrice: yestodayPrice,
    ptype: quote.bill === '13%增值税发票' ? 1 : 0,
    quantity,
    shipmentType: inContainers ? 1 : 0,
    minimumTradingVolume: 1,
    maximumTradingVolume: id % 2 ? quantity : 0,
    containerWeight: Number((Number(quantity) / containerQuantity).toFixed(2)),
    standardContainers: 40,
    containerQuantity,
    provinceName: '',
    cityName,
    vellWarehouse: id % 2,
    warehouseInfos: (own ? (own.wares ?? []).flatMap(({ wareId }) => warehouseOf(wareId) ?? []) : stores(cityName)).map(({ name }) => name),
    warehouseAddr: `${cityName}市物流大道88号`,
    updateTime: quote.dateTime,
    brand: sheet.brand,
    materialBehavior: sheet.materialBehavior,
    applicationArea: sheet.applicationArea,
    packageStandard: quote.pack,
    packingMaterial: '牛皮纸袋',
    cert: id % 2,
    groupId: names.modelId,
    cityid: cityNamed(cityName)?.id ?? '',
    ...ownWords(market, id),
  }
  return {
    ...names,
    userId,
    cityId: cityNamed(cityName)?.id ?? '',
    cityName,
    price,
    physicalPropertyData: names.modelId % 4 ? propertiesOf(sheet) : [],
    productDescription: { auths: names.modelId % 3 ? [{ id: 1, name: `${names.modelName} RoHS 检测报告`, url: '' }, { id: 2, name: `${names.modelName} 食品接触声明`, url: '' }] : [] },
    details,
  }
}

const detail = (market: MarketId) => (asked: Asked) => quotePage(market, Number(asked.param('id')))

gateway.post('/portal/chinaPrice/getChinaPriceDetailsHeadApp', head(0))
gateway.post('/portal/gnqhPrice/getGnqhPriceDetailsHeadApp', head(1))
gateway.post('/portal/hkprice/getHkxhPriceDetailsHeadApp', head(2))
gateway.post('/portal/hkqhPrice/getHkqhPriceDetailsHeadApp', head(3))
gateway.post('/portal/chinaPrice/m/getChinaPriceDetailsListApp', list(0))
gateway.post('/portal/gnqhPrice/getGnqhPriceDetailsListApp', list(1))
gateway.post('/portal/hkprice/getHkPriceDetailsListApp', list(2))
gateway.post('/portal/hkqhPrice/getHkqhPriceDetailsListApp', list(3))
gateway.get('/portal/chinaPrice/m/getChinaPriceDetails/:id', detail(0))
gateway.get('/portal/gnqhPrice/getGnqhPriceDetailsApp/:id', detail(1))
gateway.get('/portal/hkprice/m/getHkxhPriceDetailsApp/:id', detail(2))
gateway.get('/portal/hkqhPrice/m/getHkqhPriceDetails/:id', detail(3))

/** The films of a visit: suppliers that were visited have one or two. */
gateway.get('/portal/tencentvideo/getIfYcTencentVideo/:userId', (asked) => {
  const userId = Number(asked.param('userId'))
  return isVisited(userId) ? [{ id: userId * 10 }, { id: userId * 10 + 1 }].slice(0, userId % 8 ? 1 : 2) : []
})

gateway.post('/search/historicalPrice/month/getLineChar', ({ body }) => {
  const grade = gradeOf(body.modelId)
  return {
    historicalPrice: grade ? daysBetween(daysAgo(30), today()).map((dateTime, at): PriceDay => ({
      dateTime,
      price: gradePrice(grade, dateTime),
      pv: at % 9 === 4 ? 0 : 40 + (at * 37 + grade.modelId) % 160,
    })) : [],
  }
})
