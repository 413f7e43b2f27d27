import dayjs, { type Dayjs } from 'dayjs'
import { getTimeRanges } from '@saas/frame/utils/timeUtils'
import type { PickerOption } from '../pickers/pickerOptions'

/** First and last day of the report periods that a year consists of. */
const QUARTER_DATE = [
  { label: '第一季度', value: ['01-01', '03-31'] },
  { label: '第二季度', value: ['04-01', '06-30'] },
  { label: '第三季度', value: ['07-01', '09-30'] },
  { label: '第四季度', value: ['10-01', '12-31'] },
] as const

const ANNUAL_DATE = [
  { label: '上半年', value: ['01-01', '06-30'] },
  { label: '下半年', value: ['07-01', '12-31'] },
] as const

/** The kinds of period, by their places in `getTimeRanges`. */
export const PERIODS = { day: 0, week: 1, month: 2, quarter: 3, halfYear: 4, year: 5 } as const

const textOf = (day: Dayjs) => day.format('YYYY-MM-DD')
const span = (first: string, last: string) => `${first}至${last}`

/** One day stands alone, every other period is told by its first and last day. */
export const periodText = (first: Dayjs, last: Dayjs) =>
  first.isSame(last, 'day') ? textOf(first) : span(textOf(first), textOf(last))

/** What each kind of period starts with: yesterday, or the period that today lies in. */
export const currentPeriods = () =>
  getTimeRanges().map(([, [start, end]], kind) => {
    const last = dayjs(end)
    return periodText(kind === PERIODS.day ? last : dayjs(start), last)
  })

const option = (text: string): PickerOption => ({ label: text, value: text })

/** Sunday to Saturday, from the first that begins in the year to the first that ends after it. */
function weeksOf(year: number): PickerOption[] {
  const weeks: PickerOption[] = []
  let sunday = dayjs(new Date(year, 0, 1))
  if (sunday.day()) sunday = sunday.day(7)
  while (sunday.subtract(1, 'day').year() <= year) {
    const next = sunday.add(7, 'day')
    weeks.push(option(periodText(sunday, next.subtract(1, 'day'))))
    sunday = next
  }
  return weeks
}

const partsOf =
  (parts: typeof QUARTER_DATE | typeof ANNUAL_DATE) =>
  (year: number): PickerOption[] =>
    parts.map(({ label, value: [first, last] }) => ({
      label,
      value: span(`${year}-${first}`, `${year}-${last}`),
    }))

const within: Partial<Record<number, (year: number) => PickerOption[]>> = {
  [PERIODS.week]: weeksOf,
  [PERIODS.quarter]: partsOf(QUARTER_DATE),
  [PERIODS.halfYear]: partsOf(ANNUAL_DATE),
}

/** The years with their periods of that kind; each period's `value` is its text. */
export const periodOptions = (kind: number, years: number[]): PickerOption[] =>
  years.map((year) => ({
    label: year,
    value: span(`${year}-01-01`, `${year}-12-31`),
    children: within[kind]?.(year),
  }))
