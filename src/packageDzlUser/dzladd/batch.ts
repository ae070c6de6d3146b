import { usualPlace } from '@/component/form/deliveryPlace'
import type { Check, Section } from '@/component/form/fields'
import { pickGrade } from '@/component/picker/openPicker'
import { gradeText, noGrade } from '@/component/product/quoteForm/grade'
import { fileHost } from '@/core/endpointBases'
import { approvalCheck } from '@/utils/checkHelpers'
import { formatTime } from '@/utils/dates'
import type { BatchRecord } from '../api/batches'

type Id = string | number

/** The fields that are reset before the next batch is entered. */
export const fresh = () => ({
  ...noGrade('-1'),
  color: '',
  material: '纸袋',
  quantity: '5',
  marketPrice: '',
  price: '',
  cert: [] as string[],
  pic: [] as string[],
})
export const blank = () => ({
  ...fresh(),
  id: '' as Id,
  quantity: '',
  packing: '25KG/包',
  ...usualPlace(),
  /** Whether buyers who haven't paid earnest money may buy. The form only shows it; it isn't sent. */
  deposit: 1,
  madeIn: formatTime(new Date()).slice(0, 7),
  ptype: 2,
  fileId: '',
  leaguerLinkmanId: '' as Id,
  productDesc: '',
  status: '' as BatchRecord['status'],
})
export type Batch = ReturnType<typeof blank>

const packings = ['15KG/包', '20KG/包', '20KG/桶', '22.67KG/包', '25KG/包', '35KG/包', '500KG/包', '610KG/箱', '850KG/包', '750KG/包', '900KG/包', '1000KG/包', '1050KG/包']
const materials = ['纸袋', '胶袋', '编织袋']

const isNew = ({ id }: Batch) => !id
const isStored = (form: Batch) => !isNew(form)
export const sections: Section<Batch>[] = [
  { title: '牌号信息', fields: [
    { of: 'fact', label: '型号', key: 'id', when: isStored, text: gradeText },
    { of: 'page', label: '品名', key: 'pm_name', star: true, when: isNew, hint: '必填', open: form => pickGrade('raw', 'tradeName', form) },
    { of: 'page', label: '生产商', key: 'zz_name', star: true, when: isNew, hint: '必填', open: form => pickGrade('raw', 'producer', form, '生产商') },
    { of: 'page', label: '型号', key: 'xh_name', star: true, when: isNew, hint: '必填', open: form => pickGrade('raw', 'model', form) },
  ] },
  { title: '基础信息', fields: [
    { of: 'fact', label: '结算方式', key: 'ptype', text: () => 'C2C' },
    { of: 'text', label: '颜色', key: 'color', star: true, max: 140 },
    { of: 'choice', label: '原厂包装标准', key: 'packing', options: packings },
    { of: 'choice', label: '包装袋材质', key: 'material', options: materials },
  ] },
  { title: '销售信息', fields: [
    { of: 'text', label: '供应数量', key: 'quantity', star: true, type: 'digit', unit: '公斤' },
    { of: 'text', label: '市场原价', key: 'marketPrice', star: true, type: 'digit', unit: '元/公斤' },
    { of: 'text', label: '供应单价', key: 'price', star: true, type: 'digit', unit: '元/公斤' },
  ] },
  { title: '交货信息', fields: [
    { of: 'place', label: '交货地', key: 'area_id', star: true },
    { of: 'fact', label: '商业票据', key: 'ptype', text: () => '13%增值税发票' },
    { of: 'pick', label: '是否允许没有缴纳诚意金的采购商采购', key: 'deposit', options: ['允许', '不允许'] },
    { of: 'pictures', label: '原厂质量检验证书(COA)', key: 'cert', box: 'dzl', max: 1 },
    { of: 'date', label: '出厂时间', key: 'madeIn', star: true, month: true },
  ] },
]

const isNumber = (text: string) => text.trim() !== '' && Number.isFinite(Number(text))
const isId = (id: Id | undefined) => id !== '' && id != null && Number(id) !== -1 && Number.isInteger(Number(id))

