/*
 * Runs request calls against a fake server and a fake Android host, and checks what the caller
 * receives, which headers go out and what the error handler is told. A test first sets
 * `server.answer`, the host's methods or the functions of `core`, then calls `fullRequest` for the
 * whole envelope or `request` for its data. The error handler module is mocked, so the tests count
 * its calls and nothing is shown. `server` and `core` are shared by the tests, so one that depends
 * on a token or a user sets it before it calls.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { server } from '@shared/testServer'
import { core } from '../core'
import { androidHost } from '../host/fakeHost'
import { handleBizError, toastFailure } from './errorHandler'
import { fullRequest, request } from './requestFactory'

rs.mock('./errorHandler', () => ({ handleBizError: rs.fn(), toastFailure: rs.fn() }))

beforeEach(() => {
  server.sent = []
  rs.mocked(handleBizError).mockClear()
})
afterEach(() => {
  rs.restoreAllMocks()
})

/**
 * Turns both outcomes into a pair. A call that resolves where a rejection is expected then fails
 * the comparison instead of slipping past a catch.
 */
const settle = (call: Promise<unknown>) =>
  call.then(
    (envelope) => ['resolved', envelope],
    (envelope) => ['rejected', envelope],
  )

/**
 * The envelope that `send` builds itself when there is no usable reply: the status stands in for
 * the code too. Compared with `objectContaining`, as an HTTP failure also carries `error`.
 */
const failed = (status: number, message: string) => ({ status, code: status, message, data: null })

// In the first row the 9 gives way to 200, because `send` lays the HTTP status over the body. The
// 502 row fails although its body says 10000: from status 300 on, the body is not looked at for
// success.
test.for([
  [{ body: { code: '10000', status: 9, total: 2 } }, 'resolved', { status: 200, total: 2 }],
  [{ body: { returnCode: 10000, data: [1] } }, 'resolved', { data: [1] }],
  [{ body: { code: 0, message: '库存不足' } }, 'rejected', { code: 0, message: '库存不足' }],
  [{ body: '<html>' }, 'rejected', { status: 200, message: '网络请求错误', data: null }],
  [{ status: 502, body: { code: 10000 } }, 'rejected', failed(502, '网络请求错误')],
  ['no answer', 'rejected', failed(600, '网络请求超时')],
] as const)('%j is %s', async ([answer, outcome, envelope]) => {
  server.answer = () => answer
  const result = await settle(fullRequest('/orders'))
  expect(result).toEqual([outcome, expect.objectContaining(envelope)])
  expect(handleBizError).toHaveBeenCalledTimes(outcome === 'rejected' ? 1 : 0)
})

test('host calls: an answer, an error, no answer, no such method', async () => {
  // With method "app" the url names one of these methods. `trackSA` is among them because a failed
  // call is tracked through the host as well.
  androidHost({
    scanCode: () => ({ data: '690' }),
    share: () => ({ error: { code: 7, message: '已取消' } }),
    screenShot: () => ({ error: {} }),
    trackSA: () => ({}),
  })
  const call = (method: string) => settle(fullRequest(method, { method: 'app' }))
  expect(await call('scanCode')).toEqual(['resolved', expect.objectContaining({ data: '690' })])
  const refusal = { status: 200, code: 7, message: '已取消', data: null }
  expect(await call('share')).toEqual(['rejected', refusal])
  // Something has gone wrong, and perhaps not all of it.
  expect(await call('screenShot')).toEqual(['rejected', expect.objectContaining({ status: 600 })])
  expect(await call('none')).toEqual(['rejected', expect.objectContaining({ code: 1000404 })])
  // Takes the fake host away. `callHost` gives code 1000404 to whatever error is not an
  // `UnreadableAnswer`, so being outside the app and lacking a method differ in the message alone.
  rs.restoreAllMocks()
  const outside = { status: 200, code: 1000404, message: 'APP_ONLY', data: null }
  expect(await call('scanCode')).toEqual(['rejected', outside])
})

test("a call's own headers lie over the default ones, also to leave one out", async () => {
  server.answer = () => ({ body: { code: 10000 } })
  core.accessToken = () => 'abc'
  await request('/orders')
  // The undefined value overwrites the default `Authorization` when the two sets are spread
  // together, and a header without a value is not sent.
  await request('/login', { headers: { Authorization: undefined, channel: 'H5' } })
  await request('/form', {
    method: 'upload',
    data: new FormData(),
    headers: { Authorization: 'x' },
  })
  // An empty token makes `storeBearer` look in the session next. With none there either, the last
  // call goes out without `Authorization`.
  core.accessToken = () => ''
  await request('/orders', { method: 'post', data: { id: 1 } })
  expect(server.sent.map(({ headers }) => headers)).toEqual([
    { Authorization: 'Bearerabc', 'X-App-Version': '1.2.8' },
    { 'X-App-Version': '1.2.8', channel: 'H5' },
    { Authorization: 'x', 'X-App-Version': '1.2.8' },
    { 'Content-Type': 'application/json', 'X-App-Version': '1.2.8' },
  ])
})

