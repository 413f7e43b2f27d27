/*
 * Follows purchase returns through the browser: a draft is made from an order, saved, changed and
 * sent out of stock, and the supplier's money is booked. The first test covers the whole path, the
 * second a return changed on another page meanwhile, and the third the payment form.
 */
import { expect, test } from '@rstest/core'
import { holdRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('goods go back: from the order to a return that has left the stock', async () => {
  const route = '/purchase/purchaseDetail/detail/7023'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  const field = (label: string) => page.locator('.van-field', { hasText: label })
  const count = page.locator('.van-stepper__input')

  await tap(page, '退货')
  await tap(page, '保存')
  await told(page, '退货总数量不能为0')
  // 30 is more than can go back, so the field has to fall to the limit of 24 by itself.
  await count.fill('30')
  await page.getByText('￥168.00').first().waitFor()
  await expect.poll(() => count.inputValue()).toBe('24')
  await tap(page, '保存')
  await page.getByText('请选择退货日期', { exact: true }).waitFor()

  // The draft waits while the shop looks at the order.
  await page.getByText('CG20270101023').tap()
  await page.getByText('基础信息').waitFor()
  await page.goBack()
  await field('退货日期').tap()
  await tap(page, '确认')
  await field('退货人').tap()
  await tap(page, '确认')
  // The count must have survived both the visit to the order and the two pickers.
  await expect.poll(() => count.inputValue()).toBe('24')
  await tap(page, '保存')

  await page.getByText('未出库 /').waitFor()
  await tap(page, '更多')
  await page.getByRole('menuitem', { name: '编辑' }).tap()
  // One step down from the saved 24 gives the ×23 awaited below.
  await page.locator('.van-stepper__minus').tap()
  await tap(page, '保存')
  await page.getByText('×23').waitFor()

  // Until the return shows that it has gone out, "出库" doesn't ask again.
  const release = await holdRequests(page, '**/purchase/return/toEdit**')
  const question = page.getByText('确定出库？')
  await tap(page, '出库')
  await tap(page, '确认')
  await question.waitFor({ state: 'detached' })
  // `force` skips Playwright's check that the button can be tapped, so the tap is tried even while
  // the button is blocked.
  await page.getByRole('button', { name: '出库' }).tap({ force: true })
  await expect.poll(() => question.count()).toBe(0)
  release()
  await page.getByText('已出库 /').waitFor()
  await tap(page, '收款')
  await expect.poll(() => page.url()).toContain('businessCategoryCode=PURCHASE_RETURN_ORDER')
  expect(pageErrors(page)).toEqual([])
})

test('goods go out as a colleague has corrected them meanwhile', async () => {
  const route = '/purchase/return/detail/76001'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  await page.getByText('×2').waitFor()
  const edit = route.replace('detail', 'edit')
  // The second page shares the first one's browser context, and the first isn't reloaded: it still
  // shows ×2 after this save.
  const colleague = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: edit,
    page: await page.context().newPage(),
  })
  await colleague.locator('.van-stepper__minus').tap()
  await tap(colleague, '保存')
  await told(colleague, '保存成功')
  // Listening starts before the taps and isn't awaited yet; otherwise the request could pass
  // unnoticed.
  const sent = page.waitForRequest('**/purchase/return/outStock')
  await tap(page, '出库')
  await tap(page, '确认')
  const { purchaseReturnGoodsDetailRespList: goods } = (await sent).postDataJSON()
  // The page had shown 2, so a 1 proves that the return was fetched again before it was sent.
  expect(goods).toMatchObject([{ quantityExpect: 1 }])
})

test('the supplier pays back what a return is worth', async () => {
  const route = '/purchase/detail/76001/receiveMoney'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  await page.getByRole('radio', { name: '现金' }).tap()
  await tap(page, '确认收款')
  await told(page, '收款成功')
  await page.getByText('/ 已退款').waitFor()
  expect(pageErrors(page)).toEqual([])
})
