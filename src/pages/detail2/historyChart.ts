import { lineOption, shortLabels } from '@/component/chart/chartOptions'
import type { PriceDay } from './api'

/** The price and, on its own axis, how much attention the grade got. */
export const historyChart = (days: readonly PriceDay[]) => lineOption({
  labels: shortLabels(days.map(({ dateTime }) => dateTime)),
  series: [
    { name: '历史价格', data: days.map(({ price }) => price), color: '#1890FF' },
    // A day without attention has no point: the curve doesn't fall to 0.
    { name: '关注度', data: days.map(({ pv }) => pv || null), color: '#91CB74', yAxisIndex: 1, counts: true },
  ],
  legend: true,
})
