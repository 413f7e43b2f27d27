/*
 * Drives login, token renewal and the loss of a login against fake hosts, and checks the store,
 * the dialogs, the requests and what the host was called for. A host has to be entered before the
 * login starts, because the road is chosen by the host at that moment. Storage, document and Pinia
 * begin empty in each test, but variables inside the login modules live on from one test to the
 * next.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { core } from '@mall/core'
import { enterHost } from '@mall/host/testHost'
import { takeAddressToken } from '@mall/login/addressToken'
import { useMallStore } from '@mall/store'
import { server } from '@shared/testServer'
import { apis } from '../apis'
import { refreshToken, toLogin } from '.'

beforeEach(() => {
  // The limit for hosts runs on these timers too, so a host that never answers costs no real
  // waiting.
  rs.useFakeTimers()
  rs.spyOn(console, 'log').mockImplementation(() => {})
  setActivePinia(createPinia())
  document.body.innerHTML = ''
  localStorage.clear()
  sessionStorage.clear()
  // Its script cannot be loaded.
  window.loaderAnalyticsJs = new Promise(() => {})
})

afterEach(() => void rs.useRealTimers())

/** Runs a login to its end, and waits for the dialog of a failure. */
async function login() {
  // Awaited only after the clock has moved: nothing else advances the fake timers, so awaiting
  // here could hang. The 10 000 ms lie beyond `hostLimit` of 8000, so a silent host has been given
  // up by then.
  const ended = toLogin()
  await rs.advanceTimersByTimeAsync(10_000)
  return ended
}

const shopUser = { shopId: '1001', townName: '浦东新区', technicianPhone: '13800006621' }

// For a Partora host the container flag decides between `getPrtBaseInfo` and `prtWebViewLogin`. In
// the shop apps `townName` comes from the host's `district` and `technicianPhone` from its
// `mobile`.
test.each([
  ['dravik-android', false, { userEnv: 'dravik', appVersion: '5.50', userInfo: shopUser }],
  ['olvane-ios', true, { userEnv: 'olvane', appVersion: '5.50', userInfo: shopUser }],
  ['prt-android', false, { userEnv: 'prt' }],
  ['prt-ios', true, { userEnv: 'prt', statusHeight: 44, addressInfo: { addressId: '4001' } }],
] as const)('%s, container %s: signs in by its host', async (host, container, state) => {
  enterHost(host, { container })
  await expect(login()).resolves.toBe(true)
  expect(useMallStore()).toMatchObject({
    isLogin: true,
    logining: false,
    prtToken: 'sandbox-mall-token',
    prtTokenV2: 'sandbox-mall-token-2',
    ...state,
  })
})

const refused = (msg?: string | null) => ({ success: false, msg })

// The last column tells whether confirming the dialog closes the page, which `afterFailure` does
// in the shop apps alone. The second row refuses three requests at once and still expects one
// dialog; its text runs straight on to the bracket, so a `msg` of null or undefined must not be
// printed.
test.each([
  ['dravik-ios', { getPrtTokenV2: refused('未登录') }, '未登录（获取token信息失败）', true],
  [
    'olvane-android',
    { getDraVikShopInfo: refused(null), getDraVikUserInfo: refused(), getPrtTokenV2: refused() },
    /^错误提示（获取/,
    true,
  ],
  ['prt-ios', { 'prtSdk.getUserInfo': new Promise(() => {}) }, '登录失败，请稍后重试', false],
  ['browser', {}, '请在app中打开此页面！', false],
] as const)('%s: a failed login ends and says why', async (host, answers, text, closes) => {
  enterHost(host, { answers })
  await expect(login()).resolves.toBe(false)
  expect(useMallStore()).toMatchObject({ isLogin: false, logining: false })
  expect(document.querySelectorAll('[role=dialog]').length).toBe(1)
  expect(document.body.textContent).toMatch(text)

  document.querySelector<HTMLElement>('[role=dialog] button')!.click()
  await rs.advanceTimersByTimeAsync(10)
  expect(window.hostCalls.some(({ method }) => method.endsWith('closePage'))).toBe(closes)
})

test('a container that gives no token, and an exchange that fails, are told too', async () => {
  enterHost('prt-ios', { container: true, answers: { 'ovContainerSdk.getBaseInfo': { data: {} } } })
  await login()
  expect(document.body.textContent).toContain('（获取基础信息失败）')
  enterHost('dravik-ios', { replies: { [apis.getPRTAccessToken]: { success: false } } })
  await login()
  expect(document.body.textContent).toContain('（换取token接口异常,请联系Partora客服）')
})

