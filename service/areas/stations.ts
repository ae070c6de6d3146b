import type { Port } from '../../src/component/station/api'
import type { PackingMaterial, StationQuote } from '../../src/component/station/stationQuote'
import { type Station, stationKinds, tradeTerms } from '../../src/component/station/stations'
import { masterbatchTypes } from '../catalogue'
import { type Asked, fits, gateway, matching, paged, Refusal, resource } from '../core'
import { additiveClasses } from '../labels'
import { gradePrice, grades, today, tradeNames } from '../materials'
import { pictureOf } from '../pictures'
import { regionById } from '../regions'
import { statusAfter } from './ownQuotes'

/** `status`: 0 valid, 1 withdrawn, 2 expired. `auditStatus` 2: refused, `reply` says why. */
type StationOffer = Omit<StationQuote, 'id'> & { id: number, memberId: number, station: Station, status: number, auditStatus: number, reply: string, ptype: number }

const rate = 7.12
const packings = ['25KG/包', '20KG/包', '750KG/包', '1000KG/包'].map((name, at) => ({ id: at + 1, name }))
const materials: PackingMaterial[] = [['纸袋', 'Paper bag'], ['编织袋', 'Woven bag'], ['胶袋', 'Plastic bag']].map(([name = '', nameE = ''], at) => ({ id: at + 1, name, nameE }))
const ports = (from: number, ...names: string[]): Port[] => names.map((portName, at) => ({ id: from + at, portName }))
export const stationPorts: Record<Station, Port[]> = {
  vietnam: ports(141, '海防港', '胡志明港', '岘港', '归仁港'),
  international: ports(201, '深圳盐田港', '广州南沙港', '宁波舟山港', '上海洋山港', '青岛港', '天津新港', '林查班港', '巴生港', '雅加达丹戎不碌港', '新加坡港'),
}
const portOf = (station: Station, id: unknown) => stationPorts[station].find(port => String(port.id) === String(id))?.portName ?? ''

const seed = (station: Station, n: number): Omit<StationOffer, 'id'> => {
  const { id: _, basePrice, ...grade } = grades[(n * 11 + (station === 'vietnam' ? 5 : 2)) % grades.length]!
  const port = stationPorts[station][n % stationPorts[station].length]!
  const inContainers = station === 'vietnam' || n % 3 === 1
  return {
    ...grade,
    memberId: 102,
    station,
    version: 1,
    priceType: 0,
    produced: 1,
    packageStandard: packings[0]!.name,
    packageStandardId: packings[0]!.id,
    packingMaterial: station === 'vietnam' ? materials[0]!.nameE : materials[0]!.name,
    packingMaterialId: materials[0]!.id,
    cert: 1,
    price: Math.round(gradePrice(grades.find(({ modelId }) => modelId === grade.modelId)!, today()) / rate) + 35,
    priceMeasureUnit: 0,
    quantity: inContainers ? 52 : 10 + n * 5,
    periodOfValidity: n % 4 ? 7 : 3,
    deliveryTerms: station === 'vietnam' ? 'CIF' : n % 2 ? tradeTerms.CIF : tradeTerms.FOB,
    portId: port.id,
    portName: port.portName,
    shipmentType: inContainers ? 1 : 0,
    ...inContainers && { standardContainers: station === 'vietnam' ? 30 : 60, containerQuantity: 2, containerWeight: 26 },
    linkmanId: 1,
    leaguerLinkmanId: 1,
    status: n % 5 === 3 ? 1 : n % 7 === 5 ? 2 : 0,
    auditStatus: station === 'vietnam' && n === 4 ? 2 : 1,
    reply: station === 'vietnam' && n === 4 ? '价格与市场行情相差过大，请核对后重新发布' : '',
    ptype: n % 3 ? 2 : 1,
  }
}
const offers = resource<StationOffer>()
const ownProducts: Partial<StationOffer>[] = [
  {
    priceType: 1, tradeNameId: tradeNames[0]!.id, tradeName: tradeNames[0]!.name, manufacturerId: 0, manufacturerName: '自产', modelName: 'LT-GF30',
    productImages: [pictureOf('LT-GF30')], materialBehaviors: ['高刚性', '玻纤增强'], applicationAreas: ['汽车内饰'], linkmanId: 2, leaguerLinkmanId: 2,
  },
  {
    priceType: 4, tradeNameId: '-1', tradeName: '', manufacturerId: '-1', manufacturerName: '', modelName: 'LT-W6070', type: masterbatchTypes[0]!.id, typeName: masterbatchTypes[0]!.name,
    productImages: [pictureOf('LT-W6070')], materialBehaviors: ['高光泽'], applicationAreas: ['日用品'], carriers: ['PE'], color: ['黑色'], applicablePlastics: ['PP', 'PE'], linkmanId: 3, leaguerLinkmanId: 3,
  },
]
for (const station of ['vietnam', 'international'] as const) {
  for (const product of ownProducts) offers.save({ ...seed(station, 0), modelId: -1, produced: 0, price: 2.85, priceMeasureUnit: 1, shipmentType: 0, ...product })
  for (let n = 13; n >= 0; n--) offers.save(seed(station, n))
}

