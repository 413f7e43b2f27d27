import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap } from '@sandbox/browser'

const received = 'DB20270101005'

/** Hosts open pages from menus, notices and scanned codes: nothing lies behind them. */
test.each([
  ['a photo’s watermark, without the photo', '/zelvo/takePhotos/addWatermark/7/DATE', '#/'],
  ['a fitment without packages', '/adaptationList', '#/'],
  ['replacements for nothing', '/adaptationChangeList', '#/'],
  [
    'the receipt of what has been received',
    `/transferOrder/receipt?type=1&distributionId=${received}`,
    `#/transferOrder/detail/${received}`,
  ],
])('%s leads on, once', async (_, route, end) => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  await page.waitForURL((url) => url.hash === end)
  await page.waitForLoadState('networkidle')
  expect([new URL(page.url()).hash, pageErrors(page)]).toEqual([end, []])
})

test('back from an order leads past the page on which it was begun, and home', async () => {
  const route = '/order/work/scan'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  await page.getByText('请输入车牌号').waitFor()
  await page.evaluate(() => {
    location.hash = '#/order/work/1/detail'
  })
  await page.getByText('订单不存在').first().waitFor()
  await page.goBack()
  await page.waitForURL(/#\/$/)
  expect(pageErrors(page)).toEqual([])
})

test('an address that no page has says so, with a way on', async () => {
  const route = '/zelvo/reservation/add'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  await tap(page, '返回上一页')
  await page.locator('.home').waitFor()
  expect(pageErrors(page)).toEqual([])
})
