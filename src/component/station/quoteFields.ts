import type { Check, Field, Section } from '@/component/form/fields'
import { openPage } from '@/core/route'
import { approvalCheck } from '@/utils/checkHelpers'
import { openPicker, pickGrade } from '../picker/openPicker'
import { certificates } from '../product/quoteForm/certificates'
import { recycledCells } from '../product/quoteForm/recycled'
import { containerCells } from '../product/quoteForm/shipment'
import { isOwnProduct, materialText, type StationForm } from './stationQuote'
import { priceUnits, type Station, type StationKind, stationKinds, termsFor, type TradeTerm, validityChoices } from './stations'

type Cell = Field<StationForm>
const of = (...kinds: StationKind[]) => ({ kind }: StationForm) => kinds.includes(kind)
const under = (...terms: TradeTerm[]) => ({ term }: StationForm) => terms.includes(term)

const isStored = ({ id }: StationForm) => id !== ''
/** True when the model is picked from the service's lists: for raw and modified material that the supplier doesn't make himself. */
const picksModel = (form: StationForm) => of(0, 1)(form) && !isOwnProduct(form)

/** A typed model loses the id of the one that was picked before. */
function typeModel(xh_name: string, form: StationForm) {
  if (xh_name !== form.xh_name) Object.assign(form, { xh_name, xh_id: '-1' })
}

const grade: Cell[] = [
  { of: 'fact', label: '类型', key: 'kind', text: ({ kind }) => stationKinds[kind].name },
  { of: 'choice', label: '色母粒类型', key: 'typeName', options: ({ types }) => types.map(({ name }) => name), when: of(4) },
  { of: 'page', label: '品名', key: 'pm_name', star: true, hint: '请选择品名', open: ({ kind }) => openPicker(kind === 3 ? 'additiveClass' : 'tradeName', {}, '品名'), locked: isStored, when: of(0, 1, 3) },
  { of: 'page', label: '制造商', key: 'zz_name', star: true, hint: '请选择制造商', open: form => pickGrade('raw', 'producer', form), locked: isStored, when: of(0) },
  { of: 'page', label: '生产商', key: 'zz_name', star: true, hint: '请选择生产商', open: form => pickGrade('modified', 'producer', form), locked: isStored, when: of(1) },
  { of: 'page', label: '型号', key: 'xh_name', star: true, hint: '请选择型号', open: form => pickGrade(form.kind === 1 ? 'modified' : 'raw', 'model', form), locked: isStored, when: picksModel },
  { of: 'text', label: '型号', key: 'xh_name', star: true, set: typeModel, when: form => !picksModel(form) },
  { of: 'fact', label: '制造商', key: 'zz_name', text: () => '自产', when: of(3, 4) },
  { of: 'own', label: '国际对标', key: 'compareInfo', when: of(1) },
]

/** Like the usual rows, but the switch clears the share of recycled material. */
const recycled = recycledCells.map((cell): Cell => ({
  ...cell,
  when: form => form.kind === 1 && (cell.when?.(form) ?? true),
  set: cell.set && ((value, form) => {
    form.pcrPercent = ''
    return cell.set!(value, form)
  }),
}))

const packing: Cell[] = [
  { of: 'choice', label: '包装规格', key: 'packageStandard', star: true, options: ({ packings }) => packings.map(({ name }) => name) },
  { of: 'choice', label: '包装材质', key: 'packingMaterial', star: true, options: ({ materials }) => materials.map(materialText) },
  { of: 'pick', label: 'COA证书', key: 'cert', star: true, options: ['不提供', '提供'] },
]

