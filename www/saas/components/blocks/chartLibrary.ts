import { BarChart, LineChart } from 'echarts/charts'
import {
  DataZoomInsideComponent,
  GridComponent,
  LegendComponent,
  TooltipComponent,
} from 'echarts/components'
import { init, use } from 'echarts/core'
import { CanvasRenderer } from 'echarts/renderers'
import { COLORS } from '../themeConstants'

// Only what the reports draw with: the whole library is several times as big.
use([
  BarChart,
  LineChart,
  GridComponent,
  LegendComponent,
  TooltipComponent,
  DataZoomInsideComponent,
  CanvasRenderer,
])

const text = { color: '#8a919f', fontSize: 11 }
const line = { lineStyle: { color: ['#eceff3'] } }
const axis = { axisTick: { show: false }, axisLabel: text, nameTextStyle: text }

/** How every report's chart looks, unless its page says otherwise. */
const look = {
  color: [COLORS.blue, COLORS.green, COLORS.orange, COLORS.red],
  grid: { top: 28, right: 4, bottom: 4, left: 4 },
  legend: { top: 0, itemWidth: 8, itemHeight: 8, textStyle: text },
  tooltip: { confine: true, textStyle: { fontSize: 12 } },
  categoryAxis: { ...axis, axisLine: { lineStyle: { color: '#eceff3' } } },
  valueAxis: { ...axis, axisLine: { show: false }, splitLine: line },
  bar: { barMaxWidth: 16, itemStyle: { borderRadius: 3 } },
}

export const createChart = (place: HTMLElement) => init(place, look)
