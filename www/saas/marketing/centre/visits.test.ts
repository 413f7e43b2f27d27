/*
 * Checks that the report comes out in the order of its times, however its body is keyed, and that
 * both axes enclose their values.
 */
import { expect, test } from '@rstest/core'
import { server } from '@shared/testServer'
import { changeAxis, visitsAxis } from './visitAxes'
import { buildCustomerReport } from './visitReport'

test.each([
  ['in any order', (day: number) => String(day)],
  ['no dates', (day: number) => `day${day}`],
])('the report has the last seven days, the oldest first: its keys are %s', async (_, keyOf) => {
  const days = Array.from({ length: 10 }, (_, daysAgo) => 20_270_110 - daysAgo)
  // Number-like keys such as "20270110" are listed in ascending order by JavaScript, against the
  // order of `times`; "day20270110" keeps its place.
  const body = days.map((day) => [keyOf(day), { num: String(day % 100), sequential: '2147483647' }])
  const data = { heads: [61, 4, 17], body: Object.fromEntries(body), times: days.map(String) }
  server.answer = () => ({ body: { code: 10000, data } })
  const report = await buildCustomerReport()
  expect(report.totals).toEqual([61, 4, 17])
  expect(report.days.map(({ day, visits }) => [day, visits])).toEqual(
    [4, 5, 6, 7, 8, 9, 10].map((day) => [`1.${day}`, day]),
  )
  expect(report.days[0]!.change).toBeUndefined()
})

// For [3, 7, 12] the top is 10 * ceil(12 / 9.5) = 20, and visits get 10 more: 30.
test.each([
  ['visits', [3, 7, 12], 0, 30],
  ['visits', [0, 0], 0, 50],
  ['changes', [-15, 40], -20, 50],
  ['changes', [], 0, 50],
])('the axis of the %s %j runs from %i to %i in five steps', (kind, values, min, max) => {
  const axis = kind === 'visits' ? visitsAxis(values) : changeAxis(values)
  expect(axis).toEqual({ min, max, interval: (max - min) / 5 })
})
