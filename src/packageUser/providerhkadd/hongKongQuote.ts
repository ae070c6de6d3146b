import type { Check, Field, Section } from '@/component/form/fields'
import { formGrade, gradeCells, gradeChecks, gradeIds, gradeText, noGrade } from '@/component/product/quoteForm/grade'
import { packingCells, usualPacking } from '@/component/product/quoteForm/packing'
import { settlementCell } from '@/component/product/quoteForm/settlement'
import { formShipment, isOutside, noShipment, quantityCell, shipmentCells, shipmentChecks, shipmentRecord } from '@/component/product/quoteForm/shipment'
import { formatTime, getNowDate } from '@/utils/dates'
import { showInfo } from '@/utils/dialog'
import { withoutGaps, withUnit } from '@/utils/records'
import type { OwnQuote, QuoteRecord } from '../api/ownQuotes'

type Id = number | string

export const blank = () => ({
  /** Empty until it is stored. */
  id: '' as Id,
  /** 2 spot, 3 futures. */
  market: 2 as 2 | 3,
  ...noGrade(),
  ...noShipment(),
  ...usualPacking(),
  quantity: 1 as Id,
  ifFupai: 0,
  /** The last day in a warehouse. */
  tailStorehouseDate: getNowDate(),
  dateOfArrival: getNowDate(),
  demurrageFreeTime: '7天',
  placeOfDeliveryId: 0 as Id,
  placeOfDeliveryName: '不限',
  cert: 0,
  /** Only shown: the service settles all quotes in Hong Kong alike. */
  ptype: 2,
  price: '' as Id,
  settlementOfDifference: 1,
  thc: 0,
  sincerityGoldCounterOffer: 1,
  dicker: 0,
  periodOfValidity: getNowDate(),
  contact_id: '' as Id | null,
  contact_name: '',
})
export type HongKongQuote = ReturnType<typeof blank>

const markets = ['香港现货', '香港期货']
const places = ['不限', '香港岛', '九龙', '新界', '香港柜场', '包送到东莞/深圳工厂']

const isSpot = ({ market }: HongKongQuote) => market === 2
const isFutures = ({ market }: HongKongQuote) => market === 3
const isStored = ({ id }: HongKongQuote) => id !== ''
const isNew = ({ id }: HongKongQuote) => id === ''

const tooLate = '有效期不得超过最迟到港日期'

function storeUntil(day: string, form: HongKongQuote) {
  const now = new Date()
  const last = formatTime(new Date(now.getFullYear(), now.getMonth(), now.getDate() + 21))
  if (day <= last) form.tailStorehouseDate = day
  else showInfo('尾仓期必须在21天内')
}
function arriveBy(day: string, form: HongKongQuote) {
  if (day > form.periodOfValidity) form.dateOfArrival = day
  else showInfo('最迟到港日期需在有效期之后')
}
function holdUntil(day: string, form: HongKongQuote) {
  if (isSpot(form) || day < form.dateOfArrival) form.periodOfValidity = day
  else showInfo(tooLate)
}

