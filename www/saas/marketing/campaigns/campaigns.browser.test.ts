/*
 * Plays the campaign form through in a browser, with requests failed, held or answered by the test
 * where timing or content matters. Both tests fill in recipients through `chooseGroup`, and the
 * first one the hour too. The first test follows a message whose sending fails, the second a
 * change of the kind of marketing and the page behind the message's link. Both end by checking
 * that the page threw no errors.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import {
  failRequests,
  holdRequests,
  hostCalls,
  openProduct,
  pageErrors,
  tap,
  tapOn,
  told,
} from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

/**
 * Waiting for the count makes sure that the choice has arrived in the form before a test goes on.
 */
async function chooseGroup(page: Page) {
  await tap(page, /发送对象/)
  await tapOn(page.getByText('老客户', { exact: true }))
  await tap(page, '计算人数')
  await tap(page, '确认提交')
  await page.getByText('86人').waitFor()
}

async function chooseHour(page: Page) {
  await tap(page, /发送时间/)
  await tap(page, '确认')
}

test('customers are told of a coupon, and of nothing twice', async () => {
  const page = await open('/coupon')
  await page.getByRole('button', { name: '营销发券' }).first().tap()
  await page.getByText('洗车立减').waitFor()
  await page.getByText('剩余可发送短信 326 条').waitFor()
  await chooseGroup(page)
  await chooseHour(page)

  // A failed request doesn't tell whether the message was stored. So the next tap on the button
  // sends nothing at once but asks to look at the list first.
  const url = '**/addMarketingCustomer'
  await failRequests(page, url)
  await tap(page, '确认创建')
  await told(page, '可能已经保存')
  await page.unroute(url)
  await page.getByText('可能已经保存').tap()
  await tap(page, '确认创建')
  await tap(page, '去查看')
  // It isn't there. Who begins again has seen that.
  await tap(page, '创建定向营销')
  await chooseGroup(page)
  await chooseHour(page)
  // Holds the preview back until `showMessage()` is called, so that the form can be examined while
  // its message is still loading.
  const showMessage = await holdRequests(page, '**/getSmsPreview')
  await tap(page, /优惠券 点击/)
  await page.getByText('洗车立减').tap()
  await tap(page, '确定')
  await page.getByRole('button', { name: '优惠券 洗车立减' }).waitFor()
  const send = page.getByRole('button', { name: '确认创建' })
  // A trial tap only waits until the button could be tapped. That it gives up after a second shows
  // that nothing can be sent before the message is there.
  await expect(send.tap({ trial: true, timeout: 1000 })).rejects.toThrow()
  showMessage()
  await page.getByText('剩余可发送短信').waitFor()
  await tap(page, '确认创建')
  // The doubt outlives the first form: the new one still asks, and sends only after both answers.
  await tap(page, '已查看')
  await tap(page, '再次提交')
  await told(page, '创建成功')
  await page.getByText('86人').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('another way of marketing keeps the recipients, and shows its own message', async () => {
  const page = await open('/addTargetMarket/seckill/6301')
  await page.getByText('全合成机油小保养套餐').waitFor()
  await chooseGroup(page)
  let markup = ''
  // The handler reads `markup` at each request, so a later assignment changes the next answer
  // without a new route.
  await page.route('**/getSmsPreview', (route) =>
    route.fulfill({ json: { code: 10000, data: markup } }),
  )
  await tap(page, '抽奖活动')
  // The count stands beside a loaded message, so its absence shows that the flash sale's message
  // went with its kind.
  expect(await page.getByText('剩余可发送短信').count()).toBe(0)
  await tap(page, /活动 点击/)
  await page.getByText('大转盘').first().tap()
  await tap(page, '确定')
  // Nothing goes out that nobody could read.
  await page.getByText('加载出错了').waitFor()
  // If the image's handler ran, its error would turn up in `pageErrors` below. The link's text and
  // its target name different hosts, and only the host in the text is routed.
  markup = '<img src=x onerror="throw 1">新年好<br><a href="https://x.test">s.example/1</a>'
  await tap(page, '重新加载')
  await page.getByText('新年好').waitFor()
  expect(await page.getByText('86人').count()).toBe(1)

  // Customers' pages have a button that calls the shop.
  const call = '<script>parent.postMessage({ phone: "02158900000" }, "*")</script>'
  await page.route('https://s.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: call }),
  )
  await page.getByText('s.example/1').tap()
  // The number passes from the framed page to the host by a posted message, so the call comes some
  // time after the tap.
  await expect.poll(() => hostCalls(page, 'callPhone')).toEqual([{ phone: ['02158900000'] }])
  await page.goBack()
  await page.getByText('86人').waitFor()
  expect(pageErrors(page)).toEqual([])
})
