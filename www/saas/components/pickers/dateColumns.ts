/*
 * Turns a date into the columns of a date picker and the chosen values back into a date. The kind
 * decides how many units take part, always from the year downwards. Values are padded in one way
 * in both `valuesOf` and `dateColumns`, so that a date's values match entries of its columns.
 */
import type { PickerOption } from 'vant'

/** The last column of each kind of date picker. */
const lastUnits = {
  'year-month': 'month',
  date: 'day',
  datehour: 'hour',
  datetime: 'minute',
} as const

export type DateKind = keyof typeof lastUnits

const units = ['year', 'month', 'day', 'hour', 'minute'] as const

/**
 * For `datehour` the last unit is `hour` at index 3, so the first four units remain.
 */
const unitsOf = (kind: DateKind) => units.slice(0, units.indexOf(lastUnits[kind]) + 1)

const partsOf = (date: Date) => [
  date.getFullYear(),
  date.getMonth() + 1,
  date.getDate(),
  date.getHours(),
  date.getMinutes(),
]

/**
 * Months count from 1 here but from 0 in `Date`, so this is day 0 of the following month: for 2024
 * and 2, February 29.
 */
const daysIn = (year: number, month: number) => new Date(year, month, 0).getDate()

const padded = (part: number) => String(part).padStart(2, '0')

export const valuesOf = (date: Date, kind: DateKind) =>
  partsOf(date).slice(0, unitsOf(kind).length).map(padded)

export interface DateLimits {
  min: Date
  max: Date
}

export const limited = (date: Date, { min, max }: DateLimits) =>
  date < min ? min : date > max ? max : date

/** The 31st becomes the last day of a shorter month. */
export function dateOf(values: (string | number)[], limits: DateLimits) {
  // Units that the kind lacks get their lowest value: 2024 and 02 alone make February 1, 00:00.
  const [year = 0, month = 1, day = 1, hour = 0, minute = 0] = values.map(Number)
  const date = new Date(year, month - 1, Math.min(day, daysIn(year, month)), hour, minute)
  return limited(date, limits)
}

/** What can be chosen beside the given date: a column begins and ends where the limits do. */
export function dateColumns(
  date: Date,
  kind: DateKind,
  limits: DateLimits,
  formatter: (type: string, option: PickerOption) => PickerOption,
): PickerOption[][] {
  const parts = partsOf(date)
  const [min, max] = [partsOf(limits.min), partsOf(limits.max)]
  const lowest = [min[0]!, 1, 1, 0, 0]
  // The number of days follows the given date, so the columns must be made again when its year or
  // month changes.
  const highest = [max[0]!, 12, daysIn(parts[0]!, parts[1]!), 23, 59]
  // A limit binds a column only if all units before it equal the limit's. With a minimum of
  // 2023-11-20, months begin at 11 in 2023 but at 1 in 2024. The year has no units before it, so
  // both limits always bind it.
  const isAt = (limit: number[], column: number) =>
    limit.slice(0, column).every((part, index) => part === parts[index])

  return unitsOf(kind).map((unit, column) => {
    const first = (isAt(min, column) ? min : lowest)[column]!
    const last = (isAt(max, column) ? max : highest)[column]!
    return Array.from({ length: last - first + 1 }, (_, index) => {
      const text = padded(first + index)
      return formatter(unit, { text, value: text })
    })
  })
}
