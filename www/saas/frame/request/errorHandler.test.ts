/*
 * Puts each failure through `handleBizError` twice, once in a plain browser and once in a host,
 * and compares the toasts and the sign-out events. Both are collected in lists that the whole file
 * shares, so they are emptied between runs.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { showFailToast } from 'vant'
import { Bus } from '../bus'
import { setUserAgent } from '../host/fakeHost'
import { handleBizError } from './errorHandler'

rs.mock('vant', () => ({ showFailToast: rs.fn() }))

const signOuts: unknown[] = []
// A sign-out without a payload gets a text, to tell it from no sign-out at all.
Bus.on('UNAUTHORIZED', (payload) => signOuts.push(payload ?? 'signed out'))

afterEach(() => {
  rs.restoreAllMocks()
  rs.mocked(showFailToast).mockClear()
  signOuts.length = 0
})

const message = '原因'

// Each code: the toast outside a host and inside one, and the sign-out.
test.for([
  [{ code: '4015', message }, undefined, undefined, { message }],
  [{ code: 10017, message }, message, undefined, 'signed out'],
  [{ code: 401, message }, '401 未授权，请重新登录', undefined, 'signed out'],
  [{ code: 40002, message }, message, undefined, undefined],
  [{ code: 950003, message }, message, message, undefined],
  [{ code: 1000404, message: 'APP_ONLY' }, '请在app内使用此功能', '请在app内使用此功能', undefined],
  [{ code: 1000404, message }, '请升级app版本', '请升级app版本', undefined],
  [{ code: 504, message }, '504 网关超时', '504 网关超时', undefined],
  [{ code: 600, message }, message, message, undefined],
  [{ msg: message }, message, message, undefined],
] as const)('the user learns of %j', ([envelope, outside, inside, signOut]) => {
  for (const [userAgent, text] of [
    ['', outside],
    ['PRT/IOS-4.6.0', inside],
  ] as const) {
    // `afterEach` runs only after both user agents, so the second run must not see what the first
    // left.
    rs.mocked(showFailToast).mockClear()
    signOuts.length = 0
    setUserAgent(userAgent)
    handleBizError(envelope)
    const toasts = rs.mocked(showFailToast).mock.calls.map(([options]) => options)
    // No text in the table means no toast at all, not an empty one.
    expect(toasts).toEqual(text ? [{ message: text, duration: 3000 }] : [])
    expect(signOuts).toEqual(signOut ? [signOut] : [])
  }
})
