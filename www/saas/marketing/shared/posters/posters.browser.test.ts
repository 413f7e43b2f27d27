/*
 * Drives the sharing page of a flash sale in a browser and looks at what is visible at the moment
 * the host is asked for a screenshot.
 */
import { expect, test } from '@rstest/core'
import { holdRequests, newPage, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a poster is saved whole: with its code, without button and messages', async () => {
  const page = await newPage()
  // While the code's picture is held back the poster is incomplete, and the save button must not
  // be there.
  const release = await holdRequests(page, '**/two-dimensional-code.svg')
  const route = '/activity/seckillShare/6301'
  await openProduct({ page, product: 'saas', host: 'prt-android', route })
  await page.getByText('¥99.00').waitFor()
  const save = page.getByRole('button', { name: '保存图片到相册' })
  expect(await save.count()).toBe(0)
  release()
  await save.waitFor()

  // What the host would find on the screen.
  await page.evaluate(() => {
    const { push } = window.hostCalls
    // The title takes the visible text before the call is passed on, so it shows the screen as the
    // host would capture it.
    window.hostCalls.push = function (...calls) {
      if (calls[0]?.method === 'screenShot') document.title = document.body.innerText
      return push.apply(this, calls)
    }
  })
  // The second round proves that the button comes back after a save and hides again.
  for (let time = 1; time <= 2; time++) {
    await tap(page, '保存图片到相册')
    await told(page, '已保存到相册')
    expect(await page.title()).toContain('¥99.00')
    expect(await page.title()).not.toContain('保存')
  }
  expect(pageErrors(page)).toEqual([])
})
