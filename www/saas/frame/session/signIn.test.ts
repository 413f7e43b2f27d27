import { createApp } from 'vue'
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { createMemoryHistory, createRouter } from 'vue-router'
import { confirmed } from '@shared/confirmed'
import { server } from '@shared/testServer'
import { loadShop } from '@saas/home/loadShop'
import { useHomeStore } from '@saas/home/store'
import { Bus } from '../bus'
import { core } from '../core'
import { eventNames } from '../eventNames'
import { androidHost, setUserAgent } from '../host/fakeHost'
import { lifecycle } from '../store/lifecycle'
import { CUserInfo } from '../utils/commonUtils'
import { useShopStore } from './shops/store'
import { useAuthStore } from './store'
import { useUserStore } from './user/store'

const { UNAUTHORIZED } = eventNames

/** The user works for two shops, each with an account and a token of its own. */
const shops = [
  { id: 1, accountId: 11, storeName: '城东店', accountingWay: 1 },
  { id: 2, accountId: 22, storeName: '城西店', accountingWay: 0 },
]
const tokenOf = (accountId: unknown) => ({ access_token: `token-${accountId}` })
const userOf = (token: string) => {
  const shop = shops.find(({ accountId }) => token.endsWith(`token-${accountId}`))!
  return {
    customUser: {
      orgId: shop.id,
      accountId: shop.accountId,
      userId: 7,
      storeUserId: 8,
      username: '王师傅',
    },
    storeList: shops,
  }
}

/** What the backend answers, by the end of the path; tests change it. */
let answers: Record<string, (query: URLSearchParams, token: string) => unknown>

const sentTo = (path: string) => server.sent.filter(({ url }) => url!.endsWith(path))
const refusal = { code: 500, message: '服务忙' }

server.answer = async (url) => {
  const { pathname, searchParams } = new URL(url, 'http://backend')
  const token = String(server.sent.at(-1)!.headers['Authorization'] ?? '')
  const name = pathname.replace(/.*\//, '')
  const data = (await answers[name]?.(searchParams, token)) ?? null
  if (data === 'no answer') return data
  return { body: data === refusal ? refusal : { code: 10000, data } }
}

const host = {
  phone: '13800006621',
  username: '王师傅',
  token: 'host-token',
  storeId: 'S1',
  saasOnly: true,
}

let auth: ReturnType<typeof useAuthStore>

/** Opens the app as the entry does. */
async function open(path = '/') {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: ['home', 'login', 'actioningWay', 'settings'].map((name) => ({
      name,
      path: name === 'home' ? '/' : `/${name}`,
      component: {},
    })),
  })
  Object.assign(core, { router, loadShop })
  core.accessToken = () => useAuthStore().accessToken
  await router.push(path)
  const pinia = createPinia().use(lifecycle(router))
  createApp({}).use(pinia)
  setActivePinia(pinia)
  auth = useAuthStore()
}

const signedIn = () => expect.poll(() => auth.appState).toBe('authorized')
const dialog = () => document.querySelector<HTMLElement>('.van-dialog:not([style*="none"])')
const tap = (button: 'confirm' | 'cancel') =>
  dialog()!.querySelector<HTMLElement>(`.van-dialog__${button}`)!.click()

beforeEach(() => {
  server.sent = []
  answers = {
    login: () => ({ token: tokenOf(11), requestId: 'R', ...userOf('token-11') }),
    getUserByToken: (_query, token) => userOf(token),
    loginByRequestId: (query) => ({ token: tokenOf(query.get('accountId')) }),
    getWorkbench: () => [{ id: 1, name: '维保开单' }],
    workRemind: () => ({ editingCount: 7 }),
  }
})

afterEach(() => {
  // The listeners of the page before.
  for (const name of Object.values(eventNames)) Bus.off(name)
  CUserInfo.clearAll()
  sessionStorage.clear()
  delete window.$$appUserInfo
  rs.restoreAllMocks()
})

