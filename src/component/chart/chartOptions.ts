import type { EChartsCoreOption } from 'echarts/core'
import { AREA, AXIS_LINE, BLUE, BLUE_AREA, LABEL, ORANGE, POINTER, type Scale, scaleOf, SPLIT, tipAbove, tipPosition, wholeSteps } from './chartTheme'

export * from './chartTheme'

export interface LineSpec {
  name?: string
  /** One value per label; null, absent or "-" is a gap. */
  data?: readonly unknown[]
  color?: string
  area?: boolean
  /** 1 for a second axis on the right. */
  yAxisIndex?: number
  width?: number
  z?: number
  connectNulls?: boolean
  /** The values are counts, like views: the axis has no steps below 1. */
  counts?: boolean
}

/** A touched point. */
export interface ChartPoint {
  seriesName: string
  name: string
  dataIndex: number
  value: unknown
  color: string
}

export interface LineChart {
  labels?: readonly string[]
  series?: readonly LineSpec[]
  name?: string
  values?: readonly unknown[]
  color?: string
  area?: boolean
  legend?: boolean
  yFormatter?: (value: number) => string
  /** The text for a touched point. */
  tip?: (point: ChartPoint) => string
  grid?: Record<string, unknown>
  yAxes?: readonly Record<string, unknown>[]
  /** The height of the space above the lines for the tip, in a chart that always shows one. */
  tipHeight?: number
}

/** The whole option of a smoothed line chart with one or two value axes. */
export function lineOption(chart: LineChart): EChartsCoreOption {
  const specs = chart.series ?? [{ name: chart.name, data: chart.values, color: chart.color, area: chart.area }]
  const series = specs.map(lineSeries)
  const labels = chart.labels ?? []
  const yAxes = chart.yAxes ?? seriesAxes(specs, chart.yFormatter)
  const names = chart.legend ? series.flatMap(({ name }) => name || []) : []
  const twoAxes = yAxes.length > 1
  const grid = {
    left: twoAxes ? 2 : 4,
    right: twoAxes ? 2 : Math.max(20, 3 * (labels[labels.length - 1] ?? '').length + 8),
    top: 22 + (chart.tipHeight ?? 0),
    bottom: names.length ? 40 : 28,
    ...chart.grid,
  }

  return {
    color: series.map(({ color }) => color),
    animation: series.length > 0 && series[0]!.data.length < 160,
    animationDuration: 420,
    animationEasing: 'cubicOut',
    // No animation from one line to the next: if a third one came meanwhile, two lines would show.
    animationDurationUpdate: 0,
    tooltip: {
      trigger: 'axis',
      renderMode: 'richText',
      confine: true,
      backgroundColor: 'rgba(32,32,32,0.92)',
      borderWidth: 0,
      shadowBlur: 0,
      shadowOffsetX: 0,
      shadowOffsetY: 0,
      padding: [10, 12],
      textStyle: { color: '#fff', fontSize: 12, lineHeight: 22 },
      axisPointer: { type: 'line', snap: true, label: { show: false }, lineStyle: { color: POINTER, width: 1, type: 'dashed' } },
      position: chart.tipHeight ? tipAbove : tipPosition,
      formatter: chart.tip && (([point]: ChartPoint[]) => point ? chart.tip!(point) : ''),
    },
    legend: names.length
      ? { data: names, selectedMode: false, bottom: 2, icon: 'circle', itemWidth: 8, itemHeight: 8, itemGap: 18, textStyle: { color: '#8c8c8c', fontSize: 11 } }
      : undefined,
    // The last date may stand out into the right margin.
    grid: { ...grid, outerBounds: { ...grid, right: 2 }, outerBoundsContain: 'axisLabel' },
    xAxis: categoryAxis(labels),
    yAxis: twoAxes ? yAxes : yAxes[0],
    series,
  }
}

/** The look of the other lines while one is touched: they fade but stay readable. */
const faded = { opacity: 0.4 }

