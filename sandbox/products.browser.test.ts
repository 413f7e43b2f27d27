/*
 * Opens each listed pairing of product and host in a real browser, some from a file or in the
 * container, and expects a page without errors.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors } from './browser'

test.each([
  { product: 'saas', host: 'browser' },
  { product: 'saas', host: 'prt-android' },
  { product: 'saas', host: 'prt-ios', fromFile: true },
  { product: 'prt-united', host: 'dravik-android' },
  { product: 'prt-united', host: 'olvane-ios', container: true },
  { product: 'prt-united', host: 'prt-android', fromFile: true },
  { product: 'prt', host: 'prt-ios' },
  { product: 'prt', host: 'prt-android', fromFile: true },
] as const)('$product opens in $host', async (options) => {
  const page = await openProduct(options)
  await page.locator('#app *').first().waitFor()
  // Errors may still come from requests that start after the first element is drawn.
  await page.waitForLoadState('networkidle')
  expect(pageErrors(page)).toEqual([])
  await page.context().close()
})
