import type { MarketId } from '../../src/component/product/quoteMarkets'
import type { OwnQuote, QuoteEdit, QuoteFilter } from '../../src/packageUser/api/ownQuotes'
import type { SupplierQuote } from '../../src/pages/gyList/api'
import { serverInstant } from '../../src/utils/dates'
import { type Asked, fits, gateway, matching, paged, Refusal, resource, tradeNamesOf, unique } from '../core'
import { ageText, daysAgo, gradeOf, gradePrice, grades, timeText, today } from '../materials'
import { has, memberById } from '../members'
import { cityNamed, regionById } from '../regions'
import { sellerOf } from '../sellers'
import { warehouseOf } from '../warehouses'
import { contactWith } from './contacts'

/** `time`: when it was last published or renewed. */
type Owned = Omit<OwnQuote, 'id'> & { id: number, memberId: number, market: MarketId, time: string }

const hongKongPlaces = ['不限', '香港岛', '九龙', '新界', '香港柜场', '包送到东莞/深圳工厂']
/** The price of a tonne in each market, as a factor to the mainland's spot price. */
export const rates = [1, 0.985, 0.124, 0.122] as const
const referenceOf = ({ market, modelId, ifFupai }: Pick<Owned, 'market' | 'modelId' | 'ifFupai'>) =>
  Math.round(gradePrice(gradeOf(modelId)!, today()) * rates[market] * (Number(ifFupai) === 1 ? 0.9 : 1))

const sample = (n: number, memberId: number, market: MarketId): Owned => {
  const { id: _, basePrice, ...grade } = grades[(n * 7 + market * 3 + memberId) % grades.length]!
  const city = cityNamed(n % 2 ? '苏州' : '东莞')
  const ifFupai = n % 9 === 4 ? 1 : 0
  const price = referenceOf({ market, ifFupai, ...grade })
  return {
    ...grade,
    id: 0,
    memberId,
    market,
    time: timeText(),
    ifFupai,
    status: n % 5 === 3 ? 1 : n % 7 === 5 ? 2 : 0,
    price: n % 4 === 1 ? Math.round(price * 1.12) : price,
    periodOfValidity: market === 0 ? 7 : daysAgo(n % 7 === 5 ? 2 : -7),
    ptype: n % 3 ? 1 : 2,
    turnover: n % 3 === 0 ? 10 : 0,
    leaguerLinkmanId: 1,
    cert: n % 2,
    packageStandard: '25KG/包',
    packingMaterial: '纸袋',
    ...market < 2 && n % 6 === 2 ? { shipmentType: 1, standardContainers: 20, containerQuantity: 2, containerWeight: 25.5, quantity: 51 } : { shipmentType: 0, quantity: 5 + n % 6 * 5 },
    ...market < 2
      ? { provinceId: city.parentId, provinceName: regionById(city.parentId)?.name, cityId: city.id, cityName: city.name, areaId: '', areaName: '', vellWarehouse: 0, wares: [], selfDelivery: 0, deliveryTime: daysAgo(-14), advancePayment: 10 }
      : { placeOfDeliveryId: n % 6, placeOfDeliveryName: hongKongPlaces[n % 6], tailStorehouseDate: daysAgo(-10), dateOfArrival: daysAgo(-20), demurrageFreeTime: 7, thc: 0, dicker: 0, settlementOfDifference: 1 },
  }
}

const quotes = resource<Owned>()
for (const market of [3, 2, 1, 0] as const) for (let n = 0; n < (market ? 6 : 23); n++) quotes.save(sample(n, 102, market))

/** Compares a quote with the reference price. Only quotes in the mainland's spot market can be out of range. */
export function judgement(quote: Pick<Owned, 'market' | 'modelId' | 'ifFupai' | 'price'>) {
  const reference = referenceOf(quote)
  const difference = Number(quote.price) / reference - 1
  const strays = quote.market === 0 && Math.abs(difference) > 0.08
  return { reference, priceStatus: strays ? 1 : 0, priceDiffDesc: strays ? `价格${difference > 0 ? '高' : '低'}于参考价${Math.abs(difference * 100).toFixed(1)}%` : '' }
}
function judged(quote: Owned): Owned {
  const { reference: _, ...told } = judgement(quote)
  return { ...quote, ...told }
}