export function lineSeries({ name, data = [], yAxisIndex = 0, connectNulls = true, ...look }: LineSpec, position = 0) {
  const isFirst = position === 0
  const color = look.color ?? (isFirst ? ORANGE : BLUE)
  const last = data.length - 1
  const pointSize = (value: unknown, { dataIndex }: { dataIndex: number }) => {
    if (value == null || value === '-') return 0
    if (dataIndex === last) return 8
    return data.length <= 20 ? 5 : 0
  }
  return {
    type: 'line',
    name,
    data,
    color,
    yAxisIndex,
    z: look.z ?? 3 - position,
    connectNulls,
    smooth: true,
    smoothMonotone: 'x',
    sampling: data.length > 80 ? 'lttb' : undefined,
    // A point of size 0 would still be built and painted.
    symbol: (value: unknown, at: { dataIndex: number }) => pointSize(value, at) ? 'circle' : 'none',
    showAllSymbol: true,
    symbolSize: pointSize,
    itemStyle: { color, borderColor: '#fff', borderWidth: 1.5 },
    lineStyle: { color, width: look.width ?? (isFirst ? 1.4 : 1.1) },
    emphasis: { focus: 'series', scale: false, itemStyle: { color, borderColor: '#fff', borderWidth: 2 } },
    blur: { itemStyle: faded, lineStyle: faded, areaStyle: faded },
    areaStyle: look.area ?? isFirst ? { color: areaFill(color) } : undefined,
  }
}

export function valueAxis(
  { min, max, interval }: Scale,
  { formatter, color = LABEL, split = true }: { formatter?: (value: number) => string, color?: string, split?: boolean } = {},
) {
  return {
    type: 'value',
    min,
    max,
    interval,
    axisLine: { show: false },
    axisTick: { show: false },
    axisLabel: { color, fontSize: 10, margin: 8, formatter },
    splitLine: { show: split, lineStyle: { color: SPLIT, width: 1 } },
  }
}

/** Makes a value axis for every axis index in use, scaled to all lines that use it. */
function seriesAxes(specs: readonly LineSpec[], formatter?: (value: number) => string) {
  const count = Math.max(0, ...specs.map(spec => spec.yAxisIndex ?? 0)) + 1
  return Array.from({ length: count }, (_, index) => {
    const lines = specs.filter(spec => (spec.yAxisIndex ?? 0) === index)
    const scale = scaleOf(lines.flatMap(({ data = [] }) => data))
    return valueAxis(lines.some(({ counts }) => counts) ? wholeSteps(scale) : scale, index === 0 ? { formatter } : { formatter, color: '#9aaed4', split: false })
  })
}

function categoryAxis(labels: readonly string[]) {
  return {
    type: 'category',
    data: labels,
    boundaryGap: false,
    axisTick: { show: false },
    axisLine: { onZero: false, lineStyle: { color: AXIS_LINE } },
    axisLabel: { color: LABEL, fontSize: 10, margin: 10, interval: labelShown(labels.length), showMinLabel: true, showMaxLabel: true },
  }
}

/** About five labels on a long axis, always the first and the last. */
export function labelShown(count: number) {
  const last = count - 1
  const step = Math.max(1, Math.ceil(last / 4))
  return (index: number) => count <= 7 || index === last || index % step === 0
}

function areaFill(color: string) {
  const [top, bottom] = areaShades(color)
  return { type: 'linear', x: 0, y: 0, x2: 0, y2: 1, colorStops: [{ offset: 0, color: top }, { offset: 1, color: bottom }] }
}

function areaShades(color: string) {
  if (color === BLUE) return BLUE_AREA
  const hex = color.match(/^#?([\da-f]{6})$/i)?.[1]
  if (color === ORANGE || !hex) return AREA
  const rgb = [0, 2, 4].map(at => parseInt(hex.slice(at, at + 2), 16)).join(',')
  return [`rgba(${rgb},0.28)`, `rgba(${rgb},0.02)`] as const
}
