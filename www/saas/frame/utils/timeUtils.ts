import dayjs from 'dayjs'
import type { PickerOption } from 'vant'

/** A date, milliseconds, or a text such as `2024-01-05 10:30:45`; absent while a record loads. */
export type Time = Date | number | string | null | undefined

/** Some services send the milliseconds as a text. */
const isCount = (time: Time): time is string => typeof time === 'string' && /^\d{12,13}$/.test(time)

const orNow = (time: Time) => dayjs(isCount(time) ? Number(time) : time || undefined)

/** Without a time these two take the current one; the filters below show nothing. */
export const parseTime2Str = (time?: Time, pattern = 'YYYY-MM-DD HH:mm:ss') =>
  orNow(time).format(pattern)
export const parseTime2Date = (time?: Time) => orNow(time).toDate()

/** The pattern of a day that counts to its end: a card can still be used on its last day. */
export const END_OF_DAY = 'YYYY-MM-DD 23:59:59'

export const formatDate = (time: Time, pattern = 'YYYY-MM-DD') =>
  time ? parseTime2Str(time, pattern) : String(time ?? '')
export const formatTime = (time: Time) => formatDate(time, 'YYYY-MM-DD HH:mm')
export const formatDotTime = (time: Time) => formatDate(time, 'YYYY.MM.DD HH:mm')
export const newformatDate = (time: Time) => formatDate(time, 'YYYY/MM/DD')

/** For texts such as `2024-01-05T02:30:00.000+0800`: old iOS reads offsets with a colon only. */
export const formatUtcTime = (time: Time, pattern = 'YYYY.MM.DD HH:mm') =>
  formatDate(
    typeof time === 'string' ? time.replace(/(T.*[+-]\d\d)(\d\d)$/, '$1:$2') : time,
    pattern,
  )

const units: Record<string, string> = {
  year: '年',
  month: '月',
  day: '日',
  hour: '时',
  minute: '分',
}

/** The `formatter` of the kit's date and time pickers. */
export const formatter = (type: string, option: PickerOption): PickerOption => ({
  ...option,
  text: `${option.text}${units[type] ?? ''}`,
})

/** From the start of the first of so many days, the last being today, until now. */
export const timeIntervalSpan = (days: number): [start: number, end: number] => [
  dayjs()
    .startOf('day')
    .subtract(days - 1, 'day')
    .valueOf(),
  Date.now(),
]

/** The periods of the reports, each from its first to its last millisecond. */
export function getTimeRanges(): [label: string, range: [start: number, end: number]][] {
  const today = dayjs().startOf('day')
  const sunday = today.startOf('week')
  /** The current one of the periods of so many months that a year consists of. */
  const months = (length: number): [number, number] => {
    const start = today.startOf('month').subtract(today.month() % length, 'month')
    return [start.valueOf(), start.add(length, 'month').valueOf() - 1]
  }
  return [
    ['日', [today.subtract(7, 'day').valueOf(), today.valueOf() - 1]],
    ['周', [sunday.valueOf(), sunday.add(7, 'day').valueOf() - 1]],
    ['月', months(1)],
    ['季度', months(3)],
    ['半年度', months(6)],
    ['年度', months(12)],
  ]
}
