import { expect, test } from '@rstest/core'
import { failRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const openGoods = (query = '') =>
  openProduct({ product: 'prt', host: 'prt-android', route: `/adaptiveGoods${query}` })

test('oil for a car: its grade and volume are asked for once', async () => {
  const car = { tid: '50001', brandName: '北辰', vehicleName: 'S5', nian: '2021' }
  const page = await openGoods(`?carInfo=${encodeURIComponent(JSON.stringify(car))}`)
  await page.getByText('联峰 机油滤清器').waitFor()
  await tap(page, '机油')
  await tap(page, '0W-20')
  // The phone's back gives up, and leads to the category before.
  await page.goBack()
  await page.getByText('联峰 机油滤清器').waitFor()

  await tap(page, '机油')
  await tap(page, '0W-20')
  await tap(page, '确定')
  await page.getByText('原厂 全合成机油 0W-20 4L').waitFor()
  await tap(page, '易损件')
  await page.getByText('静音雨刮器').waitFor()
  await tap(page, '保养')
  await page.getByText('联峰 机油滤清器').waitFor()
  await tap(page, '机油')
  await tap(page, '0W-20;4L')
  await tap(page, '5W-30')
  await tap(page, '确定')
  await page.getByText('联峰 全合成机油 5W-30 4L').waitFor()

  await tap(page, '北辰 S5 2021 年产')
  await tap(page, '更换')
  await page.getByText('已选车型：北辰 S5 1.5T 2021年产 豪华型').waitFor()
  await tap(page, '复制')
  await told(page, '复制成功')
  expect(pageErrors(page)).toEqual([])
  await page.context().close()
})

test('without a car one can be chosen, and categories that failed can be asked for again', async () => {
  const page = await openGoods()
  await page.getByText('联峰 机油滤清器').waitFor()
  await page.getByText('车型选择').tap()
  await page.getByText('北辰 S5').waitFor()

  await failRequests(page, '**/getAdaptationCategory', 500)
  await page.reload()
  await page.getByText('重新加载').waitFor()
  await page.unroute('**/getAdaptationCategory')
  await tap(page, '重新加载')
  await page.getByText('联峰 机油滤清器').waitFor()
  await page.context().close()
})
