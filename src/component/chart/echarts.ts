import { LineChart, PieChart } from 'echarts/charts'
import { GridComponent, LegendComponent, TooltipComponent } from 'echarts/components'
import * as echarts from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'

echarts.use([LineChart, PieChart, GridComponent, LegendComponent, TooltipComponent, CanvasRenderer])

// The phone's script engine has no window. Without this the library takes it for a server, and neither draws nor reacts to touches.
Object.assign(echarts.env, { wxa: true, node: false, worker: false, touchEventsSupported: true })

// Sets the font first: the library itself would measure in the font that its canvas has used last.
echarts.setPlatformAPI({
  measureText(text, font = '12px sans-serif') {
    const ruler = uni.createCanvasContext('ruler')
    ruler.font = font
    return ruler.measureText(text)
  },
})

export { echarts }