test('a version may be a number; of a renewal that fails only its request speaks', async () => {
  const data = { token: 'host', prtTokenV2: 'two' }
  const answers = { getPrtTokenV2: { success: true, data, appVersion: 5.5 } as object }
  enterHost('dravik-android', { answers })
  await login()
  expect(useMallStore().appVersion).toBe('5.5')
  answers.getPrtTokenV2 = refused('未登录')
  void refreshToken()
  await rs.advanceTimersByTimeAsync(10_000)
  // `getToken` calls `errTip` here as it does during a login, but no login is running, so no
  // dialog may appear.
  expect(document.body.textContent).toBe('')
})

test('one login runs at a time', async () => {
  enterHost('dravik-android')
  // The helper calls `toLogin` before its first await, so the next call already meets a running
  // login.
  const first = login()
  await expect(toLogin()).resolves.toBe(false)
  await expect(first).resolves.toBe(true)
})

test('a browser stays signed in, whatever became of the stored user', async () => {
  enterHost('browser')
  localStorage.setItem('prtShopToken', 'one')
  localStorage.setItem('prtShopTokenV2', 'two')
  // This JSON is cut off and can't be parsed; the two tokens have to be enough, with an empty
  // `userInfo`.
  localStorage.setItem('prtShopUserInfo', '{"shopId":')
  await expect(login()).resolves.toBe(true)
  expect(useMallStore().userInfo).toEqual({})
})

test('a renewal in the Partora app sends no request, whose refusal would ask for the next', async () => {
  enterHost('prt-android')
  void refreshToken()
  await rs.advanceTimersByTimeAsync(10)
  expect(useMallStore().prtToken).toBe('sandbox-mall-token')
  // Renewal goes through `getPrtTokens`; the phone look-up belongs to `prtWebViewLogin`. Moved
  // into the shared part, it would show up here.
  expect(server.sent).toEqual([])
})

test('a login that the backend knows no more is no dead end', async () => {
  core.open = rs.fn()
  core.leave = rs.fn()
  enterHost('browser')
  localStorage.setItem('prtShopToken', 'one')
  localStorage.setItem('prtShopTokenV2', 'two')
  await login()
  core.loginLost()
  // The stored token has to go as well, or the next login would succeed with the one just refused.
  expect([useMallStore().isLogin, localStorage.getItem('prtShopToken')]).toEqual([false, null])
  expect(core.open).toHaveBeenCalledWith('replace', { path: '/login', query: {} })

  // With this mark the browser counts as the H5 site's, so the same call now leaves to the site
  // instead of opening the sign-in page.
  sessionStorage.setItem('prePage', 'prth5')
  core.loginLost()
  expect(core.leave).toHaveBeenCalledTimes(1)

  enterHost('prt-ios')
  core.loginLost()
  expect(window.hostCalls.at(-1)?.method).toBe('prtSdk.closePage')
})

test('the H5 site’s user comes with a token in the address, which counts more than an old one', async () => {
  enterHost('browser')
  // The token is encoded twice: `%2520` becomes `%20` and then a space, which gives "from the
  // site".
  history.replaceState(null, '', '/#/InquiryList?prePage=prth5&token=from%2520the%2520site')
  sessionStorage.setItem('prtToken', 'old')
  takeAddressToken()
  await expect(login()).resolves.toBe(true)
  expect(useMallStore()).toMatchObject({ prtToken: 'from the site', userEnv: 'prt' })
  expect(sessionStorage.getItem('prePage')).toBe('prth5')
})

test('the H5 site’s next user finds no car of the last one, who keeps it with a new token', async () => {
  const enter = async (token: string, userId: string) => {
    const replies = { [apis.getUserBaseInfo]: { code: 10000, data: { userId } } }
    enterHost('browser', { replies })
    // A new store stands for a fresh page load, while the session storage carries over from the
    // call before.
    setActivePinia(createPinia())
    history.replaceState(null, '', `/#/InquiryList?prePage=prth5&token=${token}`)
    takeAddressToken()
    await login()
    return sessionStorage.getItem('demandCar')
  }
  await enter('first', '1')
  // The key begins with `demand`, one of the prefixes that `forgetUnderWay` removes. User 1 keeps
  // the car under a new token; user 2 must not find it.
  sessionStorage.setItem('demandCar', '{"carNo":"沪A8K326"}')
  await expect(enter('renewed', '1')).resolves.toContain('沪A8K326')
  await expect(enter('another', '2')).resolves.toBe(null)
})
