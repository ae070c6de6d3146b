import { LineChart, PieChart } from 'echarts/charts'
import { GridComponent, LegendComponent, TooltipComponent } from 'echarts/components'
import * as echarts from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'

echarts.use([LineChart, PieChart, GridComponent, LegendComponent, TooltipComponent, CanvasRenderer])

// The phone's script engine has no window: without this it counts as a server, where nothing is painted or touched.
Object.assign(echarts.env, { wxa: true, node: false, worker: false, touchEventsSupported: true })

export { echarts }
