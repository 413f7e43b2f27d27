import dayjs from 'dayjs'
import type { EChartsOption } from 'echarts'
import type { Yuan } from '@saas/frame/utils/money'
import { divide } from '@saas/frame/utils/numberUtils'
import { isByMonth, isSingleDay, type ReportPeriod } from './period'
import { yuanText } from './yuanText'

/** What all charts of amounts have in common. */
export const amountChart = {
  yAxis: {
    type: 'value',
    name: '金额(元)',
    splitNumber: 5,
    // Up to 100 at least: the bars of a quiet week stay small.
    min: ({ min }: { min: number }) => (min < 0 ? null : 0),
    max: ({ max }: { max: number }) => (max > 100 ? null : 100),
    boundaryGap: [0, '10%'],
    axisLabel: {
      formatter: (value: number) =>
        Math.abs(value) < 1000 ? `${value}` : `${divide(value, 1000)}k`,
    },
  },
  tooltip: { trigger: 'axis', valueFormatter: (value) => yuanText(Number(value)) },
} satisfies EChartsOption

/** For charts with a legend at their foot. */
export const overLegend = { top: 28, right: 4, bottom: 28, left: 4, containLabel: true }

/** Over a point: the longer, the narrower, so that it doesn't touch the next. */
export function amountLabel(amount: Yuan) {
  const text = yuanText(amount)
  return {
    formatter: text.length > 7 ? text.replace('.', '\n.') : text,
    fontSize: text.length > 5 ? 8 : 10,
  }
}

/** A point of a trend: a day, or a month as "2024-05". */
interface Dated {
  date: string
}

/** "05/10", or "5月". */
export const dateLabel = (period: ReportPeriod, { date }: Dated) =>
  dayjs(date).format(isByMonth(period) ? 'M月' : 'MM/DD')

/** Seven points, at first those up to the chosen day, or to today; others can be pushed into view. */
export function zoomFor(period: ReportPeriod, points: readonly Dated[] = []) {
  const today = dayjs().format(isByMonth(period) ? 'YYYY-MM' : 'YYYY-MM-DD')
  const last = isSingleDay(period) ? period.text : today
  const endValue = Math.max(
    6,
    points.findIndex(({ date }) => date === last),
  )
  return {
    type: 'inside' as const,
    filterMode: 'none' as const,
    startValue: endValue - 6,
    endValue,
    // A finger that moves up or down scrolls the page.
    preventDefaultMouseMove: false,
  }
}
