import { lineOption } from '@/component/chart/chartOptions'
import DataTable from '@/component/chart/DataTable.vue'
import GatedBlock from '@/component/chart/GatedBlock.vue'
import PeriodBar from '@/component/chart/PeriodBar.vue'
import TrendChart from '@/component/chart/TrendChart.vue'
import { inStates, type Show } from './show'

const days = Array.from({ length: 90 }, (_, n) => n)
const labels = days.map(n => `2024-0${4 + Math.floor(n / 30)}-${String(n % 30 + 1).padStart(2, '0')}`)
const wave = (base: number) => days.map(n => Math.round(base + Math.sin(n / 9) * 200))
const block = { loading: false, outdated: false, loginData: false, locked: false, error: '', onPermReload() {}, openPermission() {} }
const said = { title: '价格走势', tip: '登录后查看完整数据', empty: '暂无数据', filled: false }

export const chart: Show[] = [
  ...inStates(TrendChart, '走势图', {
    一条: { style: 'height: 240px', option: lineOption({ labels, values: wave(7400), name: 'PP' }) },
    两条: { style: 'height: 240px', option: lineOption({ labels, legend: true, series: [{ name: 'PP', data: wave(7400) }, { name: '库存', data: wave(300), yAxisIndex: 1 }] }) },
    空: { style: 'height: 240px', option: lineOption({}) },
  }),
  ...inStates(GatedBlock, '数据块', {
    有数据: { ...said, of: block, filled: true },
    载入中: { ...said, of: { ...block, loading: true } },
    未登录: { ...said, of: { ...block, loginData: true } },
    无权限: { ...said, of: { ...block, locked: true, error: '该功能仅限会员使用，开通会员即可解锁。' } },
    失败: { ...said, of: { ...block, error: '网络出错' } },
    没有: { ...said, of: block },
  }, { slots: { default: () => '均价 7400 元/吨' } }),
  ...inStates(DataTable, '数据表', {
    '': {
      columns: [{ key: 'date', title: '日期' }, { key: 'price', title: '价格' }, { key: 'change', title: '涨跌', coloured: true }],
      of: { noMore: true, rows: [['up', '+50'], ['down', '-120'], ['', '0']].map(([cls, change], id) => ({ id, cls, change, date: labels[id], price: '7,400' })) },
    },
    有锁和备注: {
      columns: [{ key: 'date', title: '日期' }, { key: 'price', title: '价格', look: 'strong' }, { key: 'change', title: '涨跌', look: 'change' }, { key: 'note', title: '备注', look: 'note' }],
      of: { noMore: true, rows: [
        { id: 1, cls: 'up', date: '04-03', price: '7,400', change: '+50', note: '检修后复产，限量供应' },
        { id: 2, cls: 'down', date: '04-02', price: '7,350', change: '-1,120', note: '--' },
        { id: 3, cls: '', date: '04-01', price: '锁定', change: '0', note: '--', locks: { price: '开通会员后查看' } },
      ] },
    },
  }),
  ...inStates(PeriodBar, '统计周期', { '': { period: { range: 1, startTime: '2024-04-01', endTime: '2024-06-30' } } }),
]
