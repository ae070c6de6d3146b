import AdBox from '@/component/basic/adBox/adBox.vue'
import AiBox from '@/component/basic/aiBox/aiBox.vue'
import ApplyBtn from '@/component/basic/applyBtn/applyBtn.vue'
import BackTop from '@/component/basic/backTop/backTop.vue'
import FloatBtn from '@/component/basic/floatBtn/floatBtn.vue'
import LoadView from '@/component/basic/LoadView.vue'
import LostPage from '@/component/basic/LostPage.vue'
import MarkedText from '@/component/basic/MarkedText.vue'
import NoData from '@/component/basic/noData/noData.vue'
import Sheet from '@/component/basic/Sheet.vue'
import TabBar from '@/component/basic/TabBar.vue'
import TryAgain from '@/component/basic/TryAgain.vue'
import VisitMark from '@/component/basic/VisitMark.vue'
import RuleBox from '@/component/station/ruleBox/ruleBox.vue'
import { inStates, type Show } from './show'

const one = { loading: false, failed: false, error: '', load() {} }

export const basic: Show[] = [
  ...inStates(NoData, '空', { '': { noData: true, title: '暂无相关数据', content: '换个关键字，或者减少筛选条件试试' } }),
  ...inStates(BackTop, '回到顶部', { '': { floorstatus: true } }),
  ...inStates(LoadView, '一条', {
    有数据: { of: { ...one, data: 'PP T30S' } },
    载入中: { of: { ...one, loading: true } },
    没有: { of: one },
    失败: { of: { ...one, failed: true, error: '网络出错' } },
  }, { slots: { default: ({ data }) => data } }),
  ...inStates(Sheet, '面板', {
    下: { modelValue: false, title: '选择地区' },
    上: { modelValue: false, from: 'top' },
    右: { modelValue: false, from: 'right', title: '华东区瑞禾工程塑料科技发展有限公司' },
    中: { modelValue: false, from: 'centre' },
  }, { slots: { default: () => '东莞、苏州、余姚' }, steps: { 打开: props => (props.modelValue = true) } }),
  ...inStates(RuleBox, '同意协议', {
    '': { modelValue: false, title: '服务协议', content: '为保障您的合法权益，请阅读并同意', ruleName: '《服务协议》', cancel: '不同意', comfrim: '同意并发布' },
  }, { steps: { 打开: props => (props.modelValue = true) } }),
  ...inStates(AdBox, '广告', { '': { pageId: 8, posId: 82 } }),
  ...inStates(AiBox, 'AI助手', { '': {} }),
  ...inStates(ApplyBtn, '申请入驻', { '': { kinds: 127 } }),
  ...inStates(FloatBtn, '联系方式', {
    齐全: { contactUsInfo: { phoneNumber: '13800000002', telephone: '6810001', areaCode: '0512' } },
    没有: {},
  }),
  ...inStates(LostPage, '失效的页面', { '': {} }),
  ...inStates(MarkedText, '标出关键字', { '': { text: 'PC/ABS 阻燃级 pc 757', word: 'PC' } }, { on: 'card' }),
  ...inStates(TabBar, '标签', { '': { tabs: ['全部', '最近'], modelValue: 0 } }),
  ...inStates(TryAgain, '失败', { 整页: { error: '网络出错' }, 卡片: { as: 'card' }, 一行: { as: 'line' } }),
  ...inStates(VisitMark, '已探店', { '': {} }, { on: 'card' }),
]
