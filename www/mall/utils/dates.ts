import dayjs from 'dayjs'

export type DateValue = number | string | null | undefined

/** A date that every web view reads as local time: they read "-" and "T" differently. */
export function toSafeDate(value: DateValue) {
  if (!value) return ''
  if (typeof value === 'number') return value
  return value.replace('T', ' ').slice(0, 19).replace(/-/g, '/')
}

export const formatDate = (value: DateValue, pattern = 'YYYY-MM-DD HH:mm:ss') =>
  value ? dayjs(toSafeDate(value)).format(pattern) : '-'

/** The day in words; the past counts as today. */
export function getDayDesc(time: DateValue) {
  const day = dayjs(toSafeDate(time))
  const days = day.startOf('day').diff(dayjs().startOf('day'), 'day')
  return ['今天', '明天', '后天'][Math.max(days, 0)] ?? day.format('M月D日')
}

const part = (pattern: string) => (date: DateValue) =>
  Number(dayjs(toSafeDate(date)).format(pattern))
const text = (pattern: string) => (date: DateValue) => dayjs(toSafeDate(date)).format(pattern)

/** Parts of a date in local time, and short date texts. */
export const dateHelper = {
  year: part('YYYY'),
  month: part('M'),
  date: part('D'),
  day: (date: DateValue) => `周${'日一二三四五六'[dayjs(toSafeDate(date)).day()]}`,
  hour: part('H'),
  fullHour: text('HH'),
  minute: part('m'),
  fullMinute: text('mm'),
  format: (date: DateValue, pattern = 'YYYY.MM.DD HH:mm') => (date ? text(pattern)(date) : ''),
  getDayDesc,
}
