import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { androidHost, setUserAgent } from '@saas/frame/host/fakeHost'
import { useShopStore } from '@saas/frame/session/shops/store'
import { useUserStore } from '@saas/frame/session/user/store'
import SettingsPage from './SettingsPage.vue'
import SignOut from './SignOut.vue'
import UserCentre from './UserCentre.vue'

rs.mock('@saas/frame/request/errorHandler', () => ({ handleBizError: rs.fn() }))
enableAutoUnmount(afterEach)
afterEach(() => void rs.restoreAllMocks())

beforeEach(() => {
  document.body.innerHTML = ''
  setActivePinia(createPinia())
})

/** The signed-in user's shop. */
const signIn = (shop: object) =>
  useShopStore().initStore({
    storeList: [{ id: 1, accountId: 11, storeName: '城东店', type: 6, ...shop }],
    orgId: 1,
  })

test.for([
  ['JS000002', { scanReceiveFlag: 1 }, 0, '¥0.00'],
  ['JS000003', {}, 1234.567, '¥1,234.56'],
  ['JS000003', {}, 0, undefined],
  ['JS000005', { scanReceiveFlag: 1 }, 100, undefined],
] as const)(
  '%s of a shop with %j and a balance of %s sees %s',
  async ([role, shop, amount, seen]) => {
    server.answer = () => ({ body: { code: 10000, data: { amount } } })
    const page = mount(UserCentre)
    // The page opens before the sign-in is through.
    useUserStore().profile = { userRoleList: [{ roleCode: role }] }
    signIn(shop)
    await flushPromises()
    expect(page.find('.amount').exists() ? page.get('.amount').text() : undefined).toBe(seen)
  },
)

test.for([
  [{ type: 6, prtStoreId: 7 }, ['预约配置', '排队配置', 'Partora采购单同步', '退出登录']],
  [{ type: 1 }, ['退出登录']],
  [{ type: 3 }, ['退出登录']],
] as const)('a shop with %j can set %j', ([shop, titles]) => {
  signIn(shop)
  const page = mount(SettingsPage)
  expect(page.findAll('.van-cell__title').map((title) => title.text())).toEqual(titles)
})

test.for([
  ['PRT/ANDROID-3.91', 'saasLogout'],
  ['PRT/ANDROID-4.0', 'saasLogout'],
  ['PRT/ANDROID-3.9', 'closeWebView'],
  ['PRT/ANDROID', 'closeWebView'],
])('%s signs out by %s; one that refuses leaves the choice open', async ([host, method]) => {
  const calls: string[] = []
  let answer: object = { error: { code: 1 } }
  const note = (name: string) => () => {
    calls.push(name)
    return answer
  }
  androidHost({
    saasLogout: note('saasLogout'),
    closeWebView: note('closeWebView'),
    trackSA: () => ({}),
  })
  setUserAgent(host!)
  const item = mount(SignOut)
  await item.get('.van-cell').trigger('click')
  const sheet = () => document.querySelector<HTMLElement>('.van-action-sheet')!
  for (const shown of ['', 'none']) {
    sheet().querySelector<HTMLElement>('.van-action-sheet__item')!.click()
    await flushPromises()
    expect(sheet().style.display).toBe(shown)
    answer = {}
  }
  expect(calls).toEqual([method, method])
})
