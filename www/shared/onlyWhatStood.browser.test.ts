import { expect, test } from '@rstest/core'
import type { Locator, Page } from 'playwright-core'
import { openProduct } from '@sandbox/browser'

/** From now on time passes only by `page.clock.runFor`: the machine may be as busy as it likes. */
async function stopTime(page: Page) {
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 1000)
}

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
  await stopTime(page)
  await tap()
  await page.getByRole('button', { name: '确定入库' }).waitFor()
  await tap()
  await page.clock.runFor(500)
  await tap()
  expect(booked).toEqual([])
  await page.clock.runFor(250)
  await tap()
  await expect.poll(() => booked).toHaveLength(1)
})

test('who taps back several times gets there', async () => {
  const route = '/InquiryList'
  const page = await openProduct({ product: 'prt-united', host: 'prt-android', route })
  const back = page.getByRole('button', { name: '返回' })
  await back.waitFor()
  for (const next of ['/ShopCart', '/Protocol', '/FreightDetail']) {
    await page.evaluate((hash) => (location.hash = hash), next)
    await page.waitForTimeout(600)
  }
  const tap = await fingerOn(back)
  for (const behind of [/Protocol$/, /ShopCart$/, /InquiryList$/]) {
    const rest = page.waitForTimeout(500)
    await tap()
    await page.waitForURL(behind)
    await rest
  }
})

test('a wheel takes every tap', async () => {
  const route = '/customer/501/car/5101/edit'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  await page.getByText('车身颜色').tap()
  const values = page.locator('.van-picker-column__item')
  const tap = await fingerOn(values.nth(1))
  await stopTime(page)
  for (const place of [1, 2, 3]) {
    await tap()
    await expect.poll(() => values.nth(place).getAttribute('class')).toContain('selected')
    await page.clock.runFor(300)
  }
})
