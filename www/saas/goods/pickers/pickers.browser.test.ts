/*
 * Takes a purchase through the goods picker in a real browser, with a change of category and a
 * trip to another page on the way, to show that ticks and counts outlive both.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap } from '@sandbox/browser'

test('a purchase gets the goods that were ticked and counted, and what is on it stays ticked', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/purchase/purchaseDetail/add',
  })
  await page.getByText('+添加').tap()
  const oil = page.getByRole('checkbox').filter({ hasText: '全合成机油' })
  await oil.tap()
  await oil.getByRole('button').last().tap()

  // Of another category, after a look at the form for new goods.
  await page.getByText('全部分类').tap()
  await page.getByText('轮胎', { exact: true }).tap()
  await page.getByText('换胎补胎').tap()
  await tap(page, '新建商品>>')
  await page.waitForURL(/good\/add$/)
  await page.goBack()
  await page.getByText('气门嘴').tap()
  await tap(page, '确定')

  // The tick and one tap on plus make two of the oil; with one 气门嘴 that is 3.
  await page.getByText('总数量：3').waitFor()
  await page.getByText('+添加').tap()
  await expect.poll(() => oil.getByRole('spinbutton').inputValue()).toBe('2')
  await expect.poll(() => page.getByRole('checkbox', { checked: true }).count()).toBe(2)
  expect(pageErrors(page)).toEqual([])
})