export const ownOffers = ({ me }: Asked, station: Station) => offers.rows.filter(offer => offer.memberId === me.id && offer.station === station)
function ownOne(asked: Asked, station: Station, id: unknown) {
  const offer = ownOffers(asked, station).find(offer => offer.id === Number(id))
  if (!offer) throw new Refusal(500, '报价不存在')
  return offer
}

/** The names for the ids in a quote. */
const namesOf = (station: Station, { priceType, tradeNameId, portId, type, cityId }: StationQuote) => ({
  tradeName: (Number(priceType) === 3 ? additiveClasses : tradeNames).find(({ id }) => String(id) === String(tradeNameId))?.name ?? '',
  portName: portOf(station, portId),
  typeName: masterbatchTypes.find(({ id }) => String(id) === String(type))?.name ?? '',
  cityName: regionById(Number(cityId))?.name ?? '',
})

export function saveOffer(asked: Asked, station: Station, quote: StationQuote) {
  if (!(Number(quote.price) >= 0) || !(Number(quote.quantity) > 0)) throw new Refusal(500, '请填写单价和供应量')
  const before = quote.id ? ownOne(asked, station, quote.id) : undefined
  if (before && String(before.version) !== String(quote.version)) throw new Refusal(500, '报价已被修改，请刷新后重试')
  const { id: _, auth, ...fields } = quote
  return offers.save({
    ptype: 2,
    ...before,
    ...fields,
    ...namesOf(station, quote),
    ...auth && { auths: auth },
    ...before && { id: before.id },
    version: Number(before?.version ?? 0) + 1,
    memberId: asked.seller.id,
    station,
    status: 0,
    auditStatus: 1,
    reply: '',
  }).id
}

/** The quote for lists, which have the trade term's name in place of its number. */
const listed = (offer: StationOffer) => ({
  ...offer,
  deliveryTerms: Object.entries(tradeTerms).find(([, code]) => code === offer.deliveryTerms)?.[0] ?? offer.deliveryTerms,
})

interface Change { id: number, version: unknown, price?: unknown, quantity?: unknown }
function change(asked: Asked, station: Station) {
  const found = (asked.body as Change[]).map(({ id, version: _, ...fields }) => ({ offer: ownOne(asked, station, id), fields }))
  // The app's lists send fields that they don't know as empty texts: these stay unchanged.
  for (const { offer, fields } of found) {
    Object.assign(offer, Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== '')), { version: Number(offer.version) + 1, status: statusAfter(offer, fields) })
  }
  return `成功更新${found.length}条报价！`
}
const chosen = (asked: Asked, station: Station) => (asked.body as { id: number }[]).map(({ id }) => ownOne(asked, station, id))

/** `firstStatus`: the filter's number for valid quotes. */
const offices: Record<Station, { list: string, remove: string, firstStatus: number }> = {
  vietnam: { list: '/member/vietnam/vietnamPrice', remove: '/member/vietnam/vietnamPrice/deleteAll', firstStatus: 1 },
  international: { list: '/member/international/m', remove: '/member/englishPrice/deleteAll', firstStatus: 0 },
}

for (const station of ['vietnam', 'international'] as const) {
  for (const [kind, { path }] of Object.entries(stationKinds)) {
    const root = `/member/${station}/${path}/m`
    const update = station === 'international' && kind === '3' ? gateway.post : gateway.put
    // The international station gives only the port's id, without its name.
    gateway.get(`${root}/getDetails/:id`, asked => ({ ...ownOne(asked, station, asked.param('id')), ...station === 'international' && { portName: undefined } }))
    gateway.post(`${root}/add`, asked => saveOffer(asked, station, { ...asked.body, id: '' }))
    update(`${root}/${kind === '4' ? 'updateById' : 'update'}`, asked => saveOffer(asked, station, asked.body))
  }

  const { list, remove, firstStatus } = offices[station]
  gateway.post(`${list}/getList`, (asked) => {
    const { keyword, priceType, status, deliveryTerms } = asked.body
    const rows = matching(ownOffers(asked, station), keyword, 'tradeName', 'manufacturerName', 'modelName').filter(offer =>
      fits(priceType, offer.priceType) && fits(status, offer.status + firstStatus) && fits(deliveryTerms, offer.deliveryTerms))
    return { page: paged(rows.map(listed), asked.body), effectiveOffer: rows.filter(({ status }) => status === 0).length }
  })
  gateway.put(`${list}/updateAll`, asked => change(asked, station))
  gateway.post(`${list}/removeAll`, (asked) => {
    chosen(asked, station).forEach(offer => (offer.status = 1))
    return '撤盘成功！'
  })
  gateway.post(remove, (asked) => {
    chosen(asked, station).forEach(({ id }) => offers.remove(id))
    return '删除成功！'
  })
}

gateway.get('/member/packingSpecification/getInternationList', () => packings)
gateway.get('/member/packingSpecification/getPackingMaterial', () => materials)
gateway.get('/member/international/getPort', () => stationPorts.international)
gateway.get('/member/vietnam/vietnamPrice/getEnglishPricePort', () => stationPorts.vietnam)
gateway.get('/member/vietnam/vietnamPrice/getPriceExchange', ({ me }) => me && { priceAmerica: rate })
