/*
 * Drives the report pages in a browser, from the tap to the request and the text that appears.
 * Each test opens a route of its own, polls until the page has caught up, and ends by checking
 * that the page has raised no errors.
 */
import { expect, test } from '@rstest/core'
import { failRequests, openProduct, pageErrors, tap } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('the income of a period: figures, course and all orders, for the shop and the platform', async () => {
  const page = await open('/report')
  const asked: string[] = []
  // Counts only what is sent from here on; a request without a body adds an empty string, so that
  // `includes` works on every entry.
  page.on('request', (request) => asked.push(request.postData() ?? ''))
  await page.getByText('近一周门店订单结算收入趋势').waitFor()
  // Where nothing is left to reset, it brings the figures up to date.
  const renewed = () => asked.filter((body) => body.includes('"yesterday"')).length
  // Total, trend and list each send the period once, and the reset sends them again: 3, then 6.
  // This has to be checked before scrolling, because further pages of the list carry the period
  // too.
  await expect.poll(renewed).toBe(3)
  await tap(page, '重置')
  await expect.poll(renewed).toBe(6)
  // The orders come page by page.
  await page.getByText('WB202701011000').waitFor()
  // The numbers from 1000 to 1019 are twenty orders; with the last of them in view, 1020 has to
  // follow.
  await page.getByText('WB202701011019').scrollIntoViewIfNeeded()
  await page.getByText('WB202701011020').waitFor()

  await page.getByRole('tab', { name: '年度', exact: true }).tap()
  await page.getByText('本年度门店订单结算收入趋势').waitFor()
  await expect.poll(() => asked.filter((body) => body.includes('"annual"')).length).toBe(3)

  await page.getByRole('tab', { name: 'Zelvo结算' }).tap()
  // The other settlement starts with the day again, although the year was chosen before.
  await page.getByText('近一周Zelvo服务结算收入趋势').waitFor()
  expect(
    await page.getByRole('tab', { name: '日', exact: true }).getAttribute('aria-selected'),
  ).toBe('true')
  expect(pageErrors(page)).toEqual([])
})

test('the payables keep sort and search for the next visit, the receivables begin afresh', async () => {
  const page = await open('/report/accounts')
  const first = page.locator('tbody tr').first()
  // A locator is resolved at each use, so this one finds the search box of whichever tab is open.
  const search = page.getByRole('searchbox')
  await search.fill('9107')
  await expect.poll(() => first.textContent()).toContain('9107')

  await page.getByRole('tab', { name: '应付账款' }).tap()
  await page.getByPlaceholder('搜索待付单号').fill('9110')
  await expect.poll(() => first.textContent()).toContain('9110')

  await page.getByRole('tab', { name: '应收账款' }).tap()
  await expect.poll(() => first.textContent()).toContain('DS202701019100')
  await expect.poll(() => search.inputValue()).toBe('')

  await page.getByRole('tab', { name: '应付账款' }).tap()
  await expect.poll(() => first.textContent()).toContain('9110')
  // Term and rows are polled together, since the kept term must also still narrow the list to its
  // one match.
  await expect
    .poll(async () => [await search.inputValue(), await page.locator('tbody tr').count()])
    .toEqual(['9110', 1])
  await tap(page, '重置')
  await expect.poll(() => first.textContent()).toContain('DF202701019100')
  // The first reset has cleared the search, so this one changes nothing and must still ask again.
  // Waiting starts before the tap, or the request could be missed.
  const renewed = page.waitForRequest('**/unpayPageForReport')
  await tap(page, '重置')
  await renewed
  expect(pageErrors(page)).toEqual([])
})

test('the stock is counted in the warehouses of the shop', async () => {
  const page = await open('/report/stocks')
  await page.getByText('按库存金额排序').tap()
  await page.getByText('按库存数量排序').tap()
  await expect.poll(() => page.locator('tbody tr').first().textContent()).toContain('气门嘴')
  expect(pageErrors(page)).toEqual([])
})

test('a report that fails shows no figures of another period, and can be asked for again', async () => {
  const page = await open('/report/profit')
  const figures = page.locator('.key-figures').first()
  await expect.poll(() => figures.textContent()).toContain('38.00%')
  const address = '**/getRevenueSaasGrossMarginTotal'
  // Fails only after the first figures are shown, so that there are old ones which the change of
  // period has to remove.
  await failRequests(page, address, 500)
  await page.getByRole('tab', { name: '周', exact: true }).tap()
  await page.getByText('重新加载').waitFor()
  await expect.poll(() => figures.count()).toBe(0)
  // Without this the second attempt would fail like the first.
  await page.unroute(address)
  await tap(page, '重新加载')
  await expect.poll(() => figures.textContent()).toContain('38.00%')
  expect(pageErrors(page)).toEqual([])
})
