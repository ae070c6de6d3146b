import { describe, expect, it } from 'vitest'
import { labelShown, type LineChart, lineOption, lineSeries } from './chartOptions'

const flat = (count: number) => Array.from({ length: count }, () => 1)
const option = (chart: LineChart) => lineOption(chart) as Record<string, any>

describe('a line', () => {
  it.each([
    [[1, null, 1], [5, 0, 8]],
    [[1, '-'], [5, 0]],
    [flat(20), [...Array(19).fill(5), 8]],
    [flat(21), [...Array(20).fill(0), 8]],
  ])('marks the points of %j', (data, sizes) => {
    const { symbolSize } = lineSeries({ data })
    expect(data.map((value, dataIndex) => symbolSize(value, { dataIndex }))).toEqual(sizes)
  })

  it('is thinned above 80 points and drawn at once from 160 on', () => {
    expect([80, 81].map(count => lineSeries({ data: flat(count) }).sampling)).toEqual([undefined, 'lttb'])
    expect([159, 160].map(count => option({ values: flat(count) }).animation)).toEqual([true, false])
    expect(option({ series: [] }).animation).toBe(false)
  })

  it.each([
    ['#14b8a6', ['rgba(20,184,166,0.28)', 'rgba(20,184,166,0.02)']],
    ['teal', ['rgba(245,166,35,0.32)', 'rgba(245,166,35,0.02)']],
  ])('in %s fills its area', (color, shades) => {
    expect(lineSeries({ color }).areaStyle?.color.colorStops.map(stop => stop.color)).toEqual(shades)
  })
})

describe('a chart', () => {
  it('scales each axis to the lines that hang on it', () => {
    const { yAxis, grid } = option({ series: [{ data: [80, 90] }, { data: [0, 1], yAxisIndex: 1 }, { data: [0.5], yAxisIndex: 1 }] })
    expect(yAxis).toMatchObject([
      { min: 75, max: 95, axisLabel: { color: '#b0b0b0' }, splitLine: { show: true } },
      { min: 0, max: 1.5, axisLabel: { color: '#9aaed4' }, splitLine: { show: false } },
    ])
    expect(grid).toMatchObject({ left: 2, right: 2 })
  })

  it.each([[[8, 8], [7, 9, 1]], [[0], [0, 1, 1]], [[3, 5], [2, 6, 1]], [[10, 90], [0, 150, 50]]])('counts %j in whole steps', (data, [min, max, interval]) => {
    expect(option({ series: [{ data, counts: true }] }).yAxis).toMatchObject({ min, max, interval })
  })

  it('has a legend only for named lines', () => {
    expect(option({ legend: true, values: [1] })).toMatchObject({ legend: undefined, grid: { bottom: 28 } })
    expect(option({ legend: true, series: [{ name: '价格' }, {}] })).toMatchObject({ legend: { data: ['价格'] }, grid: { bottom: 40 } })
  })

  it.each([[['24-05-31'], 32], [['05-31'], 23], [[], 20]])('leaves room beside the last of %j', (labels, right) => {
    expect(option({ labels }).grid.right).toBe(right)
  })

  it.each([[7, [0, 1, 2, 3, 4, 5, 6]], [8, [0, 2, 4, 6, 7]], [10, [0, 3, 6, 9]]])('labels %d points', (count, shown) => {
    expect([...Array(count).keys()].filter(labelShown(count))).toEqual(shown)
  })
})
