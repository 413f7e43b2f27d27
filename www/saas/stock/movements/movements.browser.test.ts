import { expect, test } from '@rstest/core'
import { openProduct, pageErrors } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a shop finds what came in, looks at the goods and goes on to the purchase', async () => {
  const page = await open('/inBound')
  await page.getByText('全部类型').tap()
  await page.getByRole('menuitem', { name: '采购入库' }).tap()
  await page.getByText('RK202701010014').tap()
  await page.getByText('全合成机油 5W-30').waitFor()
  await page.getByText('¥12,680.50').waitFor()
  await page.getByText('CG20270101014').tap()
  await page.waitForURL(/purchaseDetail\/detail\/7001/)
  await page.goBack()
  await page.getByText('入库信息').waitFor()
  await page.goBack()
  // The filter stands as it was left.
  await page.getByText('RK202701010014').waitFor()
  await expect.poll(() => page.getByText('RK202701010011').count()).toBe(0)
  expect(pageErrors(page)).toEqual([])
})

test('a shop sees what came in and went out of some goods', async () => {
  const page = await open('/outInFlow')
  await page.getByText('空气滤清器').tap()
  await page.getByText('CK202701010010').waitFor()
  const entries = page.locator('.vk-page-content')
  await entries.getByText('采购订单').first().waitFor()
  await entries.getByText('入库单').first().waitFor()
  // The totals are those of the list.
  await page.locator('.header').getByText('2,111.20').waitFor()
  expect(pageErrors(page)).toEqual([])
})