export const sections: Section<HongKongQuote>[] = [
  { title: '基础信息', fields: [
    { of: 'pick', label: '类别', key: 'market', first: 2, options: markets, when: isNew },
    ...gradeCells.map((cell): Field<HongKongQuote> => ({ ...cell, when: isNew })),
    { of: 'fact', label: '类别', key: 'market', text: ({ market }) => markets[market - 2]!, when: isStored },
    { of: 'fact', label: '品名/制造商/型号', key: 'pm_name', text: gradeText, when: isStored },
    { of: 'pick', label: '等级标准', key: 'ifFupai', options: ['正牌', '副牌（二级品）'], when: ({ placeOfDeliveryId }) => Number(placeOfDeliveryId) === 0 },
    ...packingCells,
  ] },
  { title: '交货信息', fields: [
    { of: 'date', label: '尾仓期（含香港仓库）', key: 'tailStorehouseDate', start: getNowDate, when: isSpot, set: storeUntil },
    { of: 'date', label: '最迟到港日期', key: 'dateOfArrival', start: getNowDate, when: isFutures, set: arriveBy },
    { of: 'choice', label: '免仓期', key: 'demurrageFreeTime', options: ['7天', '14天', '21天'], when: isFutures },
    {
      of: 'choice',
      label: '交货地',
      key: 'placeOfDeliveryName',
      options: places,
      set: (name, form) => places.includes(name) && Object.assign(form, { placeOfDeliveryName: name, placeOfDeliveryId: places.indexOf(name) }),
    },
    ...shipmentCells,
    { of: 'pick', label: '原厂质量检验证书', key: 'cert', options: ['不提供', '提供'] },
  ] },
  { title: '销售信息', fields: [
    quantityCell('公吨'),
    { of: 'text', type: 'digit', label: '起订量', key: 'minimumTradingVolume', unit: '公吨(0表示不限)' },
    settlementCell,
    { of: 'own', label: '交易货款支付方式', key: 'id' },
    { of: 'text', type: 'digit', label: '供应单价', key: 'price', unit: '美元/公吨' },
    { of: 'pick', label: '按差价结算交割', key: 'settlementOfDifference', options: ['允许', '不允许'], when: isFutures },
    { of: 'pick', label: '报价包含码头、柜厂作业费(THC)', key: 'thc', options: ['是', '否'] },
    { of: 'pick', label: '是否允许没有缴纳诚意金的采购商采购', key: 'sincerityGoldCounterOffer', options: ['允许', '不允许'] },
    { of: 'pick', label: '只允许以发盘价成交', key: 'dicker', options: ['否', '是'] },
  ] },
  { title: '更多设置', fields: [
    { of: 'date', label: '有效期', key: 'periodOfValidity', start: getNowDate, set: holdUntil },
    { of: 'contact', label: '联系人', key: 'contact_id', kind: 0 },
  ] },
]

export const checks = (form: HongKongQuote): Check<HongKongQuote>[] => [
  ...gradeChecks(form),
  ...shipmentChecks(form),
  [form.price === '', '供应单价不能为空', 'price'],
  [isOutside(form.price, 500, 10_000_000), '价格不得低于500元,不超过10000000元', 'price'],
  [isFutures(form) && form.periodOfValidity >= form.dateOfArrival, tooLate, 'periodOfValidity'],
  [form.contact_id === null, '请选择联系人', 'contact_id'],
]

export function toRecord(form: HongKongQuote): QuoteRecord {
  const { id, ifFupai, packageStandard, packingMaterial, placeOfDeliveryId, placeOfDeliveryName, price, minimumTradingVolume } = form
  const { cert, thc, dicker, sincerityGoldCounterOffer, tailStorehouseDate, periodOfValidity } = form
  const { dateOfArrival, settlementOfDifference, demurrageFreeTime } = form
  return {
    ...!isNew(form) && { id },
    type: 1,
    ptype: 1,
    bankRegulation: 0,
    offlineSettlement: 1,
    ...gradeIds(form),
    ifFupai,
    packageStandard,
    packingMaterial,
    placeOfDeliveryId,
    placeOfDeliveryName,
    ...shipmentRecord(form),
    minimumTradingVolume,
    price,
    cert,
    thc,
    dicker,
    sincerityGoldCounterOffer,
    tailStorehouseDate,
    periodOfValidity,
    leaguerLinkmanId: form.contact_id ?? '',
    ...isFutures(form) && { dateOfArrival, settlementOfDifference, demurrageFreeTime },
  }
}

export function fromRecord(quote: OwnQuote): Partial<HongKongQuote> {
  const { id, ifFupai, cert, thc, dicker, sincerityGoldCounterOffer, settlementOfDifference, packageStandard, packingMaterial, price } = quote
  const { placeOfDeliveryId, placeOfDeliveryName, tailStorehouseDate, dateOfArrival, periodOfValidity } = quote
  return withoutGaps({
    id,
    ...formGrade(quote),
    ...formShipment(quote),
    ifFupai,
    cert,
    thc,
    dicker,
    sincerityGoldCounterOffer,
    settlementOfDifference,
    packageStandard,
    packingMaterial,
    placeOfDeliveryId,
    placeOfDeliveryName: placeOfDeliveryName || places[Number(placeOfDeliveryId ?? 0)],
    tailStorehouseDate,
    dateOfArrival,
    demurrageFreeTime: withUnit(quote.demurrageFreeTime, '天'),
    price,
    periodOfValidity: periodOfValidity as string | undefined,
    contact_id: quote.leaguerLinkmanId,
  })
}
