import { MapChart } from 'echarts/charts'
import type { EChartsCoreOption } from 'echarts/core'
import { ownFile } from '@/platform/ownFile'
import { partTip } from './chartTheme'
import { echarts } from './echarts'

/** One province, by its short name: 广东, 内蒙古. */
export interface ProvinceValue { name: string, value: number }

let provinces: Promise<string[]> | undefined

/** Loads the outlines of the provinces, once; gives their names. The chart library adds the islands of the South China Sea. */
export const loadChina = (): Promise<string[]> => provinces ??= ownFile('china-map.json').then((text) => {
  echarts.use([MapChart])
  const map = JSON.parse(text)
  echarts.registerMap('china', map)
  return map.features.map(({ properties }: { properties: { name: string } }) => properties.name)
}).catch((fault) => {
  provinces = undefined
  throw fault
})

/** The chart option for a map with coloured provinces; `tip` gives the text for a touched one. */
export const chinaOption = (values: readonly (ProvinceValue & { colour: string })[], tip: (of: ProvinceValue) => string): EChartsCoreOption => ({
  tooltip: {
    ...partTip,
    formatter: ({ name, value }: { name: string, value?: number }) => tip({ name, value: value || 0 }),
  },
  series: [{
    type: 'map',
    map: 'china',
    roam: false,
    top: 8,
    bottom: 8,
    selectedMode: 'single',
    label: { show: true, fontSize: 8, color: '#666' },
    itemStyle: { areaColor: '#e8e8e8', borderColor: '#fff', borderWidth: 0.5, opacity: 0.6 },
    emphasis: { label: { color: '#333' }, itemStyle: { areaColor: '#5a5', borderColor: '#5a5', opacity: 1 } },
    select: { label: { color: '#333' }, itemStyle: { areaColor: '#5a5', borderColor: '#5a5', opacity: 1 } },
    data: [
      ...values.map(({ name, value, colour }) => ({ name, value, itemStyle: { areaColor: colour } })),
      { name: '南海诸岛', itemStyle: { areaColor: '#999', borderColor: '#999', opacity: 1 } },
    ],
  }],
})
