/*
 * Sends gateway calls to a test server that answers the token request and the gateway alike, and
 * reads from the order of requests when a token was fetched, shared or replaced. The token is
 * cached in the module under test, so it outlives a test unless an event drops it.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { server } from '@shared/testServer'
import { isUnanswered } from '@shared/useChange'
import { Bus } from '../bus'
import { handleBizError, toastFailure } from './errorHandler'
import { gatewayRequest } from './gatewayRequest'

rs.mock('./errorHandler', () => ({ handleBizError: rs.fn(), toastFailure: rs.fn() }))

const tokenPath = 'getDravikToken'
const token = { accessToken: 'abc', channel: 'SAAS', expiresIn: 3600 }
let tokenAnswer: typeof server.answer

beforeEach(() => {
  // Drops the token that the test before has left in the cache.
  Bus.emit('CHANGE_STORE')
  server.sent = []
  rs.mocked(handleBizError).mockClear()
  rs.mocked(toastFailure).mockClear()
  tokenAnswer = () => ({ body: { code: 10000, data: token } })
  server.answer = (url) =>
    url.includes(tokenPath) ? tokenAnswer(url) : { body: { code: 10000, data: 'row' } }
})
afterEach(() => {
  rs.useRealTimers()
})

/** What was asked for: "token", or the gateway's path. */
const asked = () => server.sent.map(({ url }) => (url?.includes(tokenPath) ? 'token' : url))

test('calls share one token until 20 seconds before its end, and until the shop changes', async () => {
  // Only the clock is faked; real timers keep the requests running.
  rs.useFakeTimers({ now: 0, toFake: ['Date'] })
  await Promise.all(['/a', '/b', '/c'].map((url) => gatewayRequest(url)))
  expect(asked()).toEqual(['token', '/a', '/b', '/c'])
  const headers = server.sent[1]!.headers
  expect(headers).toMatchObject({ Authorization: 'Bearer abc', channel: 'SAAS', authType: 'oidc' })
  // Gateway calls carry the token's headers, without those of the store backend.
  expect(headers).not.toHaveProperty('X-App-Version')

  server.sent = []
  // The token came at 0 and lasts 3600 seconds, less 20: it is used until 3,580,000 ms, and at
  // that very moment a new one is fetched.
  rs.setSystemTime(3_579_000)
  await gatewayRequest('/d')
  rs.setSystemTime(3_580_000)
  await gatewayRequest('/e')
  Bus.emit('CHANGE_STORE')
  await gatewayRequest('/f')
  expect(asked()).toEqual(['/d', 'token', '/e', 'token', '/f'])
})

test('without a token a reading call finds nothing, and a change fails', async () => {
  const refusal = { status: 401, message: '平台未授权，操作未提交' }
  tokenAnswer = () => ({ body: { code: 10000, data: null } })
  await expect(gatewayRequest('/list')).resolves.toBeNull()
  // A POST counts as a change unless `reads` says otherwise.
  await expect(gatewayRequest('/find', { method: 'post', reads: true })).resolves.toBeNull()
  await expect(gatewayRequest('/bind', { method: 'post' })).rejects.toMatchObject(refusal)
  expect(toastFailure).toHaveBeenCalledWith(expect.objectContaining(refusal))

  // Signed out while the token is on its way.
  tokenAnswer = async () => {
    await Promise.resolve()
    // The sign-out raises the count that the waiting call remembered, so the token is ignored
    // though it arrives intact.
    Bus.emit('UNAUTHORIZED')
    return { body: { code: 10000, data: token } }
  }
  await expect(gatewayRequest('/list')).resolves.toBeNull()
  await expect(gatewayRequest('/bind', { method: 'post' })).rejects.toMatchObject(refusal)
  expect(asked()).not.toContain('/bind')
})

test.for([
  ['a refusal stands', { body: { code: 7 } }, ['token']],
  ['a time-out is asked again', 'no answer', ['token', 'token', '/b']],
  ['a bad gateway is asked again', { status: 502 }, ['token', 'token', '/b']],
] as const)('the token request: %s', async ([, answer, requests]) => {
  tokenAnswer = () => answer
  // Nothing has gone out whose answer could be lost.
  await expect(gatewayRequest('/a')).rejects.toSatisfy((failure) => !isUnanswered(failure))
  tokenAnswer = () => ({ body: { code: 10000, data: token } })
  // After a refusal this fails too, from the cached rejection, without a second token request.
  await gatewayRequest('/b').catch(() => {})
  expect(asked()).toEqual(requests)
})

test('every call that a refused token keeps from the gateway says so, unless it is a quiet one', async () => {
  tokenAnswer = () => ({ body: { code: 7, message: '门店未开通' } })
  // The calls share one cached refusal, yet each reports it for itself; the third is quiet, which
  // leaves two.
  for (const showError of [true, true, false]) {
    await expect(gatewayRequest('/a', {}, showError)).rejects.toMatchObject({ code: 7 })
  }
  expect(handleBizError).toHaveBeenCalledTimes(2)
})

test('a token that the gateway has dropped is replaced once, and signs nobody out', async () => {
  let good = 'new'
  tokenAnswer = () => {
    // The token request is itself the first entry sent, so only the first token is the old one.
    const accessToken = server.sent.length === 1 ? 'old' : 'new'
    return { body: { code: 10000, data: { ...token, accessToken } } }
  }
  const { answer } = server
  server.answer = (url) => {
    const isKnown = server.sent.at(-1)!.headers['Authorization'] === `Bearer ${good}`
    return url.includes(tokenPath) || isKnown ? answer(url) : { status: 401 }
  }
  // Both calls are refused with the old token. The first to notice drops it; the other finds that
  // the cache no longer holds its token and shares the new one.
  const calls = ['/a', '/b'].map((url) => gatewayRequest(url, { method: 'post' }))
  expect(await Promise.all(calls)).toEqual(['row', 'row'])
  expect(asked()).toEqual(['token', '/a', '/b', 'token', '/a', '/b'])

  // Now no token is accepted: one repeat, then the failure is shown by `toastFailure`, which never
  // signs out.
  good = 'none'
  await expect(gatewayRequest('/c')).rejects.toMatchObject({ code: 401 })
  expect(asked().slice(6)).toEqual(['/c', 'token', '/c'])
  expect(toastFailure).toHaveBeenCalledOnce()
  expect(handleBizError).not.toHaveBeenCalled()
})
