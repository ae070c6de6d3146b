import type { Check, Field, Section } from '@/component/form/fields'
import { containerSizes } from '@/component/product/containers'
import { formGrade, gradeCells, gradeIds, noGrade } from '@/component/product/quoteForm/grade'
import { usualPacking } from '@/component/product/quoteForm/packing'
import { marketOf, partsOfMonth, presaleMarkets, type PresaleOffer } from '@/component/trade/presale'
import { product } from '@/utils/decimals'
import { getNowDate } from '@/utils/dates'
import { showInfo } from '@/utils/dialog'
import { withoutGaps } from '@/utils/records'

type Amount = number | string

const { packings, packageStandard } = usualPacking()

export const blank = () => ({
  /** Empty until it is stored. */
  id: '' as Amount,
  tradeType: 0 as 0 | 1,
  ...noGrade(),
  packageStandard,
  packagingMaterial: '纸袋',
  containerSize: '40尺高柜',
  containerWeight: '' as Amount,
  countersQuantity: '' as Amount,
  restrictionQuantity: '' as Amount,
  quotePrice: '' as Amount,
  /** The security for the delivery: 0 a deposit, 1 the buyer's earnest money. */
  security: 0 as 0 | 1,
  advancePaymentRatio: '' as Amount,
  port: presaleMarkets[0].ports[0] as string,
  etimatedDateOfArrival: '',
  estimatedTimeOfDelivery: '',
  estimatedTimeOfDeliveryType: '',
  deadline: '',
})
export type OfferForm = ReturnType<typeof blank>

const isStored = ({ id }: OfferForm) => id !== ''
const takesDeposit = ({ security }: OfferForm) => security === 0
const tonnes = ({ containerWeight, countersQuantity }: OfferForm) => product(containerWeight, countersQuantity)

function secure(security: 0 | 1, form: OfferForm) {
  form.security = security
  if (security === 1) showInfo('将会员诚意金作为押金。')
}

export const sections = (tradeType: 0 | 1): Section<OfferForm>[] => [
  { fields: [
    ...gradeCells.map((cell): Field<OfferForm> => ({ ...cell, hint: `请选择${cell.label}`, locked: isStored })),
    { of: 'choice', label: '包装标准', key: 'packageStandard', options: packings },
    { of: 'choice', label: '包装材质', key: 'packagingMaterial', options: ['纸袋', '胶袋', '编织袋'] },
    { of: 'choice', label: '货柜尺寸', key: 'containerSize', options: containerSizes },
    { of: 'text', type: 'digit', label: '每柜重量', key: 'containerWeight', unit: '吨', star: true, hint: '请输入' },
    { of: 'text', type: 'digit', label: '货柜数量', key: 'countersQuantity', unit: '个柜', star: true, hint: '请输入' },
    { of: 'text', type: 'number', label: '货柜限购数量', key: 'restrictionQuantity', unit: '个柜', hint: '请输入' },
    { of: 'fact', label: '供应量', key: 'id', text: form => `${tonnes(form)} 吨` },
  ] },
  { fields: [
    { of: 'text', type: 'digit', label: '单价', key: 'quotePrice', unit: `${presaleMarkets[tradeType].money}/吨`, star: true, hint: '请输入' },
    { of: 'radio', label: '交货保障', key: 'security', star: true, options: ['预付定金', '诚意金保障'], set: secure },
    { of: 'text', type: 'digit', label: '预付款比例', key: 'advancePaymentRatio', unit: '%', star: true, hint: '请输入', when: takesDeposit },
    { of: 'fact', label: '贸易条款', key: 'tradeType', text: form => marketOf(form).clause, when: form => marketOf(form).clause !== '' },
    { of: 'choice', label: '交货地', key: 'port', options: presaleMarkets[tradeType].ports },
    { of: 'date', label: '预计到港日期', key: 'etimatedDateOfArrival', start: getNowDate, star: true },
    { of: 'date', month: true, label: '预计交货日期', key: 'estimatedTimeOfDelivery', start: getNowDate, star: true },
    { of: 'choice', label: '时间范围', key: 'estimatedTimeOfDeliveryType', options: partsOfMonth, star: true },
    { of: 'date', label: '报价截至日期', key: 'deadline', start: getNowDate, star: true },
  ] },
]

export const checks = (form: OfferForm): Check<OfferForm>[] => [
  [!form.pm_name, '请选择品名！', 'pm_name'],
  [!form.zz_name, '请选择制造商！', 'zz_name'],
  [!form.xh_name, '请选择型号！', 'xh_name'],
  [!form.containerSize, '请选择货柜尺寸！', 'containerSize'],
  [form.containerWeight === '', '请输入每柜重量！', 'containerWeight'],
  [form.countersQuantity === '', '请输入货柜数量！', 'countersQuantity'],
  [form.quotePrice === '', '请输入单价！', 'quotePrice'],
  [takesDeposit(form) && form.advancePaymentRatio === '', '请输入预付款比例！', 'advancePaymentRatio'],
  [!form.etimatedDateOfArrival, '请选择预计到港日期！', 'etimatedDateOfArrival'],
  [!form.estimatedTimeOfDelivery, '请输入预计交货日期！', 'estimatedTimeOfDelivery'],
  [!form.estimatedTimeOfDeliveryType, '请选择时间范围！', 'estimatedTimeOfDeliveryType'],
  [!form.deadline, '请选择报价截至日期！', 'deadline'],
]

export function toRecord(form: OfferForm): Omit<PresaleOffer, 'id'> & { id?: Amount } {
  const { id, pm_id: _pm, zz_id: _zz, xh_id: _xh, pm_name, zz_name, xh_name, security, ...typed } = form
  return {
    ...isStored(form) && { id },
    ...typed,
    ...gradeIds(form),
    tradeName: pm_name,
    manufacturerName: zz_name,
    modelName: xh_name,
    supplyQuantity: tonnes(form),
    deliveryGuarantee: 1 - security,
    ...form.tradeType === 1 && { tradeClause: marketOf(form).clause },
  }
}

export function fromRecord(offer: PresaleOffer): Partial<OfferForm> {
  const { id, packageStandard, packagingMaterial, containerSize, containerWeight, countersQuantity, restrictionQuantity, quotePrice } = offer
  const { deliveryGuarantee, advancePaymentRatio, port, etimatedDateOfArrival, estimatedTimeOfDelivery, estimatedTimeOfDeliveryType = '', deadline } = offer
  return withoutGaps({
    id,
    ...formGrade(offer),
    packageStandard,
    packagingMaterial,
    containerSize,
    containerWeight,
    countersQuantity,
    restrictionQuantity,
    quotePrice,
    security: deliveryGuarantee != null && Number(deliveryGuarantee) === 0 ? 1 : 0,
    advancePaymentRatio,
    port,
    etimatedDateOfArrival,
    estimatedTimeOfDelivery,
    // Older offers may have the hint of an empty field here.
    estimatedTimeOfDeliveryType: partsOfMonth.includes(estimatedTimeOfDeliveryType) ? estimatedTimeOfDeliveryType : '',
    deadline,
  }) as Partial<OfferForm>
}
