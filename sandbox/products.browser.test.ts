import { afterAll, beforeAll, expect, test } from '@rstest/core'
import { type Browser, launchBrowser, openProduct, pageErrors } from './browser'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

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
  const page = await openProduct(browser, options)
  await page.locator('#app *').first().waitFor()
  await page.waitForLoadState('networkidle')
  expect(pageErrors(page)).toEqual([])
  await page.context().close()
})
