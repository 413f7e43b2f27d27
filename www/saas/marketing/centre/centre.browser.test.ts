/*
 * Checks that the marketing centre stays usable when its customer report fails, and that a reload
 * brings the report back. The same run covers the hidden flash sales.
 */
import { expect, test } from '@rstest/core'
import { failRequests, newPage, openProduct, pageErrors, tap } from '@sandbox/browser'

test('the tools are there without the report, which can be asked for again', async () => {
  const page = await newPage()
  const report = '**/buildCustomerReport*'
  // Has to stand before the page is opened, or the first report would get through.
  await failRequests(page, report, 500)
  // The platform has taken the flash sales from this shop.
  await page.route('**/getStoreShowFlag', (route) =>
    route.fulfill({ json: { code: 10000, data: 1 } }),
  )
  await openProduct({ page, product: 'saas', host: 'prt-android', route: '/customerMarket' })
  await page.getByText('加载出错了').waitFor()
  // Polled, because the entry may go only once the flag has been answered.
  await expect.poll(() => page.getByText('秒杀活动').count()).toBe(0)
  await page.unroute(report)
  await tap(page, '重新加载')
  await page.getByText('近一周到店客户增长趋势').waitFor()
  await page.getByText('61', { exact: true }).waitFor()
  await tap(page, '优惠券')
  await page.getByPlaceholder('优惠券名称').waitFor()
  expect(pageErrors(page)).toEqual([])
})
