import { expect, test } from '@rstest/core'
import {
  failRequests,
  holdRequests,
  hostCalls,
  newPage,
  openProduct,
  pageErrors,
} from '@sandbox/browser'

const bundles = ['styles', 'vendor', 'app']
const roads = [{ fromFile: true }, { fromFile: false }]

test.each(roads.flatMap((road) => bundles.map((late) => ({ ...road, late }))))(
  'a product starts when its $late bundle comes last (from a file: $fromFile)',
  async ({ fromFile, late }) => {
    const page = await newPage()
    const bundle = (name: string) => new RegExp(`/saas/static/js/${name}\\.`)
    const release = await holdRequests(page, bundle(late))
    const others = bundles
      .filter((name) => name !== late)
      .map((name) =>
        page.waitForEvent('requestfinished', (request) => bundle(name).test(request.url())),
      )
    await openProduct({ page, product: 'saas', host: 'prt-android', fromFile })
    await Promise.all(others)
    await expect.poll(() => page.locator('#app *').count()).toBe(0)
    release()
    await page.locator('#app *').first().waitFor()
    expect(pageErrors(page)).toEqual([])
    await page.context().close()
  },
)

test.each(['js/app', 'js/vendor', 'css/styles'])(
  'a phone that has kept the manifest, but not its %s, starts with the new release',
  async (missing) => {
    const page = await newPage()
    let loads = 0
    page.on('domcontentloaded', () => loads++)
    let isKept = true
    await page.route(/\/saas\/manifest-json/, async (route) => {
      // Whoever asks past the phone's cache renews it.
      if (route.request().resourceType() === 'fetch') isKept = false
      const response = await route.fetch()
      const manifest = await response.text()
      const old = manifest.replace(new RegExp(`(/${missing})\\.\\w+`), '$1.01d01d01')
      await route.fulfill({ response, body: isKept ? old : manifest })
    })
    await openProduct({ page, product: 'saas', host: 'prt-android' })
    await expect.poll(() => loads).toBe(2)
    await page.getByText('待派工').last().waitFor()
    expect(loads).toBe(2)
    await page.context().close()
  },
)

test.each(roads)(
  'a product starts without monitor and analytics (from a file: $fromFile)',
  async ({ fromFile }) => {
    const page = await newPage()
    await failRequests(page, /\/sandbox\/(monitor|analytics)\.js/)
    await openProduct({ page, product: 'saas', host: 'prt-ios', fromFile })
    await page.locator('#app *').first().waitFor()
    expect(pageErrors(page)).toEqual([])
    await page.context().close()
  },
)

test.each([
  { host: 'prt-android', fromFile: true, calls: ['load', 'onH5Load'] },
  { host: 'olvane-ios', fromFile: true, calls: ['load', 'onH5Load'] },
  { host: 'prt-ios', fromFile: false, calls: ['getIntentData', 'load'] },
  { host: 'dravik-android', fromFile: false, calls: ['getIntentData', 'load'] },
] as const)(
  'the shell asks $host for the product, or waits to be told (from a file: $fromFile)',
  async ({ host, fromFile, calls }) => {
    const page = await newPage()
    await page.addInitScript(() => {
      addEventListener('load', () => window.hostCalls.push({ method: 'load', params: null }))
    })
    await openProduct({ page, product: 'prt-united', host, fromFile })
    await page.locator('#app *').first().waitFor()
    await page.waitForLoadState('load')
    const methods = await page.evaluate(() => window.hostCalls.map(({ method }) => method))
    expect(methods.filter((method) => /^(load|onH5Load|getIntentData)$/.test(method))).toEqual(
      calls,
    )
    await page.context().close()
  },
)

test('a product that the host asks for later takes the place of the one before', async () => {
  const page = await openProduct({
    product: 'prt-united',
    host: 'prt-android',
    fromFile: true,
    route: '/InquiryList',
  })
  await page.getByText('采购需求单列表').waitFor()
  const askFor = (ext: { url: string; ovRouter?: string }) =>
    page.evaluate((asked) => {
      const message = { step: 'biz', data: { intent: { ext: asked } } }
      window.ovSdk.processPrehot({ data: JSON.stringify(message) })
    }, ext)

  await askFor({ url: 'saas' })
  await page.getByText('工作台').first().waitFor()
  // A mall's colours and measures would make the store app red, and twice as big.
  await expect.poll(() => page.evaluate(() => document.documentElement.style.cssText)).toBe('')

  await askFor({ url: 'prt', ovRouter: 'chooseShop' })
  await page.getByText('选择门店').waitFor()
  await page.goBack()
  await expect.poll(() => hostCalls(page, 'closeWebView')).toHaveLength(1)
  expect(pageErrors(page)).toEqual([])
  await page.context().close()
})
