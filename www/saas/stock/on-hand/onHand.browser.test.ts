/*
 * Drives the inventory page in a browser through a search that fails, its retry, and the ways from
 * the found goods to their batches and details.
 */
import { expect, test } from '@rstest/core'
import { failRequests, openProduct, pageErrors } from '@sandbox/browser'

test('a shop finds goods while typing, and the batches behind them', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/inventory' })
  await page.getByText('机油滤清器').waitFor()

  await failRequests(page, '**/stock/list', 500)
  await page.getByRole('searchbox').fill('轮胎')
  await page.getByText('加载出错了').waitFor()
  // The goods listed before the search have to go too, so that the error doesn't stand beside
  // stale results.
  await expect.poll(() => page.getByText('机油滤清器').count()).toBe(0)
  await page.unroute('**/stock/list')
  await page.getByText('重新加载').tap()

  await page.getByText('225/55R17 静音轮胎').waitFor()
  await page.getByRole('button', { name: '按批次查询' }).first().tap()
  await page.getByText('入库日期').waitFor()
  await page.goBack()
  await page.getByText('225/55R17 静音轮胎').tap()
  await page.getByText('商品OE号').waitFor()
  expect(pageErrors(page)).toEqual([])
})