export const own = ({ me }: Asked, market: MarketId) => quotes.rows.filter(quote => quote.memberId === me.id && quote.market === market)
/** Finds a quote of the member who asks; refuses others'. */
function ownOne(asked: Asked, market: MarketId, id: unknown) {
  const quote = own(asked, market).find(quote => quote.id === Number(id))
  if (!quote) throw new Refusal(500, '报价不存在')
  return quote
}

/** Like `ownOne`, for a quote in any market: all markets share one numbering. */
export const anyOwn = (asked: Asked, id: unknown) => ownOne(asked, quotes.rows.find(quote => quote.id === Number(id))?.market ?? 0, id)

function filtered(rows: Owned[], { keyword, ...wanted }: Partial<QuoteFilter> & Record<string, unknown>) {
  const fields = ['tradeNameId', 'manufacturerId', 'status', 'cityId', 'placeOfDeliveryId'] as const
  return matching(rows, keyword, 'tradeName', 'manufacturerName', 'modelName').filter(quote => fields.every(field => fits(wanted[field], quote[field])))
}

function save(asked: Asked, market: MarketId) {
  const { type: _, id, ...record } = asked.body
  const grade = gradeOf(record.modelId)
  if (!grade) throw new Refusal(500, '型号不存在')
  if (id) ownOne(asked, market, id)
  const { id: __, basePrice, ...names } = grade
  return quotes.save({ ...record, ...names, ...id && { id: Number(id) }, status: isOver(market, record) ? 2 : 0, market, memberId: asked.seller.id, time: timeText() }).id
}

/** Elsewhere than in mainland stores a quote holds until a day, and has expired after it. */
const isOver = (market: MarketId, { periodOfValidity }: Partial<OwnQuote>) => market !== 0 && String(periodOfValidity) < today()

interface Figures { status?: unknown, price?: unknown, quantity?: unknown }
/** A quote's status after a change. A withdrawn quote becomes valid again only by a new price or quantity, an expired one by any change. */
export const statusAfter = (quote: Figures, change: Figures) =>
  quote.status === 1 && Number(quote.price) === Number(change.price) && Number(quote.quantity) === Number(change.quantity) ? 1 : 0
const change = (quote: Owned, edit: QuoteEdit) =>
  Object.assign(quote, edit, { status: isOver(quote.market, edit) ? 2 : statusAfter(quote, edit), time: timeText() }).id
const withdraw = (asked: Asked, market: MarketId, ids: unknown[]) => ids.forEach(id => (ownOne(asked, market, id).status = 1))

const roots = ['/member/chinaPrice', '/member/gnqhPrice', '/member/hkxhPrice', '/member/hkqhPrice']
roots.forEach((root, at) => {
  const market = at as MarketId
  gateway.post(`${root}/m/getList`, (asked) => {
    const rows = filtered(own(asked, market), asked.body)
    return { page: paged(rows.map(judged), asked.body), effectiveOffer: rows.filter(({ status }) => status === 0).length }
  })
  gateway.post(`${root}/m/add`, asked => save(asked, market))
  gateway.delete(`${root}/m/deleteBatch`, (asked) => {
    const found = asked.body.map((id: unknown) => ownOne(asked, market, id).id)
    found.forEach((id: number) => quotes.remove(id))
    return '删除成功'
  })
  if (market === 0) return
  gateway.get(`${root}/getDetails/:id`, asked => ownOne(asked, market, asked.param('id')))
  gateway[market === 2 ? 'put' : 'post'](`${root}/update`, asked => save(asked, market))
  gateway.put(`${root}/m/removeBatch`, asked => withdraw(asked, market, asked.body))
  gateway[market === 1 ? 'post' : 'put'](`${root}/m/updateBatch`, asked => asked.body.map((edit: QuoteEdit) => change(ownOne(asked, market, edit.id), edit)))
})

