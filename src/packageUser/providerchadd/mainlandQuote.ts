import type { Check, Field, Section } from '@/component/form/fields'
import { formGrade, gradeCells, gradeChecks, gradeIds, gradeText, noGrade } from '@/component/product/quoteForm/grade'
import { packingCells, usualPacking } from '@/component/product/quoteForm/packing'
import { settlementCell } from '@/component/product/quoteForm/settlement'
import { formShipment, isOutside, noShipment, quantityCell, shipmentCells, shipmentChecks, shipmentRecord } from '@/component/product/quoteForm/shipment'
import { openPage } from '@/core/route'
import { getNowDate } from '@/utils/dates'
import { showInfo } from '@/utils/dialog'
import { recordsOf, withoutGaps, withUnit } from '@/utils/records'
import type { OwnQuote, QuoteRecord, WareChoice } from '../api/ownQuotes'

type Id = number | string

export const blank = () => ({
  /** Empty until it is stored. */
  id: '' as Id,
  /** 0 spot, 1 forward. */
  market: 0 as 0 | 1,
  publishMode: 'detail' as 'quick' | 'detail',
  ...noGrade(),
  ...noShipment(),
  ...usualPacking(),
  ifFupai: 0,
  advancePayment: '5%',
  deliveryTime: getNowDate(),
  s_id: '' as Id,
  s_name: '',
  city_id: '' as Id,
  city_name: '',
  area_id: '' as Id,
  area_name: '',
  wares: [] as WareChoice[],
  /** 1: delivered from a warehouse. */
  vellWarehouse: 0,
  wareId: '' as Id,
  selfDelivery: 0,
  cert: 0,
  ptype: 1,
  price: '' as Id,
  /** How long a spot quote holds. */
  days: '7天',
  /** The last day of a forward quote. */
  lastDay: getNowDate(),
  contact_id: '' as Id,
  contact_name: '',
})
export type MainlandQuote = ReturnType<typeof blank>

const isQuick = ({ publishMode }: MainlandQuote) => publishMode === 'quick'
const isDetailed = (form: MainlandQuote) => !isQuick(form)
const isForward = ({ market }: MainlandQuote) => market === 1
const isSpot = (form: MainlandQuote) => !isForward(form)
const isStored = ({ id }: MainlandQuote) => id !== ''

function deliverOn(day: string, form: MainlandQuote) {
  if (day > form.lastDay) form.deliveryTime = day
  else showInfo('交货日期需在有效期之后')
}
function holdUntil(day: string, form: MainlandQuote) {
  if (day < form.deliveryTime) form.lastDay = day
  else showInfo('有效期不得超过交货日期')
}

const place: Field<MainlandQuote> = { of: 'place', label: '交货地', key: 'city_id', star: true }
const price: Field<MainlandQuote> = { of: 'own', label: '供应单价', key: 'price', star: true }
const contact: Field<MainlandQuote> = { of: 'contact', label: '联系人', key: 'contact_id', kind: 0 }

export const sections: Section<MainlandQuote>[] = [
  { title: '牌号信息', when: isStored, fields: [{ of: 'fact', label: '品名/制造商/型号', key: 'pm_name', star: true, text: gradeText }] },
  { title: '牌号信息', when: isQuick, fields: [
    { of: 'page', label: '产品牌号', key: 'pm_name', star: true, text: gradeText, open: () => openPage('packageUser/brandPage/index') },
  ] },
  { title: '牌号信息', when: form => isDetailed(form) && !isStored(form), fields: gradeCells },
  { title: '报价信息', when: isQuick, fields: [place, price, quantityCell('吨'), contact] },
  { title: '基础信息', when: isDetailed, fields: [
    { of: 'pick', label: '等级标准', key: 'ifFupai', options: ['正牌', '副牌（二级品）'] },
    ...packingCells,
  ] },
  { title: '交货信息', when: isDetailed, fields: [
    { of: 'choice', label: '要求预付款比例', key: 'advancePayment', options: ['5%', '10%', '15%', '20%', '25%', '30%'], when: isForward },
    { of: 'date', label: '交货日期', key: 'deliveryTime', start: getNowDate, when: isForward, set: deliverOn },
    place,
    { of: 'own', label: '交货仓库', key: 'wares' },
    { of: 'switch', label: '门店自提', key: 'selfDelivery' },
    ...shipmentCells,
    { of: 'pick', label: '原厂质量检验证书', key: 'cert', options: ['不提供', '提供'] },
  ] },
  { title: '销售信息', when: isDetailed, fields: [settlementCell, price, quantityCell('吨')] },
  { title: '更多设置', when: isDetailed, fields: [
    { of: 'choice', label: '有效期', key: 'days', star: true, options: Array.from({ length: 14 }, (_, at) => `${at + 1}天`), when: isSpot },
    { of: 'date', label: '有效期', key: 'lastDay', start: getNowDate, when: isForward, set: holdUntil },
    contact,
  ] },
]

