/*
 * Opens pages that need data from a list without giving them any, and checks that they show the
 * hint, that the way back closes the host's page and that no page error occurs.
 */
import { expect, test } from '@rstest/core'
import { hostCalls, openProduct, pageErrors, tap } from '@sandbox/browser'

const pages = [
  '/PayOutAddress',
  '/PayOutDelivery',
  '/PayOutDetail',
  '/PayOutApply',
  '/ReplaceApply',
  '/ApplyReason',
  '/ApplyAfterSales',
  '/MoreImgUpload',
  '/ComplaintCreate',
  '/ComplaintDetail',
  '/CompensationDetail',
  '/Settlement',
  '/SettlementOld',
  '/FreightDetail',
  '/activity-detail',
  '/activity-apply-detail',
  '/activity-order-list',
  '/activity-order-detail',
  '/apply-result',
]

test('a page that is told nothing says from where to open it, and leads back', async () => {
  const page = await openProduct({ product: 'prt-united', host: 'dravik-ios', route: pages[0] })
  const hint = page.getByText('请从列表中打开此页面')
  await hint.waitFor()
  await tap(page, '返回上一页')
  await expect.poll(() => hostCalls(page, 'closePage')).toHaveLength(1)
  for (const path of pages.slice(1)) {
    // The next one has to say it itself.
    await hint.evaluate((told) => (told.textContent = ''))
    // Only the hash changes, so the document stays; with the old text emptied, the hint can't be a
    // leftover.
    await page.evaluate((to) => (location.hash = to), path)
    await hint.waitFor()
  }
  expect(pageErrors(page)).toEqual([])
})
