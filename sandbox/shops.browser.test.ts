/*
 * Checks that pages opened separately keep separate backend data. Four tabs of the same product
 * and host are opened, two of them from files, and two tabs then save a supplier.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { openProduct } from './browser'

const suppliers = '/sandbox/store/api/store-saas-product/purchase/mini/supplier'

/** Asks the backend as the page's own scripts do. */
const ask = (page: Page, path: string, body?: object) =>
  page.evaluate(
    ([url, text]) =>
      new Promise<{ data: { total: number } }>((resolve) => {
        const call = new XMLHttpRequest()
        // A call with a body becomes a POST, one without a GET.
        call.open(text ? 'POST' : 'GET', url!)
        call.setRequestHeader('Content-Type', 'application/json')
        call.onload = () => resolve(JSON.parse(call.responseText))
        call.send(text)
      }),
    [suppliers + path, body && JSON.stringify(body)],
  )

test('what one tab saves, no other tab sees, whether opened from a file or not', async () => {
  const open = (fromFile: boolean) =>
    openProduct({ product: 'saas', host: 'prt-android', fromFile })
  const pages = await Promise.all([open(true), open(true), open(false), open(false)])
  const count = async (page: Page) => (await ask(page, '/list')).data.total
  // One tab's count stands for all four, as every tab is expected to start from the same data.
  const before = await count(pages[0]!)
  await ask(pages[0]!, '/insert', { supplierName: '快达灯具' })
  // With 5 suppliers at first the counts must become 6, 5, 6, 5; if these two tabs shared their
  // data, both would show 7.
  await ask(pages[2]!, '/insert', { supplierName: '快达灯具' })
  await expect
    .poll(() => Promise.all(pages.map(count)))
    .toEqual([before + 1, before, before + 1, before])
})