test('a host from "3.80" hands its user over; who comes back to their shop goes on as before', async () => {
  androidHost({ htmlInfo: () => ({ data: host }) })
  await open()
  window.$$appUserInfo = host
  await signedIn()
  expect([auth.accessToken, auth.requestId, auth.reload]).toEqual(['token-11', 'R', 0])
  expect(useUserStore().profile).toMatchObject({ id: 8, name: '王师傅' })
  expect(useShopStore().currentStore.storeName).toBe('城东店')
  expect([window.$$appUserInfo, CUserInfo.getLocal('saasOnly')]).toEqual([null, true])
  await expect.poll(() => useHomeStore().orderData.editingCount).toBe(7)

  Bus.emit(UNAUTHORIZED, { message: '登录已过期' })
  Bus.emit(UNAUTHORIZED, { message: '再次过期' })
  await expect.poll(dialog).not.toBeNull()
  expect(dialog()!.textContent).toContain('登录已过期')
  expect([auth.accessToken, CUserInfo.getSession('accessToken')]).toEqual(['', undefined])
  expect([auth.isAuthorized, useShopStore().list.length]).toEqual([true, 2])
  // The host may know another of their shops.
  const isTold = rs.fn()
  Bus.on('zlappshow', isTold)
  answers['login'] = () => ({ token: tokenOf(22), requestId: 'R', ...userOf('token-22') })
  tap('confirm')
  await expect.poll(() => auth.accessToken).toBe('token-11')
  expect([auth.reload, sentTo('/login').length]).toEqual([0, 2])
  expect(isTold).toHaveBeenCalledOnce()

  // Somebody else: what the last user was asked isn't theirs to confirm.
  const isConfirmed = confirmed({ title: '确定作废该订单吗？' })
  Bus.emit(UNAUTHORIZED)
  await expect.poll(() => dialog()?.textContent).toContain('重新登录')
  const customUser = { ...userOf('token-11').customUser, userId: 9, accountId: 33 }
  answers['login'] = () => ({ token: tokenOf(33), requestId: 'R', customUser, storeList: [] })
  const home = useHomeStore()
  home.editedMenu = []
  tap('confirm')
  await expect.poll(() => auth.accessToken).toBe('token-33')
  expect([auth.reload, home.editedMenu]).toEqual([1, undefined])
  expect(await isConfirmed).toBe(false)
})

test('a host that failed to hand over its user is asked for them', async () => {
  const htmlInfo = rs.fn(() => ({ data: host }))
  androidHost({ htmlInfo })
  rs.useFakeTimers()
  await open()
  await rs.advanceTimersByTimeAsync(3000)
  rs.useRealTimers()
  await expect.poll(dialog).not.toBeNull()
  expect(htmlInfo).not.toHaveBeenCalled()
  tap('confirm')
  await signedIn()
  expect(htmlInfo).toHaveBeenCalledOnce()
})

test('a host that says nothing keeps nobody out: they are asked, and can try again', async () => {
  const htmlInfo = rs.fn(() => new Promise(() => {}) as object)
  androidHost({ htmlInfo })
  await open()
  window.$$appUserInfo = host
  await signedIn()
  Bus.emit(UNAUTHORIZED)
  await expect.poll(dialog).not.toBeNull()
  // What the host's method gives back never reaches the page.
  window.WebViewJavascriptBridge!.native['htmlInfo'] = htmlInfo
  rs.useFakeTimers()
  tap('confirm')
  await rs.advanceTimersByTimeAsync(9000)
  rs.useRealTimers()
  expect(htmlInfo).toHaveBeenCalledOnce()
  await expect.poll(dialog).not.toBeNull()
  androidHost({ htmlInfo: () => ({ data: host }) })
  tap('confirm')
  await expect.poll(() => auth.accessToken).toBe('token-11')
})

test('without a network nobody is led to another shop than the one of their open form', async () => {
  androidHost({ htmlInfo: () => ({ data: host }) })
  await open()
  window.$$appUserInfo = host
  await signedIn()
  Bus.emit(UNAUTHORIZED)
  await expect.poll(dialog).not.toBeNull()
  // The host is in another shop meanwhile, and so is another web view.
  CUserInfo.setLocal('accountId', 22)
  answers['login'] = () => ({ token: tokenOf(22), requestId: 'R', ...userOf('token-22') })
  const loginToShop = answers['loginByRequestId']!
  answers['loginByRequestId'] = () => 'no answer'
  tap('confirm')
  await expect.poll(() => dialog()?.textContent).toContain('网络请求超时')
  answers['loginByRequestId'] = loginToShop
  tap('confirm')
  await expect.poll(() => auth.accessToken).toBe('token-11')
  expect([auth.reload, CUserInfo.getLocal('accountId')]).toEqual([0, 22])
})

test("an older host's own token is used, and leaving closes its web view", async () => {
  const closeWebView = rs.fn(() => ({}))
  androidHost({ closeWebView })
  setUserAgent('PRT/ANDROID-3.79')
  await open()
  window.$$appUserInfo = { ...host, accessToken: 'token-22', requestId: 'old' }
  await signedIn()
  expect([auth.accessToken, sentTo('/login').length]).toEqual(['token-22', 0])
  Bus.emit(UNAUTHORIZED)
  await expect.poll(dialog).not.toBeNull()
  expect(dialog()!.textContent).toContain('出错了,网络不给力')
  tap('cancel')
  await expect.poll(() => closeWebView.mock.calls.length).toBe(1)
})

