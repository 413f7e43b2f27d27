import type { EChartsOption, SeriesOption } from 'echarts'
import { COLORS } from '../themeConstants'

export interface ChartData {
  /** `histogram` has columns, `bar` horizontal bars. */
  type: 'histogram' | 'bar' | 'line'
  /** The rows' fields: the first names the category, each of the others is a series. */
  columns: readonly string[]
  rows: readonly Record<string, number | string>[]
}

const numberOf = (item: unknown) =>
  Number(typeof item === 'object' && item ? (item as { value?: unknown }).value : item)

/** Of a single series of bars, the highest stands out. */
function withHighest(series: SeriesOption[]) {
  const [only] = series
  if (series.length !== 1 || only?.type !== 'bar' || only.itemStyle) return series
  const top = Math.max(...[only.data ?? []].flat().map(numberOf))
  const color = ({ value }: { value?: unknown }) =>
    numberOf(value) === top ? COLORS.blue : '#b9d7ff'
  return [{ ...only, itemStyle: { color } }]
}

/** The drawing library's settings: the rows', with the page's own laid over them. */
export function chartOption({ type, columns, rows }: ChartData, own: EChartsOption): EChartsOption {
  const [category = '', ...names] = columns
  const categories = { type: 'category' as const, data: rows.map((row) => row[category]!) }
  const series = names.map((name): SeriesOption => ({
    name,
    type: type === 'line' ? 'line' : 'bar',
    data: rows.map((row) => row[name]!),
  }))
  return {
    tooltip: { trigger: 'axis' },
    xAxis: type === 'bar' ? { type: 'value' } : categories,
    yAxis: type === 'bar' ? categories : { type: 'value' },
    ...own,
    series: withHighest(own.series ? [own.series].flat() : series),
  }
}
