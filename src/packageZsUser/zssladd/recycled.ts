import { placeFields, placeOf, usualPlace } from '@/component/form/deliveryPlace'
import type { Check, Section } from '@/component/form/fields'
import { ownProduction } from '@/component/picker/namePickers'
import { pickGrade } from '@/component/picker/openPicker'
import { gradeText, noGrade } from '@/component/product/quoteForm/grade'
import type { OfferRecord, Report, StoredOffer } from '../api/offers'

type Id = string | number

const plasticTypes = ['再生颗粒', '破碎料', '废塑料'] as const
const statuses = ['有效', '无效'] as const

export const blank = () => ({
  id: '' as Id,
  type_index: 0,
  ...noGrade('-1'),
  /** These two are true when the name was typed: its id is then that of an earlier choice. */
  isZzSelect: false,
  isXhSelect: false,
  /** Empty until a producer is picked. */
  mac_method: '' as Id,
  dj_name: '',
  colorInput: '',
  inspectInput: '',
  extendInput: '',
  titleInput: '',
  ...usualPlace(),
  slInput: '',
  priceInput: '0',
  sylInput: '0',
  cltx: [] as string[],
  displayCltx: '',
  cply: [] as string[],
  displayCply: '',
  images3: [] as string[],
  images4: [] as Report[],
  status: 0,
  priceSource: 0 as Id,
})
export type Recycled = ReturnType<typeof blank>

const isNew = ({ id }: Recycled) => !id
const isStored = (form: Recycled) => !isNew(form)
const isPellets = ({ type_index }: Recycled) => type_index === 0

/** The producer to send. A typed name has no id, unless it says that the member makes the goods himself. */
const producerOf = ({ isZzSelect, zz_id, zz_name, mac_method }: Recycled) =>
  isZzSelect && zz_name !== ownProduction.zz_name ? { id: '-1', produced: '' } : { id: zz_id, produced: mac_method }

export const sections: Section<Recycled>[] = [
  { fields: [
    { of: 'pick', label: '塑料类型', key: 'type_index', options: plasticTypes, locked: isStored },
    { of: 'fact', label: '品名', key: 'id', when: form => isStored(form) && !form.zz_name, text: ({ pm_name }) => pm_name },
    { of: 'fact', label: '型号', key: 'id', when: form => isStored(form) && form.zz_name !== '', text: gradeText },
    { of: 'page', label: '品名', key: 'pm_name', star: true, when: isNew, open: form => pickGrade('recycled', 'tradeName', form) },
    { of: 'page', label: '生厂商', key: 'zz_name', star: true, when: form => isNew(form) && isPellets(form), open: form => pickGrade('recycled', 'producer', form) },
    { of: 'page', label: '型号', key: 'xh_name', star: true, when: form => isNew(form) && isPellets(form), open: form => pickGrade('recycled', 'model', { ...form, zz_id: producerOf(form).id }) },
    { of: 'list', label: '等级', key: 'dj_name', star: true },
    { of: 'text', label: '颜色', key: 'colorInput' },
    { of: 'text', label: '冲击点数', key: 'inspectInput' },
    { of: 'text', label: '拉伸强度', key: 'extendInput' },
    { of: 'text', label: '标题自定义', key: 'titleInput', hint: '请输入标题' },
    { of: 'place', label: '交货地', key: 'city_name' },
    { of: 'text', label: '供应量', key: 'slInput', type: 'digit', unit: '吨' },
    { of: 'text', label: '参考出厂价', key: 'priceInput', type: 'digit', hint: '0表示价格面议', unit: '元/吨' },
  ] },
  { fields: [{ of: 'own', label: '检测报告', key: 'images4' }] },
  { folded: ['补充更多信息', '收起更多信息'], fields: [
    { of: 'labels', label: '材料特性', key: 'cltx', type: 1000, star: true },
    { of: 'labels', label: '典型应用', key: 'cply', type: 924 },
    { of: 'text', label: '允许试用量', key: 'sylInput', type: 'digit', hint: '请输入试用量', unit: '公斤' },
    { of: 'own', label: '产品图片', key: 'images3' },
  ] },
  { fields: [{ of: 'pick', label: '发布状态', key: 'status', options: statuses }] },
]

export const checks = (form: Recycled): Check<Recycled>[] => [
  [isNew(form) && !form.pm_name, '请选择品名！', 'pm_name'],
  [isNew(form) && isPellets(form) && !form.zz_name, '请选择生产商！', 'zz_name'],
  [isNew(form) && isPellets(form) && !form.xh_name, '请选择型号！', 'xh_name'],
  [isPellets(form) && !form.dj_name, '请选择等级！', 'dj_name'],
  [!form.city_name, '请选择交货地！', 'city_name'],
  // An empty price means negotiable; text that isn't a number is refused.
  [!(Number(form.priceInput) >= 0), '出厂价异常！', 'priceInput'],
]

export const recordOf = (form: Recycled): OfferRecord => ({
  ...isStored(form) && { id: form.id },
  plasticType: form.type_index,
  tradeNameId: form.pm_id,
  tradeName: form.pm_name,
  ...isPellets(form) && {
    manufacturerId: producerOf(form).id,
    manufacturerName: form.zz_name,
    modelId: form.isXhSelect ? '-1' : form.xh_id,
    modelName: form.xh_name,
  },
  produced: producerOf(form).produced,
  title: form.titleInput,
  grade: form.dj_name,
  color: form.colorInput,
  impact: form.inspectInput,
  stretch: form.extendInput,
  materialBehaviors: form.cltx,
  applicationAreas: form.cply,
  ...placeOf(form),
  trial: form.sylInput,
  price: form.priceInput,
  sl: form.slInput,
  productPic: form.images3,
  auth: form.images4,
  status: form.status,
})

export const fieldsOf = (offer: StoredOffer): Partial<Recycled> => ({
  type_index: Number(offer.plasticType ?? 0),
  pm_id: offer.tradeNameId,
  pm_name: offer.tradeName,
  zz_id: offer.manufacturerId ?? '-1',
  zz_name: offer.manufacturerName ?? '',
  xh_id: offer.modelId ?? '-1',
  xh_name: offer.modelName ?? '',
  mac_method: offer.facMethod ?? '',
  dj_name: offer.grade ?? '',
  colorInput: offer.color ?? '',
  inspectInput: offer.impact ?? '',
  extendInput: offer.stretch ?? '',
  titleInput: offer.title ?? '',
  ...placeFields(offer),
  slInput: String(offer.quantity ?? ''),
  priceInput: String(offer.price ?? ''),
  sylInput: String(offer.trial ?? ''),
  cltx: offer.materialBehaviors ?? [],
  displayCltx: (offer.materialBehaviors ?? []).join(','),
  cply: offer.applicationAreas ?? [],
  displayCply: (offer.applicationAreas ?? []).join(','),
  images3: offer.picture ?? [],
  images4: offer.authentications ?? [],
  status: Number(offer.status ?? 0),
  priceSource: offer.priceSource ?? 0,
})
