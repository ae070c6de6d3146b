/*
 * Lists the product components for the gallery, from sparse records to crowded ones. A few sample
 * records are shared: `full` builds on `plain`, and the supplier states build on `seller`.
 * inStates turns the named props into entries, and a last map gives a place on the page to those
 * that didn't choose one.
 */
import { reactive } from 'vue'
import Auths from '@/component/product/auths/auths.vue'
import BotBtn from '@/component/product/botBtn/botBtn.vue'
import FactRows from '@/component/product/FactRows.vue'
import LinkBox from '@/component/product/linkBox/linkBox.vue'
import ListBox from '@/component/product/listBox/listBox.vue'
import PriceAlert from '@/component/product/priceAlert/priceAlert.vue'
import PropertyTable from '@/component/product/PropertyTable.vue'
import QuotePictures from '@/component/product/QuotePictures.vue'
import { inStates, long, type Show } from './show'

/**
 * The ordinary record. Others spread it, so a field added here also appears in `full` and in the
 * 色母粒 state.
 */
const plain = { id: 1, pic: '/mobile/pictures/ABS.png', tradeName: 'ABS', manufacturerName: '岚海石化', modelName: 'H422', price: 10600, materialBehaviors: ['高抗冲', '阻燃'], applicationAreas: ['家电外壳'], supplierName: '东莞禾林塑胶有限公司' }
/**
 * The spread comes first, so the later id, supplierName and materialBehaviors replace those of
 * `plain`, while price and maker stay. The long supplier and five behaviours crowd the card.
 */
const full = { ...plain, id: 2, top: 1, title: '阻燃增强 汽车内饰专用', pcr: 1, pcrPercent: 30, ptype: 1, supplierName: long, flagshipStore: 1, factoryEvaluation: 1, materialBehaviors: ['高抗冲', '阻燃', '耐候', '高流动', '玻纤增强百分之三十耐高温'] }
/**
 * The third record has an id alone, which shows the card with its other fields absent. The same
 * array serves two states.
 */
const orderList = [plain, full, { id: 3 }]
const seller = { id: 1, userId: 5001, linkmanId: 7001, supplierName: '东莞禾林塑胶有限公司', tradeName: 'ABS' }

/**
 * In the closing map 'page' stands before the spread, so Auths, FactRows and PropertyTable keep
 * their own 'card'. PriceAlert's `of` is reactive because its step changes adviceOpen inside that
 * object without replacing the prop. An empty state name leaves the title as the bare component
 * name. The second property row has just a name, so the table is also seen with missing cells.
 */
export const product: Show[] = [
  ...inStates(ListBox, '产品卡片', { 原料: { type: 0, orderList }, 改性: { type: 1, orderList }, 色母粒: { type: 4, orderList: [{ ...plain, typeName: '色母粒', color: '黑色', colorCustomization: 1 }] } }),
  ...inStates(LinkBox, '供应商', {
    无联系人: { type: 0, dataList: seller },
    齐全: { type: 0, dataList: { ...seller, supplierName: long, linkman: '林岚', certification: 1, rawMaterialYear: 12, sincerityGold: 1, flagshipStore: 1, ifYc: 1, ifProxy: 1 } },
  }),
  ...inStates(Auths, '认证', Object.fromEntries(['0', '1'].map(kind => [kind === '0' ? '收积分' : '免费', {
    kind,
    data: [{ id: 1, name: 'UL94 阻燃认证', url: '/mobile/pictures/UL94.png' }, { id: 2, name: `${long}产品质量检验报告`, url: '/files/report.pdf' }],
  }])), { on: 'card' }),
  ...inStates(BotBtn, '底部', { 在线咨询: { type: 1, kind: 1, data: seller }, 供应商: { type: 0, data: { ...seller, linkman: '林岚' } } }),
  ...inStates(FactRows, '说明', { '': { facts: [{ label: '品牌', text: '岚海石化' }, { label: '典型应用', text: long.repeat(2) }, { label: '包装材质' }] } }, { on: 'card' }),
  ...inStates(PropertyTable, '物性', Object.fromEntries(Object.entries({ '': {}, '条件在后': { conditionLast: true }, '可编辑': { editable: true } }).map(([state, more]) => [state, {
    ...more,
    classes: [{ classificationName: '物理性能', subclass: [{ classificationSubclassName: '熔体流动速率', testCondition: '230℃/2.16kg', testMethodName: 'GB/T 3682.1', testResult: '12', testUnitName: 'g/10min' }, { classificationSubclassName: '密度' }] }],
  }])), { on: 'card' }),
  ...inStates(PriceAlert, '报价建议', {
    '': { of: reactive({ answer: { data: { suggestionMsg: '<p>今日参考价 <b>7400</b> 元/吨。<a href="{feedback}">反馈参考价</a></p>' }, loading: false }, tip: '', adviceOpen: false, feedbackOpen: false }) },
  }, { steps: { 打开: ({ of }) => ((of as { adviceOpen: boolean }).adviceOpen = true) } }),
  ...inStates(QuotePictures, '产品图', { 两张: { pics: ['/mobile/pictures/PP.png', '/mobile/pictures/ABS.png'], pageView: 301 }, 没有: { pics: [] } }),
].map(show => ({ on: 'page', ...show }))
