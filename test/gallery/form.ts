import { h, reactive } from 'vue'
import Addr from '@/component/form/addr/addr.vue'
import AreaPicker from '@/component/form/areaPicker/areaPicker.vue'
import CellInputDialog from '@/component/form/cellInputDialog/cellInputDialog.vue'
import DescBox from '@/component/form/descBox/descBox.vue'
import type { Section } from '@/component/form/fields'
import FormRow from '@/component/form/FormRow.vue'
import FormSections from '@/component/form/FormSections.vue'
import IconField from '@/component/form/IconField.vue'
import IdCardSides from '@/component/form/IdCardSides.vue'
import InputBox from '@/component/form/inputBox/inputBox.vue'
import Linkman from '@/component/form/linkman/linkman.vue'
import MessageBar from '@/component/form/MessageBar.vue'
import MultiSelectCell from '@/component/form/multiSelectCell/multiSelectCell.vue'
import PickerBox from '@/component/form/pickerBox/pickerBox.vue'
import PictureGrid from '@/component/form/PictureGrid.vue'
import Popup from '@/component/form/popup/popup.vue'
import RadioBox from '@/component/form/radioBox/radioBox.vue'
import SelectCell from '@/component/form/selectCell/selectCell.vue'
import SendCode from '@/component/form/SendCode.vue'
import StepBox from '@/component/form/stepBox/stepBox.vue'
import TimeSelect from '@/component/form/timeSelect/timeSelect.vue'
import UploadPic from '@/component/form/uploadPic/uploadPic.vue'
import { inStates, long, type Show } from './show'

const pictures = ['/mobile/pictures/PP.png', '/mobile/pictures/ABS.png']

/** A row of every kind. */
const blank = { type: 0, packing: '1250KG/吨袋', price: '', colour: '', count: 1, pcr: 0, rate: 13, day: '', producer: '', grade: '', cltx: ['阻燃'], displayCltx: '阻燃', pictures, city_name: '', contact_id: '', note: '', own: '' }
const sections: Section<typeof blank>[] = [
  { title: '产品信息', fields: [
    { of: 'pick', label: '类型', key: 'type', options: ['黑色', '白色'] },
    { of: 'choice', label: '包装规格', key: 'packing', options: ['25KG/包'] },
    { of: 'page', label: '生产商', key: 'producer', star: true, open: form => (form.producer = long) },
    { of: 'list', label: '等级', key: 'grade' },
    { of: 'labels', label: '材料特性', key: 'cltx', type: 1000 },
    { of: 'switch', label: 'PCR材料', key: 'pcr' },
    { of: 'text', label: 'PCR含量', key: 'count', type: 'number', unit: '%', when: ({ pcr }) => pcr === 1 },
    { of: 'fact', label: '型号', key: 'colour', text: () => `ABS/${long}/757` },
    { of: 'own', label: '国际对标', key: 'own' },
  ] },
  { title: '销售信息', fields: [
    { of: 'text', label: '价格', key: 'price', type: 'digit', decimals: 1, star: true, hint: '0表示价格面议', unit: '元/公斤', tip: '含13%增值税' },
    { of: 'radio', label: '商业票据', key: 'type', options: ['增值税发票', '其它商业票据'] },
    { of: 'percent', label: '税率(%)', key: 'rate' },
    { of: 'date', label: '有效期', key: 'day' },
    { of: 'place', label: '交货地', key: 'city_name', star: true },
    { of: 'contact', label: '联系人', key: 'contact_id', kind: 3 },
    { of: 'pictures', label: '产品图片', key: 'pictures', box: 'gallery', max: 3 },
  ] },
  { title: '更多信息', folded: ['展开', '收起'], fields: [{ of: 'note', label: '更多描述', key: 'note' }] },
]
const faults: Record<string, string> = { producer: '请选择生产商', price: '请输入价格', city_name: '请选择交货地' }
const start = { data: true, loading: false, failed: false, error: '', load() {} }
const filled = (own: object = {}) => ({ of: reactive({ fields: { ...blank }, start, row: () => ({}), wrong: {}, ...own }), sections })

