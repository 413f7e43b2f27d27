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
  const place = await placeOfRow()
  await row.tap()
  await page.waitForURL(/detail\/38$/)
  await page.goBack()
  await expect.poll(placeOfRow).toBe(place)
  expect(pageErrors(page)).toEqual([])
})