/** `isWhole`: the city has no districts to choose from. */
export const checks = (form: Batch, isWhole: boolean): Check<Batch>[] => [
  approvalCheck(),
  ...isNew(form) ? [
    [!form.pm_name, '请选择品名', 'pm_name'],
    [!form.zz_name, '请选择生产商', 'zz_name'],
    [!form.xh_name, '请选择型号', 'xh_name'],
  ] satisfies Check<Batch>[] : [],
  [form.color === '', '请输入产品颜色', 'color'],
  [!isNumber(form.quantity), '请输入供应数量', 'quantity'],
  [!isNumber(form.marketPrice), '请输入市场原价', 'marketPrice'],
  [!isNumber(form.price), '请输入供应单价', 'price'],
  [![form.pm_id, form.zz_id, form.xh_id].every(isId), '请选择品名、生产商和型号', 'pm_name'],
  [![form.s_id, form.city_id].every(isId) || !(isWhole || isId(form.area_id)), '请选择交货地', 'area_id'],
  [!form.madeIn, '请选择出厂时间', 'madeIn'],
]

/** True for the address of a picture. Stored batches may have a bare number or a path here, which is useless and isn't sent back. */
const isAddress = (cert = '') => /^https?:/i.test(cert) || cert.startsWith(fileHost)

export const recordOf = (form: Batch): BatchRecord => ({
  areaId: Number(form.area_id),
  areaName: form.area_name,
  cityId: Number(form.city_id),
  cityName: form.city_name,
  color: form.color,
  deliveryTime: form.madeIn,
  manufacturerId: Number(form.zz_id),
  marketPrice: Number(form.marketPrice),
  modelId: Number(form.xh_id),
  packageStandard: form.packing,
  packingMaterial: form.material,
  pic: form.pic,
  price: Number(form.price),
  provinceId: Number(form.s_id),
  provinceName: form.s_name,
  ptype: form.ptype,
  quantity: Number(form.quantity),
  tradeNameId: Number(form.pm_id),
  ...isAddress(form.cert[0]) && { cert: form.cert[0] },
  ...form.fileId && { fileId: form.fileId },
  ...form.leaguerLinkmanId && { leaguerLinkmanId: form.leaguerLinkmanId },
  ...form.productDesc && { productDesc: form.productDesc },
  ...form.id && { id: Number(form.id) },
  ...form.id && form.status !== '' && form.status != null && { status: form.status },
})

export const fieldsOf = (record: BatchRecord): Partial<Batch> => ({
  pm_id: record.tradeNameId,
  pm_name: record.tradeName ?? '',
  zz_id: record.manufacturerId,
  zz_name: record.manufacturerName ?? '',
  xh_id: record.modelId,
  xh_name: record.modelName ?? '',
  color: record.color ?? '',
  packing: record.packageStandard || '25KG/包',
  material: record.packingMaterial || '纸袋',
  quantity: String(record.quantity ?? ''),
  marketPrice: String(record.marketPrice ?? ''),
  price: String(record.price ?? ''),
  s_id: record.provinceId ?? '6',
  s_name: record.provinceName ?? '',
  city_id: record.cityId ?? 74,
  city_name: record.cityName ?? '',
  area_id: record.areaId || '',
  area_name: record.areaName ?? '',
  madeIn: (record.deliveryTime ?? '').slice(0, 7),
  ptype: Number(record.ptype) === 1 ? 1 : 2,
  // The field may also be 1 or 0, which the public page reads.
  cert: typeof record.cert === 'string' && record.cert.length > 1 ? [record.cert] : [],
  pic: Array.isArray(record.pic) ? record.pic : [],
  fileId: record.video?.fileId ?? record.fileId ?? '',
  leaguerLinkmanId: record.leaguerLinkmanId ?? '',
  productDesc: record.productDesc ?? '',
  status: record.status ?? '',
})
