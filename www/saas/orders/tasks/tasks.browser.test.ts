/*
 * Finishes a wash order from the task page in a real browser page and checks the count, the list
 * and the way back.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap } from '@sandbox/browser'

test('a finished wash order leaves the tasks; one step back leaves the tabs', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/settings',
  })
  await page.locator('.vk-page').waitFor()
  // Changing only the hash keeps the app running and leaves `/settings` one step behind in the
  // history, which the last step relies on.
  await page.evaluate(() => {
    location.hash = '#/task'
  })
  await page.getByRole('tab', { name: '待完工 3' }).tap()
  const task = page.locator('.task-item', { hasText: '沪B·5T901' })
  await tap(task, '去完工')
  await tap(page, '确认')
  await page.getByText('洗车单已完工', { exact: true }).waitFor()
  await page.getByRole('tab', { name: '待完工 2' }).waitFor()
  await expect.poll(() => task.count()).toBe(0)

  await page.goBack()
  await page.waitForURL(/#\/settings$/)
  expect(pageErrors(page)).toEqual([])
})