test('a browser without a token shows the login page, whose sign-in leads home', async () => {
  const page = () => core.router.currentRoute.value.name
  await open('/settings')
  await expect.poll(page).toBe('login')
  await core.router.push({ name: 'home' })
  await expect.poll(page).toBe('login')
  const [first, second] = [11, 22].map((id) => ({
    accessToken: `token-${id}`,
    requestId: 'R',
    user: userOf(`token-${id}`),
  }))
  // Tapped twice: the first counts.
  await Promise.all([auth.signIn(first as never), auth.signIn(second as never)])
  await expect.poll(page).toBe('home')
  await auth.signIn(second as never)
  expect([auth.appState, auth.accessToken]).toEqual(['authorized', 'token-11'])
})

test('the app comes back to the shop chosen last, at most once', async () => {
  CUserInfo.setSession('accessToken', 'token-11')
  CUserInfo.setSession('requestId', 'R')
  // A text on the device, a number from the backend; and the backend knows better in the end.
  CUserInfo.setLocal('accountId', '22')
  answers['loginByRequestId'] = () => ({ token: tokenOf(11) })
  await open('/settings')
  await signedIn()
  expect([auth.accessToken, sentTo('loginByRequestId').length]).toEqual(['token-11', 1])
})

test('a shop that lets the user in no longer leaves them in the one they signed in to', async () => {
  CUserInfo.setSession('accessToken', 'token-11')
  CUserInfo.setSession('requestId', 'R')
  CUserInfo.setLocal('accountId', 22)
  answers['loginByRequestId'] = () => refusal
  await open('/settings')
  await signedIn()
  expect([auth.accessToken, CUserInfo.getLocal('accountId')]).toEqual(['token-11', undefined])
})

test('another shop: the old one leaves nothing behind', async () => {
  CUserInfo.setSession('accessToken', 'token-11')
  CUserInfo.setSession('requestId', 'R')
  await open()
  await signedIn()
  useHomeStore().editedMenu = []
  await auth.changeStore(shops[1]!)
  await signedIn()
  expect([auth.reload, useHomeStore().editedMenu]).toEqual([1, undefined])
  expect(useShopStore().currentStore.storeName).toBe('城西店')
  expect([auth.accessToken, auth.isFirstLogin, CUserInfo.getLocal('accountId')]).toEqual([
    'token-22',
    false,
    22,
  ])

  // Refused, or let in without a word on the user: both leave the old shop as it was.
  answers['loginByRequestId'] = () => refusal
  await expect(auth.changeStore(shops[0]!)).rejects.toMatchObject(refusal)
  answers['loginByRequestId'] = () => ({ token: tokenOf(11) })
  answers['getUserByToken'] = () => null
  await expect(auth.changeStore(shops[0]!)).rejects.toThrow()
  expect([auth.accessToken, auth.isAuthorized, auth.reload]).toEqual(['token-22', true, 1])
  expect(CUserInfo.getLocal('accountId')).toBe(22)
})

test('nobody waits for the counts and the menu, also not to choose another shop', async () => {
  CUserInfo.setSession('accessToken', 'token-11')
  CUserInfo.setSession('requestId', 'R')
  answers['workRemind'] = answers['getWorkbench'] = () => new Promise(() => {})
  await open()
  await signedIn()
  await auth.changeStore(shops[1]!)
  await signedIn()
  expect(sentTo('loginByRequestId')[0]!.params).toMatchObject({ requestId: 'R', accountId: 22 })
  expect([auth.accessToken, auth.requestId]).toEqual(['token-22', 'R'])
})

test.for([
  [1, 'settings'],
  ['0', 'settings'],
  [null, 'actioningWay'],
  // The answer lacks the shop: it may well have its costing.
  ['no shop', 'settings'],
] as const)('a shop with the costing %s opens at %s', async ([accountingWay, page]) => {
  const storeList = accountingWay === 'no shop' ? null : [{ ...shops[0], accountingWay }]
  answers['getUserByToken'] = () => ({ ...userOf('token-11'), storeList })
  CUserInfo.setSession('accessToken', 'token-11')
  await open('/settings')
  await signedIn()
  await new Promise((resolve) => setTimeout(resolve))
  expect(core.router.currentRoute.value.name).toBe(page)
})

test('a failed load keeps nobody out, but without the user there is no sign-in', async () => {
  answers['workRemind'] = () => refusal
  CUserInfo.setSession('accessToken', 'token-11')
  await open()
  await signedIn()

  answers['getUserByToken'] = () => refusal
  await open()
  await expect.poll(() => core.router.currentRoute.value.name).toBe('login')
  expect([auth.accessToken, auth.appState]).toEqual(['', 'unauthorize'])
})
