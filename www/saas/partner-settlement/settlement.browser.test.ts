/*
 * Walks a browser through settlement and withdrawal as a shop would, with `prt-android` as the
 * host. Each test opens a route, taps and waits for texts, so that a step starts only when the
 * page shows the outcome of the one before. Steps can't be reordered freely, as later counts and
 * sums depend on what earlier ones changed. Each test ends by checking that the page raised no
 * errors.
 */
import { expect, test } from '@rstest/core'
import {
  holdRequests,
  hostCalls,
  loseAnswers,
  openProduct,
  pageErrors,
  tap,
  tapOn,
  told,
} from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a shop confirms an amount, pays a bill and finds both done', async () => {
  const page = await open('/zelvo/getCash')
  await tap(page, /未对账金额/)
  // The count goes from 4 to 3 by confirming in the list, then to 2 by confirming on an order's
  // own page, which the list has to show after going back.
  await page.getByText('待对账订单数：4').waitFor()
  await page.getByRole('button', { name: '确认对账' }).first().tap()
  await tap(page, '确认')
  await told(page, '成功')
  await page.getByText('待对账订单数：3').waitFor()

  await page.getByText('ZL20270188020').tap()
  await tap(page, '确认对账单')
  await tap(page, '确认')
  // `count()` doesn't wait for anything, so it is polled until the button has gone.
  await expect.poll(() => page.getByRole('button', { name: '确认对账单' }).count()).toBe(0)
  await page.goBack()
  await page.getByText('待对账订单数：2').waitFor()
  await page.goBack()

  await tap(page, '结算明细')
  await page.getByText('2026120011').tap()
  // A locator looks for its element anew at each use, so this one still serves after the page has
  // changed.
  const pay = page.getByRole('button', { name: '去付款' })
  // A look at an order leaves the bill as it was.
  await page.getByText('ZL88301').tap()
  await page.getByText('结算状态').waitFor()
  await page.goBack()
  await pay.tap()
  await told(page, '支付成功')
  await expect.poll(() => pay.count()).toBe(0)
  // The exact list also proves that the cashier was opened just once.
  expect(await hostCalls(page, 'nativePay')).toEqual([{ url: '/cashier' }])
  // A second visit to an order must not bring the button for payment back.
  await page.getByText('ZL88301').tap()
  await page.getByText('结算状态').waitFor()
  await page.goBack()
  await page.getByText('ZL88301').waitFor()
  expect(await pay.count()).toBe(0)
  expect(pageErrors(page)).toEqual([])
})

test('a tap on a tab does not end the questions about a payment', async () => {
  const page = await open('/zelvo/order/settled')
  // Held before the tap on the button, the question about the payment stays open until `answer()`
  // runs, which leaves time to touch a tab in between.
  const answer = await holdRequests(page, '**/get-pay-result*')
  await page.getByRole('button', { name: '去付款' }).first().tap()
  await expect.poll(() => hostCalls(page, 'nativePay')).toHaveLength(1)
  const { x, y } = (await page.getByRole('tab', { name: '待付款' }).boundingBox())!
  // Touches the spot itself, since `tap()` on the locator would first wait until nothing covers
  // the tab.
  await page.touchscreen.tap(x + 20, y + 20)
  answer()
  await told(page, '支付成功')
  expect(pageErrors(page)).toEqual([])
})

test('an installed order leads to its amounts, and to their settlement once they are confirmed', async () => {
  const page = await open('/zelvo/order/detail/88009')
  await tap(page, '确认对账单')
  // Both pages have a button with this text. Waiting for something that belongs to the amounts
  // keeps the second tap off the order's page.
  await page.getByText('财务打款').waitFor()
  await tap(page, '确认对账单')
  await tap(page, '确认')
  await told(page, '成功')
  await page.goBack()
  await tap(page, '查看结算单')
  await page.getByText('待结算').waitFor()
  await page.getByText('ZL20270188009').tap()
  await page.getByText('已付款/已安装').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a shop withdraws the money of key accounts, once, and finds the orders that it came from', async () => {
  const page = await open('/zelvo/getCash/home?type=1')
  await page.getByText('￥912.00').waitFor()
  // The money is on its way, but nobody hears of it.
  await loseAnswers(page, '**/insert-withdrawal-bills-batch')
  await tap(page, '确认提现')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await page.getByText('当前没有可提现金额').waitFor()
  // `isDisabled()` reads the state of the moment, so the text above has to be awaited first.
  expect(await page.getByRole('button', { name: '确认提现' }).isDisabled()).toBe(true)

  // Changing the hash moves the router without loading the page again, so the app keeps its state.
  await page.evaluate(() => (location.hash = '/zelvo/getCash/list/3'))
  await page.getByText('TX20270101').waitFor()
  await page.getByText('TX20261228').tap()
  await page.getByText('提现金额：￥186400.50').waitFor()
  await page.getByPlaceholder('输入订单号').fill('93399')
  await page.getByText('提现金额：￥99.00').waitFor()
  await tapOn(page.getByText('ZL93399'))
  await page.getByText('购买人手机号').waitFor()
  await page.goBack()
  // The sum is still that of the search for 93399, not the 186400.50 of the whole withdrawal, so
  // the search has to outlast the visit to the order.
  await page.getByText('提现金额：￥99.00').waitFor()
  expect(pageErrors(page)).toEqual([])
})
