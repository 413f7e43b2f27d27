import { expect, test } from '@rstest/core'
import type { Locator } from 'playwright-core'
import { openProduct } from '@sandbox/browser'

/** Gives a function that taps there at once, whatever has come to that place. */
async function fingerOn(target: Locator) {
  await target.tap({ trial: true })
  const { x, y, width, height } = (await target.boundingBox())!
  return () => target.page().touchscreen.tap(x + width / 2, y + height / 2)
}

test('on a page that has just opened a tap counts once it could be seen', async () => {
  const route = '/purchase/purchaseDetail/detail/7001'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  const booked: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/inInventory')) booked.push(request.url())
  })
  const tap = await fingerOn(page.getByRole('button', { name: '入库', exact: true }))
  // From now on time passes only by `runFor`, however busy the machine is.
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 1000)
  await tap()
  await page.getByRole('button', { name: '确定入库' }).waitFor()
  await tap()
  await page.clock.runFor(500)
  await tap()
  await page.waitForTimeout(300)
  expect(booked).toEqual([])
  await page.clock.runFor(250)
  await tap()
  await expect.poll(() => booked).toHaveLength(1)
})

test('who taps back several times gets there', async () => {
  const route = '/InquiryList'
  const page = await openProduct({ product: 'prt-united', host: 'prt-android', route })
  const back = page.getByRole('button', { name: '返回', exact: true })
  await back.waitFor()
  for (const next of ['/ShopCart', '/Protocol', '/FreightDetail']) {
    await page.evaluate((hash) => (location.hash = hash), next)
    await page.waitForTimeout(600)
  }
  for (const behind of [/Protocol$/, /ShopCart$/, /InquiryList$/]) {
    // As soon as the page has slid in.
    const tap = await fingerOn(back)
    await tap()
    await page.waitForURL(behind)
    await page.waitForTimeout(450)
  }
})

test('a wheel takes every tap', async () => {
  const route = '/customer/501/car/5101/edit'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  await page.getByText('车身颜色').tap()
  const values = page.locator('.van-picker-column__item')
  for (const place of [1, 2, 3]) {
    // As soon as the wheel rests.
    const tap = await fingerOn(values.nth(place))
    await tap()
    await expect.poll(() => values.nth(place).getAttribute('class')).toContain('selected')
  }
})
