/*
 * Checks which events reach the host's `trackSA`, with a fake Android host that collects them in
 * an array. One test covers the steps that are tracked once, the other the window listeners that
 * `pageErrors` installs.
 */
import { createApp } from 'vue'
import { afterEach, expect, rs, test } from '@rstest/core'
import { androidHost } from '../host/fakeHost'
import { trackOnce } from '../host/hostTracking'
import { pageErrors } from './pageErrors'

afterEach(() => {
  rs.restoreAllMocks()
})

function trackedEvents() {
  const events: { eventName: string; data: Record<string, unknown> }[] = []
  androidHost({ trackSA: (event) => void events.push(event as never) })
  return events
}

test('a sign-in step is tracked once', () => {
  const events = trackedEvents()
  trackOnce({ eventName: 'saas_h5_auth_start', data: {} })
  trackOnce({ eventName: 'saas_h5_auth_start', data: {} })
  expect(events).toHaveLength(1)
})

test('errors of elements, scripts and promises are reported', () => {
  pageErrors.install(createApp({}))
  const events = trackedEvents()
  // The image has to be in the document: the event does not bubble, and the window hears it only
  // while it passes down to its target.
  const image = document.body.appendChild(new Image())
  image.src = 'https://shop.example/a.png'
  image.dispatchEvent(new Event('error'))
  // Sent to the window itself, its target is no element, so it counts as a script error.
  window.dispatchEvent(new ErrorEvent('error', { message: 'x is undefined', filename: 'a.js' }))
  // A refused request has been tracked already.
  for (const reason of [{ code: 600, message: '超时' }, new Error('no list')]) {
    // Only the Error is reported. The expected array must match in length, so a fourth event for
    // the code 600 would fail the test.
    window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason }))
  }
  expect(events.map(({ data }) => data)).toMatchObject([
    { errorType: 'resourceError', desc: '图片加载异常', errorSource: 'https://shop.example/a.png' },
    { errorType: 'resourceError', desc: '脚本执行错误', errorSource: 'a.js' },
    { errorType: 'browserError', desc: 'no list' },
  ])
})