const description = (box: string): Cell[] => [
  { of: 'pictures', label: '产品图片（建议上传产品图、典型应用图、包装图等，方便买家了解您的产品。）', key: 'pictures', star: true, box, max: 6 },
  { of: 'pictures', label: '认证/检验报告', key: 'auth', box: 'vismlImg', kinds: certificates, when: of(4) },
  { of: 'pictures', label: '物性表', key: 'physicalProperty', box: 'vismlImg', max: 1, when: of(4) },
  { of: 'labels', label: '载体', key: 'zt', type: 'smlzt', star: true, when: of(4) },
  { of: 'labels', label: '颜色', key: 'color', type: 'color', star: true, when: of(4) },
  { of: 'pick', label: '可定制颜色', key: 'colorCustomization', options: ['否', '是'], when: of(4) },
  { of: 'text', label: '颜料', key: 'pigment', when: of(4) },
  { of: 'text', label: '颜料含量', key: 'pigmentContent', type: 'number', unit: '%', when: of(4) },
  { of: 'labels', label: '适用塑料', key: 'sysl', type: 'sysl', star: true, when: of(4) },
  { of: 'text', label: '添加量', key: 'additiveAmount', hint: '如1%~2%', tip: '色母粒在塑料制品中所占的比例', when: of(4) },
  { of: 'labels', label: '材料特性', key: 'cltx', type: 1000 },
  { of: 'labels', label: '典型应用', key: 'cply', type: 924, star: true },
  { of: 'text', label: '产品亮点', key: 'productHighlights', when: of(3) },
]

/** `QuoteForm` draws the price, with its value in yuan. */
const price: Cell[] = [
  ...priceUnits.map((name, at): Cell => (
    { of: 'own', label: `单价(${name})`, key: 'priceInput', star: true, when: form => of(0, 1)(form) && form.priceMeasureUnit === at }
  )),
  { of: 'own', label: '单价', key: 'priceInput', star: true, when: of(3, 4) },
]
const unit = (...kinds: StationKind[]): Cell => ({ of: 'radio', label: '价格单位', key: 'priceMeasureUnit', star: true, options: priceUnits, when: of(...kinds) })
const validity: Cell = { of: 'choice', label: '有效期', key: 'validity', star: true, options: () => validityChoices(uni.getStorageSync('is_verify')), when: of(0) }

const port = (type: string, label: string, hint: string, when?: Cell['when']): Cell =>
  ({ of: 'page', label, key: 'portId', star: true, hint, text: ({ gkname }) => gkname, open: () => openPage('packageNation/selectQyg/selectQyg', { type }), when })

const sale: Record<Station, Cell[]> = {
  international: [
    ...price,
    unit(3, 4),
    { of: 'text', label: '供应量(公吨)', key: 'quantity', type: 'digit', star: true, hint: '请输入供应量' },
    { of: 'choice', label: '交易条款', key: 'term', star: true, options: ({ kind }) => termsFor(kind) },
    port('en', '起运港口(POL)', '请选择港口', under('FOB')),
    port('en', '目的港', '请选择港口', under('CIF')),
    { of: 'place', label: '交货地', key: 's_id', hint: '请选择交货地', when: under('EXW') },
    { of: 'fact', label: '付款方式', key: 'payment', text: ({ payment }) => payment },
    validity,
  ],
  vietnam: [
    ...containerCells({ type: 'number', unit: '公吨' }).map((cell): Cell => ({ ...cell, when: of(0) })),
    { of: 'fact', label: '交易条款', key: 'term', text: () => 'CIF', when: of(0, 4) },
    { of: 'text', label: '供应量', key: 'quantity', type: 'number', star: true, unit: '公吨', hint: '供应量', locked: of(0), when: of(0) },
    { of: 'text', label: '供应量', key: 'quantity', type: 'number', star: true, unit: '公吨', when: of(1, 3, 4) },
    port('vi', '目的港', '请选择目的港'),
    unit(4),
    ...price,
    validity,
  ],
}

const contacts = [0, 1, 3].map((kind): Cell =>
  ({ of: 'contact', label: '联系人', key: 'contact_id', kind, when: form => stationKinds[form.kind].contactKind === kind }))

const more = (buyers: string): Cell => ({
  of: 'note',
  label: '更多描述',
  key: 'description',
  hint: `请添加描述，越丰富的描述（例如：产品介绍、材料特性、典型应用、物性数据、认证等）越能获得更多${buyers}买家关注。`,
  when: of(1, 3, 4),
})

