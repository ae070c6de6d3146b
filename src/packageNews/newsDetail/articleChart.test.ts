import { expect, it } from 'vitest'
import { articleChart, shortDate } from './articleChart'

const chart = (data: number[], kind: 'price' | 'stock' = 'price', more = {}) => articleChart({ title: '', data, dateTime: data.map((_, at) => `2024-05-0${at + 1}`), ...more }, kind) as any
const axisText = (data: number[], value: number) => chart(data).yAxis.axisLabel.formatter(value)

it('draws a curve red unless it ends in a fall', () => {
  expect([[7], [7, 8], [7, 7], [8, 7]].map(data => chart(data).series[0].lineStyle.color)).toEqual(['#e74c3c', '#e74c3c', '#e74c3c', '#2ecc71'])
})

it('colours each bar by the one before it', () => {
  expect(chart([5, 5, 4], 'stock').series[0].data.map((bar: any) => bar.itemStyle.color)).toEqual(['#5b8ff9', '#e74c3c', '#2ecc71'])
})

it('writes large values in 万', () => {
  expect([axisText([2500], 2500), axisText([900], 900)]).toEqual(['0.25万', '900'])
})

it('leaves as much air below the values as they are apart', () => {
  expect([chart([900, 1000]).yAxis.min, chart([900, 900]).yAxis.min]).toEqual([800, undefined])
})

it('shortens dates only', () => {
  expect(['2024-05-01', '2024', '2024-05', '5-1-2'].map(shortDate)).toEqual(['05-01', '2024', '2024-05', '5-1-2'])
})

it('tells the change where it is known', () => {
  const tip = (option: any) => option.tooltip.formatter([{ name: '05-02', dataIndex: 1 }])
  expect(tip(chart([7, 8], 'price', { amountOfIncrease: [null, 1], changepercent: [null, '14.29'] }))).toBe('05-02\n价格: 8\n涨跌: 1\n涨跌幅: 14.29%')
  expect(tip(chart([7, 8]))).toBe('05-02\n价格: 8')
  expect(tip(chart([7, 8], 'stock'))).toBe('05-02\n库存: 8吨')
})
