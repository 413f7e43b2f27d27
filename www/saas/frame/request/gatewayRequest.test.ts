import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { server } from './fakeServer'
import { Bus } from '../bus'
import { gatewayRequest } from './gatewayRequest'

rs.mock('./errorHandler', () => ({ handleBizError: rs.fn() }))

const tokenPath = 'getDravikToken'
const success = { status: 200, code: 10000, data: null, message: 'success' }
const token = { accessToken: 'abc', channel: 'SAAS', expiresIn: 3600 }
let tokenAnswer: typeof server.answer

beforeEach(() => {
  Bus.emit('CHANGE_STORE')
  server.sent = []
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
  rs.useFakeTimers({ now: 0, toFake: ['Date'] })
  await Promise.all(['/a', '/b', '/c'].map((url) => gatewayRequest(url)))
  expect(asked()).toEqual(['token', '/a', '/b', '/c'])
  const headers = server.sent[1]!.headers
  expect(headers).toMatchObject({ Authorization: 'Bearer abc', channel: 'SAAS', authType: 'oidc' })
  expect(headers).not.toHaveProperty('X-App-Version')

  server.sent = []
  rs.setSystemTime(3_579_000)
  await gatewayRequest('/d')
  rs.setSystemTime(3_580_000)
  await gatewayRequest('/e')
  Bus.emit('CHANGE_STORE')
  await gatewayRequest('/f')
  expect(asked()).toEqual(['/d', 'token', '/e', 'token', '/f'])
})

test('without a token a reading call finds nothing, and a change fails', async () => {
  const refusal = { message: '平台未授权，操作未提交' }
  tokenAnswer = () => ({ body: { code: 10000, data: null } })
  await expect(gatewayRequest('/list')).resolves.toEqual(success)
  await expect(gatewayRequest('/bind', { changes: true })).rejects.toMatchObject(refusal)

  // Signed out while the token is on its way.
  tokenAnswer = async () => {
    await Promise.resolve()
    Bus.emit('UNAUTHORIZED')
    return { body: { code: 10000, data: token } }
  }
  await expect(gatewayRequest('/list')).resolves.toEqual(success)
  await expect(gatewayRequest('/bind', { changes: true })).rejects.toMatchObject(refusal)
  expect(asked()).not.toContain('/bind')
})

test.for([
  ['a refusal stands', { body: { code: 7 } }, ['token']],
  ['a time-out is asked again', 'no answer', ['token', 'token', '/b']],
  ['a bad gateway is asked again', { status: 502 }, ['token', 'token', '/b']],
] as const)('the token request: %s', async ([, answer, requests]) => {
  tokenAnswer = () => answer
  await expect(gatewayRequest('/a')).rejects.toBeDefined()
  tokenAnswer = () => ({ body: { code: 10000, data: token } })
  await gatewayRequest('/b').catch(() => {})
  expect(asked()).toEqual(requests)
})
