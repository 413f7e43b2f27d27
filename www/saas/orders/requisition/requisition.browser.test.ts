/*
 * Takes part of a work order's goods out of stock in the browser and then cancels that record. The
 * requisition page is opened twice, since it goes back to the settings once goods are taken.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('goods are taken out of stock in parts; a record taken back brings them back', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/settings' })
  const open = () =>
    page.evaluate(() => {
      location.hash = '#/order/work/718/requisition'
    })
  await page.locator('.vk-page').waitFor()
  await open()

  await page.getByRole('checkbox', { name: '全选' }).tap()
  // The stepper starts at all that remains, so one step down leaves some: 4 becomes the 3 that is
  // checked below.
  await page.locator('.van-stepper__minus').tap()
  await tap(page, '确认领料')
  await told(page, '请选择领料人')
  await tap(page, '批量派领')
  await tap(page, '确认')
  await tap(page, '确认领料')
  await told(page, '领料成功')
  await page.waitForURL(/#\/settings$/)

  await open()
  await page.getByText('已领：3').waitFor()
  await page.getByRole('tab', { name: '已领料' }).tap()
  await page.getByText('领料人：王师傅').waitFor()
  await tap(page, '取消领料')
  await tap(page, '确认')
  await page.getByText('暂无领用记录').waitFor()
  await page.getByRole('tab', { name: '未领料' }).tap()
  await page.getByText('已领：0').waitFor()
  expect(pageErrors(page)).toEqual([])
})
