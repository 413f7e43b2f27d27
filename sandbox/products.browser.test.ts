import { afterAll, beforeAll, expect, test } from '@rstest/core'
import { type Browser, launchBrowser, openProduct } from './browser'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

test('every product opens in the sandbox', async () => {
  for (const product of ['saas', 'prt-united', 'prt'] as const) {
    const page = await openProduct(browser, { product, host: 'prt-android' })
    await page.getByText(product).waitFor()
    await page.screenshot({ path: `/tmp/${product}.png` })
    expect(await page.evaluate(() => window.__PUBLIC_VERSION__)).toBe('1.5.25')
  }
})
