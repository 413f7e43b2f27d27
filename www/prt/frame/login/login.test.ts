/*
 * Runs `toLogin` in simulated hosts and reads the outcome from the store, the dialog and the
 * recorded host calls. In the app the tokens come from `getAppInfo`; in a plain browser they come
 * from local storage. The last test leaves login aside and checks what `http` reports about a
 * failed request. Timers are faked, so a test must move time forward itself.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { core } from '@mall/core'
import { enterHost } from '@mall/host/testHost'
import { useMallStore } from '@mall/store'
import { apis } from '../apis'
import { http } from '../http'
import { toLogin } from '.'

const track = rs.fn()

beforeEach(() => {
  rs.useFakeTimers()
  rs.spyOn(console, 'log').mockImplementation(() => {})
  setActivePinia(createPinia())
  document.body.innerHTML = ''
  // Tokens kept by one test would otherwise sign the browser in during the next.
  localStorage.clear()
  Object.assign(window, { sensors: { track, login: rs.fn(), registerPage: rs.fn() } })
})

afterEach(() => void rs.useRealTimers())

/** Runs a login to its end, and waits for the dialog of a failure. */
async function login() {
  // Not awaited yet: the clock stands still until the next line moves it, so a login that waits
  // for a timer would never end.
  const ended = toLogin()
  await rs.advanceTimersByTimeAsync(10_000)
  return ended
}

test.each([
  ['prt-android', false],
  ['prt-ios', true],
] as const)('%s, container %s: signs in by the app’s base information', async (host, container) => {
  enterHost(host, { container })
  await expect(login()).resolves.toBe(true)
  expect(useMallStore()).toMatchObject({
    prtToken: 'sandbox-mall-token',
    prtTokenV2: 'sandbox-mall-token-2',
    loginType: 'PRTShop',
    addressInfo: { addressId: '4001' },
    userInfo: { shopId: '1001', userName: '王师傅' },
  })
})

// The promise that never settles stands for an app that stays silent; the ten seconds in `login`
// let the bridge call time out.
test.each([
  ['an error', { error: { message: '未登录' } }, '未登录（获取基础信息失败）'],
  ['one token only', { data: { tokenV1: 'one', tokenV2: null } }, '（获取基础信息失败）'],
  ['nothing at all', new Promise(() => {}), 'jsbridge 调用异常（获取基础信息失败）'],
])('the app gives %s: the user reads so, then the mall closes', async (_, answer, text) => {
  enterHost('prt-ios', { answers: { getAppInfo: answer } })
  await expect(login()).resolves.toBe(false)
  expect(document.body.textContent).toContain(text)
  // Closing waits for the user to confirm the dialog, so the button is pressed before the host
  // calls are read.
  document.querySelector<HTMLElement>('[role=dialog] button')!.click()
  await rs.advanceTimersByTimeAsync(10)
  expect(window.hostCalls.at(-1)?.method).toBe('closeWebView')
})

test('a browser takes the stored tokens, else opens the sign-in page when asked to', async () => {
  enterHost('browser')
  core.open = rs.fn()
  history.replaceState(null, '', '/#/?isMock=1')
  await expect(login()).resolves.toBe(false)
  expect(core.open).toHaveBeenCalledWith('push', { path: '/login', query: {} })

  localStorage.setItem('prtMallTokenV1', 'one')
  localStorage.setItem('prtMallTokenV2', 'two')
  // The cut-off JSON cannot be parsed. The tokens enter the store before the address is read, so
  // the login still has to succeed.
  localStorage.setItem('prtMallAddressInfo', '{"addressId":')
  await expect(login()).resolves.toBe(true)
  expect(useMallStore()).toMatchObject({ prtToken: 'one', prtTokenV2: 'two', addressInfo: {} })
})

test('a failed request is told to the analytics client in this mall’s own fields', async () => {
  enterHost('browser', { replies: { [apis.loginBySms]: { code: 1, message: '验证码错误' } } })
  // `validateCode` is sent but must be missing from `paramsStr` below, since `report` strips
  // secrets from the body.
  await http.post(apis.loginBySms, { phone: '138', validateCode: '0000' })
  expect(document.body.textContent).toContain('确认')
  expect(track).toHaveBeenLastCalledWith(
    'MobilePrtMall',
    expect.objectContaining({
      eventName: '接口报错',
      eventType: 'apiError',
      requestUrl: apis.loginBySms,
      paramsStr: '{"phone":"138"}',
      responseStr: '{"code":1,"message":"验证码错误"}',
    }),
  )
})
