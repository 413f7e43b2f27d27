/*
 * Follows cargo rights sheets through the browser, from picking goods to a confirmed sheet, and
 * from a sheet made for an order to its voiding. The first test also makes sure that the goods of
 * one sheet don't turn up in the next; the second, that voiding stops when goods have been picked
 * or the user has left.
 */
import { expect, test } from '@rstest/core'
import { holdRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a shop takes goods over, adds some, and confirms the sheet', async () => {
  const page = await open('/cargoSource/list')
  await tap(page, '新增')
  await tap(page, '确认添加')
  await told(page, '请先选择商品')
  await page.getByText('全合成机油 5W-30').tap()
  await tap(page, '确认添加')

  // The sheet keeps its goods while others are picked, and takes what is typed last.
  await page.getByText('添加', { exact: true }).tap()
  await page.getByText('前刹车片 陶瓷').tap()
  await tap(page, '确认添加')
  // More than there is: the saved sheet shows x12, not x99.
  await page.getByRole('spinbutton').first().fill('99')
  await tap(page, '保存货权单')
  await page.getByText('x12').waitFor()
  await page.getByText('x1', { exact: true }).waitFor()

  await tap(page, '确认下单')
  await tap(page, '确认')
  await page.getByText('铺货库存售出已告知供应商，可与供应商进行结账').waitFor()
  await page.goBack()
  await page.waitForURL(/cargoSource\/list\/TOTAL/)

  // Nothing is left of it for the next one.
  await tap(page, '新增')
  await page.getByText('225/55R17 静音轮胎').tap()
  await tap(page, '确认添加')
  await page.getByText('商品明细').waitFor()
  // One number field means one line: the goods of the confirmed sheet are gone.
  await expect.poll(() => page.getByRole('spinbutton').count()).toBe(1)
  await page.getByText('添加', { exact: true }).tap()
  await page.getByPlaceholder('输入商品名称').waitFor()
  // This sheet is left unsaved, from its goods picker, and the next one must still start with a
  // single line.
  await page.goBack()
  await tap(page, '新增')
  await page.getByText('全合成机油 5W-30').tap()
  await tap(page, '确认添加')
  await page.getByText('商品明细').waitFor()
  await expect.poll(() => page.getByRole('spinbutton').count()).toBe(1)
  expect(pageErrors(page)).toEqual([])
})

test('a sheet made for an order is voided only while its goods are in stock', async () => {
  const page = await open('/cargoSource/detail/9415')
  await tap(page, '作废货权单')
  await told(page, '商品已领料，不能作废')
  await expect.poll(() => page.getByText('是否确认作废货权单？').count()).toBe(0)

  await page.goto(page.url().replace(/#.*/, '#/cargoSource/list'))
  await page.getByText('HQ202701010012').tap()
  // Whoever has left is asked nothing more.
  const release = await holdRequests(page, '**/checkHasPicked*')
  // The wait starts before the tap, and the one for the answer before `release`, so that neither
  // can be missed.
  const asked = page.waitForRequest('**/checkHasPicked*')
  await tap(page, '作废货权单')
  await asked
  await page.goBack()
  await page.waitForURL(/cargoSource\/list/)
  const answered = page.waitForResponse('**/checkHasPicked*')
  release()
  await answered
  await page.getByText('HQ202701010012').tap()
  await expect.poll(() => page.getByText('是否确认作废货权单？').count()).toBe(0)

  await tap(page, '作废货权单')
  await tap(page, '确认')
  // Voiding a sheet made for an order ends at the form where that order is edited.
  await page.waitForURL(/order\/work\/716\/edit\/9412/)
  expect(pageErrors(page)).toEqual([])
})
