import type { EChartsCoreOption } from 'echarts/core'
import { type Figure, fmtNum, toNumber } from '@/utils/numberFormat'
import { partTip } from './chartTheme'

const colours = ['#2598df', '#ed7b2f', '#8b5cf6', '#e6a23c', '#14b8a6', '#f56c6c', '#67c23a', '#f472b6', '#6366f1', '#0ea5e9', '#a3a3a3', '#f59e0b']

/** One part of a whole. */
export interface Share {
  name: string
  value: number
  /** Per cent of the whole. */
  percent: number
  colour: string
}

/** Turns a server's parts into shares, in the same order. `proportion` may be 0.25 or 25 for a quarter; if it is missing, it is calculated. */
export function sharesOf(parts: readonly { name?: string | null, value: Figure, proportion?: Figure }[]): Share[] {
  const whole = parts.reduce((sum, { value }) => sum + (toNumber(value) ?? 0), 0)
  return parts.map(({ name, value: told, proportion }, at) => {
    const value = toNumber(told) ?? 0
    return { name: name || '--', value, percent: percentOf(value, whole, toNumber(proportion)), colour: colours[at % colours.length]! }
  })
}

function percentOf(value: number, whole: number, told: number | null) {
  if (told === null) return whole && value / whole * 100
  return Math.abs(told) <= 1 ? told * 100 : told
}

export const shareText = ({ percent }: Share) => `${percent.toFixed(1)}%`

/** The chart option for a ring of shares. `ShareRing` draws the texts in its middle and beside it. */
export const ringOption = (shares: readonly Share[], unit: string): EChartsCoreOption => ({
  animation: false,
  color: shares.map(({ colour }) => colour),
  tooltip: {
    ...partTip,
    formatter: ({ name, value, percent }: { name: string, value: number, percent: number }) => `${name}\n${fmtNum(value)}${unit}  (${percent.toFixed(1)}%)`,
  },
  series: [{
    type: 'pie',
    radius: ['58%', '84%'],
    label: { show: false },
    labelLine: { show: false },
    itemStyle: { borderColor: '#fff', borderWidth: 3 },
    emphasis: { scale: false },
    data: shares.map(({ name, value }) => ({ name, value })),
  }],
})
