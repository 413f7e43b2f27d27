import { expect, test } from '@rstest/core'
import { holdRequests, newPage, openProduct, pageErrors, tap, told } from '@sandbox/browser'
import type { HostName } from '@sandbox/hosts/names'

/** Opens the app with the payment service's page for scanning, which lies on another server. */
async function openShop(host: HostName, route: string) {
  const page = await newPage()
  await page.route('https://cashier.example/**', (request) =>
    request.fulfill({ contentType: 'text/html', body: '<h1>Scan</h1>' }),
  )
  return openProduct({ page, product: 'saas', host, route })
}

test('stored value pays an order, and the way leads back to it', async () => {
  const page = await openShop('prt-android', '/order/work/719/detail')
  await tap(page, '收款')
  await page.getByText('可用余额 ￥1280.50').waitFor()
  await tap(page, '确认收款')
  await tap(page, '确认')
  await told(page, '结算成功')
  await page.getByText('已结算').first().waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('nobody is asked to pay again: the receivable hears of a late payment, the settlement of a lost answer', async () => {
  const page = await openShop('prt-android', '/revenue/detail/719')
  const payment = '**/settlementForServiceOrder'
  await tap(page, '收款')
  const answer = await holdRequests(page, payment)
  await tap(page, '确认收款')
  await tap(page, '确认')
  // Back would only close the question while it is there.
  await page.getByRole('dialog').waitFor({ state: 'hidden' })
  await page.goBack()
  await page.getByText('收款详情').waitFor()
  answer()
  await page.getByText('已结清').waitFor()
  expect(await page.getByRole('button', { name: '收款', exact: true }).count()).toBe(0)

  await openProduct({ page, product: 'saas', host: 'prt-android', route: '/revenue/detail/733' })
  await tap(page, '收款')
  await page.route(payment, async (request) => {
    await request.fetch()
    await request.abort()
  })
  await tap(page, '确认收款')
  await tap(page, '确认')
  await page.getByText('订单已结算完成').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a part payment whose answer is lost stays as typed, and isn’t sent again unasked', async () => {
  const page = await openShop('prt-android', '/order/work/719/collection')
  await page.locator('[name=amount]').fill('100')
  await page.getByText('点击选择收款人').tap()
  await tap(page, '确认')
  await page.getByRole('radio', { name: '现金' }).tap()
  const sent: unknown[] = []
  await page.route('**/workOrder/receive', async (request) => {
    sent.push(request.request().postDataJSON())
    await request.fetch()
    await request.abort()
  })
  await tap(page, '确认收款')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await page.getByText('已收：￥100.00').waitFor()
  expect(await page.locator('[name=amount]').inputValue()).toBe('100.00')
  await tap(page, '确认收款')
  await page.getByText('仍要再次提交吗？').waitFor()
  expect(sent).toMatchObject([{ amount: 10000 }])
})

test('a brand shop that can’t scan records what it has taken', async () => {
  const page = await newPage()
  const shop = `${process.env.SANDBOX}/sandbox/store/api/store-saas-crm/user/mini/store`
  await page.request.post(`${shop}/update`, { data: { id: '1001', scanReceiveFlag: 0 } })
  const route = '/revenue/detail/720/SERVICE_ORDER/settlement'
  await openProduct({ page, product: 'saas', host: 'prt-android', route })
  await tap(page, '选择收款方式')
  await page.getByRole('radio', { name: '现金' }).tap()
  expect(await page.getByText('扫客户').count()).toBe(0)
  await tap(page, '确认收款')
  // Nothing lay behind the page but the bill.
  await page.getByText('已结清').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a part is scanned in a frame, which back closes; the rest follows', async () => {
  const page = await openShop('prt-ios', '/revenue/list')
  await page.getByPlaceholder('来源单号').fill('WB20270101720')
  await expect.poll(() => page.locator('.vk-card').count()).toBe(1)
  await page.getByText('WB20270101720').tap()
  await tap(page, '收款')
  await tap(page, '选择收款方式')
  await tap(page, '修改收款金额')
  await page.locator('[name=amount]').fill('100')
  await tap(page, '修改')
  await page.getByText('扫客户微信收款').tap()
  await page.frameLocator('iframe').getByText('Scan').waitFor()
  const answer = await holdRequests(page, /getTradeOrderState/)
  await page.evaluate(() => history.back())
  await page.getByText('处理中，请稍后...').waitFor()
  answer()
  await tap(page, '继续收款')
  await page.getByText('待支付：￥116.00').waitFor()
  await page.evaluate(() => history.back())
  await page.getByText('待收金额￥116.00').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('where the scan takes the place of the app, the way back finds the payment, then the order', async () => {
  const page = await openShop('prt-android', '/order/work/720/detail')
  await tap(page, '收款')
  await tap(page, '选择收款方式')
  await page.getByText('扫客户支付宝收款').tap()
  await page.getByText('Scan').waitFor()
  const answer = await holdRequests(page, /getTradeOrderState/)
  await page.goBack()
  await page.getByText('处理中，请稍后...').waitFor()
  answer()
  await page.getByText('收款成功').waitFor()
  await page.getByText('￥216.00').waitFor()
  await tap(page, '查看订单详情')
  await page.getByText('已结算').first().waitFor()
  await expect.poll(() => page.evaluate(() => (history.state as { back: unknown }).back)).toBe(null)
  expect(pageErrors(page)).toEqual([])
})

test('a purchase is paid in parts, the first one once although its answer is lost', async () => {
  const page = await openShop('prt-android', '/payments/list')
  await page.getByText('CG20270101002').tap()
  await tap(page, '付款')
  await page.locator('[name=amount]').fill('100')
  await page.getByRole('radio', { name: '现金' }).tap()
  await page.route(/nonpayment.*pay$/, async (request) => {
    await request.fetch()
    await request.abort()
  })
  await tap(page, '确认付款')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await page.getByText('待付金额￥456.00').waitFor()
  await page.unrouteAll()
  await tap(page, '付款')
  await page.getByRole('radio', { name: '转账' }).tap()
  await tap(page, '确认付款')
  await tap(page, '再次提交')
  await page.getByText('王师傅 转账').waitFor()
  await tap(page, '取消付款')
  await expect.poll(() => page.getByText('已取消').count()).toBe(3)
  await page.getByRole('button', { name: '付款', exact: true }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a refund that was refused isn’t shown again, wherever the user came from', async () => {
  const page = await newPage()
  const refund = { orderNo: 'CZ1', type: 0, businessCategoryCode: 'VALUE_CARD_CHANGE' }
  const data = { ...refund, actualAmount: 5000, payUserId: 1, payUserName: '王师傅' }
  const answerWith = (url: string, json: object) =>
    page.route(url, (request) => request.fulfill({ json }))
  await answerWith('**/nonpayment/detail', { code: 10000, data })
  await answerWith('**/nonpayment/pay', { code: 2001, message: '退款已撤销' })
  const begin = (route: string) =>
    openProduct({ page, product: 'saas', host: 'prt-android', route })
  const payBack = async () => {
    await page.getByRole('radio', { name: '现金' }).tap()
    await tap(page, '确认付款')
    await told(page, '退款已撤销')
  }

  await begin('/payments/list')
  await page.getByText('CG20270101002').tap()
  await tap(page, '付款')
  await payBack()
  await page.waitForURL(/#\/payments\/list$/)

  for (const route of ['/payments/detail/1/gathering', '/payments/detail/1']) {
    await begin(`${route}?businessCategoryCode=VALUE_CARD_CHANGE`)
    if (!route.endsWith('gathering')) await tap(page, '付款')
    await payBack()
    await page.waitForURL(/#\/$/)
  }
  expect(pageErrors(page)).toEqual([])
})
