/*
 * Takes one car through its whole life in a real browser: added by its plate, given a model by a
 * scanned VIN, then deleted from the customer's list. The steps build on each other, as each finds
 * the car by the plate typed at the start.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { openProduct, pageErrors, swipeLeft, tap, told, typePlate } from '@sandbox/browser'

const openPage = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

const field = (page: Page, label: string) => page.locator('.van-field', { hasText: label })

test('a customer gets another car, its model found by the scanned VIN, and loses it again', async () => {
  const page = await openPage('/customer/502/car')
  await tap(page, '添加车辆')
  await page.waitForFunction(() => document.title === '添加李女士的车辆')
  // Seven characters, just enough; lists show them with a dot after the second.
  await typePlate(page, '沪B12345')
  await tap(page, '保存')
  await page.getByText('车牌号不得少于7位').waitFor({ state: 'hidden' })
  await told(page, '车辆添加成功')

  await page.locator('.car-item', { hasText: '沪B·12345' }).tap()
  await tap(page, '编辑')
  await field(page, 'VIN号').getByLabel('扫描').tap()
  await page.getByText('北辰 S5 豪华型').tap()
  // The class comes with the model found by VIN; its label joins name and price range.
  await field(page, '车辆分类').getByText('舒适型(10~20万)').waitFor()
  await tap(page, '保存')
  await told(page, '车辆编辑成功')
  await page.getByRole('button', { name: '变更车主' }).waitFor()
  await field(page, '车型').getByText('北辰 S5 豪华型').waitFor()
  await page.goBack()

  // The delete button lies behind the row until it is swiped.
  await swipeLeft(page.locator('.car-item', { hasText: '沪B·12345' }))
  await tap(page.locator('.van-swipe-cell', { hasText: '沪B·12345' }), '删除')
  await tap(page, '确认')
  await told(page, '删除成功')
  await page.getByText('关联车辆(1)').waitFor()
  expect(pageErrors(page)).toEqual([])
})
