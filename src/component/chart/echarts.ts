import { LineChart, PieChart } from 'echarts/charts'
import { GridComponent, LegendComponent, TooltipComponent } from 'echarts/components'
import * as echarts from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'

echarts.use([LineChart, PieChart, GridComponent, LegendComponent, TooltipComponent, CanvasRenderer])

// The phone's script engine has no window: without this it counts as a server, where nothing is painted or touched.
Object.assign(echarts.env, { wxa: true, node: false, worker: false, touchEventsSupported: true })

// Left to itself, the library measures a text in the font that its canvas painted last.
echarts.setPlatformAPI({
  measureText(text, font = '12px sans-serif') {
    const ruler = uni.createCanvasContext('ruler')
    ruler.font = font
    return ruler.measureText(text)
  },
})

export { echarts }
