/*
 * Drives the card pages in a phone browser through Playwright: picking card items for a work
 * order, and writing items off a card directly. Rows are found by the checkbox role and their
 * text, since each item is picked by tapping its row. Each test ends by expecting no page errors.
 * The write-off tests step in between page and backend, to delay an answer or to lose it.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { holdRequests, openProduct, pageErrors, tap } from '@sandbox/browser'

const open = (route: string, page?: Page) =>
  openProduct({ page, product: 'saas', host: 'prt-android', route })
const row = (page: Page, name: string) => page.getByRole('checkbox').filter({ hasText: name })
const tab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).tap()

test('cards pay for lines of an order, and get back what it no longer needs', async () => {
  const page = await open('/order/work/711/edit')
  const openCards = () => page.getByText('会员次卡').tap()
  const cardLines = page.getByText('次卡抵扣')

  await openCards()
  await row(page, '标准洗车').tap()
  // The last button of the row's stepper adds one, so two washes and one 玻璃水 make the three card
  // lines expected below.
  await row(page, '标准洗车').getByRole('button').last().tap()
  await tab(page, /商品/)
  await row(page, '玻璃水').tap()
  await tap(page, '确认使用')
  await expect.poll(() => cardLines.count()).toBe(3)
  await tap(page, '确认开单')
  // Nothing lies behind a form that the host has opened.
  await page.waitForURL(/\/711\/detail$/)

  await open('/order/work/711/edit', page)
  await expect.poll(() => cardLines.count()).toBe(3)
  await openCards()
  // The two saved uses are added to what the cards have left and then subtracted again as picked,
  // so the row shows 3 rather than 5.
  await row(page, '标准洗车').getByText('剩余次数：3').waitFor()
  await row(page, '标准洗车').getByRole('button').first().tap()
  await tab(page, /商品/)
  // Tapping a picked row again drops it. With the wash stepped down from 2 to 1, one card line
  // remains.
  await row(page, '玻璃水').tap()
  await tap(page, '确认使用')
  await expect.poll(() => cardLines.count()).toBe(1)
  expect(pageErrors(page)).toEqual([])
})

test('a card is written off once, however often the button is tapped', async () => {
  const page = await open('/select/card/cardCancel/89002/service/9002')
  await row(page, '标准洗车').tap()
  await tab(page, /商品/)
  await row(page, '全合成机油').tap()
  await row(page, '全合成机油').getByRole('button').last().tap()

  let requests = 0
  page.on('request', (request) => {
    if (request.url().endsWith('/directappliedcard')) requests++
  })
  const release = await holdRequests(page, '**/directappliedcard')
  await tap(page, '核销')
  await page.waitForTimeout(1100)
  // Playwright's force skips its checks that the button can be tapped, so the second tap goes out
  // while the first request is still held.
  await page.getByRole('button', { name: '核销' }).tap({ force: true })
  release()

  await page.getByText('核销成功').waitFor()
  const cells = (name: string) => page.getByRole('row').filter({ hasText: name }).allInnerTexts()
  await expect
    .poll(async () => (await cells('标准洗车')).join().split(/\s+/))
    .toEqual(['标准洗车', '1', '1', '1'])
  expect(requests).toBe(1)
  await tap(page, '查看工单详情')
  await page.getByText('服务项目明细').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a write-off whose answer was lost shows what is left, and asks before the next', async () => {
  const page = await open('/select/card/cardCancel/89002/service/9002')
  await row(page, '标准洗车').getByText('次卡可用：2').waitFor()
  await row(page, '标准洗车').tap()
  // The request does reach the backend and is carried out there; the page gets a 504 in place of
  // the answer. That is why the count falls from 2 to 1 although the page saw a failure.
  await page.route('**/directappliedcard', async (route) => {
    await route.fetch()
    await route.fulfill({ status: 504 })
  })
  await tap(page, '核销')
  await row(page, '标准洗车').getByText('次卡可用：1').waitFor()
  await page.locator('.van-toast').tap()
  await tap(page, '核销')
  await page.getByText('仍要再次提交吗？').waitFor()
  expect(await page.getByRole('checkbox', { checked: true }).count()).toBe(1)
  expect(pageErrors(page)).toEqual([])
})
