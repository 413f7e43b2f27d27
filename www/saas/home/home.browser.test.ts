/*
 * Walks through the product in a real browser, from the sign-in over the guide to the workbench
 * editor, and checks that the home page then shows the edited menu. `carry` does the dragging with
 * raw touch events.
 */
import { expect, test } from '@rstest/core'
import type { Locator, Page } from 'playwright-core'
import { openProduct, pageErrors, tap } from '@sandbox/browser'

/** Holds an entry until it is lifted, and carries it over others to the last one's place. */
async function carry(page: Page, [entry, ...others]: Locator[]) {
  // Touches sent over the DevTools protocol can stay down while they move, which a `tap` cannot.
  const finger = await page.context().newCDPSession(page)
  const touch = async (type: 'touchStart' | 'touchMove', place: Locator) => {
    // Measured anew for each touch, as entries may shift while one is carried.
    const { x, y, width, height } = (await place.boundingBox())!
    const touchPoints = [{ x: x + width / 2, y: y + height / 2 }]
    await finger.send('Input.dispatchTouchEvent', { type, touchPoints })
  }
  await touch('touchStart', entry!)
  await page.waitForTimeout(400)
  for (const other of others) {
    await touch('touchMove', other)
    await page.waitForTimeout(200)
  }
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}

test('a shop signs in for the first time and puts its own menu together', async () => {
  const page = await openProduct({ product: 'saas', host: 'browser' })
  const menu = page.locator('.vk-block', { hasText: '我的工作台' })

  await page.getByPlaceholder('请输入账号').fill('13800006621')
  await tap(page, '登录')
  for (const step of ['下一步', '下一步', '开始使用']) await tap(page, step)
  await page.getByText('3 待派工').waitFor()

  await tap(page, '更多功能')
  await page.getByText('编辑').tap()
  // A tap on an entry of the own menu takes it out, and a tap on one outside adds it at the end:
  // 洗车开单 is missing below, 施工单 stands last before 更多功能.
  await menu.getByText('洗车开单').tap()
  await tap(page, '施工单')
  await menu.getByText('施工单').waitFor()
  // The first is carried, over the second, to the place of the third, which is the head of the
  // menu.
  const way = ['营业报表', '综合订单', '维保开单']
  await carry(
    page,
    way.map((name) => menu.getByText(name)),
  )

  await page.goBack()
  // While pages slide, both are there.
  await expect
    .poll(() => menu.getByRole('button').allTextContents())
    .toEqual([
      '营业报表',
      '维保开单',
      '销售开单',
      '综合订单',
      '库存查询',
      '调拨收货',
      '会员卡',
      '优惠券',
      '施工单',
      '更多功能',
    ])
  await tap(page, '施工单')
  await page.waitForURL(/#\/order\/construction/)
  expect(pageErrors(page)).toEqual([])
})
