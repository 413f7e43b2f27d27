/*
 * Follows the choice of parts for a car through the browser: maintenance by mileage into a work
 * order, maintenance from a model chosen by hand, and tyres by size. The tests lean on page
 * history, since going back must neither lose what was entered nor stop at a page that was
 * skipped. Each ends by checking that no page raised an error.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { openProduct, pageErrors, tap, tapOn, told } from '@sandbox/browser'

const openPage = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

async function chooseModel(page: Page, ...levels: string[]) {
  for (const level of levels) {
    // `hasText` also matches parts of a text, so a short level such as S5 may fit several rows;
    // the first is taken.
    await tapOn(page.locator('.car-model-levels .row', { hasText: level }).first())
  }
}

test('what a car needs at its mileage goes into its order, adjusted', async () => {
  const page = await openPage('/order/work/add?customerId=501&vehicleId=5101')
  await page.getByText('车型保养适配').tap()
  await page.getByText('发动机舱清洗').tap()
  await tap(page, '查看已选适配(2)')

  await page.getByText('未下载，点击下载').tap()
  await told(page, '下载成功')
  const filter = page.locator('.chosen-goods-line', { hasText: '机油滤清器' })
  // The filter is replaced by the brake pads, which are then deleted, so neither is among the six
  // lines expected below.
  await tap(filter, '更换')
  await page.getByText('前刹车片').tap()
  await filter.waitFor({ state: 'detached' })
  await tap(page.locator('.chosen-goods-line', { hasText: '前刹车片' }), '删除')

  // What was adjusted isn't lost by a slip.
  await page.evaluate(() => history.back())
  // Going back asks first; 取消 stays on the page with its changes.
  await tap(page, '取消')
  await tap(page, '添加至工单(6)')
  const lines = page.locator('.order-line-card .name')
  await expect
    .poll(() => lines.allInnerTexts())
    .toEqual([
      '小保养工时',
      '大保养工时',
      '发动机舱清洗',
      '全合成机油 5W-30',
      '空气滤清器',
      '空调滤清器（活性炭、防花粉、PM2.5 三效合一）',
    ])
  expect(pageErrors(page)).toEqual([])
})

test('a mileage stays with its car, and a model that was given up changes nothing', async () => {
  const page = await openPage('/maintenance')
  await page.getByText('手动输入').tap()
  await page.waitForURL(/vin2carType/)
  await page.goBack()
  await chooseModel(page, '北辰', 'S5', '1.5T', '2021', '豪华型')
  // A locator is looked up anew at each use, so this one still works after the page has been left
  // and reopened.
  const mileage = page.getByPlaceholder('请输入')
  await mileage.fill('42310')
  await page.getByText('空气滤清器').waitFor()
  await tap(page, '查看已选适配(1)')
  await page.getByText('下工单(6)').waitFor()
  await page.goBack()
  await page.getByText('S5-北辰').tap()
  await page.locator('.car-model-levels').waitFor()
  // Leaves the levels without choosing, so the mileage and the parts found for the earlier model
  // must still be there.
  await page.evaluate(() => history.back())
  await expect.poll(() => mileage.inputValue()).toBe('42310')
  await page.getByText('空气滤清器').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('tyres of the only size are shown at once, and the way back from them is free', async () => {
  const page = await openPage('/settings')
  // The second time the page of sizes is still kept behind the tyres.
  for (let time = 1; time <= 2; time++) {
    // Changing the hash navigates without a reload, so pages kept in the first round are still
    // alive in the second.
    await page.evaluate(() => void (location.hash = '#/settings'))
    await page.getByText('退出登录').waitFor()
    await page.evaluate(() => void (location.hash = '#/tireAdapt'))
    await chooseModel(page, '北辰', 'X7', '1.5T', '2021', '豪华型')
    await page.getByText('可用库存: 5').first().waitFor()
  }
  // One step back from the tyres leads to the models, not to the sizes, and the next one to the
  // settings.
  await page.goBack()
  await page.getByText('车型适配').waitFor()
  await page.goBack()
  await page.getByText('退出登录').waitFor()
  expect(pageErrors(page)).toEqual([])
})
