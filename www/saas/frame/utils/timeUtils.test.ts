/*
 * Checks how times are shown and how the report periods are cut. The clock is frozen wherever a
 * result depends on the current moment, and real time returns after each test. Expected values are
 * in local time, so they hold in whatever zone the tests run.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import {
  formatDate,
  formatTime,
  formatUtcTime,
  getTimeRanges,
  parseTime2Str,
  timeIntervalSpan,
} from './timeUtils'

afterEach(() => void rs.useRealTimers())

/**
 * Only `Date` is faked; timers go on running.
 */
const at = (now: string) => rs.useFakeTimers({ toFake: ['Date'], now: new Date(now) })

test('an absent time shows as nothing, but is now where a time is asked for', () => {
  at('2024-05-15T10:30:45')
  // 0 is falsy and so isn't formatted, but `??` keeps it, which gives "0" instead of an empty
  // text.
  expect([null, undefined, '', 0].map((time) => formatDate(time))).toEqual(['', '', '', '0'])
  expect(parseTime2Str('')).toBe('2024-05-15 10:30:45')
  expect(formatTime('2024-01-05 10:30:45')).toBe('2024-01-05 10:30')
  // Thirteen digits in a text are taken as milliseconds, not as a date to parse.
  expect(formatTime(String(new Date(2024, 0, 5, 10, 30).getTime()))).toBe('2024-01-05 10:30')
})

test('times with an offset show in local time, also where a colon is missing', () => {
  // 02:30 at +08:00 is 18:30 UTC of the day before.
  const local = parseTime2Str(Date.UTC(2024, 0, 4, 18, 30), 'YYYY.MM.DD HH:mm')
  expect(formatUtcTime('2024-01-05T02:30:00.000+0800')).toBe(local)
  expect(formatUtcTime('2024-01-05T02:30:00+08:00')).toBe(local)
  expect(formatUtcTime('2024-01-05 02:30:00')).toBe('2024.01.05 02:30')
  expect(formatUtcTime(null)).toBe('')
})

// The first period is the seven days before today, without today. Weeks begin on Sunday:
// 2023-12-31 is one, so its week runs into the next year.
test.each([
  [
    '2024-05-15T15:00',
    ['05-08 05-14', '05-12 05-18', '05-01 05-31', '04-01 06-30', '01-01 06-30', '01-01 12-31'],
  ],
  [
    '2023-12-31T00:00',
    ['12-24 12-30', '12-31 01-06', '12-01 12-31', '10-01 12-31', '07-01 12-31', '01-01 12-31'],
  ],
])('the report periods on %s', (now, periods) => {
  at(now)
  const ranges = getTimeRanges().map(([, range]) => range)
  expect(ranges.map((range) => range.map((time) => formatDate(time, 'MM-DD')).join(' '))).toEqual(
    periods,
  )
  for (const [start, end] of ranges) {
    expect(formatDate(start, 'HH:mm:ss.SSS')).toBe('00:00:00.000')
    expect(formatDate(end, 'HH:mm:ss.SSS')).toBe('23:59:59.999')
  }
})

test('a span of days begins with its first day and ends now', () => {
  at('2024-03-02T10:30')
  expect(timeIntervalSpan(3).map((time) => formatTime(time))).toEqual([
    '2024-02-29 00:00',
    '2024-03-02 10:30',
  ])
})