export const form: Show[] = [
  ...inStates(FormRow, '行', {
    空: { label: '品名', star: true, arrow: true },
    长: { label: '制造商', value: long, arrow: true, tip: '以营业执照上的名称为准' },
    有误: { label: '价格', value: 0, error: '请输入价格' },
  }),
  ...inStates(RadioBox, '单选', { '': { name: '报价类型', items: ['现货', '期货', '长期供应', '仅限华东地区自提'], checked: 0 } }),
  ...inStates(PickerBox, '选择', { 空: { name: '单位', array: ['吨', '公斤'], star: true, display: '请选择' }, 已选: { name: '单位', array: ['吨', '公斤'], index: 1 } }),
  ...inStates(InputBox, '输入', {
    空: { name: '数量', star: true, type: 'digit', unit: '元/吨' },
    价格核算: { name: '价格', val: 7400, accounting: true },
    提示: { name: '重量', val: '25', tips: '每柜最多25吨', isTipsBox: true },
    不可改: { name: '型号', val: 'T30S', disabled: true },
  }),
  ...inStates(IconField, '带图标的输入', { '': { modelValue: '', icon: 'i-tabler-lock', placeholder: '请输入短信验证码' } }, { on: 'card', slots: { default: () => h(SendCode, { text: '获取验证码', dimmed: false }) } }),
  ...inStates(DescBox, '说明', { '': { name: '备注', val: long.repeat(3), placeHolder: '请输入备注' } }),
  ...inStates(StepBox, '百分比', { '': { name: '利润率', value: 13 } }),
  ...inStates(SelectCell, '列表选择', { 空: { cellName: '等级', star: true }, 已选: { cellName: '制造商', cellData: long } }),
  ...inStates(MultiSelectCell, '多选', { 空: { name: '材料特性', type: 1 }, 已选: { name: '典型应用', type: 2, displayStr: '汽车内饰、家电外壳、电动工具、玩具、医疗器械、食品包装' } }),
  ...inStates(Addr, '交货地', { 公司所在地: { name: '', star: true }, 已选: { name: '广东 东莞 樟木头' } }),
  ...inStates(AreaPicker, '地区', { 空: {}, 已选: { location: '广东省 东莞市', cityId: 74 } }),
  ...inStates(Linkman, '联系人', { '': { type: 0 } }),
  ...inStates(UploadPic, '图片', {
    空: { name: '产品图片', star: true, fileBoxName: 'gallery' },
    已满: { name: '产品图片', fileBoxName: 'gallery', show: pictures, maxLength: 2 },
    有名称: { name: '认证', fileBoxName: 'gallery', type: 'pickerImg', pickArr: ['营业执照', 'ISO9001'], show: pictures.map(url => ({ url, type: '0', name: '营业执照' })) },
  }),
  ...inStates(PictureGrid, '图片格', {
    可加: { pictures, labels: ['营业执照', 'RoHS 欧盟有害物质限制指令'] },
    只看: { pictures, disabled: true },
  }, { on: 'card' }),
  ...inStates(IdCardSides, '身份证', {
    空: { front: '', back: '' },
    逐条: { front: pictures[0], back: '', listed: true },
    只看: { front: pictures[0], back: pictures[1], disabled: true },
  }, { on: 'card' }),
  ...inStates(CellInputDialog, '改一项', { '': { visible: false, title: '型号', value: 'T30S', placeholder: '请输入型号名称' } }, { steps: { 打开: props => (props.visible = true) } }),
  ...inStates(Popup, '短信验证', { '': { content: `验证码将发送到 ${long} 的手机 138****0002` } }, { steps: { 打开: props => (props.flag = true) } }),
  ...inStates(TimeSelect, '日期', { 空: { cellName: '交货日期', star: true }, 月: { cellName: '出厂时间', cellData: '2024-05', month: true } }),
  ...inStates(MessageBar, '提示条', {
    说明: { text: '完成企业认证后，可获得认证企业身份，并使用企业展示、发布供应、查看采购需求等服务。' },
    通过: { title: '企业已认证', text: '认证信息已通过审核，不可修改', look: 'is-passed' },
    未通过: { title: '认证未通过', text: '营业执照照片模糊', look: 'is-refused' },
  }, { on: undefined }),
  ...inStates(FormSections, '长表单', {
    填写: filled(),
    有误: filled({ row: (key: string) => ({ error: faults[key] }) }),
    只看: { ...filled(), sections: sections.map(section => ({ ...section, fields: section.fields.map(field => ({ ...field, locked: () => true })) })) },
    载入中: filled({ start: { ...start, data: undefined, loading: true } }),
    失败: filled({ start: { ...start, data: undefined, failed: true, error: '网络出错' } }),
  }, {
    on: undefined,
    slots: { own: ({ row }) => h(FormRow, { ...row, arrow: true, value: '岚海石化 757' }) },
    steps: { 从列表交回: ({ of }: any) => Object.assign(of.fields, { item: { id: 1, name: '阻燃级' }, listName: '等级' }), 查错: ({ of }: any) => (of.wrong = { key: 'note' }) },
  }),
].map(show => ({ on: 'rows', ...show }))
