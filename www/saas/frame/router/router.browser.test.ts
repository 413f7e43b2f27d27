import { gzipSync } from 'node:zlib'
import { afterAll, beforeAll, expect, test } from '@rstest/core'
import type { Page, Response } from 'playwright-core'
import {
  type Browser,
  holdRequests,
  launchBrowser,
  newPage,
  openProduct,
  pageErrors,
} from '@sandbox/browser'
import type { PageLocation } from './pageLocation'
import type { StoreRouter } from './navigation'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

/** Opens a page as any page of the app does. */
const push = (page: Page, to: PageLocation) =>
  page.evaluate((location) => {
    const { __vue_app__: app } = document.querySelector('#app') as unknown as {
      __vue_app__: { config: { globalProperties: { $router: StoreRouter } } }
    }
    return app.config.globalProperties.$router.push(location)
  }, to)

test('pages open by path, by name and by the back button, also from files', async () => {
  for (const fromFile of [false, true]) {
    const page = await openProduct(browser, {
      product: 'saas',
      host: 'prt-android',
      route: '/order/work/scan',
      fromFile,
    })
    const opened = (title: string, address: string) =>
      page.waitForFunction(
        ([name, hash]) => document.title === name && location.hash === hash,
        [title, address],
      )
    await page.locator('#app *').first().waitFor()
    await opened('门店管理', '#/order/work/scan')
    const { pathname } = new URL(page.url())
    await push(page, { name: 'cardServiceGoods', params: { cardId: 7 } })
    await opened('选择项目', '#/select/card/service/7')
    await page.evaluate(() => history.back())
    await opened('门店管理', '#/order/work/scan')
    expect(new URL(page.url()).pathname).toBe(pathname)
    expect(pageErrors(page)).toEqual([])
    await page.context().close()
  }
})

test('the frame leaves room for the home page in the first load of 150 KB', async () => {
  const page = await newPage(browser)
  const loaded: Response[] = []
  page.on('response', (response) => {
    const { pathname } = new URL(response.url())
    if (/^\/(public|saas)\/.*\.(js|css)$/.test(pathname)) loaded.push(response)
  })
  await holdRequests(page, '**/sandbox/store/**')
  await openProduct(page, { product: 'saas', host: 'prt-android', route: '/no-such-page' })
  await page.waitForFunction(() => document.title === '门店管理')
  const bodies = await Promise.all(loaded.map((response) => response.body()))
  const size = bodies
    // The icon font follows the first page.
    .filter((body) => !body.includes('@font-face'))
    .reduce((sum, body) => sum + gzipSync(body).length, 0)
  expect(size / 1024).toBeLessThan(120)
})
