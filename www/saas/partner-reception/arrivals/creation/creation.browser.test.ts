/*
 * Follows the making of a visit through the pages up to its record, once from a reservation and
 * once from an order. The first test also covers a plate that is already taken, a lost answer and
 * the ways back and forth through the history. In the second the car's owner has to be changed
 * before the visit can be made.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told, typePlate } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a reservation becomes one visit, though its answer is lost', async () => {
  const page = await open('/zelvo/reservation/manage/saas')
  await page.getByText('沪A·8K326').first().tap()
  await page.locator('.van-field', { hasText: '备注' }).locator('textarea').fill('带旧轮胎')
  await tap(page, '创建到店记录')

  const chosen = (plate: string) => page.getByRole('checkbox', { name: plate, checked: true })
  await page.getByText('沪B·5T901').tap()
  await page.getByText('洗车', { exact: true }).tap()
  await page.getByText('添加车辆').tap()
  await page.locator('.province').waitFor()
  // Leaving the form for a new car without saving must keep the car that was chosen before.
  await page.goBack()
  await chosen('沪B·5T901').waitFor()

  await page.getByText('添加车辆').tap()
  await typePlate(page, '沪B5T901')
  await tap(page, '保存')
  await told(page, '车牌已存在')
  // Only the last figure is replaced: 沪B5T901 becomes 沪B5T903, which is not taken yet.
  await page.locator('.number').tap()
  await tap(page, '删除')
  await tap(page, '3')
  await tap(page, '保存')
  await chosen('沪B·5T903').waitFor()

  let created = 0
  await page.route(/receive\/record\/create$/, async (route) => {
    created++
    // The platform gets the request and carries it out, then the page is cut off from the answer
    // and can't know whether the record exists.
    await route.fetch()
    await route.abort()
  })
  await tap(page, '确认新建')
  await told(page, '可能已经保存')
  await page.getByText('可能已经保存').tap()
  await tap(page, '确认新建')
  await told(page, '创建成功')
  // The second tap succeeded without another creation request, so the visit wasn't made twice.
  expect(created).toBe(1)
  await page.getByText('沪B·5T903').waitFor()
  await page.getByText('排队中').waitFor()

  await page.goBack()
  await page.getByText('已到店').first().waitFor()
  expect(page.url()).toContain('/zelvo/reservation/manage/saas')

  // Once the car has left, no way leads back to the form.
  await page.evaluate(() => history.go(2))
  await tap(page, '取消排队')
  await tap(page, '确定取消')
  await page.getByRole('tab', { name: '未消费离店', selected: true }).waitFor()
  await page.goBack()
  await page.getByText('带旧轮胎').waitFor()
  await tap(page, '已到店，查看到店记录')
  expect(pageErrors(page)).toEqual([])
})

test('an order whose car was another customer’s gets its visit, and goes on', async () => {
  const page = await open('/order/wash/detail/715')
  // The plate is answered with a customer of another phone, which is what sends this order through
  // the change of owner.
  await page.route(/searchByNumber/, (route) =>
    route.fulfill({
      json: { code: 10000, data: { list: [{ customList: [{ phoneNumber: '13500000000' }] }] } },
    }),
  )
  await tap(page, '派工/改派')
  await tap(page, '确认')
  await tap(page, '新建到店')
  await tap(page, '确认')
  await page.getByText('过户车辆信息').waitFor()
  await tap(page, '确认变更')
  await page.getByText('排队类型').waitFor({ state: 'detached' })
  await tap(page, '确认新建')
  await told(page, '创建成功')
  await page.getByText('到店编号: DD').waitFor()
  expect(pageErrors(page)).toEqual([])
})
