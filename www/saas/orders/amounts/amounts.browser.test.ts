/*
 * Types into a line of the order gallery and follows its subtotal and the sum due, then checks how
 * the foot and its sheet of amounts share the screen. Both tests use one page, so the second
 * starts from what the first has typed.
 */
import { beforeAll, expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { newPage } from '@sandbox/browser'

let page: Page
beforeAll(async () => {
  page = await newPage()
  await page.goto(`${process.env.SANDBOX}/gallery/#/OrderAmounts`)
}, 30_000)

const line = () => page.locator('.order-line-card').nth(1)
const due = () => page.locator('.amount-sheet .amount').innerText()
const subtotal = () => line().locator('.subtotal').innerText()

test('every sum follows what is typed into a line, and an older discount stays', async () => {
  const [hours, price, discount] = [0, 1, 2].map((index) => line().locator('input').nth(index))
  await expect.poll(async () => [await subtotal(), await due()]).toEqual(['￥45.00', '￥3560.00'])
  // Never below an hour.
  await hours!.fill('0.5')
  // Half an hour is charged as a whole one: 33.33 less the discount of 5.00 is 28.33, and the sum
  // due falls by the same 16.67.
  await expect.poll(async () => [await subtotal(), await due()]).toEqual(['￥28.33', '￥3543.33'])
  await hours!.fill('1.5')
  await discount!.fill('60')
  // Leaving the discount field cuts 60 down to the line's amount, 33.33 × 1.5, rounded to 50.00.
  await price!.tap()
  await expect.poll(() => discount!.inputValue()).toBe('50.00')
  await price!.fill('100')
  // 100 × 1.5 less the kept 50.00 gives 100.00.
  await expect.poll(async () => [await subtotal(), await due()]).toEqual(['￥100.00', '￥3615.00'])
})

test('the foot stays above its sheet, and a tap on its button closes the sheet', async () => {
  const foot = page.locator('footer').first()
  await page.getByText('明细', { exact: true }).dblclick()
  await page.getByRole('dialog').getByText('次卡抵扣-￥35.00').waitFor()
  // The foot has a z-index of its own only while the sheet is open.
  await expect.poll(() => foot.evaluate(({ style }) => style.zIndex)).not.toBe('')
  await page.getByRole('button', { name: '确认开单' }).tap()
  await expect.poll(() => foot.evaluate(({ style }) => style.zIndex)).toBe('')
})
