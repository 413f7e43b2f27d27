/*
 * Walks through the activity pages in a browser against sandbox data. The first test follows one
 * shop from enrolling to the order that counts; the second makes enrolment fail in two ways,
 * refused by the backend and left without an answer. Each ends by checking that the page raised no
 * errors.
 */
import { expect, test } from '@rstest/core'
import { failRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const mall = { product: 'prt-united', host: 'dravik-android' } as const

test('a shop enrols in an activity, buys for it and sees which orders count', async () => {
  const page = await openProduct({ ...mall, route: '/activity-apply-list' })
  await tap(page, '防冻液春季返利')
  await tap(page, '第2档')
  await page.getByText('达到300升奖励：价值¥260优惠券').waitFor()
  await tap(page, '规则详情')
  await page.getByRole('cell', { name: '¥1000' }).waitFor()
  await tap(page, '我知道了')
  await tap(page, '立即报名')
  await tap(page.getByRole('dialog'), '立即报名')
  await tap(page, '立即履约')
  await page.getByText('距活动开始剩').waitFor()
  await tap(page, '返回')
  await page.getByText('我的Lucrix').waitFor()

  await tap(page, '养护品季度返利')
  await page.getByText('还需¥4140可达成').waitFor()
  await page.getByText('恒峰 燃油系统清洗剂 300ml').scrollIntoViewIfNeeded()
  await tap(page, '防冻液')
  // Another list is read from its top.
  const first = page.getByText('远驰 长效防冻液 4L')
  // Polled because scrolling back takes time; a y above 44 means that the first goods are no
  // longer scrolled past the upper edge.
  await expect.poll(() => first.boundingBox().then((box) => box!.y)).toBeGreaterThan(44)
  await page.getByLabel('加入购物车').first().tap()
  await told(page, '已成功添加购物车~')
  await page.locator('.van-badge', { hasText: '9' }).waitFor()

  await tap(page, '订单明细')
  await page.getByText('活动商品金额：¥5860').waitFor()
  await page.getByText('活动商品，小计').first().tap()
  await page.getByText('共支付：¥198.5').waitFor()
  // `shownOrder` lives in memory only, so a reload empties it and the detail page has to send the
  // user back to the list.
  await page.reload()
  await page.getByText('请从列表中打开此页面').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a refused enrolment tells why; a lost answer shows what became of it', async () => {
  const page = await openProduct({
    ...mall,
    route: '/activity-apply-detail?activityNo=HD2027004',
  })
  const enrol = async () => {
    await tap(page, '立即报名')
    await tap(page.getByRole('dialog'), '立即报名')
  }
  await enrol()
  await page.getByText('失败原因：活动名额已满').waitFor()
  await tap(page, '返回报名页面')

  // The real reply goes through with `participatorStatus` set to 1, which `isEnrolled` takes as
  // enrolled. Together with the failing request below it plays an enrolment that arrived although
  // its answer was lost.
  await page.route(/rebateServiceApi\/activityDetail/, async (route) => {
    const reply = await (await route.fetch()).json()
    await route.fulfill({ json: { ...reply, data: { ...reply.data, participatorStatus: 1 } } })
  })
  await failRequests(page, /rebateServiceApi\/apply/)
  await enrol()
  await tap(page, '已报名，查看活动')
  await page.getByText('活动进度').waitFor()
  expect(pageErrors(page)).toEqual([])
})
