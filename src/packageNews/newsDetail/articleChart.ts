import type { EChartsCoreOption } from 'echarts/core'
import { type ChartPoint, lineOption } from '@/component/chart/chartOptions'
import type { ArticleChartSeries } from './articleContent'

const [red, green, blue] = ['#e74c3c', '#2ecc71', '#5b8ff9'] as const
const shades = { [red]: 'rgba(231,76,60,0.3)', [green]: 'rgba(46,204,113,0.3)' }
const label = { color: '#666', fontSize: 10 }

/** A price curve, or the stock in bars; red is up, green is down. */
export function articleChart(series: ArticleChartSeries, kind: 'price' | 'stock'): EChartsCoreOption {
  const isPrice = kind === 'price'
  const { data } = series
  const labels = series.dateTime ?? series.dataTime ?? []
  return {
    tooltip: lineOption({ tip: point => tip(series, kind, point) }).tooltip,
    grid: { left: '2%', right: '4%', bottom: '3%', top: '15%', outerBoundsMode: 'same', outerBoundsContain: 'axisLabel' },
    xAxis: {
      type: 'category',
      data: labels,
      boundaryGap: !isPrice,
      axisLabel: { ...label, rotate: labels.length > 10 ? 30 : 0, formatter: shortDate },
    },
    yAxis: {
      type: 'value',
      name: isPrice ? '单位（元/吨）' : '单位（吨）',
      min: lowerBound(data),
      splitNumber: 4,
      splitLine: { lineStyle: { type: 'dashed' } },
      axisLabel: { ...label, showMinLabel: false, formatter: (value: number) => Number(data[0]) > 1000 ? `${(value / 10000).toFixed(2)}万` : String(value) },
    },
    series: [isPrice ? curve(data) : bars(data)],
  }
}

/** 2024-05-01 → 05-01 */
export function shortDate(text: string) {
  const parts = text.split('-')
  return text.length > 5 && parts.length > 2 ? `${parts[1]}-${parts[2]}` : text
}

const isDown = (data: number[], at: number) => at > 0 && data[at]! < data[at - 1]!

function lowerBound(data: number[]) {
  const [low, high] = [Math.min(...data), Math.max(...data)]
  return low < high ? low - (high - low) : undefined
}

function curve(data: number[]) {
  const color = isDown(data, data.length - 1) ? green : red
  return {
    name: '价格指数',
    type: 'line',
    data,
    smooth: true,
    showSymbol: false,
    connectNulls: true,
    itemStyle: { color },
    lineStyle: { color, width: 1.5 },
    areaStyle: { color: { type: 'linear', x: 0, y: 0, x2: 0, y2: 1, colorStops: [{ offset: 0, color: shades[color] }, { offset: 1, color: 'rgba(255,255,255,0.05)' }] } },
  }
}

const bars = (data: number[]) => ({
  name: '库存',
  type: 'bar',
  barWidth: '40%',
  data: data.map((value, at) => ({ value, itemStyle: { color: at === 0 ? blue : isDown(data, at) ? green : red } })),
})

function tip({ data, amountOfIncrease, changepercent }: ArticleChartSeries, kind: 'price' | 'stock', { name, dataIndex: at }: ChartPoint) {
  if (kind === 'stock') return `${name}\n库存: ${data[at]}吨`
  const [change, percent] = [amountOfIncrease?.[at], changepercent?.[at]]
  return [name, `价格: ${data[at]}`, change != null && `涨跌: ${change}`, percent != null && `涨跌幅: ${percent}%`].filter(Boolean).join('\n')
}
