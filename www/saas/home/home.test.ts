/*
 * Mounts the home and workbench pages against a fake server and checks what is loaded at the
 * sign-in, on coming back and after a finished task, how the guide runs, and what is left when the
 * own menu fails. `openHome` waits until the stored token has led to a sign-in. `answers` holds
 * the data by endpoint name, while `loads` and `guideEnds` count what has happened, so that a
 * needless second request or event fails a test too.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { Bus } from '@saas/frame/bus'
import { core } from '@saas/frame/core'
import { eventNames } from '@saas/frame/eventNames'
import { openPages } from '@saas/frame/router/testApp'
import { useAuthStore } from '@saas/frame/session/store'
import { CUserInfo } from '@saas/frame/utils/commonUtils'
import TaskItem from '@saas/orders/tasks/TaskItem.vue'
import Home from './Home.vue'
import { loadShop } from './loadShop'
import Workbench from './menu/Workbench.vue'

const user = { orgId: 1, accountId: 11, storeUserId: 8, username: '王师傅' }
const answers: Record<string, unknown> = {
  getUserByToken: {
    customUser: user,
    storeList: [{ id: 1, accountId: 11, storeName: '城东店', type: 1, accountingWay: 1 }],
  },
  workRemind: { waitAssignCount: 4 },
}

/** How often the counts and the tasks have been asked for. */
const loads = () =>
  ['workRemind', 'queryTask'].map(
    (name) => server.sent.filter(({ url }) => url!.endsWith(name)).length,
  )

let guideEnds = 0
// Registered once for the whole file, so `beforeEach` only sets the counter back.
Bus.on(eventNames.GUIDE_END, () => guideEnds++)

async function openHome() {
  const app = await openPages({ home: Home, workbench: Workbench })
  Object.assign(core, {
    router: app.router,
    // A function, so that each call reads the token the store has at that moment.
    accessToken: () => useAuthStore().accessToken,
    loadShop,
  })
  await expect.poll(() => useAuthStore().isAuthorized, { timeout: 5000 }).toBe(true)
  await flushPromises()
  const tap = (text: string) =>
    app.view
      .findAll('button')
      .find((button) => button.text() === text)!
      .trigger('click')
  return { ...app, tap }
}

// jsdom lays nothing out.
Element.prototype.scrollIntoView = () => {}

beforeEach(() => {
  guideEnds = 0
  server.sent = []
  // The pattern cuts off the query and all up to the last slash: `/a/getWorkbench?x=1` becomes
  // `getWorkbench`. A name without an entry is answered with null.
  server.answer = (url) => ({
    body: { code: 10000, data: answers[url.replace(/\?.*|.*\//g, '')] ?? null },
  })
  CUserInfo.clearAll()
  // Set after the clearing, so that it is there when `openHome` starts the app.
  CUserInfo.setSession('accessToken', 'token')
})

test('the sign-in loads the counts and tasks first; entering the page again reloads them', async () => {
  // With the guide seen, `step` starts at 0 and the guide's end is announced at once, which makes
  // `guideEnds` 1.
  CUserInfo.setLocal('hadInToPage', true)
  const { router, view, go } = await openHome()
  // Only `waitAssignCount` is answered; the three counts that are missing show as 0.
  expect(view.text()).toContain('4 待派工0 施工中0 待结算0 未结清')
  // One request each: opening the page must not repeat what the sign-in loads.
  expect([loads(), guideEnds]).toEqual([[1, 1], 1])
  await router.push({ name: 'settings' })
  await go(-1)
  await expect.poll(loads).toEqual([2, 2])
})

test('an order that is finished among the tasks counts no more', async () => {
  CUserInfo.setLocal('hadInToPage', true)
  answers['queryTask'] = { list: [{ id: 1, taskType: 'service_work', status: '1' }], total: 1 }
  const { view } = await openHome()
  await expect.poll(() => view.findAllComponents(TaskItem).length).toBe(1)
  view.getComponent(TaskItem).vm.$emit('finish')
  await expect.poll(loads).toEqual([2, 2])
})

test('the guide is gone through once: left before its end, it begins again', async () => {
  const { view, router, go, tap } = await openHome()
  expect(view.text()).toContain('新增【任务列表】功能')
  await tap('下一步')
  expect(view.text()).toContain('新增【施工单】单据')
  // Left at step 2 of 3. `hadInToPage` is stored only when the last step is confirmed, so the page
  // begins at 1 again.
  await router.push({ name: 'settings' })
  await go(-1)
  await flushPromises()
  expect(view.text()).toContain('新增【任务列表】功能')
  await tap('下一步')
  await tap('下一步')
  expect(guideEnds).toBe(0)
  await tap('开始使用')
  expect([guideEnds, CUserInfo.getLocal('hadInToPage')]).toEqual([1, true])
})

test('who comes back to the phone sees what waits now, and a menu that was lost at the start', async () => {
  const { answer } = server
  answers['getWorkbench'] = [{ id: 1, name: '维保开单', icon: '', url: 'addWorkOrder' }]
  // Only the own menu fails; other requests still get the usual answers.
  server.answer = (url) =>
    url.endsWith('getWorkbench') ? { body: { code: 1, message: '服务忙' } } : answer(url)
  const { view } = await openHome()
  expect(view.text()).not.toContain('维保开单')
  server.answer = answer
  // This event has to fetch the lost menu as well as the counts and tasks, which then stand at two
  // loads each.
  Bus.emit('zlappshow')
  await expect.poll(() => view.text()).toContain('维保开单')
  expect(loads()).toEqual([2, 2])
})

test('without the own menu there is still everything else, and nothing to edit', async () => {
  const { answer } = server
  answers['getAllMeun'] = { stock: [{ id: 1, name: '库存查询', icon: '', url: 'inventoryList' }] }
  server.answer = (url) =>
    url.endsWith('getWorkbench') ? { body: { code: 1, message: '服务忙' } } : answer(url)
  const { view, router, tap } = await openHome()
  await router.push({ name: 'workbench' })
  await expect.poll(() => view.text()).toContain('库存查询')
  // Looking needs only the catalogue, but editing needs the own menu too, so the entries disappear
  // until that can be loaded.
  await router.replace({ name: 'workbench', params: { type: 'edit' } })
  await expect.poll(() => view.text()).not.toContain('库存查询')
  server.answer = answer
  await tap('重新加载')
  await expect.poll(() => view.text()).toContain('库存查询')
})
