import { h, reactive } from 'vue'
import EntrySearchBox from '@/component/list/entrySearchBox/entrySearchBox.vue'
import ColumnPicker from '@/component/list/ColumnPicker.vue'
import ComparePickSheet from '@/component/list/ComparePickSheet.vue'
import FacetDrawer from '@/component/list/FacetDrawer.vue'
import FilterTagBar from '@/component/list/FilterTagBar.vue'
import ListFrame from '@/component/list/ListFrame.vue'
import ListingFilterBox from '@/component/list/listingFilterBox/listingFilterBox.vue'
import ListingSearchBox from '@/component/list/listingSearchBox/listingSearchBox.vue'
import MessageTip from '@/component/list/MessageTip.vue'
import LoadStu from '@/component/list/loadStu/loadStu.vue'
import OptionFilterBar from '@/component/list/optionFilterBar/optionFilterBar.vue'
import OwnerCard from '@/component/list/OwnerCard.vue'
import OwnerFoot from '@/component/list/OwnerFoot.vue'
import RowEditor from '@/component/list/RowEditor.vue'
import SearchInput from '@/component/list/SearchInput.vue'
import SearchSuggest from '@/component/list/searchSuggest/searchSuggest.vue'
import SelectionFoot from '@/component/list/SelectionFoot.vue'
import SelectMark from '@/component/list/SelectMark.vue'
import WordChips from '@/component/list/WordChips.vue'
import { inStates, long, type Show } from './show'

const paged = { loading: false, failed: false, error: '', pageNum: 1, orderList: [], beside: {}, searchLoading: false, searchLoadingComplete: false, showNoData: false, reload() {}, more() {} }
const options = (...labels: string[]) => labels.map((label, at) => ({ label, value: at + 1 }))
const listings = [{ id: 1, name: 'PP T30S' }, { id: 2, name: long }]
const selection = (own: object = {}) => ({ managing: true, chosen: [listings[0]], all: false, has: ({ id }: { id: number }) => id === 1, toggle() {}, toggleAll() {}, clear() {}, leave() {}, ...own })
const records = (...names: string[]) => [{ id: 'all', name: '全部' }, ...names.map(name => ({ id: name, name }))]

