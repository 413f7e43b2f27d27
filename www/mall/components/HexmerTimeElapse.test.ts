/*
 * Reads the component's text at chosen moments of a fake clock, so that seconds and days pass
 * without waiting. A table of courses pairs props with expected texts, and one test walks through
 * it; another swaps the props of a mounted component and lets the clock jump.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { enableAutoUnmount, mount } from '@vue/test-utils'
import HexmerTimeElapse from './HexmerTimeElapse.vue'

const minute = 60_000
const hour = 60 * minute
const day = 24 * hour

// Without a zone this is local time. It lies after the valid times 09:00 to 18:00, so that course
// expects an empty text.
beforeEach(() => void rs.useFakeTimers({ now: new Date('2027-01-01T18:30:00') }))
afterEach(() => void rs.useRealTimers())
enableAutoUnmount(afterEach)

const overtime = { isMinute: true, label: '还剩', overtimeText: '已超时' }

/** The texts shown at so many ms after the start. */
const courses: [props: object, texts: Record<number, string>][] = [
  [{ time: day + hour + minute + 1000 }, { 0: '1天1小时1分1秒', 1000: '1天1小时1分0秒' }],
  [
    { time: hour, limit: 2 },
    { 0: '1小时0分', 1000: '59分59秒', 2000: '59分58秒' },
  ],
  [
    { time: 2 * day + 5 * hour, limit: 2 },
    { 0: '2天5小时', 3599000: '2天5小时', 3600000: '2天4小时' },
  ],
  [
    { time: 90_000, ...overtime },
    { 0: '还剩1分', 60000: '还剩不足1分钟', 120000: '已超时' },
  ],
  [
    { time: '5000', type: 1 },
    { 0: '5秒', 1000: '6秒' },
  ],
  [{ type: '0' }, { 0: '', 1000: '1秒' }],
  [{ time: 0 }, { 0: '', 1000: '' }],
  [
    { time: 5000, validTimes: { start: '09:00', end: '18:00' } },
    { 0: '', 1000: '' },
  ],
  [{ time: 5000, validTimes: { start: '9', end: '18:00' } }, { 0: '5秒' }],
]

test.each(courses)('%j shows %j', async (props, texts) => {
  const elapse = mount(HexmerTimeElapse, { props })
  const shown: Record<number, string> = {}
  let now = 0
  // Integer keys come in ascending order, so the clock moves forward: for 3599000 and then 3600000
  // the last step is 1000 ms.
  for (const at of Object.keys(texts).map(Number)) {
    await rs.advanceTimersByTimeAsync(at - now)
    now = at
    shown[at] = elapse.text()
  }
  expect(shown).toEqual(texts)
})

test('a new time starts afresh; a phone that slept shows the time that is left', async () => {
  const elapse = mount(HexmerTimeElapse, { props: { time: 2 * day, limit: 2 } })
  // Moves the clock by 24 h 1 min without firing timers, as sleep does. Of 48 hours 23 h 59 min
  // are left.
  rs.setSystemTime(new Date('2027-01-02T18:31:00'))
  document.dispatchEvent(new Event('visibilitychange'))
  await rs.advanceTimersByTimeAsync(0)
  expect(elapse.text()).toBe('23小时59分')
  await elapse.setProps({ time: 5000 })
  await rs.advanceTimersByTimeAsync(1000)
  expect(elapse.text()).toBe('4秒')
  await elapse.setProps({ time: 0 })
  // A finished countdown must leave no timer behind.
  expect([elapse.text(), rs.getTimerCount()]).toEqual(['', 0])
})
