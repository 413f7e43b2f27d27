import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap } from '@sandbox/browser'

test('pages that need what another one hands over say so, and lead on', async () => {
  const route = '/zelvo/verification/channel'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  const hint = page.getByText('请从列表中打开此页面')
  await hint.waitFor()
  await tap(page, '返回上一页')
  await page.waitForURL(/#\/$/)

  for (const other of [
    '/zelvo/verification/confirm',
    '/zelvo/construction/shooting',
    '/zelvo/construction/album',
    '/zelvo/reservation/select/car',
    '/zelvo/getCash/detail',
    '/zelvo/getCash/order/list',
    '/zelvo/order/searchResult',
    '/store/changeImg',
  ]) {
    await page.evaluate((hash) => (location.hash = hash), other)
    await page.waitForURL((url) => url.hash === `#${other}`)
    await expect.poll(() => hint.count(), { message: other }).toBe(1)
    expect(await page.getByRole('button').allTextContents()).toEqual(['返回上一页'])
  }
  expect(pageErrors(page)).toEqual([])
})