export const checks = (form: MainlandQuote): Check<MainlandQuote>[] => [
  ...gradeChecks(form, isQuick(form) ? '请选择牌号' : '请选择品名'),
  [!form.city_id, '请选择交货地', 'city_id'],
  [form.vellWarehouse === 1 && !form.wareId && !form.wares.length, '请选择仓库地址', 'wares'],
  ...shipmentChecks(form),
  [form.price === '', '供应单价不能为空', 'price'],
  [isOutside(form.price, 3000, 10_000_000), '价格不得低于3000元,不超过10000000元', 'price'],
  [!form.contact_id, '请选择联系人', 'contact_id'],
]

/** The fields by which the service judges the price. */
export const quotedPrice = (form: MainlandQuote) =>
  ({ ...gradeIds(form), cityId: form.city_id, ifFupai: form.ifFupai, ptype: form.ptype, price: form.price })

export function toRecord(form: MainlandQuote): QuoteRecord {
  const { id, ifFupai, packageStandard, packingMaterial, price, ptype, selfDelivery, vellWarehouse, wares } = form
  const shipment = shipmentRecord(form)
  return {
    ...id !== '' && { id },
    type: 1,
    yesterdayPrice: 0,
    ...gradeIds(form),
    ifFupai,
    packageStandard,
    packingMaterial,
    provinceId: form.s_id,
    provinceName: form.s_name,
    cityId: form.city_id,
    cityName: form.city_name,
    areaId: form.area_id,
    areaName: form.area_name,
    vellWarehouse,
    wares,
    selfDelivery,
    cert: form.cert,
    ...shipment,
    // Containers come with a certificate, and weigh whole tonnes.
    ...shipment.containerWeight !== undefined && { cert: 1, containerWeight: Math.trunc(Number(shipment.containerWeight)) },
    price,
    ptype,
    ...ptype === 1 && { bankRegulation: 1 },
    leaguerLinkmanId: form.contact_id,
    ...isForward(form)
      ? { periodOfValidity: form.lastDay, deliveryTime: form.deliveryTime, advancePayment: Number.parseInt(form.advancePayment) }
      : { periodOfValidity: Number.parseInt(form.days) },
  }
}

export function fromRecord(quote: OwnQuote, market: 0 | 1): Partial<MainlandQuote> {
  const { id, ifFupai, cert, packageStandard, packingMaterial, price, vellWarehouse, wareId } = quote
  const { selfDelivery, advancePayment, deliveryTime, periodOfValidity } = quote
  return withoutGaps({
    id,
    ...formGrade(quote),
    ...formShipment(quote),
    ifFupai,
    cert,
    packageStandard,
    packingMaterial,
    price,
    ptype: Number(quote.ptype) === 1 ? 1 : 2,
    s_id: quote.provinceId,
    s_name: quote.provinceName,
    city_id: quote.cityId,
    city_name: quote.cityName,
    area_id: quote.areaId ?? '',
    area_name: quote.areaName ?? '',
    wares: recordsOf<WareChoice>(quote.wares),
    vellWarehouse,
    wareId,
    selfDelivery: Number(selfDelivery) ? 1 : 0,
    contact_id: quote.leaguerLinkmanId,
    ...market === 1
      ? { lastDay: periodOfValidity as string | undefined, deliveryTime, advancePayment: withUnit(advancePayment, '%') }
      : { days: withUnit(periodOfValidity, '天') },
  })
}

/** The form for the next quote. Fields that seldom change are kept. */
export function following(form: MainlandQuote): MainlandQuote {
  const { market, publishMode, packings, contact_id, contact_name, deliveryTime, lastDay } = form
  const { s_id, s_name, city_id, city_name, area_id, area_name } = form
  const place = { s_id, s_name, city_id, city_name, area_id, area_name }
  return { ...blank(), market, publishMode, packings, ...place, contact_id, contact_name, deliveryTime, lastDay }
}
