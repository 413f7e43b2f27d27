/*
 * Drives the prize wheel's pages in a browser: making one, editing one and ending one. Besides
 * what the pages show, the tests read the bodies of the requests sent, since the order of the
 * slots, their ids and the marks for deleted prizes can be seen only there. Held requests fix the
 * order of events where a late answer matters.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { holdRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

/**
 * `place` counts from 0 among the page's 添加优惠券 entries, so 1 is the second prize's.
 */
async function pickCoupon(page: Page, place: number, coupon: string) {
  await page.getByText('添加优惠券').nth(place).tap()
  await page.getByText(coupon).tap()
  await tap(page, '确定')
}

test('a shop makes a wheel of its coupons, tries it out and puts it up', async () => {
  const page = await open('/activity/lucky')
  await tap(page, '创建抽奖活动')
  await page.getByText('添加奖品').tap()
  await page.getByText('新增奖品').tap()
  await page.getByPlaceholder('请输入名称').fill('免费洗车')
  await pickCoupon(page, 0, '大转盘洗车券')
  // There are no more than ten of it.
  await page.getByLabel('发放数量').fill('105')
  await tap(page, '添加到活动')
  // A single prize isn't enough for a wheel, so it is not handed over.
  await told(page, '请添加足够奖品')
  await page.getByText('新增奖品').tap()
  await page.getByPlaceholder('请输入名称').nth(1).fill('五元券')
  await pickCoupon(page, 1, '大转盘洗车券')
  // A coupon can be on the wheel once; the refused choice leaves the second prize open for
  // another.
  await told(page, '奖品中已有该优惠券')
  await pickCoupon(page, 1, '大转盘 5 元券')
  await page.getByLabel('发放数量').nth(1).fill('8')
  await page.getByText('限制数量').nth(1).tap()
  await page.getByLabel('单人最多抽中数量').fill('6')
  // One customer could win 6 of only 5. Raising the number to 6 is enough, as the two may be
  // equal.
  await page.getByLabel('发放数量').nth(1).fill('5')
  await tap(page, '添加到活动')
  await page.getByText('不能大于发放数量').waitFor()
  await page.getByLabel('发放数量').nth(1).fill('6')
  await page.getByText('不能大于发放数量').waitFor({ state: 'detached' })
  await tap(page, '添加到活动')
  await page.getByText('2项奖品+谢谢参与').waitFor()

  await page.getByText('活动分享图', { exact: true }).tap()
  await page.locator('.banner-card').first().tap()
  await tap(page, '确定')
  await page.locator('[name=activityTitle]').fill('周年庆')
  await page.getByText('报名开始时间').tap()
  await tap(page, '确认')
  await page.getByText('报名结束时间').tap()
  // The start keeps the time that its picker proposes; a year later is certain to come after it.
  await tap(page, `${new Date().getFullYear() + 1}年`)
  await tap(page, '确认')
  await page.locator('[name=defaultNum]').fill('1')
  await page.locator('[name=maxShareNum]').fill('3')
  await page.getByText('活动规则说明', { exact: true }).tap()
  await page.locator('[contenteditable]').fill('每人一次')
  await tap(page, '添加到活动')
  await tap(page, '效果预览')
  await page.frameLocator('iframe').getByText('preview-1').waitFor()
  await page.goBack()
  await tap(page, '生成活动')
  // Waiting begins before the tap, as a request sent earlier than that would be missed.
  const saved = page.waitForRequest('**/luckyActivity/add')
  await tap(page, '确认创建')
  const draw = (await saved).postDataJSON()
  expect([draw.id, draw.rulesInfo]).toEqual([undefined, '每人一次'])
  // The 105 typed for the first prize was cut to the 10 there are, and its untouched limit is
  // saved as -1. The slot for no prize comes last, with 0 because its number was left empty.
  expect(draw.itemVoList).toMatchObject([
    { type: 2, name: '免费洗车', couponId: '6707', itemNum: 10, singleLimitNum: -1 },
    { type: 2, name: '五元券', couponId: '6705', itemNum: 6, singleLimitNum: 6 },
    { type: 1, name: '谢谢参与', itemNum: 0, id: null },
  ])
  await told(page, '添加成功')

  const card = page.getByRole('article').filter({ hasText: '周年庆' })
  const end = await holdRequests(page, '**/luckyActivity/end')
  await tap(card, '结束')
  await tap(page, '确认')
  // While the request is held the card shows that it is busy; it leaves the list only after the
  // answer.
  await card.locator('.van-loading').waitFor()
  end()
  await told(page, '结束成功')
  await card.waitFor({ state: 'detached' })
  expect(pageErrors(page)).toEqual([])
})

test('an edited wheel takes only the prizes that were handed over', async () => {
  const page = await open('/activity/lucky/list/WAIT')
  await tap(page, '编辑')
  await page.getByText('添加奖品').tap()
  await page.getByLabel('发放数量').first().fill('')
  await page.goBack()
  await page.getByText('添加奖品').tap()
  await page.reload()
  // The emptied number was never handed over, so the stored 20 is back. Polling gives the reloaded
  // page time to fill its fields.
  await expect.poll(() => page.getByLabel('发放数量').first().inputValue()).toBe('20')
  await tap(page, '删除奖品2')
  await tap(page, '添加到活动')
  await page.getByText('2项奖品+谢谢参与').waitFor()
  await tap(page, '保存')
  const saved = page.waitForRequest('**/luckyActivity/edit')
  await tap(page, '确认创建')
  const draw = (await saved).postDataJSON()
  expect([draw.id, draw.actCode]).toEqual(['7402', 'DZP7402'])
  // Kept prizes come first under their stored ids. The slot for no prize has no id in the form and
  // finds 74021 again by its type. The deleted prize has to be named at the end, as leaving it out
  // wouldn't tell the backend.
  expect(draw.itemVoList).toMatchObject([
    { id: '74022', itemNum: 20 },
    { id: '74024', itemNum: 2 },
    { id: '74021', type: 1, itemNum: 50 },
    { id: '74023', isDelete: true },
  ])
  await told(page, '编辑成功')
  expect(pageErrors(page)).toEqual([])
})

test('who is asked whether to end a draw ends that one, whatever has taken its place', async () => {
  const page = await open('/settings')
  const url = '**/luckyActivity/list'
  const draws = ['春节抽奖', '元宵抽奖'].map((activityTitle, actId) => ({
    actId,
    actCode: `DZP${actId}`,
    activityTitle,
    actStatus: 1,
  }))
  // The handler reads `draws` anew for each request, so removing an entry later changes the next
  // answer.
  await page.route(url, (route) =>
    route.fulfill({ json: { code: 10000, data: { list: draws, total: draws.length } } }),
  )
  await page.evaluate(() => {
    location.hash = '/activity/lucky/list/DOING'
  })
  const first = page.getByRole('article').filter({ hasText: '春节抽奖' })
  await tap(first, '活动数据')
  await page.getByText('曝光量').waitFor()
  // Going back renews the list. Holding that request leaves the old row in place long enough to
  // tap its button.
  const renew = await holdRequests(page, url)
  await page.goBack()
  await tap(first, '结束')
  draws.shift()
  renew()
  // By now the other draw has moved up while the question is still open. Confirming earlier would
  // not test the exchange.
  await first.waitFor({ state: 'detached' })
  const ended = page.waitForRequest('**/luckyActivity/end')
  await tap(page, '确认')
  // 0 is the id of the draw that was tapped; 1 would be the one that took its place.
  expect((await ended).postDataJSON()).toEqual({ actId: 0 })
})
