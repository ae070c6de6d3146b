import type { Banner } from '../../src/component/trade/useMarket'
import type { CounterOffer } from '../../src/packageminbill/api/applications'
import type { Deal, DealTotals, Producer, SpotListing, TradeName } from '../../src/packageminbill/api/spotMarket'
import type { OrderBody } from '../../src/packageminbill/billsubmit/order'
import { fixed, product } from '../../src/utils/decimals'
import { gateway, matching, paged, Refusal, unique } from '../core'
import { grades, random, suppliers, today, gradePrice } from '../materials'
import type { Member } from '../members'
import { orderSpot } from '../orders'
import { pictureOf } from '../pictures'

interface Parcel extends SpotListing { hit: number, sold: number, sellerId: number }

const warehouses = [['常平大京九仓', '东莞市常平镇'], ['樟木头塑金仓', '东莞市樟木头镇'], ['余姚中塑仓', '余姚市城区'], ['', '']] as const
const cents = (yuan: number) => Math.round(yuan * 100) / 100

/** The 45 parcels of the market. */
const parcels = grades.filter((_, at) => at % 6 === 1).slice(0, 45).map((grade, at): Parcel => {
  const next = random(grade.modelId)
  const price = cents(gradePrice(grade, today()) / 1000 * 1.06)
  const [warehouseShortName, warehouseArea] = warehouses[at % warehouses.length]!
  const tiers = [
    { startCount: 1, endCount: 100, finalPrice: price },
    { startCount: 100, endCount: 500, finalPrice: cents(price * 0.98) },
    { startCount: 500, endCount: -1, finalPrice: cents(price * 0.96) },
  ]
  return {
    id: 8001 + at,
    pmId: grade.tradeNameId,
    pmName: grade.tradeName,
    zzId: grade.manufacturerId,
    zzName: grade.manufacturerName,
    xhId: grade.modelId,
    xhName: grade.modelName,
    hit: Math.floor(next() * 900) + 12,
    count: (Math.floor(next() * 180) + 20) * 25,
    totalPrice: price,
    smallOrderPriceVOS: at % 3 === 0 ? tiers : at % 3 === 1 ? tiers.slice(0, 1).map(tier => ({ ...tier, endCount: -1 })) : [],
    packageStandard: '25KG/包',
    warehouseShortName,
    warehouseArea,
    province: '广东省',
    city: '佛山市',
    area: '顺德区',
    pic: at % 4 === 3 ? '' : pictureOf(`${grade.tradeName} ${grade.modelName}`),
    bill: at % 2 ? '不支持' : '支持银行承兑汇票',
    hasCoa: at % 3 ? 1 : 0,
    phId: grade.modelId,
    vellAddPrice: 0,
    sold: Math.floor(next() * 400) * 25,
    sellerId: suppliers[at % suppliers.length]!.userId,
  }
})

function parcelOf(id: unknown) {
  const parcel = parcels.find(parcel => parcel.id === Number(id))
  if (!parcel) throw new Refusal(500, '该供应信息已下架')
  return parcel
}

const orders: Record<string, (a: Parcel, b: Parcel) => number> = {
  '0400': (a, b) => b.sold - a.sold,
  '0401': (a, b) => a.sold - b.sold,
  '0200': (a, b) => b.hit - a.hit,
  '0201': (a, b) => a.hit - b.hit,
}

gateway.post('/portal/smallOrder/getListForNoLimit', ({ body }) => {
  const { key, pmId, zzId, orderCol } = body
  const rows = matching(parcels, key, 'pmName', 'zzName', 'xhName')
    .filter(parcel => parcel.count > 0 && (!pmId || parcel.pmId === Number(pmId)) && (!zzId || parcel.zzId === Number(zzId)))
  return {
    smallOrderVOPage: paged(orders[orderCol] ? [...rows].sort(orders[orderCol]) : rows, body),
    pmList: unique(rows, 'pmId').map(({ pmId, pmName }): TradeName => ({ pmId, pmName })),
    zzList: unique(rows, 'zzId').map(({ zzId, zzName }): Producer => ({ zzId, zzName })),
  }
})
gateway.get('/portal/smallOrder/getById/:id', (asked) => {
  const parcel = parcelOf(asked.param('id'))
  parcel.hit++
  return { smallOrderVO: parcel }
})
/** The sample market never closes. */
gateway.get('/portal/smallOrderForm/isWorkDateTime', () => 1)

