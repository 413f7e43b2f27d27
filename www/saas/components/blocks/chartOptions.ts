import type { EChartsOption, SeriesOption } from 'echarts'
import { COLORS } from '../themeConstants'

/** A field of the rows, with the word that readers know it by. */
type Column = string | { field: string; label: string }

export interface ChartData {
  /** `histogram` has columns, `bar` horizontal bars. */
  type: 'histogram' | 'bar' | 'line'
  /** The rows' fields: the first names the category, each of the others is a series. */
  columns: readonly Column[]
  rows: readonly Record<string, number | string>[]
}

const fieldOf = (column: Column) => (typeof column === 'string' ? column : column.field)
const labelOf = (column: Column) => (typeof column === 'string' ? column : column.label)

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
  const [category = '', ...others] = columns
  const categories = {
    type: 'category' as const,
    data: rows.map((row) => row[fieldOf(category)]!),
  }
  const series = others.map((column): SeriesOption => ({
    name: labelOf(column),
    type: type === 'line' ? 'line' : 'bar',
    data: rows.map((row) => row[fieldOf(column)]!),
  }))
  const names = { width: 88, overflow: 'break' as const, lineHeight: 14 }
  return {
    tooltip: { trigger: 'axis' },
    ...(series.length > 1 && { legend: {} }),
    // Lying bars read from the top, with few figures under them: a phone is narrow.
    xAxis: type === 'bar' ? { type: 'value', splitNumber: 3 } : categories,
    yAxis: type === 'bar' ? { ...categories, inverse: true, axisLabel: names } : { type: 'value' },
    ...own,
    series: withHighest(own.series ? [own.series].flat() : series),
  }
}
