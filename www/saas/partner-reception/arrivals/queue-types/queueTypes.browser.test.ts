/*
 * Opens the same settings in two pages of one browser context and closes a different queue in
 * each.
 */
import { expect, test } from '@rstest/core'
import { newPage, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a queue that a colleague has closed stays closed when another one is switched', async () => {
  const page = await newPage()
  const route = '/zelvo/lineUp/lineUpTypeSetting'
  await openProduct({ page, product: 'saas', host: 'prt-android', route })
  const colleague = await page.context().newPage()
  await openProduct({ page: colleague, product: 'saas', host: 'prt-android', route })
  const close = async (view: typeof page, name: string) => {
    await view.bringToFront()
    await view.locator('.van-cell', { hasText: name }).tap()
    await tap(view, '关闭')
    await told(view, `${name}预约已关闭`)
  }
  // This page must have its list before the colleague closes 洗车. Only then does it hold an
  // outdated state, which closing 保养 could write back.
  await page.getByText('已开启').first().waitFor()
  await close(colleague, '洗车')
  await close(page, '保养')
  await expect.poll(() => page.getByText('已关闭', { exact: true }).count()).toBe(3)
  expect(pageErrors(page)).toEqual([])
})