const sectionsOf = (station: Station, box: string, buyers: string): Section<StationForm>[] => [
  { title: '产品信息', fields: [...grade, ...recycled] },
  { title: '包装信息', fields: [
    ...packing,
    ...station === 'vietnam' ? [{ of: 'fact', label: '装运描述', key: 'shipping', text: ({ shipping }) => shipping, when: of(0) } satisfies Cell] : [],
  ] },
  { title: '产品介绍', when: of(1, 3, 4), fields: description(box) },
  { title: '销售信息', fields: sale[station] },
  { title: '联系方式', fields: [...contacts, more(buyers)] },
]
export const sections: Record<Station, Section<StationForm>[]> = {
  international: sectionsOf('international', 'enProductImg', '国际'),
  vietnam: sectionsOf('vietnam', 'viProductImg', '越南'),
}

/** True for a price per tonne with decimals, which was probably meant per kilogram; not if the stored quote already had it. */
const isForKilogram = ({ priceInput, priceMeasureUnit, stored }: StationForm) =>
  priceMeasureUnit === 0 && !Number.isInteger(Number(priceInput)) && !(Number(stored.price) === Number(priceInput) && Number(stored.priceMeasureUnit) !== 1)

const isMissing = (amount: number | string) => amount === '' || Number.isNaN(Number(amount))

const gradeChecks = ({ kind, pm_name, zz_name, xh_name }: StationForm): Check<StationForm>[] => [
  approvalCheck(),
  [kind !== 4 && !pm_name, '请选择品名', 'pm_name'],
  [kind === 0 && !zz_name, '请选择制造商', 'zz_name'],
  [!xh_name, '请选择型号', 'xh_name'],
]

export const checks: Record<Station, (form: StationForm) => Check<StationForm>[]> = {
  international: form => [
    ...gradeChecks(form),
    [form.kind !== 0 && !form.pictures.length, '请上传产品图片', 'pictures'],
    [form.kind === 4 && !form.zt.length, '请选择载体', 'zt'],
    [form.kind === 4 && !form.color.length, '请选择颜色', 'color'],
    [form.kind === 4 && !form.sysl.length, '请选择适用塑料！', 'sysl'],
    [form.kind !== 0 && !form.cply.length, '请选择典型应用', 'cply'],
    [isMissing(form.priceInput), '单价不能为空', 'priceInput'],
    [isMissing(form.quantity), '供应量不能为空', 'quantity'],
    [form.term !== 'EXW' && !form.portId, form.term === 'FOB' ? '请选择起运港口' : '请选择目的港口', 'portId'],
    [form.term === 'EXW' && !form.s_id, '请选择交货地', 's_id'],
    [/[\u4E00-\u9FA5]/.test(form.productHighlights), '产品亮点请输入英文字符!', 'productHighlights'],
    [form.contact_id === null, '请选择联系人', 'contact_id'],
  ],
  vietnam: form => [
    ...gradeChecks(form),
    [of(1, 4)(form) && !form.pictures.length, '请上传产品图片', 'pictures'],
    [of(1, 4)(form) && !form.cply.length, '请选择典型应用', 'cply'],
    [form.kind === 4 && !form.zt.length, '请选择载体', 'zt'],
    [form.kind === 4 && !form.color.length, '请选择颜色', 'color'],
    [form.kind === 0 && isMissing(form.containerWeight), '每柜重量不能为空', 'containerWeight'],
    [form.kind !== 0 && isMissing(form.quantity), '供应量不能为空', 'quantity'],
    [!form.portId, '请选择目的港', 'portId'],
    [isMissing(form.priceInput), '单价不能为空', 'priceInput'],
    [form.kind === 4 && isForKilogram(form), '每公吨的单价须为整数', 'priceInput'],
    [!form.contact_id, '请选择联系人', 'contact_id'],
  ],
}
