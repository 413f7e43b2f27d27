/*
 * Opens a closed type, gives a date its own places, and finds them again among the coming days,
 * which shows that the settings were really saved.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('the shop opens a type and gives a date places of its own', async () => {
  const route = '/zelvo/reservation/typeSetting'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  const type = page.locator('.vk-block', { hasText: '上门保养' })
  await type.getByText('已关闭').tap()
  await tap(page, '开启')
  await told(page, '上门保养预约已开启')
  await tap(type, '设置预约')

  await tap(page, '新增日期')
  await page.getByText('选择日期').tap()
  // At first the calendar has places without days.
  const days = page.locator('.van-calendar__day:not(.van-calendar__day--disabled)')
  await days.filter({ hasText: /\d/ }).nth(1).tap()
  await tap(page, '确认')
  const places = page.locator('.slot-fields').last().getByLabel('08:00-09:00')
  // One above the highest count that `isAllowed` accepts; saving is refused until it is corrected.
  await places.fill('100')
  await told(page, '请输入0-99的数据')
  await tap(page, '保存配置')
  await told(page, '可预约数量格式有误')
  await places.fill('5')
  await tap(page, '保存配置')
  await told(page, '上门保养预约数量配置保存成功')

  // Only the part after the # changes, so the app moves to the other page without being loaded
  // anew.
  await page.goto(page.url().replace(/#.*/, '#/zelvo/reservation/record'))
  await tap(page, '轮保')
  await page.locator('.vk-popup').getByText('上门').tap()
  await tap(page, '确认筛选')
  await page.locator('.vk-block').nth(1).getByText('剩余5辆').first().waitFor()
  expect(pageErrors(page)).toEqual([])
})
