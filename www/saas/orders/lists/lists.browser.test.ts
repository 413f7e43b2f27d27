import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap } from '@sandbox/browser'

test('who searches an order finds it among work and wash orders, also on the way back', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/order' })
  const row = (text: string) => page.locator('.vk-card', { hasText: text })

  await row('沪C·3M688').first().waitFor()
  await page.getByPlaceholder('工单号/车牌号').fill('张先生')
  await row('沪C·3M688').first().waitFor({ state: 'detached' })
  await page.getByRole('tab', { name: '已作废' }).tap()
  await row('作废时间').getByText('沪B·5T901').waitFor()
  await page.getByRole('tab', { name: '洗车单' }).tap()
  await row('XC20270101725').tap()
  await page.waitForURL(/wash\/detail\/725/)
  await page.goBack()
  await row('XC20270101725').getByText('已结清').waitFor()
  await expect.poll(() => page.getByPlaceholder('工单号/车牌号').inputValue()).toBe('张先生')

  // An order was settled without its goods in stock: they are bought for it.
  await page.getByText('有2笔工单/订单没有补采').tap()
  await tap(row('XS20270101713'), '采购入库')
  await page.waitForURL(/type=saleOrder&otherOrderId=713/)
  expect(pageErrors(page)).toEqual([])
})
