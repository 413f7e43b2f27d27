/*
 * Follows service codes and parcels from the scan or the typed code to the redeemed order.
 * Requests are held, failed or robbed of their answer by the sandbox's helpers, to show what the
 * pages do when an answer comes late or not at all. A held request has to be set up before the tap
 * that sends it, and is let go only after the page has moved on.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import {
  answerHostCalls,
  failRequests,
  holdRequests,
  loseAnswers,
  openProduct,
  pageErrors,
  tap,
  told,
} from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

async function scan(page: Page, code: string) {
  // The host's answer must be in place before the tap, which asks for it at once.
  await answerHostCalls(page, { scanCode: { success: true, data: code } })
  await tap(page, '扫码')
}

async function type(page: Page, code: string) {
  await page.getByPlaceholder('FW开头的码需要输入FW').fill(code)
  await tap(page, '提交')
}

test('a shop scans what comes to its counter: a parcel, then a code that needs photos', async () => {
  const page = await open('/')
  for (const step of ['下一步', '下一步', '开始使用']) await tap(page, step)

  await scan(page, 'SF1402789014K7Q')
  await tap(page, '扫码收货')
  await told(page, '物流签收成功')
  // The sheet has to be gone before the next scan, which opens it again.
  await page.getByText('选择平台验码类型').waitFor({ state: 'hidden' })

  await scan(page, 'FW8007')
  await tap(page, '验码核销')
  await page.getByText('短视频团购').tap()
  await page.getByText('可使用').waitFor()
  expect(await page.getByText('短视频团购').count()).toBe(1)
  await tap(page, '确认使用')
  await page.getByText('核销成功，订单已安装').waitFor()
  await tap(page, '确认')
  await page.getByText('ZL20270188007').waitFor()

  // The order has taken the place of the redeemed code.
  await page.goBack()
  // Going back skips the confirmation and lands on the choice of a channel, so the redeemed code
  // can't be confirmed again from there.
  await page.getByText('请核对后选择正确渠道').waitFor()
  await page.goBack()
  await tap(page, '验码记录')
  await page.getByRole('tab', { name: '需拍照' }).tap()
  await page.getByText('ZL20270188007').tap()
  await page.getByText('139****1234').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a parcel that is signed for late leaves the sheet to the next one', async () => {
  const page = await open('/')
  for (const step of ['下一步', '下一步', '开始使用']) await tap(page, step)
  const sign = /sign-order-by-delivery-code/
  const sheet = page.locator('.vk-popup', { hasText: '选择平台验码类型' })

  const release = await holdRequests(page, sign)
  await scan(page, 'SF1402789014K7Q')
  await tap(page, '扫码收货')
  // The sheet is closed while the first parcel's request is still held, and the second scan opens
  // it for another parcel.
  await tap(sheet, '取消')
  await sheet.waitFor({ state: 'hidden' })
  await scan(page, 'SF1402789029M2X')
  await sheet.waitFor()
  release()
  // The late answer names its parcel, since the sheet shows another one by now, and it must not
  // close that sheet. The second parcel's own message comes without a number.
  await told(page, 'SF1402789014K7Q：物流签收成功')
  await tap(page, '扫码收货')
  await told(page, '物流签收成功')
  await sheet.waitFor({ state: 'hidden' })
  expect(pageErrors(page)).toEqual([])
})

test('a code without a channel is looked for in all; whoever closes the sheet is led nowhere', async () => {
  const page = await open('/zelvo/verification/list')
  await tap(page, '新增')
  const release = await holdRequests(page, /find-serviceCode-source/)
  await type(page, 'FW8008')
  await tap(page, '取消')
  // Waiting starts before the release; otherwise the answer could slip by unseen.
  const isAnswered = page.waitForResponse(/find-serviceCode-source/)
  release()
  await isAnswered

  // When the lookup of channels fails, the user can still go on and pick from all of them.
  await failRequests(page, /find-serviceCode-source/, 500)
  await tap(page, '新增')
  await type(page, 'FW8001')
  await tap(page, '确认')
  await page.getByText('保险公司保养礼包').tap()
  await tap(page, '确认使用')
  await told(page, '服务码已过期，无法核销')
  // A refusal is an answer as well, so the button must not stay locked after it.
  expect(await page.getByRole('button', { name: '确认使用' }).isEnabled()).toBe(true)
})

test('a code whose redemption got no answer is sent again only while it is worth as much', async () => {
  const page = await open('/zelvo/verification/confirm?serviceCode=FW8008&channelType=1')
  const verify = /verify-service-code-for-app/
  await failRequests(page, verify)
  await tap(page, '确认使用')
  await page.getByText('当前网络不好，请尝试重新核销').waitFor()

  // This time the answer alone is lost.
  await page.unroute(verify)
  // The server redeems the code now, but the page can't know it, so it warns and points to the
  // records, where the order then proves it.
  await loseAnswers(page, verify)
  await tap(page, '再次尝试')
  await page.getByText('该服务码可能已核销').waitFor()
  await tap(page, '验码记录')
  await page.getByText('ZL20270188008').waitFor()
})