export const list: Show[] = [
  ...inStates(LoadStu, '列表底部', { 载入更多: { searchLoading: true }, 已到底: { searchLoadingComplete: true } }),
  ...inStates(ListFrame, '列表', {
    载入中: { of: { ...paged, loading: true } },
    还有下一页: { of: { ...paged, orderList: ['PP', 'ABS'], searchLoading: true } },
    下一页失败: { of: { ...paged, orderList: ['PP', 'ABS'], searchLoading: true, failed: true } },
    没有: { of: { ...paged, showNoData: true } },
    失败: { of: { ...paged, failed: true, error: '网络出错' } },
  }, { slots: { default: ({ rows }) => rows.join('、') } }),
  ...inStates(OptionFilterBar, '筛选栏', {
    '': {
      filterItems: [
        { key: 'tradeName', label: '品名', options: options('PP', 'ABS', 'PC/ABS') },
        { key: 'manufacturer', label: '制造商', options: options('岚海石化', '华东区瑞禾工程塑料科技发展（集团）有限公司', ...Array.from({ length: 3000 }, (_, n) => `第${n + 1}化工`)) },
        { key: 'cityName', label: '地区', customType: 'region' },
        { key: 'other', label: '筛选' },
      ],
    },
  }, {
    slots: { 'filter-cityName': ({ onSelect }) => h('div', { onClick: () => onSelect(74, '东莞') }, '选东莞') },
    steps: { 重置品名: (_, bar) => bar.resetFilterByKey('tradeName') },
  }),
  ...inStates(ListingFilterBox, '我的产品筛选', { '': { dropDownMenuTitle: ['产品状态', '品名'], menuData: [records('上架', '下架'), records('PP', 'ABS')] } }, {
    steps: {
      重置菜单: (_, bar) => bar.setData({ selected: -1 }),
      换菜单: props => (props.menuData = [records('上架', '下架'), records('PC')]),
    },
  }),
  ...inStates(FacetDrawer, '筛选抽屉', {
    一组一个: {
      modelValue: true,
      chosen: { city: 74, store: 'lan' },
      groups: [
        { title: '材料特性', field: 'behavior', options: ['高流动', '食品级', '耐候', '阻燃', '高抗冲耐低温增韧'], above: 3, note: '可按材料特性缩小范围' },
        { title: '交货地', field: 'city', options: [{ label: '苏州', value: 12 }, { label: '宁波', value: 13 }, { label: '青岛', value: 14 }, { label: '东莞', value: 74 }], above: 3 },
        { title: '店铺', field: 'store', options: [{ label: '', value: 'lan', picture: '/mobile/m/logo.png' }, { label: '', value: 'he', picture: '/mobile/m/logo.png' }] },
        { title: '终端产品', field: 'product', options: [], empty: '暂无选项' },
        { title: '物性指标', ranges: [{ label: '密度', from: 'densityStart', to: 'densityEnd' }] },
      ],
    },
    分栏多选: {
      modelValue: true,
      chosen: {},
      groups: [
        { part: '颜色', field: 'colors', several: true, search: '搜索颜色', options: ['黑色', '本色', '白色', '深灰', 'RAL 7035'], above: 3 },
        { part: '认证', field: 'certified', options: ['已认证', '未认证'] },
      ],
    },
  }),
  ...inStates(FilterTagBar, '筛选条件', { '': { tags: ['品名：PP', `制造商：${long}`, '熔体流动速率：10-20 g/10min'] } }),
  ...inStates(ComparePickSheet, '比对列表', {
    '': { modelValue: true, ticked: [1, 2, 3], materials: [{ id: 1, name: '岚海石化 / L123H' }, { id: 2, name: `${long} / T605GP` }, { id: 3, name: '禾丰化工 / D88FR' }], label: ({ name }: { name: string }) => name },
  }),
  ...inStates(ColumnPicker, '分列选择', {
    '': { columns: [{ title: '品名', options: options('不限', 'PP', 'ABS'), chosen: 2 }, { title: '制造商', options: options('不限', '岚海石化', long), chosen: 1 }] },
  }),
  ...inStates(EntrySearchBox, '搜索入口', {
    空: { placeHolder: '请输入品名、制造商或型号，如岚海、757' },
    有关键字: { inputVal: 'PC/ABS 阻燃级 高抗冲 瑞禾工程塑料科技发展有限公司' },
  }),
  ...inStates(ListingSearchBox, '我的产品搜索', { '': { placeHolder: '请输入品名、型号等关键词查询', position: false } }),
  ...inStates(SearchSuggest, '搜索提示', { 原料: { kind: 0 } }, { steps: { 聚焦: (_, field) => field.focus(), 找色母粒: props => (props.kind = 4) } }),
  ...inStates(SearchSuggest, '搜索提示', { 无种类: { showIcon: false } }, { slots: { prefix: () => h('div', { class: 'pr-20rpx' }, '原料') } }),
  ...inStates(WordChips, '搜索词', { '': { title: '搜索历史', words: ['PP', 'ABS 757', long, 'PC/ABS', 'PA66', 'PVC', 'PET'], folded: 5, clearable: true }, 有更多: { title: '材料特性(0)', words: [], more: true } }, { on: 'card' }),
  ...inStates(SearchInput, '搜索', { 空: { action: '取消' }, 有关键字: { modelValue: long } }),
  ...inStates(SelectMark, '选择一条', { 已选: { of: selection(), row: listings[0] }, 未选: { of: selection(), row: listings[1] } }, { on: 'card' }),
  ...inStates(SelectionFoot, '选择后的操作', { 管理: { of: reactive(selection()) }, 编辑: { of: reactive(selection({ managing: false })), begin: '编辑', clears: true } }),
  ...inStates(OwnerCard, '自己的供应', {
    有效: { of: reactive(selection({ managing: false })), row: { id: 1, status: 0 }, name: ['PP', long, '', 'T30S'] },
    编辑: { of: reactive(selection()), row: { id: 1, status: 1 }, name: ['PP'] },
  }, { on: 'card', slots: { default: () => '价格：7800', actions: () => h('div', { class: 'px-40rpx' }, '修改') } }),
  ...inStates(OwnerFoot, '自己的供应的操作', { 平时: { of: reactive(selection({ managing: false })) }, 编辑: { of: reactive(selection()) } }),
  ...inStates(RowEditor, '就地修改', { '': {} }, {
    steps: {
      打开: props => (props.modelValue = {
        title: long,
        fields: { price: '' },
        cells: [{ of: 'text', type: 'digit', label: '价格', key: 'price', unit: '元/吨' }],
        hint: () => '0表示价格面议',
        checks: ({ price }: { price: string }) => [[!price, '请输入有效的价格', 'price']],
        save: () => (props.modelValue = undefined),
      }),
    },
  }),
  ...inStates(MessageTip, '消息', { 成功: { of: reactive({ text: '', icon: 'success', hide() {} }) } }, { steps: { 显示: ({ of }) => ((of as { text: string }).text = '成功更新23条报价！') } }),
]