gateway.get('/member/chinaPrice/m/getChinaPriceDetails/:id', asked => ownOne(asked, 0, asked.param('id')))
gateway.get('/member/chinaPrice/m/getListDetails/:id', asked => judged(ownOne(asked, 0, asked.param('id'))))
gateway.put('/member/chinaPrice/m/update', asked => save(asked, 0))
gateway.put('/member/chinaPrice/m/simpleUpdate', asked => [change(ownOne(asked, 0, asked.body.id), asked.body)])
gateway.delete('/member/chinaPrice/m/removeAll', asked => withdraw(asked, 0, asked.body.map(({ id }: { id: unknown }) => id)))
gateway.post('/member/chinaPrice/getSearchParameter', (asked) => {
  // The options of each menu fit the choices in the others.
  const beside = (field: string) => filtered(own(asked, 0), { ...asked.body, [field]: '' })
  return {
    tradeNames: tradeNamesOf(beside('tradeNameId')),
    manufacturers: unique(beside('manufacturerId'), 'manufacturerId').map(({ manufacturerId, manufacturerName }) => ({ id: manufacturerId, name: manufacturerName })),
    citys: unique(beside('cityId'), 'cityId').map(({ cityId, cityName }) => ({ cityId, name: cityName })),
  }
})
gateway.get('/member/gnqhPrice/getMemberTradeName', asked => tradeNamesOf(own(asked, 1)))
for (const market of [2, 3] as const) {
  gateway.get(`${roots[market]}/getTradeNameAndplaceOfDelivery`, asked => ({
    tradeName: tradeNamesOf(own(asked, market)),
    placeOfDelivery: hongKongPlaces.map((name, id) => ({ id, name })),
  }))
}

/** How often a member has renewed all his mainland quotes, by member and day. */
const renewals = new Map<string, number>()
const perDay = 10
const renewed = ({ me }: Asked) => renewals.get(`${me.id}/${today()}`) ?? 0
function renew(rows: Owned[], change: Partial<Owned>) {
  rows.forEach(quote => Object.assign(quote, { time: timeText() }, change))
  return `成功更新${rows.length}条报价！`
}
gateway.get('/member/chinaPrice/m/getUpdateNumber', asked => ({ total: perDay, surplus: perDay - renewed(asked) }))
gateway.put('/member/chinaPrice/updateAllTime', (asked) => {
  if (renewed(asked) >= perDay) throw new Refusal(500, '今日更新次数已用完')
  renewals.set(`${asked.me.id}/${today()}`, renewed(asked) + 1)
  return renew(own(asked, 0).filter(({ status }) => status === 0), {})
})
gateway.put('/member/chinaPrice/m/updatePeriodfOValidity/:days', asked =>
  renew(own(asked, 0).filter(({ status }) => status !== 1), { status: 0, periodOfValidity: Number(asked.param('days')) }))

/** Turns a member's quote into the form that buyers see. */
export function published(quote: Owned): SupplierQuote {
  const price = Number(quote.price)
  const member = memberById(quote.memberId)!
  const { rawMaterialYear: yearsOfRawMaterial, ...seller } = sellerOf(quote.memberId, quote.leaguerLinkmanId)
  return {
    ...seller,
    id: quote.id,
    mobilePhone: contactWith(member, quote.leaguerLinkmanId)?.phoneNumber ?? member.phone,
    supplierLogo: '',
    price,
    price2: price.toLocaleString('en'),
    yestodayPrice: 0,
    bill: quote.ptype === 1 ? '13%增值税发票' : '其它商业票据',
    turnover: Number(quote.turnover ?? 0),
    updateTime: ageText((Date.now() - serverInstant(quote.time)) / 60_000),
    dateTime: quote.time,
    quantity: Number(quote.quantity),
    pack: quote.packageStandard,
    cityName: quote.cityName ?? quote.placeOfDeliveryName ?? '',
    areaName: quote.areaName || '请选择',
    selfDelivery: quote.selfDelivery ?? 0,
    shortNames: (quote.wares ?? []).flatMap(({ wareId }) => warehouseOf(wareId)?.shortName || []),
    yearsOfRawMaterial,
    top: 0,
  } as SupplierQuote
}

/** The members' quotes for a grade in the public lists, which need the membership for raw materials. */
export const publishedQuotes = (market: MarketId, modelId: number, second: number) => quotes.rows
  .filter(quote => quote.market === market && quote.modelId === modelId && Number(quote.ifFupai) === second && quote.status === 0 && has(memberById(quote.memberId), 'rawMaterial'))
  .map(published)
/** The quotes in a member's own shop, which needs no membership. */
export const shopQuotes = (memberId: number) => quotes.rows.filter(quote => quote.memberId === memberId && quote.status === 0)

export const memberQuote = (market: MarketId, id: number) => quotes.rows.find(quote => quote.id === id && quote.market === market && quote.status === 0)
