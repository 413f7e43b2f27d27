/*
 * Walks through the customer pages in a browser, as somebody in a shop would. The first test is
 * one long journey whose steps build on one another: the customer and the car it adds are searched
 * for, opened and in the end parted by a change of owner. The second starts from a customer who
 * already has a car and gives it to a company from the list of customers.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, tapOn, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a shop adds a customer with the first car, finds them again and hands the car over', async () => {
  const page = await open('/customer')
  await tap(page, '添加')

  // The digit makes the name invalid, and the message has to appear before the same field gets a
  // valid one.
  await page.getByLabel('姓名').fill('诸葛先生2')
  await page.getByText('请输入字母或汉字').waitFor()
  await page.getByLabel('姓名').fill('诸葛先生')
  await page.getByLabel('手机号').fill('23900008399')
  await tap(page, '保存')
  await page.getByText('手机号码有误，请重填').waitFor()
  await page.getByLabel('手机号').fill('13900008399')

  await page.getByText('更多信息').first().tap()
  await page.getByLabel('详细地址').fill('解放路 108 号')
  await tap(page, '确认')
  await tap(page, '省')
  // The plate is entered key by key; last() picks the key where the character also stands earlier
  // in the page.
  for (const key of '沪A12K45') await page.getByText(key, { exact: true }).last().tap()
  // A model from the catalogue doesn't tell its class, by which labour is priced.
  await page.getByText('车型', { exact: true }).tap()
  for (const level of ['北辰', 'S5', '1.5T', '2021', '豪华型']) {
    await tapOn(page.getByText(level, { exact: true }).last())
  }
  await page.getByText('经济型(0~10万)').tap()
  await page.getByText('舒适型(10~20万)').tap()
  await tap(page, '确认')
  await tap(page, '保存')
  await told(page, '添加成功')

  // The placeholder speaks of names, but a plate without its province finds the customer too.
  await page.getByPlaceholder('客户姓名').fill('A12K45')
  await tap(page, '搜索')
  await expect.poll(() => page.locator('.customer-car').count()).toBe(1)
  await page.getByText('诸葛先生').tap()
  await page.getByText('关联车辆(1)').waitFor()
  await tapOn(page.getByText('最后到店时间'))
  await page.getByText('解放路 108 号').waitFor()
  await page.goBack()

  await page.locator('.car-item').tap()
  await page.getByText('舒适型(10~20万)').waitFor()
  await tap(page, '变更车主')
  await page.getByLabel('姓名').fill('张三')
  await page.getByLabel('手机号').fill('13900001234')
  await page.getByText('女', { exact: true }).tap()
  await tap(page, '确认变更')
  await page.getByText('手机号已存在，但姓名不一致').waitFor()
  // Cancelling keeps the form filled in, so the next attempt needs no typing.
  await tap(page, '取消')
  await tap(page, '确认变更')
  // Listening starts before the tap, or the request could be gone before anybody waits for it.
  const sent = page.waitForRequest('**/vehicleChangeOwner')
  await tap(page, '确认')
  expect((await sent).postDataJSON()).toMatchObject({ name: '张三', gender: '0' })
  await told(page, '变更车主成功')
  await page.getByText('关联车辆(0)').waitFor()
  await page.goBack()
  await page.getByPlaceholder('客户姓名').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a car can go to a known company, whose landline is no mobile number', async () => {
  const page = await open('/customer/501/car')
  await page.locator('.car-item').first().tap()
  await tap(page, '变更车主')
  await page.getByText('客户信息', { exact: true }).tap()
  await page.getByText('城东物流有限公司').tap()
  await tap(page, '确认变更')
  await told(page, '变更车主成功')
})
