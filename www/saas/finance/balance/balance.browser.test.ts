/*
 * Follows the balance page in a browser, from a customer's payment to its details and back, then
 * through the withdrawals in progress and those paid out.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors } from '@sandbox/browser'

test('a shop follows its money from the customers to the bank', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/balance/index' })
  await page.getByText('提现明细').tap()
  await page.getByText('工单WB20270101721').first().tap()
  await page.getByText('收款详情').waitFor()
  await page.goBack()

  // A locator looks anew at each use, so this one serves both tabs.
  const message = page.getByText('户名不符')
  await page.getByRole('tab', { name: '处理中' }).tap()
  await message.waitFor()
  // One is folded away, the others stay as they are.
  const orders = page.locator('.withdrawal .trade-orders')
  expect(await orders.count()).toBe(2)
  await page.locator('.withdrawal .head').first().tap()
  await expect.poll(() => orders.count()).toBe(1)
  await page.getByRole('tab', { name: '已提现' }).tap()
  // The old tab's message has to go first, or the payments found next could still be its own.
  await message.waitFor({ state: 'detached' })
  await orders.first().waitFor()
  expect(pageErrors(page)).toEqual([])
})
