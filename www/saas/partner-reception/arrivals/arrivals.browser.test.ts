/*
 * Walks through the arrival pages in a browser against the sandbox platform: receiving a queued
 * car, letting it leave, unbinding an order and opening a new one. Several tests act behind the
 * page's back, by sending a colleague's request straight to the platform or by failing, holding or
 * losing its answers. They then check that the page goes by the platform's present state and not
 * by what it showed before. Each test ends by asserting that no page error was raised.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import {
  failRequests,
  holdRequests,
  loseAnswers,
  openProduct,
  pageErrors,
  swipeLeft,
  tap,
  told,
} from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

/** What a colleague does meanwhile. */
const send = (page: Page, request: string, data: object) =>
  page.request.post(
    new URL(`/sandbox/platform/md-saas-customer-api/receive/${request}`, page.url()).href,
    { data },
  )

test('a car is received line by line, and leaves for a reason as nothing was done', async () => {
  const page = await open('/zelvo/arrive/list')
  await page.getByRole('tab', { name: '排队中(3)' }).waitFor()
  await tap(page, '洗车(2)')
  await tap(page.locator('article', { hasText: '洗车 C013' }), '开始接车')
  // No service is ticked yet, so keeping the numbers is refused with a hint, and the choice can
  // still be made afterwards.
  await tap(page, '保留排号')
  await told(page, '请选择服务类型')
  await page.getByText('轮胎 I014').tap()
  // A locator is looked up anew at each use, so this one also serves when the sheet is opened a
  // second time.
  const sheet = page.locator('.vk-popup', { hasText: '请选择接车的服务类型' })
  await tap(sheet, '开始接车')
  await tap(page, '确认')
  await told(page, '接车成功')
  await page.getByText('该车还有2个排队服务类型没有接车').waitFor()

  // The platform receives it for another line, but its answer is lost.
  const dispatch = /dispatch-to-receive/
  await loseAnswers(page, dispatch)
  await tap(page, '开始接车')
  await page.getByText('洗车 C013').tap()
  await tap(sheet, '开始接车')
  await tap(page, '确认')
  // The line vanishes although no answer came, so the page must have asked for the record again.
  // What is left can then be chosen as a whole.
  await page.getByText('洗车 C013').waitFor({ state: 'detached' })
  await tap(sheet, '全选')
  await tap(sheet, '保留排号')
  await tap(page, '确认')
  await told(page, '保留排号成功')

  await tap(page, '取车离店')
  await page.getByText('取车离店原因').waitFor()
  await page.getByText('设备故障或无工具').tap()
  await tap(page, '确定取消')
  await told(page, '离店成功')
  await page.getByRole('tab', { name: '未消费离店', selected: true }).waitFor()
  await page.getByText('苏E·90P17').tap()
  await page.getByText('离店原因：设备故障或无工具').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('an open order keeps the car here, until it is taken from the visit', async () => {
  const page = await open('/zelvo/arrive/list/IN_STORE')
  const orders = /queryOrderByIdLists/
  await failRequests(page, orders)
  await page.getByText('沪A·8K326').tap()
  await page.getByText('重新加载').waitFor()
  // Nobody can tell whether anything was done: a reason isn't asked for.
  await Promise.all([page.waitForEvent('requestfailed'), tap(page, '取车离店')])
  // From here on the orders load, and it is the unfinished one that stops the car, no longer the
  // failed request.
  await page.unroute(orders)

  await tap(page, '取车离店')
  await tap(page, '确认')
  await told(page, '订单未完结')

  const row = page.locator('.van-swipe-cell', { hasText: 'WB20270101711' })
  await swipeLeft(row)
  await tap(row, '解绑')
  await told(page, '解绑成功')
  // The order that remains doesn't hold the car, so the same two taps now succeed.
  await page.getByText('关联订单(1)').waitFor()
  await tap(page, '取车离店')
  await tap(page, '确认')
  await told(page, '取车成功')
  await page.getByRole('tab', { name: '已消费离店', selected: true }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a car does not leave as if nothing was done, when others have just begun an order', async () => {
  const page = await open('/zelvo/arrive/detail/DD712')
  await page.getByText('暂无单据').waitFor()
  // The page still says that there are no orders when this one is bound. That it then asks about
  // picking up the car, and not for a reason, shows that the tap looks at the orders afresh.
  await send(page, 'order/bind', { orderType: 2, orderId: '711', recId: 'DD712' })
  await tap(page, '取车离店')
  await page.getByText('确认是否取车离店？').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('who comes back to the queue sees which cars wait now', async () => {
  const page = await open('/zelvo/arrive/list')
  await page.getByRole('tab', { name: '排队中(3)' }).waitFor()
  await send(page, 'record/dispatch-to-receive', { recId: 'DD715', bayNumberIds: [] })
  // The page takes this event as the user's return and loads the queue again; without it the tab
  // would still count three.
  await page.evaluate(() => window.dispatchEvent(new Event('zlappshow')))
  await page.getByRole('tab', { name: '排队中(2)' }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('the queue waits for the answer also when the received car has gone from it', async () => {
  const page = await open('/zelvo/arrive/list')
  const dispatch = /dispatch-to-receive/
  // The answer is held back until `release` is called, so the steps in between run while the
  // receiving is still under way.
  const release = await holdRequests(page, dispatch)
  await tap(page.locator('article', { hasText: '沪B·5T901' }), '开始接车')
  // The wait starts together with the tap, as one started later could miss the request. It also
  // makes sure that the page's own request is out before the colleague's.
  await Promise.all([page.waitForRequest(dispatch), tap(page, '确认')])
  await send(page, 'record/dispatch-to-receive', { recId: 'DD717', bayNumberIds: [] })
  await page.evaluate(() => window.dispatchEvent(new Event('zlappshow')))
  await page.getByRole('tab', { name: '排队中(2)' }).waitFor()
  // The count has already fallen to two, yet the lock must outlive the car's row until the answer
  // comes.
  expect(await page.locator('.lock').isVisible()).toBe(true)
  release()
  await page.getByText('已在店').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a car that a colleague has received, or let go, stays as it is', async () => {
  const page = await open('/zelvo/arrive/detail/DD715')
  await tap(page, '取消排队')
  await page.getByText('取消排队原因').waitFor()
  // Sent only once the reasons are open, so that the page confirms on an outdated state: the car
  // is received by now and no longer waits in the queue.
  await send(page, 'record/dispatch-to-receive', { recId: 'DD715', bayNumberIds: [] })
  await tap(page, '确定取消')
  await told(page, '车辆状态已变化')
  await page.getByText('已在店').waitFor()

  // The same once more, one state later: the car leaves while the page still offers to receive it,
  // and the page has to end up showing the departure.
  await send(page, 'record/operation', { recId: 'DD715', operation: 'COMPLETE_WITH_DELIVERY' })
  await tap(page, '开始接车')
  await tap(page, '确认')
  await page.getByText('离店原因：完工取车').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a car that the shop has no record of gets its order by its plate', async () => {
  const page = await open('/zelvo/arrive/list/IN_STORE')
  // The sandbox's answer is fetched and only two ids in it are blanked. The plate is then what
  // remains to find the car by, while the rest of the record stays as it was.
  await page.route('**/saas/record/detail', async (route) => {
    const answer = await (await route.fetch()).json()
    const { recCar, recUser } = answer.data
    Object.assign(answer.data, {
      recCar: { ...recCar, bizId: null },
      recUser: { ...recUser, userId: null },
    })
    await route.fulfill({ json: answer })
  })
  await page.getByText('浙F·77K20').tap()
  await page.getByText('洗车开单').tap()
  await page.getByRole('button', { name: '标准洗车 ￥' }).tap()
  await tap(page, '确认开单')
  await told(page, '关联成功')
  await page.getByText('到店编号: DD712').waitFor()
  expect(pageErrors(page)).toEqual([])
})