test('a silent failure is still tracked, without the token; a failed tracking is not', async () => {
  // The tracking itself fails here. Were that failure tracked in turn, more than the two events
  // expected below would arrive.
  const trackSA = rs.fn(() => ({ error: { code: 1 } }))
  androidHost({ trackSA })
  core.accessToken = () => 'secret'
  server.answer = () => ({ status: 500 })
  // False for `showError` silences the handler but not `track`. A 500 returns before the "end"
  // event, so "start" is followed directly by "error".
  const [, envelope] = await settle(fullRequest('/orders', { method: 'post' }, false))
  expect(handleBizError).not.toHaveBeenCalled()
  const events = trackSA.mock.calls.map(([event]: unknown[]) => event)
  expect(events).toMatchObject([
    { eventName: 'h5_saas_request', data: { url: '/orders', method: 'post', status: 'start' } },
    { data: { status: 'error', code: 500, desc: '网络请求错误' } },
  ])
  expect(JSON.stringify([events, envelope])).not.toContain('secret')
})

test('an answer to another user or shop reaches nobody, and signs nobody out', async () => {
  for (const code of [4013, 10000]) {
    // Put back in each round: otherwise the second would start in shop 2, see no change and
    // resolve.
    core.user = () => ({ id: 7, storeId: 1 })
    // The shop changes while the request is under way: the viewer is "7/1" before and "7/2" after.
    // Even code 10000 is then rejected, and 4013 doesn't reach the handler, which could sign out
    // the new user.
    server.answer = () => {
      core.user = () => ({ id: 7, storeId: 2 })
      return { body: { code, data: ['old shop'] } }
    }
    expect(await settle(fullRequest('/orders'))).toEqual(['rejected', expect.anything()])
  }
  expect(handleBizError).not.toHaveBeenCalled()
})

test('who has signed in again learns what became of a request, and is not signed out by it', async () => {
  for (const [code, outcome] of [
    [10000, 'resolved'],
    [4013, 'rejected'],
  ] as const) {
    core.accessToken = () => 'old'
    // The token changes but the viewer doesn't, so the answer still counts. Success is judged
    // before the token is compared; a failure goes to `toastFailure` instead of `handleBizError`.
    server.answer = () => {
      core.accessToken = () => 'new'
      return { body: { code, data: 12 } }
    }
    expect(await settle(fullRequest('/save'))).toEqual([outcome, expect.objectContaining({ code })])
  }
  expect(handleBizError).not.toHaveBeenCalled()
  expect(toastFailure).toHaveBeenCalledOnce()
})

test('codes arrive as the kind that pages compare with, at any depth', async () => {
  const data = {
    list: [{ status: '2', lines: [{ status: true, type: 0, differ: null }] }],
    differ: '',
    status: 'INIT',
  }
  server.answer = () => ({ body: { code: 10000, data } })
  // '2' becomes 2 and the type 0 becomes '0', while true, null, '' and 'INIT' stay as they came. A
  // name holds for the outer record and for the lines inside the list alike.
  const codes = { status: Number, differ: Number, type: String }
  expect(await request('/orders', { codes })).toEqual({
    list: [{ status: 2, lines: [{ status: true, type: '0', differ: null }] }],
    differ: '',
    status: 'INIT',
  })
})

/**
 * The one entry of a list describes what its entries have at least: a record `ext` and a list
 * `lines`.
 */
const page = { list: [{ ext: {}, lines: [] }] }

// Null entries are dropped and a null list becomes an empty one. A null answer stays null where a
// record is described, but becomes [] where a list is.
test.for([
  [{ list: [{ id: 1, ext: null }, null] }, page, { list: [{ id: 1, ext: {}, lines: [] }] }],
  [{ list: null, total: 2 }, page, { list: [], total: 2 }],
  [{ ext: { label: '初始化' } }, { ext: {} }, { ext: { label: '初始化' } }],
  [null, page, null],
  [null, [{ ext: {} }], []],
] as const)('%j, which has at least %j, arrives as %j', async ([data, whole, expected]) => {
  // Sends a copy, so that filling in the answer can't change the row it came from.
  server.answer = () => ({ body: { code: 10000, data: structuredClone(data) } })
  expect(await request('/orders', { whole })).toEqual(expected)
})
