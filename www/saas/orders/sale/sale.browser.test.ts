/*
 * Opens a sale for one customer and car, changes the customer, then adds, discounts and orders
 * goods, and takes them out of stock before going on to the payment. Each amount builds on what
 * the steps before it left in the form.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap } from '@sandbox/browser'

test('a shop sells goods to another customer than it had begun with, and takes them out of stock', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/order/sale/add/5001/张先生/13800006621/6001',
  })
  const told = (text: string) => page.getByText(text, { exact: true }).waitFor()
  const pick = async (...names: string[]) => {
    await page.getByText('添加商品', { exact: true }).tap()
    for (const name of names) await page.getByText(name).tap()
    await tap(page, '确认添加')
  }

  await page.getByText('张先生').tap()
  await page.getByText('李女士').tap()
  await tap(page, '确认下单')
  await told('请先添加商品')

  await pick('玻璃水')
  await page.getByText('应收：￥15.00').waitFor()
  // Picking the water again must not double it: 15.00 and the filter's 38.00 make 53.00.
  await pick('玻璃水', '机油滤清器')
  await tap(page, '去重添加')
  await page.getByText('应收：￥53.00').waitFor()
  // The filter goes at the price for dealers.
  const filter = page.locator('.order-line-card', { hasText: '机油滤清器' })
  await tap(filter, '切换零售价和批发价')
  await page.getByText('应收：￥45.40').waitFor()

  // A discount that was right for two is too high for one.
  const water = page.locator('.order-line-card', { hasText: '玻璃水' })
  // Two cost 30.00, so 20 off is allowed; one costs 15.00, and it isn't.
  await water.locator('.van-stepper__plus').tap()
  await water.locator('.van-field', { hasText: '优惠金额' }).locator('input').fill('20')
  await water.locator('.van-stepper__minus').tap()
  await tap(page, '确认下单')
  await told('优惠金额不能大于售价')
  await water.locator('.van-stepper__plus').tap()

  // Waited for before the tap, or the request could pass unseen.
  const saving = page.waitForRequest('**/sellOrder/add')
  await tap(page, '确认下单')
  // The first customer's car is gone with them. The water comes to 3000 - 2000 = 1000 fen, and
  // with the filter's 3040 that makes 4040.
  expect((await saving).postDataJSON()).toMatchObject({
    customerName: '李女士',
    vehicleId: '',
    actualAmount: '4040',
    addSellOrderItemReqs: [
      { quantity: 2, discountAmount: 2000 },
      { quantity: 1, priceType: 1, price: 3040 },
    ],
  })

  await told('未领料/待出库')
  await tap(page, '领料')
  await tap(page, '确认')
  await told('已领料/待出库')
  await tap(page, '收款')
  await page.waitForURL(/SALES_ORDER/)
  expect(pageErrors(page)).toEqual([])
})
