/*
 * Checks how periods become requests, empty trends and the opening view of a chart, without a page
 * or a backend. The clock stands still during each test, because the current period and the zoom
 * depend on today.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { PERIODS } from '@saas/components/search/reportPeriods'
import { amountLabel, zoomFor } from './charts'
import { reportQuery, trendQuery, wordFor, zeroSeries } from './period'

beforeEach(() => {
  // Months count from 0, so this is 11 September 2024 at 10:00. Only `Date` is faked; timers run
  // as usual.
  rs.useFakeTimers({ now: new Date(2024, 8, 11, 10), toFake: ['Date'] })
})
afterEach(() => {
  rs.useRealTimers()
})

// Only the trend of a single day starts earlier, by seven days: 3 January goes back to 27 December
// of the year before.
test.each([
  ['day', '2024-01-03', 'yesterday', '2024-01-03', '2023-12-27', '2024-01-03'],
  ['month', '2024-02-01至2024-02-29', 'thisMonth', '2024-02-01', '2024-02-01', '2024-02-29'],
  ['halfYear', '2023-07-01至2023-12-31', 'semiannual', '2023-07-01', '2023-07-01', '2023-12-31'],
] as const)('by %s, %s is asked for', (kind, text, dateType, first, trendsFirst, last) => {
  const period = { kind: PERIODS[kind], text }
  const endTime = `${last} 23:59:59`
  expect(reportQuery(period)).toEqual({ dateType, startTime: `${first} 00:00:00`, endTime })
  expect(trendQuery(period)).toEqual({ dateType, startTime: `${trendsFirst} 00:00:00`, endTime })
})

// A day gets six zeros before its own, here across 29 February; half a year steps by month and
// gives 6 points.
test.each([
  ['day', '2024-03-02', 7, '2024-02-25', '2024-03-02'],
  ['month', '2024-02-01至2024-02-29', 29, '2024-02-01', '2024-02-29'],
  ['halfYear', '2023-07-01至2023-12-31', 6, '2023-07', '2023-12'],
] as const)(
  'without figures, a trend by %s has zeros for its span',
  (kind, text, length, ...ends) => {
    const points = zeroSeries({ kind: PERIODS[kind], text }, { amount: 0 })
    expect([points.length, points[0], points.at(-1)]).toEqual([
      length,
      ...ends.map((date) => ({ date, amount: 0 })),
    ])
  },
)

// September is point 8 of the year, so the view starts at 8 - 6 = 2. Today isn't found in
// February, and -1 is raised to 6, which gives 0.
test.each([
  ['the year, up to this month', { kind: 5, text: '2024-01-01至2024-12-31' }, 2, '本年度'],
  ['the first days of another month', { kind: 2, text: '2024-02-01至2024-02-29' }, 0, ''],
  ['the week up to a chosen day', { kind: 0, text: '2024-03-02' }, 0, ''],
])('a chart opens on %s', (_, period, start, word) => {
  const { startValue, endValue } = zoomFor(period, zeroSeries(period, {}))
  expect([startValue, endValue, wordFor(period)]).toEqual([start, start + 6, word])
})

test('a long amount over a bar breaks before its decimals', () => {
  // "1234.50" has exactly 7 characters and stays on one line; only longer texts break.
  expect([9.5, 1234.5, 123_456.78].map((amount) => amountLabel(amount).formatter)).toEqual([
    '9.50',
    '1234.50',
    '123456\n.78',
  ])
})
