/*
 * Taps through the adjustments list in a browser: each button changes what its card offers or
 * takes the card off the list, without the page being opened again.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a shop accepts a gain, has goods counted again, and pays what it owes', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/adjust' })
  const card = (number: string) => page.locator('.vk-card', { hasText: `TZ2027010100${number}` })

  await tap(card('1'), '门店盘盈')
  await tap(page, '确认')
  await told(page, '操作成功')
  await expect.poll(() => card('1').count()).toBe(0)
  await expect.poll(() => card('2').getByRole('button').count()).toBe(0)

  // Once paid, the same card offers '已处理' in place of '支付赔偿'.
  await tap(card('3'), '支付赔偿')
  await told(page, '支付成功')
  // Paid for, and installed on the way.
  await tap(card('3'), '已处理')
  await expect.poll(() => card('3').count()).toBe(0)

  // A search keeps its result up to date.
  await page.getByPlaceholder('请输入调整单号').tap()
  // The whole number of card 6, as `card('6')` spells it.
  await page.getByPlaceholder('请输入', { exact: true }).fill('TZ20270101006')
  await tap(page, '搜索')
  await tap(card('6'), '重盘')
  await tap(page, '确认')
  await card('6').locator('.state-tag', { hasText: '重盘' }).waitFor()
  expect(pageErrors(page)).toEqual([])
})
