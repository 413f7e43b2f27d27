/*
 * Tests what leads out of a page or between pages: the page frame, menu entries, the navigation
 * bar, the academy's entrance and copying. Each test gets a new Pinia and a router with an
 * in-memory history, put into the shared `core` object. Frames and notices are looked up in the
 * whole document, because they are not inside a mounted component.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { createMemoryHistory, createRouter } from 'vue-router'
import VkCopy from '@shared/components/VkCopy.vue'
import { core } from '@saas/frame/core'
import { useShopStore } from '@saas/frame/session/shops/store'
import NavigationBar from '../pages/NavigationBar.vue'
import { pageFrame } from './fullFrame'
import { openMenuEntry } from './menuEntry'
import ScholiaEnter from './ScholiaEnter.vue'

const page = { template: '<p />' }
const route = (name: string) => ({ name, path: `/${name}`, component: page })

beforeEach(() => {
  setActivePinia(createPinia())
  const router = createRouter({
    history: createMemoryHistory(),
    routes: ['home', 'emptyRouter', 'purchaseList'].map(route),
  })
  // The modules read `core.router` at each call, so replacing the property is enough to give them
  // this test's router.
  Object.assign(core, { router })
})
afterEach(() => {
  // The frame and its route hook live in module variables. Left open, `unwatch` would stay set,
  // and the next `open` would go on watching the old router.
  pageFrame.close()
  rs.restoreAllMocks()
})

const frame = () => document.querySelector('iframe')

/** A message as the page in `source` would post it. */
const post = (data: unknown, source: Window | null, origin = 'https://h5.test') =>
  window.dispatchEvent(new MessageEvent('message', { data, source, origin }))

test.each([
  ['https://h5.test/preview/7', /^https:\/\/h5\.test\/preview\/7\?timestamp=\d+$/],
  ['https://h5.test/preview?id=7', /^https:\/\/h5\.test\/preview\?id=7&timestamp=\d+$/],
])('the page frame shows %s until its route is left', async (url, shown) => {
  // Gives the history an entry before the frame's, for `back` to return to.
  await core.router.push('/home')
  pageFrame.open(url)
  await flushPromises()
  expect(frame()!.src).toMatch(shown)
  // Arriving at `home` runs the hook that `open` registered, which closes the frame. Arriving at
  // `emptyRouter` didn't, as the hook passes over that name.
  core.router.back()
  await flushPromises()
  expect([frame(), core.router.currentRoute.value.name]).toEqual([null, 'home'])
})

test('only the page in the frame is heard', () => {
  const heard = rs.fn()
  // No component scope is active here, so the listener ends only through `stop`.
  const stop = pageFrame.onFrameMessage(heard)
  post('nobody', null)
  pageFrame.open('https://h5.test/')
  post('another window', window)
  post('the frame', frame()!.contentWindow)
  // The source is the frame's window, but the origin differs from that of the frame's `src`, so
  // the handler isn't called.
  post('where a link in it led', frame()!.contentWindow, 'https://other.test')
  stop()
  post('too late', frame()!.contentWindow)
  expect(heard.mock.calls).toEqual([['the frame']])
})

test('a menu entry opens its page, its own entries, or says that there is no such page', async () => {
  const showChilds = rs.fn()
  const parent = { name: '适配', icon: '', childs: [{ name: '轮胎适配', icon: '', url: 'home' }] }
  // An entry with children is handed over before the first `await`, so the next line can check it
  // without flushing.
  openMenuEntry(parent, showChilds)
  expect(showChilds).toHaveBeenCalledWith(parent)
  openMenuEntry({ name: '采购', icon: '', url: 'purchaseList' })
  await flushPromises()
  expect(core.router.currentRoute.value.name).toBe('purchaseList')
  // The router has no route of this name, so a notice appears instead of a navigation.
  openMenuEntry({ name: '新功能', icon: '', url: 'notBuiltYet' })
  await flushPromises()
  expect(document.body.textContent).toContain('该功能暂未开放')
})

test.each([
  [1, ['工作台', '营销推广', '任务列表', '我的']],
  [3, ['工作台', '营销推广', '任务列表', '我的']],
  [6, ['工作台', '营销推广', '任务列表', 'Scholia', '我的']],
])('a shop of type %s sees its tabs', (type, tabs) => {
  // The bar depends on the selected shop, so shop 1 is both selected and given the type under
  // test.
  useShopStore().$patch({ currentSelect: 1, byId: { 1: { type } } })
  const bar = mount(NavigationBar)
  expect(bar.findAll('button').map((tab) => tab.text())).toEqual(tabs)
})

test.each([
  ['Mozilla/5.0', '请在app内使用此功能'],
  ['PRT/ANDROID-4.2', '学院功能将在9月5号正式开放使用，请手动更新App后进行学习'],
  ['PRT/ANDROID-4.1', '学院功能将在9月5号正式开放使用，请手动更新App后进行学习'],
])('the academy refuses %s', async (userAgent, notice) => {
  // The spy replaces the getter until `restoreAllMocks` puts it back after the test.
  rs.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent)
  await mount(ScholiaEnter).trigger('click')
  await flushPromises()
  expect(document.body.textContent).toContain(notice)
})

test.each([
  [true, '复制成功'],
  [false, '复制失败'],
])('where the old clipboard answers %s, copying says so', async (copied, notice) => {
  // A plain assignment, which `restoreAllMocks` doesn't undo; each case sets its own answer.
  document.execCommand = () => copied
  await mount(VkCopy, { props: { text: 'WB1' } }).trigger('click')
  await flushPromises()
  expect(document.body.textContent).toContain(notice)
})