const nameOf = ({ pmName, zzName, xhName }: Parcel) => [pmName, zzName, xhName].join('/')
gateway.get('/portal/smallOrderForm/newestFiveItem', () =>
  parcels.slice(10, 15).map((parcel, at): Deal => ({ name: nameOf(parcel), orderCount: (at + 2) * 75, price: parcel.totalPrice })))
gateway.get('/portal/smallOrderForm/statisticOrderInfo', (): DealTotals[] => [{
  orderCount: 1286,
  productCount: parcels.reduce((sum, { sold }) => sum + sold, 0),
  total_price: cents(parcels.reduce((sum, { sold, totalPrice }) => sum + sold * Number(totalPrice), 0)),
}])

const banners: Record<string, Banner[]> = {
  mobile_xiaodan_top: [
    { pictureUrl: pictureOf('现货小单 一包起售'), wxUrl: '' },
    { pictureUrl: pictureOf('成为现货供应商'), wxUrl: '/packageminbill/aplyGys/aplyGys' },
  ],
  preSale: [{ pictureUrl: pictureOf('原料预售 整柜直达'), wxUrl: '' }],
}
gateway.get('/portal/slideshow/getAdvertisingPicture/:place', asked => banners[asked.param('place')] ?? [])

/** The prices that buyers have offered. The staff deal with them. */
const counterOffers: CounterOffer[] = []
gateway.post('/portal/smallOrderCountBid/add/1', ({ body }) => {
  parcelOf(body.soId)
  counterOffers.push(body)
  return true
})

gateway.post('/portal/smallOrderForm/createOrder', ({ me, body }: { me: Member, body: OrderBody }) => {
  const parcel = parcelOf(body.soId)
  const [count, price] = [Number(body.orderCount), Number(body.price)]
  const prices = [parcel.totalPrice, ...(parcel.smallOrderPriceVOS ?? []).map(({ finalPrice }) => finalPrice)].map(Number)
  if (!(count > 0) || count > parcel.count) throw new Refusal(500, '库存不足，请重新选择采购数量')
  if (!prices.includes(price) || body.totalPrice !== fixed(product(price, count))) throw new Refusal(500, '价格已变动，请返回重新下单')
  if (Number(body.shippingMethod) === 2 && !body.caId) throw new Refusal(500, '请填写收货地址')
  const take = (kilograms: number) => {
    parcel.count -= kilograms
    parcel.sold += kilograms
  }
  take(count)
  const { linkman, phone, provinceId, provinceName, cityId, cityName, areaId, areaName, addrDetail, shippingMethod, payType, needInvoice, totalPrice } = body
  return orderSpot(me, {
    linkman, phone, provinceId, provinceName, cityId, cityName, areaId, areaName, addrDetail, shippingMethod, payType, needInvoice, totalPrice, price,
    pmName: parcel.pmName,
    zzName: parcel.zzName,
    xhName: parcel.xhName,
    vellAddPrice: Number(parcel.vellAddPrice),
    orderCount: count,
    iiId: body.iiId ?? 0,
    ifDefault: 0,
    pic: parcel.pic ?? '',
    packageStandard: parcel.packageStandard ?? '',
    showDeliveryPlace: parcel.warehouseShortName || `${parcel.province}${parcel.city}${parcel.area}`,
    hasCoa: parcel.hasCoa ?? 0,
    release: () => take(-count),
  }).id
})
