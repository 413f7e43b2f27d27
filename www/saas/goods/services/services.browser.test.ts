/*
 * Follows the service editor in a real browser, from typed values to what is shown and sent. The
 * first test adds a service and begins another; the second renames an existing one and looks into
 * the request. Prices are typed and shown in yuan and hours as decimals, while the request holds
 * fen and hundredths of an hour.
 */
import { expect, test } from '@rstest/core'
import { failRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a shop adds a service: the fee of each class of cars follows the typed hours', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/service' })
  await tap(page, '新建')
  await page.getByPlaceholder('请填写').fill('玻璃贴膜')
  // Saving without a category is refused with a hint, and the typed name stays in the form.
  await tap(page, '保存')
  await page.getByText('请选择业务分类').waitFor()
  await page.getByText('业务分类', { exact: true }).tap()
  await page.getByText('美容', { exact: true }).tap()
  await page.getByText('打蜡镀晶').tap()

  const price = page.getByRole('spinbutton').first()
  await price.clear()
  await price.pressSequentially('75')
  const comfort = page.getByRole('row', { name: /舒适型/ })
  await comfort.getByRole('spinbutton').fill('2.3')
  // 75 × 2.3 hours.
  await comfort.getByText('172.50').waitFor()
  await tap(page, '保存')
  await told(page, '新建成功')
  await page.getByText('玻璃贴膜').tap()
  await page.getByRole('row', { name: /舒适型.*2\.3.*172\.50/ }).waitFor()
  await page.goBack()

  // The usual price can't be had for a moment: the next service begins with the last one known.
  await failRequests(page, '**/laborhour', 500)
  await tap(page, '新建')
  // One hour at the usual price, not at the 75 typed for the service before.
  await page.getByRole('row', { name: /舒适型.*80\.00/ }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('who only renames a service that takes half an hour leaves its hours alone', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/service/detail/DETAIL/FW3124',
  })
  const hours = page.getByRole('row', { name: /经济型.*0\.5.*25\.00/ })
  await hours.waitFor()
  await tap(page, '编辑')
  const name = page.getByPlaceholder('请填写')
  await expect.poll(() => name.inputValue()).toBe('补胎')
  await name.fill('补胎（蘑菇钉）')
  // Waiting starts before the tap, or the request could be gone already.
  const saved = page.waitForRequest('**/serviceGoods/edit')
  await tap(page, '保存')
  // 0.5 hours are sent as 50. `aprice` is the price of a whole hour, 50.00, not the fee of 25.00
  // shown in the row.
  expect((await saved).postDataJSON()).toMatchObject({
    goodsName: '补胎（蘑菇钉）',
    originGoodsCode: 'FW3124',
    ahour: 50,
    chour: 70,
    aprice: 5000,
  })
})
