import { expect, test } from '@rstest/core'
import { newPage, openProduct, pageErrors } from '@sandbox/browser'

const supplier = (id: number) => ({
  id,
  supplierName: `供应商${id}`,
  supplierStatus: '0',
  source: 0,
})

test('whoever opens a row far down and goes back finds the list as they left it', async () => {
  const page = await newPage()
  await page.route('**/supplier/list?*', (route) => {
    const start = Number(new URL(route.request().url()).searchParams.get('pageNum')) * 20
    const list = Array.from({ length: 20 }, (_, index) => supplier(start + index + 1))
    return route.fulfill({ json: { code: 10000, data: { list, total: 100 } } })
  })
  await openProduct({ page, product: 'saas', host: 'prt-android', route: '/suppliers' })
  const row = page.getByText(/供应商38$/)
  const placeOfRow = async () => Math.round((await row.boundingBox())!.y)
  await page.getByText(/供应商20$/).scrollIntoViewIfNeeded()
  await row.scrollIntoViewIfNeeded()
  // A tap that something stops for a moment scrolls before it tries again.
  const tapped = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const note = ({ target }: Event) => resolve((target as Element).getBoundingClientRect().y)
        addEventListener('click', note, { capture: true, once: true })
      }),
  )
  await row.tap()
  await page.waitForURL(/detail\/38$/)
  await page.goBack()
  await expect.poll(placeOfRow).toBe(Math.round(await tapped))
  expect(pageErrors(page)).toEqual([])
})

test('a list that grows with its page is pulled down at the top of the page, not within it', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/checkInfo' })
  await page.getByText('CK202701010011').tap()
  await page.locator('.grows').getByText('全合成机油').first().waitFor()
  let loads = 0
  page.on('request', (request) => {
    if (!request.url().endsWith('/selectCouDetailPage')) return
    // A long way down brings the next page.
    if (request.postDataJSON().pagination.current === 1) loads++
  })
  const session = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: 180, y }],
    })
  async function drag(from: number, to: number) {
    await touch('touchStart', from)
    for (let step = 1; step <= 5; step++) await touch('touchMove', from + ((to - from) * step) / 5)
    await touch('touchEnd')
  }

  const content = page.locator('.vk-page-content').first()
  await content.evaluate((it) => it.scrollTo(0, 400))
  await expect.poll(() => content.evaluate((it) => it.scrollTop)).toBeGreaterThan(300)
  await drag(500, 600)
  await page.waitForTimeout(300)
  expect(loads).toBe(0)
  await content.evaluate((it) => it.scrollTo(0, 0))
  await drag(500, 700)
  await expect.poll(() => loads).toBe(1)
})

test('of a long list only what is near the screen is drawn; opened rows stay open, all texts can be found', async () => {
  const page = await newPage()
  const sheets = Array.from({ length: 400 }, (_, id) => ({
    id,
    code: `HQ${id}`,
    cargoItems: [{ goodsName: `机油${id}`, goodsCount: 2 }],
  }))
  await page.route('**/cargoRights/list', (route) =>
    route.fulfill({ json: { code: 10000, data: { list: sheets, total: 400 } } }),
  )
  await openProduct({ page, product: 'saas', host: 'prt-android', route: '/cargoSource/list' })
  /** As the browser's own search does it. */
  async function find(text: string) {
    await page.evaluate((wanted) => {
      const { find: search } = window as unknown as { find(...how: unknown[]): void }
      search(wanted, false, false, true)
      getSelection()!.anchorNode!.parentElement!.scrollIntoView({ block: 'center' })
    }, text)
    await page.getByRole('article').filter({ hasText: text }).waitFor()
  }
  await page.getByRole('button', { name: '展开商品' }).nth(1).tap()
  await page.getByText('机油1').waitFor()
  for (const code of ['HQ399', 'HQ200', 'HQ0']) await find(code)
  expect(await page.getByRole('article').count()).toBeLessThan(100)
  expect(await page.getByText('机油1').isVisible()).toBe(true)
  expect(pageErrors(page)).toEqual([])
})
