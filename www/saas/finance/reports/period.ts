import dayjs, { type Dayjs } from 'dayjs'
import { currentPeriods, PERIODS } from '@saas/components/search/reportPeriods'
import { parseTime2Str } from '@saas/frame/utils/timeUtils'

export interface ReportPeriod {
  /** One of `PERIODS`. */
  kind: number
  /** A day, "2024-05-10", or the first and the last day joined by "至". */
  text: string
}

/** What every income and profit report is asked for by. */
export type ReportQuery = {
  /** The kind of period, also when it isn't the current one. */
  dateType: string
  startTime: string
  endTime: string
}

/** By kind of period: its code in requests, and the word for the current one. */
const kinds = [
  { dateType: 'yesterday', current: '近一周' },
  { dateType: 'thisWeek', current: '本周' },
  { dateType: 'thisMonth', current: '本月' },
  { dateType: 'thisQuarter', current: '本季度' },
  { dateType: 'semiannual', current: '本半年度' },
  { dateType: 'annual', current: '本年度' },
]

/** What a report by this kind of period begins with. */
export const currentPeriod = (kind: number): ReportPeriod => ({
  kind,
  text: currentPeriods()[kind]!,
})

/** "本月", for this month only. */
export const wordFor = ({ kind, text }: ReportPeriod) =>
  text === currentPeriod(kind).text ? kinds[kind]!.current : ''

export const isSingleDay = ({ text }: ReportPeriod) => !text.includes('至')

function spanOf({ text }: ReportPeriod): [first: Dayjs, last: Dayjs] {
  const [first, last = first] = text.split('至')
  return [dayjs(first).startOf('day'), dayjs(last).endOf('day')]
}

const queryFor = ({ kind }: ReportPeriod, first: Dayjs, last: Dayjs): ReportQuery => ({
  dateType: kinds[kind]!.dateType,
  startTime: parseTime2Str(first.toDate()),
  endTime: parseTime2Str(last.toDate()),
})

/** For totals and lists. */
export const reportQuery = (period: ReportPeriod) => queryFor(period, ...spanOf(period))

/** For trends: a single day is shown with the week before it. */
export function trendQuery(period: ReportPeriod) {
  const [first, last] = spanOf(period)
  return queryFor(period, isSingleDay(period) ? first.subtract(7, 'day') : first, last)
}

/** Long periods have a point for every month, the others one for every day. */
export const isByMonth = ({ kind }: ReportPeriod) => kind > PERIODS.month

/** A trend in which nothing has happened. */
export function zeroSeries<Point extends object>(period: ReportPeriod, zeros: Point) {
  const [first, last] = spanOf(period)
  const [unit, pattern] = isByMonth(period)
    ? (['month', 'YYYY-MM'] as const)
    : (['day', 'YYYY-MM-DD'] as const)
  const points: (Point & { date: string })[] = []
  let date = isSingleDay(period) ? first.subtract(6, 'day') : first
  for (; date.isBefore(last); date = date.add(1, unit)) {
    points.push({ ...zeros, date: date.format(pattern) })
  }
  return points
}
