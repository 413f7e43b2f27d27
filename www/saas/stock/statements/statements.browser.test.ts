/*
 * Walks through the statements in a browser as an Android host shows them: a refused payment, a
 * filter, a successful payment, and the list afterwards. The steps build on each other, as the
 * payment moves the statement to the other tab.
 */
import { expect, test } from '@rstest/core'
import { hostCalls, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a shop finds a statement and pays it; one whose goods have gone back it cannot', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/purchaseSettle' })
  const codes = () => page.getByText(/^JZ2027/).allTextContents()

  await page.getByText('恒达轮胎').tap()
  await tap(page, '去付款')
  await told(page, '采购单已发生售后，无法支付')
  await expect.poll(() => hostCalls(page, 'html2Pay')).toEqual([])
  await page.goBack()

  // What was chosen and not confirmed is forgotten.
  await tap(page, '筛选')
  await tap(page, '恒达轮胎')
  await page.getByText('取消').tap()
  // The panel has to be gone before 筛选 is tapped again.
  await page.getByText('确定筛选').waitFor({ state: 'hidden' })
  await tap(page, '筛选')
  await tap(page, '华东汽配')
  await tap(page, '确定筛选')
  await expect.poll(codes).toEqual(['JZ20270112'])
  await page.getByText('JZ20270112').tap()
  await page.getByText('采购商品 8件').tap()
  await page.getByText('8 × ￥398.00').waitFor()
  await tap(page, '去付款')
  await told(page, '支付成功')
  await page.getByText('实付：').waitFor()
  const orderNos = 'CG20270101003,CG20270101006,CG20270101020'
  // The orders go in one call, joined by commas; the refused statement added none.
  await expect.poll(() => hostCalls(page, 'html2Pay')).toEqual([{ orderNos }])

  // The filter stands as it was left, for both tabs.
  await page.goBack()
  // Empty because the filter still names only 华东汽配, whose statement is now paid.
  await page.getByText('暂时没有记录').waitFor()
  await page.getByText('已支付', { exact: true }).first().tap()
  await page.getByText('JZ20270112', { exact: true }).waitFor()
  await expect.poll(() => page.getByText('恒达轮胎').count()).toBe(0)
  expect(pageErrors(page)).toEqual([])
})
