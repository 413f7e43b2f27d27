/*
 * Calls the bridge against faked hosts and checks three things: the answer the caller gets, the
 * text the user sees, and the statuses that go to tracking. `enterHost` sets up the host, its
 * canned answers and the list of calls it received, so it comes before the call under test. The
 * tracking and console mocks are shared by the tests and emptied before each.
 */
import { reactive } from 'vue'
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { enterHost } from '@mall/host/testHost'
import { bridge } from './bridge'
import { closePage, fetchCarInfo, goNative } from './nativeApi'

const track = rs.fn<(event: string, properties: Record<string, unknown>) => void>()
const log = rs.spyOn(console, 'log').mockImplementation(() => {})

beforeEach(() => {
  document.body.innerHTML = ''
  track.mockReset()
  log.mockClear()
  Object.assign(window, { sensors: { track } })
})

// Also after a failed test, so that frozen timers don't stall the next one.
afterEach(() => void rs.useRealTimers())

/**
 * The second argument of each tracked event holds its properties; their statuses in order tell the
 * course of the call.
 */
const statuses = () => track.mock.calls.map(([, { status }]) => status)
const failed = 'jsbridge 调用异常'

// Each row gives the answer, the text shown and the statuses tracked. A shop app's success leaves
// only 'start', because its road drops 'success:true'. A failure without `msg` gets a general
// text. The caller receives the answer unchanged in each case.
test.each([
  [{ success: true, data: 1 }, '', ['start']],
  [{ success: false, msg: '未登录' }, '未登录', ['start', 'success:false']],
  [{ success: false }, 'jsbridge返回异常', ['start', 'success:false']],
])('a shop app answers %j', async (answer, shown, told) => {
  enterHost('olvane-android', { answers: { callPhone: answer } })
  await expect(bridge('callPhone')).resolves.toEqual(answer)
  expect([document.body.textContent?.trim(), statuses()]).toEqual([shown, told])
})

// The container's road tracks successes too, so 'success:true' follows 'start' here, unlike in a
// shop app.
test('in the Partora app’s container an error of code 80003 is none', async () => {
  const answer = { error: { code: 80003, message: '已取消' } }
  enterHost('prt-ios', { container: true, answers: { callPhone: answer } })
  await expect(bridge('callPhone', { phone: '1' })).resolves.toEqual(answer)
  expect([document.body.textContent, statuses()]).toEqual(['', ['start', 'success:true']])
})

test('a host that never answers fails the call, unless the call waits for the user', async () => {
  const never = new Promise(() => {})
  enterHost('dravik-ios', { answers: { callPhone: never, fetchCarInfo: never } })
  // The clock is replaced before the calls are made, so that their time limits run on it.
  rs.useFakeTimers()
  const ended = rs.fn()
  const call = bridge('callPhone')
  void fetchCarInfo({ type: 0 }).then(ended)
  await rs.advanceTimersByTimeAsync(8000)
  await expect(call).resolves.toEqual({ success: false, msg: failed })
  // An hour more: looking up a car waits for the user and has no limit that would end it by then.
  await rs.advanceTimersByTimeAsync(3_600_000)
  expect(ended).not.toHaveBeenCalled()
})

test('a missing method is a failure of the call', async () => {
  enterHost('dravik-ios')
  await expect(bridge('noSuchMethod', {}, { showErr: false })).resolves.toMatchObject({
    success: false,
  })
  expect([document.body.textContent, statuses()]).toEqual(['', ['start', 'success:null']])
})

test('calls of one method at the same time get their own answers; reactive records go out', async () => {
  enterHost('dravik-ios', { answers: {} })
  const handlers = window.webkit!.messageHandlers
  const posted: { callback: string; order: string[] }[] = []
  // The host only collects the messages, so the test can choose when and in which order to answer.
  // `structuredClone` throws on Vue's proxies, so a reactive record that went out as it is would
  // fail here.
  handlers.goPay = { postMessage: (message) => posted.push(structuredClone(message) as never) }
  const calls = ['A', 'B'].map((id) => bridge('goPay', reactive({ order: [id] })))
  const page = window as unknown as Record<string, (answer: unknown) => void>
  // B is answered before A. Were the answers matched by method or by order, the two callers would
  // get each other's data.
  for (const { callback, order } of posted.reverse())
    page[callback]!({ success: true, data: order })
  await expect(Promise.all(calls)).resolves.toMatchObject([{ data: ['A'] }, { data: ['B'] }])

  // A host that answers twice doesn't answer the next call.
  let isAnswered = false
  void bridge('goPay').then(() => (isAnswered = true))
  // `posted` was reversed in place, so its first two entries are still the old calls, B and A, and
  // the new call is the third. A callback that has been used may be gone, hence the optional call.
  for (const { callback } of posted.slice(0, 2)) page[callback]?.({ success: true })
  // Lets waiting promise callbacks run first; without it the check would pass even if the call had
  // been answered.
  await new Promise((resolve) => setTimeout(resolve))
  expect(isAnswered).toBe(false)
})

test('tokens reach the caller, but neither the console nor the events', async () => {
  // A failure, because in a shop app a success would send no event with the answer in it.
  const answer = { success: false, data: { token: 'secret', prtTokenV2: 'secret' } }
  enterHost('olvane-android', { answers: { getPrtTokenV2: answer } })
  await expect(bridge('getPrtTokenV2')).resolves.toEqual(answer)
  expect(JSON.stringify([log.mock.calls, track.mock.calls])).not.toContain('secret')
  // Without this the check above would also pass if nothing had been logged.
  expect(log).toHaveBeenCalled()
})

const link = { url: 'prt://coupon' }

// Each row gives the host, whether the mall runs in the container, the method that opens a link
// with the parameters it receives, and the method that closes the page. A plain browser receives
// no call at all, and both functions still resolve.
test.each([
  ['prt-android', false, 'prtSdk.openLink', link, 'prtSdk.closePage'],
  ['prt-android', true, 'ovContainerSdk.openLink', link, 'ovContainerSdk.closePage'],
  ['olvane-ios', true, 'goNative', link, 'closePage'],
  ['dravik-android', false, 'goNative', { params: link }, 'closePage'],
  ['browser', false, undefined, undefined, undefined],
] as const)('%s, container %s: opens links by %s', async (host, container, open, sent, close) => {
  enterHost(host, { container })
  await goNative(link)
  await closePage()
  const [opening, closing] = window.hostCalls
  expect([opening?.method, opening?.params, closing?.method]).toEqual([open, sent, close])
})

// This road goes round `bridgeCall`: the bare string comes back as it is, and once the call is
// answered no callback may remain registered.
test('the Partora app’s own web view answers each call by the name it was given', async () => {
  for (const host of ['prt-android', 'prt-ios'] as const) {
    enterHost(host, { answers: { callPhone: 'as it is' } })
    await expect(bridge('callPhone', { phone: '1' })).resolves.toBe('as it is')
    expect(window.hostCalls).toEqual([{ method: 'callPhone', params: { phone: '1' } }])
    expect(window.prtCallbacks).toEqual({})
  }
})
