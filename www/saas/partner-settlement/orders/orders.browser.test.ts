/*
 * Drives the order pages in a browser inside a simulated Android host, each test as one long
 * journey. The steps depend on one another: parcels are signed for before the order awaits
 * installation, and services are dispatched before it can be installed. Both tests end by checking
 * that the page raised no errors.
 */
import { expect, test } from '@rstest/core'
import { hostCalls, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('the shop signs for parcels; an order is bound, dispatched and installed', async () => {
  const page = await open('/zelvo/order/list')
  await page.getByRole('tab', { name: '待收货(2)' }).waitFor()
  await page.getByText('ZL20270188001').tap()
  await page.getByText('已付款/待收货').waitFor()

  await page.getByText('查看物流信息').tap()
  await page.getByText('顺达快递派送中').waitFor()
  await page.getByRole('tab', { name: '包裹3' }).tap()
  await page.getByText('远途快递派送中').waitFor()
  await page.goBack()

  // One parcel hasn't come yet, and capitals count.
  await tap(page, '确认收货')
  const sheet = page.locator('form')
  await sheet.getByText('YT8830120046').tap()
  const ends = sheet.getByPlaceholder('请输入后四位')
  await ends.first().fill('4k7q')
  await ends.last().fill('9M2X')
  await tap(sheet, '确认收货')
  await page.getByText('SF1402789014k7q：快递单号填写错误！').waitFor()
  await tap(page, '确认')
  // Only the first field is corrected; the second still holds 9M2X from before the refusal.
  await ends.first().fill('4K7Q')
  await tap(sheet, '确认收货')
  await told(page, '物流签收成功！')
  await sheet.waitFor({ state: 'hidden' })

  await tap(page, '确认收货')
  // The sheet now asks for the one parcel left. Polling is needed because count() doesn't wait for
  // the fields to change.
  await expect.poll(() => ends.count()).toBe(1)
  await ends.fill('7310')
  await tap(sheet, '确认收货')
  await page.getByText('已付款/待安装').waitFor()

  // A related order takes the place of this one on the page.
  await page.getByRole('button', { name: '88003' }).tap()
  await page.getByText('ZL20270188003').waitFor()
  await tap(page, '确认安装')
  await told(page, '还有服务项目未派工！')
  await tap(page, '派工/改派')
  // This order isn't bound to an arrival yet, so the first tap on dispatch leads to the binding;
  // the second one, after it, opens the assignment.
  await tap(page, '确认')
  await tap(page, '确认绑定')
  await page.getByText('到店编号: DD713').waitFor()
  await tap(page, '派工/改派')
  await tap(page, '批量指派')
  await tap(page, '李师傅')
  await tap(page, '确认选择(1)')
  await tap(page, '确认派工/改派')
  await page.getByText('派工状态：已派工').waitFor()
  await tap(page, '确认安装')
  await tap(page, '确认')
  await told(page, '安装成功！')
  await page.getByText('已付款/已安装').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('an order is installed as soon as it is paid, and never paid twice', async () => {
  const page = await open('/zelvo/order/detail/88005')
  await tap(page, '收款并安装')
  await page.getByText('顾客支付').tap()
  await told(page, '用户取消')
  // The cancelled payment has reached the host once, and isn't tried again by itself.
  expect(await hostCalls(page, 'nativePay')).toHaveLength(1)

  await page.goto('about:blank')
  await openProduct({
    page,
    product: 'saas',
    host: 'prt-android',
    route: '/zelvo/order/detail/88004',
  })
  // Payment succeeds but installing is refused, so the order has to stay paid and waiting for
  // installation. Once the route is lifted, the plain install button finishes the job without
  // another payment.
  const refusal = { code: 10000, data: { success: false, message: '库存不足' } }
  await page.route(/batch-install-order/, (route) => route.fulfill({ json: refusal }))
  await tap(page, '收款并安装')
  await page.getByText('门店代付', { exact: true }).tap()
  await told(page, '支付成功')
  await told(page, '库存不足')
  await page.getByText('已付款/待安装').waitFor()
  await page.unroute(/batch-install-order/)
  await tap(page, '确认安装')
  await tap(page, '确认')
  await page.getByText('已付款/已安装').waitFor()
  expect(pageErrors(page)).toEqual([])
})
