/*
 * Lists the pickers for the gallery. Those with a visibility prop start closed and get a step that
 * sets it to true, so opening is itself something to look at. SortPickerList is filled through its
 * initPage method instead, and MultiSelectPanel takes its rows straight from its props.
 */
import DateRangePicker from '@/component/picker/dateRangePicker/dateRangePicker.vue'
import IndexesPicker from '@/component/picker/indexesPicker/indexesPicker.vue'
import MultiSelectPanel from '@/component/picker/multiSelectPanel/multiSelectPanel.vue'
import SortPickerList from '@/component/picker/SortPickerList/SortPickerList.vue'
import TimePicker from '@/component/picker/timePicker/timePicker.vue'
import { inStates, type Show } from './show'

/**
 * Holds 5004 names: four written ones, then the generated. The first twenty that MultiSelectPanel
 * gets are therefore the four and 岚塑0 to 禾塑13 and on up to n = 15; names[3] is the overlong one,
 * which is also among the chosen.
 */
const names = ['ABS', 'PC/ABS', '聚丙烯', '华东区瑞禾工程塑料科技发展（集团）有限公司青岛分公司高性能改性材料事业部', ...Array.from({ length: 5000 }, (_, n) => `${'岚禾通宁北东南青云金临瑞'[n % 12]}塑${n}`)]

/**
 * The day ranges begin on 29 February 2024, a leap day, and the month range uses year and month
 * alone. In the name picker the options mix Chinese, Latin and digit beginnings, so its index has
 * more than one kind of heading to deal with.
 */
export const picker: Show[] = [
  ...inStates(TimePicker, '时间', {
    到月: { pickerShow: false },
    起止日: { pickerShow: false, hideDay: true, config: { endDate: true, initStartTime: '2024-02-29', initEndTime: '2024-03-31' } },
  }, { steps: { 打开: props => (props.pickerShow = true) } }),
  ...inStates(SortPickerList, '字母列表', { 五千行: { from_type: 118 } }, { on: 'place', steps: { 载入: (_, picker) => picker.initPage(names) } }),
  ...inStates(MultiSelectPanel, '多选', {
    已选: { dataList: names.slice(0, 20).map(name => ({ name })), storageKey: ['ABS', names[3]] },
    没有: {},
  }, { on: 'place' }),
  ...inStates(DateRangePicker, '起止时间', {
    日: { visible: false, title: '选择统计周期', start: '2024-02-29', end: '2024-06-30' },
    月: { visible: false, mode: 'month', title: '选择月份', start: '2024-02', end: '2024-06' },
  }, { steps: { 打开: props => (props.visible = true) } }),
  ...inStates(IndexesPicker, '名称选择', {
    '': { visible: false, title: '选择厂家', unit: '家', value: '岚海石化', recentKey: 'galleryRecent', options: ['岚海石化', '北屿石化', 'ABC化工', '华东区瑞禾工程塑料科技发展（集团）有限公司', '3号化工'].map(name => ({ name })) },
    没有: { visible: false, emptyText: '未找到厂家' },
  }, { steps: { 打开: props => (props.visible = true) } }),
]
