import { expect, test } from '@rstest/core'
import type { Locator, Page } from 'playwright-core'
import { loseAnswers, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

async function receive(page: Page, button: string, within: Page | Locator = page) {
  await tap(within, button)
  await tap(page, '确认')
}

test('a shop receives its orders from the list and from their page', async () => {
  const page = await open('/spread/list')
  const row = (number: string) => page.getByRole('article').filter({ hasText: number })
  await row('PH20270101002').waitFor()

  await page.getByRole('searchbox').fill('PH20270101001， PH20270101003,')
  await tap(page, '搜索')
  await expect.poll(() => page.getByRole('article').count()).toBe(2)

  // The backend says that it has recorded nothing.
  const confirm = '**/distribution/confirm*'
  await page.route(confirm, (route) => route.fulfill({ json: { code: 10000, data: false } }))
  await tap(row('PH20270101001'), '收货')
  await tap(page, '取消')
  await receive(page, '收货', row('PH20270101001'))
  await told(page, '收货失败')
  await page.unroute(confirm)
  await receive(page, '收货', row('PH20270101001'))
  await told(page, '收货成功')
  await expect.poll(() => page.getByRole('article').count()).toBe(1)

  await row('PH20270101003').tap()
  await receive(page, '收货入库')
  await page.getByText('暂时没有记录').waitFor()
  await page.getByRole('tab', { name: '已收货' }).tap()
  await row('PH20270101003').tap()
  await page.getByText('铺货单号').waitFor()
  expect(await page.getByRole('button', { name: '收货入库' }).count()).toBe(0)
  expect(pageErrors(page)).toEqual([])
})

test('an order whose receipt got no answer is loaded again first', async () => {
  const page = await open('/spread/detail/PH20270101002')
  await page.getByText('部分收货').waitFor()
  await loseAnswers(page, '**/distribution/confirm*')
  await receive(page, '收货入库')
  await page.getByText('已收货').waitFor()
  expect(await page.getByRole('button', { name: '收货入库' }).count()).toBe(0)
})

test('stock and movements of the placed goods', async () => {
  const page = await open('/spread/inventory')
  await page.getByRole('searchbox').fill('轮胎')
  await tap(page, '搜索')
  await expect.poll(() => page.getByRole('article').count()).toBe(1)

  const flow = await open('/spread/flow')
  await flow.getByText('+6').first().waitFor()
  await flow.getByText('全部').tap()
  await flow.getByRole('menuitem', { name: '出库' }).tap()
  await expect.poll(() => flow.getByText('+6').count()).toBe(0)
  await flow.getByText('-2', { exact: true }).waitFor()
})
