/*
 * Builds gallery entries for list parts, overlays and pickers by handing a component and a map of
 * named props to inStates, which makes one entry per name. The load states spread `one` or `list`
 * and spell out just the fields that differ. Sheet starts closed and SortPickerList unfilled;
 * their steps open or fill them afterwards.
 */
import BackTop from '@/component/basic/backTop/backTop.vue'
import ListFrame from '@/component/list/ListFrame.vue'
import LoadStu from '@/component/list/loadStu/loadStu.vue'
import LoadView from '@/component/basic/LoadView.vue'
import MultiSelectPanel from '@/component/picker/multiSelectPanel/multiSelectPanel.vue'
import NoData from '@/component/basic/noData/noData.vue'
import Sheet from '@/component/basic/Sheet.vue'
import SortPickerList from '@/component/picker/SortPickerList/SortPickerList.vue'
import { inStates } from './show'

/**
 * A load at rest: not running, not failed, and without `data`. The 没有 state of LoadView passes
 * this very object, while its other states spread it into copies.
 */
const one = { loading: false, failed: false, error: '', load() {} }
/**
 * Spreading is shallow, so states that don't replace `orderList` or `beside` share the same array
 * and object; a component that changed them in place would alter its neighbours.
 */
const list = { ...one, pageNum: 1, orderList: [], beside: {}, searchLoading: false, searchLoadingComplete: false, showNoData: false, reload() {}, more() {} }
/**
 * Four written names, one of them overlong, then 5000 generated ones. The index wraps over twelve
 * characters: n = 13 picks index 1 and gives 禾塑13, and the number keeps the names distinct.
 */
const names = ['ABS', 'PC/ABS', '聚丙烯', '华东区瑞禾工程塑料科技发展（集团）有限公司青岛分公司高性能改性材料事业部', ...Array.from({ length: 5000 }, (_, n) => `${'岚禾通宁北东南青云金临瑞'[n % 12]}塑${n}`)]

export const lists = [
  ...inStates(NoData, '空', { '': { noData: true, title: '暂无相关数据', content: '换个关键字，或者减少筛选条件试试' } }),
  ...inStates(LoadStu, '列表底部', { 载入更多: { searchLoading: true }, 已到底: { searchLoadingComplete: true } }),
  ...inStates(BackTop, '回到顶部', { '': { floorstatus: true } }),
  ...inStates(LoadView, '一条', {
    有数据: { of: { ...one, data: 'PP T30S' } },
    载入中: { of: { ...one, loading: true } },
    没有: { of: one },
    失败: { of: { ...one, failed: true, error: '网络出错' } },
  }, { slots: { default: ({ data }) => data } }),
  ...inStates(ListFrame, '列表', {
    载入中: { of: { ...list, loading: true } },
    还有下一页: { of: { ...list, orderList: ['PP', 'ABS'], searchLoading: true } },
    下一页失败: { of: { ...list, orderList: ['PP', 'ABS'], searchLoading: true, failed: true } },
    没有: { of: { ...list, showNoData: true } },
    失败: { of: { ...list, failed: true, error: '网络出错' } },
  }, { slots: { default: ({ rows }) => rows.join('、') } }),
  ...inStates(Sheet, '面板', {
    下: { modelValue: false, title: '选择地区' },
    上: { modelValue: false, from: 'top' },
    右: { modelValue: false, from: 'right', title: '华东区瑞禾工程塑料科技发展有限公司' },
    中: { modelValue: false, from: 'centre' },
  }, { slots: { default: () => '东莞、苏州、余姚' }, steps: { 打开: props => (props.modelValue = true) } }),
  ...inStates(SortPickerList, '字母列表', { 五千行: { from_type: 118 } }, { on: 'place', steps: { 载入: (_, picker) => picker.initPage(names) } }),
  ...inStates(MultiSelectPanel, '多选', {
    已选: { dataList: names.slice(0, 20).map(name => ({ name })), storageKey: ['ABS', names[3]] },
    没有: {},
  }, { on: 'place' }),
]
