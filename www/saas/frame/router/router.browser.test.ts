import { gzipSync } from 'node:zlib'
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import {
  failRequests,
  newPage,
  openProduct,
  packageFile,
  pageErrors,
  tap,
  told,
} from '@sandbox/browser'
import type { StoreRouter } from './navigation'
import type { PageLocation } from './pageLocation'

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
    const page = await openProduct({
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
    await opened('维保开单', '#/order/work/scan')
    const { pathname } = new URL(page.url())
    await push(page, { name: 'cardServiceGoods', params: { cardId: 7 } })
    await opened('选择项目', '#/select/card/service/7')
    await page.evaluate(() => history.back())
    await opened('维保开单', '#/order/work/scan')
    expect(new URL(page.url()).pathname).toBe(pathname)
    expect(pageErrors(page)).toEqual([])
    await page.context().close()
  }
})

test('135 KB of script and style are enough for the home page to show', async () => {
  const page = await newPage()
  await page.addInitScript(() => {
    const observer = new MutationObserver(() => {
      if (!document.querySelector('.home')) return
      observer.disconnect()
      Object.assign(window, { loaded: performance.getEntriesByType('resource') })
    })
    observer.observe(document, { childList: true, subtree: true })
  })
  await openProduct({ page, product: 'saas', host: 'prt-android' })
  const loaded = await page.waitForFunction(() =>
    (window as { loaded?: PerformanceEntry[] }).loaded?.map(({ name }) => name),
  )
  const files = (await loaded.jsonValue())!.filter((url) =>
    /\/(public|saas)\/.*\.(js|css)$/.test(url),
  )
  const sizes = files.map(async (url) => gzipSync(await packageFile(url)).length)
  const size = (await Promise.all(sizes)).reduce((sum, one) => sum + one)
  expect(size / 1024).toBeLessThan(135)
})

test('without its bundle the first page comes later, and another one is told of', async () => {
  const page = await newPage()
  const bundles = '**/static/js/async/*.js'
  await page.route(bundles, (route) => route.abort(), { times: 1 })
  await openProduct({ page, product: 'saas', host: 'prt-android', route: '/settings' })
  await page.getByText('退出登录').waitFor()
  await failRequests(page, bundles)
  await push(page, { name: 'suppliersList' })
  await told(page, '页面加载失败')
  await expect.poll(() => page.getByText('退出登录').isVisible()).toBe(true)
  expect(pageErrors(page)).toEqual([])
})

test('a tap on the home page brings the tables of all others, now or when it is tried again', async () => {
  const page = await newPage()
  const bundles = '**/static/js/async/*.js'
  await failRequests(page, bundles)
  await openProduct({ page, product: 'saas', host: 'prt-android' })
  await tap(page, '接车')
  await told(page, '页面加载失败')
  await page.unroute(bundles)
  await tap(page, '接车')
  await page.waitForFunction(() => location.hash === '#/welcome')
  await page.evaluate(() => history.back())
  await page.locator('.home').waitFor()
})

test('after a release the app is loaded again, at the page that was wanted', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android' })
  await page.locator('.home').waitFor()
  const gone = /async\/stock\..*\.js/
  await page.route(gone, (route) => route.fulfill({ status: 404 }))
  const newManifest = 'var _manifest_ = { "app.js": "../saas/static/js/app.new.js" }'
  await page.route(/manifest-json/, (route) => route.fulfill({ body: newManifest }), { times: 1 })
  const reloaded = page.waitForEvent('domcontentloaded')
  await push(page, { name: 'suppliersList' })
  await reloaded
  await page.unroute(gone)
  await page.getByPlaceholder('供应商简称/企业名称').waitFor()
  await page.goBack()
  await page.locator('.home').waitFor()
})

test('back closes a picker, and keeps what has been typed', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android' })
  await page.locator('.home').waitFor()
  await push(page, { name: 'suppliersAdd' })
  const name = page.getByPlaceholder('供应商简称', { exact: true })
  await name.fill('新成刹车片')
  await page.getByText('结算方式').tap()
  const picker = page.locator('.van-picker')
  await picker.waitFor()
  // Nothing waits for a navigation that doesn't happen.
  await page.evaluate(() => history.back())
  await picker.waitFor({ state: 'hidden' })
  await expect.poll(() => name.inputValue()).toBe('新成刹车片')
  await tap(page, '取消')
  await tap(page, '确认')
  await page.locator('.home').waitFor()

  // Two quick ones close it and leave.
  await push(page, { name: 'suppliersAdd' })
  await page.getByText('结算方式').tap()
  await picker.waitFor()
  await page.evaluate(() => {
    history.back()
    history.back()
  })
  await page.locator('.home').waitFor()
})

test('the way on is free though a frame had pages of its own', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/suppliers/add' })
  await page.getByText('结算方式').tap()
  await page.locator('.van-picker').waitFor()
  await page.evaluate(async () => {
    const frame = document.createElement('iframe')
    frame.src = '/'
    document.body.append(frame)
    await new Promise((resolve) => (frame.onload = resolve))
    frame.contentWindow!.history.pushState(null, '')
    frame.remove()
  })
  await tap(page.locator('.van-picker'), '取消')
  await push(page, { name: 'settings' })
  await page.getByText('退出登录').waitFor()
  await page.evaluate(() => history.back())
  await page.getByText('供应商简称').waitFor()
})
