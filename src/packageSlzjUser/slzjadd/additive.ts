import { placeFields, placeOf, usualPlace } from '@/component/form/deliveryPlace'
import type { Check, Section } from '@/component/form/fields'
import { pickGrade } from '@/component/picker/openPicker'
import { gradeText, noGrade } from '@/component/product/quoteForm/grade'
import { userId } from '@/core/session'
import { approvalCheck } from '@/utils/checkHelpers'
import { formatTime } from '@/utils/dates'
import { type AdditiveRecord, indicators } from '../api/listings'
import { invoices, packings, producedOf, statuses, textsOf } from '../api/listingWords'

type Id = string | number

/** The fields that are reset before the next listing is entered. */
export const fresh = () => ({
  ...noGrade('-1'),
  mac_method: 1,
  cltx: [] as string[],
  displayCltx: '',
  cply: [] as string[],
  displayCply: '',
  titleInput: '',
  ...usualPlace(),
  area_id: '3274' as Id,
  area_name: '樟木头镇',
  sylInput: '5',
  priceInput: '',
  cyj_index: 1,
})
export const blank = () => ({
  ...fresh(),
  id: '' as Id,
  priceInput: '0',
  cyj_index: 0,
  /** Empty where a stored listing has none. */
  packing: packings[0] as string,
  statusIndex: 0,
  productPictures: [] as string[],
  report: [] as string[],
  future_yxq: formatTime(new Date()),
  ...textsOf(indicators),
})
export type Additive = ReturnType<typeof blank>

const isNew = ({ id }: Additive) => !id
const isStored = (form: Additive) => !isNew(form)

export const sections: Section<Additive>[] = [
  { fields: [
    { of: 'page', label: '类别', key: 'pm_name', star: true, when: isNew, open: form => pickGrade('additive', 'tradeName', form) },
    { of: 'page', label: '生产商', key: 'zz_name', star: true, when: isNew, open: form => pickGrade('additive', 'producer', form) },
    { of: 'page', label: '型号', key: 'xh_name', star: true, when: isNew, open: form => pickGrade('additive', 'model', form) },
    { of: 'fact', label: '型号', key: 'id', when: isStored, text: gradeText },
    { of: 'labels', label: '材料特性', key: 'cltx', type: 1000, star: true },
    { of: 'labels', label: '典型应用', key: 'cply', type: 924, star: true },
    { of: 'text', label: '产品亮点', key: 'titleInput' },
    { of: 'place', label: '交货地', key: 'city_name' },
    { of: 'choice', label: '包装规格', key: 'packing', options: packings },
    { of: 'text', label: '允许试用量', key: 'sylInput', type: 'digit', star: true, hint: '请输入试用量', unit: '公斤' },
    { of: 'text', label: '价格', key: 'priceInput', type: 'digit', hint: '0表示价格面议', unit: '元/公斤' },
    { of: 'pick', label: '商业票据', key: 'cyj_index', options: invoices },
    { of: 'pick', label: '发布状态', key: 'statusIndex', options: statuses, when: isStored },
  ] },
  { fields: [
    { of: 'pictures', label: '产品图片（建议上传产品图、典型应用图、包装图等，方便买家了解您的产品。）', key: 'productPictures', box: 'ZjProductImg', max: 6, star: true },
    { of: 'pictures', label: '认证/检验报告', key: 'report', box: 'ZjProductImg', max: 1 },
  ] },
  { folded: ['补充更多信息', '收起更多信息'], fields: [
    { of: 'text', label: '储存要求', key: 'storageRequirements', hint: '20个字符内' },
    { of: 'text', label: '环保/毒性', key: 'environmental', hint: '20个字符内' },
    { of: 'text', label: '分子式', key: 'molecularFormula', hint: '20个字符内' },
    { of: 'text', label: '分子量', key: 'molecularWeight', hint: '20个字符内' },
    { of: 'text', label: '成分含量', key: 'componentContent' },
    { of: 'text', label: '物化性质', key: 'physicalProperties' },
    { of: 'text', label: '添加量说明', key: 'addQuantityDescription' },
    { of: 'text', label: '参考配方', key: 'referToTheFormula' },
    { of: 'text', label: '其他', key: 'rests', hint: '请输入其他需要备注的信息' },
  ] },
]

export const checks = (form: Additive): Check<Additive>[] => [
  approvalCheck(),
  ...isNew(form) ? [
    [!form.pm_name, '请选择类别', 'pm_name'],
    [!form.zz_name, '请选择制造商', 'zz_name'],
    [!form.xh_name, '请选择型号', 'xh_name'],
    [!form.cltx.length, '请选择材料特性', 'cltx'],
    [!form.cply.length, '请选择典型应用', 'cply'],
  ] satisfies Check<Additive>[] : [],
  [!form.city_name, '请选择交货地', 'city_name'],
  // An empty price means negotiable; text that isn't a number is refused.
  [!(Number(form.priceInput) >= 0), '出厂价异常', 'priceInput'],
  [form.sylInput === '', '请输入试用量', 'sylInput'],
  [!form.productPictures.length, '请完善产品图片', 'productPictures'],
]

export const recordOf = (form: Additive): AdditiveRecord => ({
  ...form.id && { id: form.id },
  user_id: userId(),
  tradeNameId: form.pm_id,
  tradeName: form.pm_name,
  manufacturerId: form.zz_id,
  manufacturerName: form.zz_name,
  modelId: form.xh_id,
  modelName: form.xh_name,
  produced: producedOf(form),
  materialBehaviors: form.cltx,
  applicationAreas: form.cply,
  title: form.titleInput,
  ...placeOf(form),
  packingSize: form.packing || '-1',
  trialQuantity: form.sylInput,
  price: form.priceInput,
  mercantileBill: form.cyj_index + 1,
  ptype: form.cyj_index + 1,
  status: form.statusIndex,
  productPicture: form.productPictures,
  ...form.report.length && { report: form.report[0] },
  periodOfValidity: form.future_yxq,
  ...textsOf(indicators, form),
})

export const fieldsOf = (record: AdditiveRecord): Partial<Additive> => ({
  id: record.id,
  pm_id: record.tradeNameId,
  pm_name: record.tradeName,
  zz_id: record.manufacturerId,
  zz_name: record.manufacturerName,
  xh_id: record.modelId,
  xh_name: record.modelName,
  mac_method: record.produced ?? (String(record.manufacturerId) === '0' ? 0 : 1),
  cltx: record.materialBehaviors ?? [],
  displayCltx: (record.materialBehaviors ?? []).join(','),
  cply: record.applicationAreas ?? [],
  displayCply: (record.applicationAreas ?? []).join(','),
  titleInput: record.title ?? '',
  ...placeFields(record),
  packing: Number(record.packingSize) === -1 ? '' : record.packingSize || packings[0],
  sylInput: String(record.trialQuantity ?? ''),
  priceInput: String(record.price ?? ''),
  cyj_index: record.ptype - 1,
  statusIndex: record.status,
  productPictures: record.productPicture ?? [],
  report: record.report ? [record.report] : [],
  future_yxq: record.periodOfValidity,
  ...textsOf(indicators, record),
})
