/*
 * Checks when the store asks for unpaid statements: after both a sign-in and the guide's end, in
 * whichever order they come, and once for each sign-in. No test calls `routine` itself; they
 * change the token, emit events and reset the stores, then count the requests and look for the
 * dialog.
 */
import { createApp } from 'vue'
import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { createMemoryHistory, createRouter } from 'vue-router'
import { server } from '@shared/testServer'
import { Bus } from '@saas/frame/bus'
import { core } from '@saas/frame/core'
import { eventNames } from '@saas/frame/eventNames'
import { useAuthStore } from '@saas/frame/session/store'
import { lifecycle, resetStores } from '@saas/frame/store/lifecycle'
import { useNotificationStore } from './store'

const { AUTHORIZED, GUIDE_END } = eventNames
const remark = '您有 2 张采购结账单待付款'

let statement: object | null
const questions = () => server.sent.filter(({ url }) => url!.endsWith('/statement/fullScreen'))
const dialog = () => document.querySelector('.van-dialog')
const pause = (ms = 0) => new Promise((resolve) => setTimeout(resolve, ms))

/** As the sign-in does it, without its requests. */
function signIn(token: string) {
  useAuthStore().accessToken = token
  Bus.emit(AUTHORIZED)
}

function signOut() {
  resetStores()
  // Comes after the reset but within the same tick, so the new run finds false and waits for
  // `AUTHORIZED`.
  useAuthStore().isFirstLogin = false
}

beforeEach(() => {
  statement = { remark }
  server.sent = []
  server.answer = () => ({ body: { code: 10000, data: statement } })
  const router = createRouter({
    history: createMemoryHistory(),
    routes: ['home', 'purchaseSettle'].map((name) => ({ name, path: `/${name}`, component: {} })),
  })
  Object.assign(core, { router })
  const pinia = createPinia().use(lifecycle(router))
  // Pinia applies its plugins only once an app uses it, hence the empty app.
  createApp({}).use(pinia)
  setActivePinia(pinia)
  useAuthStore().setup = async () => {}
  // Creating the store starts its wait for `GUIDE_END`, so it must exist before a test emits that.
  useNotificationStore()
})

test('nothing is said when no statement waits', async () => {
  statement = null
  Bus.emit(GUIDE_END)
  useAuthStore().accessToken = 'token'
  await expect.poll(() => questions().length).toBe(1)
  // Gives a dialog time to come up before its absence is checked.
  await pause(600)
  expect(dialog()).toBeNull()
})

test('the first sign-in waits for the guide, which may end before anything else happens', async () => {
  Bus.emit(GUIDE_END)
  await pause(20)
  // The guide's end alone is not enough, as there is no token yet.
  expect(questions()).toHaveLength(0)
  useAuthStore().accessToken = 'token'
  await expect.poll(() => dialog()?.textContent, { timeout: 5000 }).toContain(remark)
  document.querySelector<HTMLElement>('.van-dialog__confirm')!.click()
  await expect.poll(() => core.router.currentRoute.value.name).toBe('purchaseSettle')
})

test('after a failed first sign-in only the newest run speaks, and each shop is asked once', async () => {
  // Lets the first run get past its tick and wait for the guide, so that it is the older one after
  // the sign-out.
  await pause()
  signOut()
  await pause()
  signIn('token')
  Bus.emit(GUIDE_END)
  await expect.poll(() => questions().length).toBe(1)
  await pause(50)
  expect(questions()).toHaveLength(1)

  signOut()
  // The new run must be listening before `signIn` emits `AUTHORIZED`. The guide's end is
  // remembered and need not come again.
  await pause()
  signIn('token of another shop')
  await expect.poll(() => questions().length).toBe(2)
})
