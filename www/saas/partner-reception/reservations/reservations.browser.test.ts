/*
 * Plays through the reservation forms in a browser: adding one for an unknown caller, inviting a
 * waiting customer, correcting and cancelling. The helpers at the top open a route and fill in the
 * pickers by their labels. Several tests lose an answer on purpose, either before the request
 * reaches the server or after it, because the form must treat both as possibly saved. The tests
 * end by checking that the page threw no errors.
 */
import { expect, test } from '@rstest/core'
import dayjs from 'dayjs'
import type { Page, Route } from 'playwright-core'
import { newPage, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const addFor = (phone: string) => `/zelvo/reservation/add/${btoa(phone)}`
const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })
const field = (page: Page, label: string) => page.locator('.van-field', { hasText: label })
const sheet = (page: Page) => page.locator('.vk-popup:visible')

async function chooseType(page: Page, type: string) {
  await field(page, '预约类型').tap()
  await sheet(page).getByText(type, { exact: true }).tap()
  await tap(sheet(page), '确认')
}

/** Of tomorrow. */
async function chooseTime(page: Page, start: string) {
  // The second entry of the sidebar is tomorrow, so the chosen time is still ahead at whatever
  // hour the tests run.
  await field(page, '预约时间').tap()
  await sheet(page).locator('.van-sidebar-item').nth(1).tap()
  await sheet(page).getByText(start, { exact: true }).tap()
  await tap(sheet(page), '确认')
}

test('a caller nobody knows gets a place once the form is whole', async () => {
  const page = await open(addFor('13511112222'))
  await page.getByText('找不到该客户，请手动输入客户信息').waitFor()
  await field(page, '客户姓名').locator('textarea').fill('刘先生')
  await field(page, '预约时间').tap()
  // The times depend on the type, so the picker doesn't open before one is chosen.
  await told(page, '请先选择预约类型')
  await chooseType(page, '洗车')
  await chooseTime(page, '09:00')

  // What is full can't be chosen, and another type has other times.
  await chooseTime(page, '10:00')
  await field(page, '预约时间').getByText('09:00-10:00').waitFor()
  await chooseType(page, '钣喷')
  await field(page, '预约时间').getByText('点击选择预约时间').waitFor()
  await chooseTime(page, '11:00')

  await tap(page, '确认预约')
  await page.getByText('请完善车辆信息').waitFor()
  await field(page, '车辆信息').tap()
  await page.getByText('新增车辆').tap()
  // A new car that is left without a plate is refused, and the sheet stays open for another
  // choice.
  await tap(page, '确认')
  await page.getByText('车牌号不得少于7位').first().waitFor()
  await page.getByText('不指定车辆').tap()
  await tap(page, '确认')
  await field(page, '车辆信息').getByText('不关联').waitFor()
  await tap(page, '确认预约')
  await told(page, '创建成功')
  // Without orders the reservation is one of the shop's own, so the form leaves for the `saas`
  // list.
  await expect.poll(() => page.url()).toContain('/zelvo/reservation/manage/saas')
  expect(pageErrors(page)).toEqual([])
})

test('a form that was left open is not sent for a time that has passed', async () => {
  const page = await newPage()
  // The clock has to be installed before the page opens, so that the form reads its dates from it.
  await page.clock.install()
  await openProduct({
    page,
    product: 'saas',
    host: 'prt-android',
    route: addFor('13900001234'),
  })
  await chooseType(page, '洗车')
  await chooseTime(page, '09:00')
  // Two days are enough at any hour: with a slot on the 6th at 09:00, even the first minute of the
  // 7th is past its 20 minutes of grace. Setting the time fires no timers, so only the check on
  // sending can notice it.
  await page.clock.setSystemTime(dayjs().add(2, 'day').toDate())
  await tap(page, '确认预约')
  await page.getByText('预约时间已过，请重新选择').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a car can be chosen after the phone has closed the web view', async () => {
  const page = await open(addFor('13900001234'))
  await field(page, '车辆信息').tap()
  await page.getByText('不指定车辆').waitFor()
  // Reloading drops all that the pages held in memory, so the chosen car has to reach a form that
  // is built anew.
  await page.reload()
  // Either car will do; `first` keeps the tap from failing when both are shown.
  await page.getByText('苏E·90P17').or(page.getByText('沪B·5T901')).first().tap()
  await tap(page, '确认')
  await field(page, '车辆信息').getByText('已关联').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('after a lost answer the customer’s reservations are looked at before a second try', async () => {
  const page = await open('/zelvo/reservation/invite')
  await page.getByText('去邀约').first().tap()
  await chooseType(page, '洗车')
  await chooseTime(page, '09:00')
  await field(page, '车辆信息').tap()
  await tap(page, '确认')
  await page.getByText('ZL20270188004').tap()

  const sent: string[] = []
  // The request reaches the server and only its answer is dropped: the reservation exists, though
  // the page sees a failure.
  await page.route('**/create-reserve', async (route) => {
    sent.push(route.request().postData()!)
    await route.fetch()
    await (sent.length === 1 ? route.abort() : route.fallback())
  })
  await tap(page, '确认预约')
  await page.getByText('可能已经保存').tap()
  // With an order, it stands among the platform's.
  expect(page.url()).toMatch(/userReservation\/.*\/ZELVO$/)

  // The form has waited: another one would book the customer twice.
  await tap(page, '新建预约')
  await page.getByText('已预约订单：1/2').waitFor()
  await tap(page, '确认预约')
  await page.getByText('仍要再次提交吗？').waitFor()
  await tap(page, '取消')
  // Cancelling the question sends nothing, so the first request remains the only one.
  expect(sent).toHaveLength(1)
  // The task's id goes along with the order, whose id has lost the two letters of "ZL20270188004".
  expect(JSON.parse(sent[0]!)).toMatchObject({
    waitReserveId: 'YQ900',
    orderIdList: ['20270188004'],
  })
  expect(pageErrors(page)).toEqual([])
})

test('a reservation is corrected and cancelled, also when no answer comes', async () => {
  const page = await open('/zelvo/reservation/edit/saas/YY801')
  const remark = field(page, '备注').locator('textarea')
  await remark.fill('带旧轮胎')
  // Here the request never reaches the server, and only the first one is stopped. The remark must
  // survive in the form, so that the second try can save it.
  await page.route('**/modify-reserve', (route) => route.abort(), { times: 1 })
  await tap(page, '保存修改')
  await page.getByText('可能已经保存').tap()
  expect(await remark.inputValue()).toBe('带旧轮胎')
  await tap(page, '保存修改')
  await told(page, '保存成功')

  const cancel = async () => {
    await tap(page, '取消预约')
    await tap(page, '确认')
  }
  // Unlike the lost save above, this one is carried out by the server before the answer is
  // dropped.
  const loseAnswer = async (route: Route) => {
    await route.fetch()
    await route.abort()
  }
  await page.route('**/cancel-reserve', loseAnswer, { times: 1 })
  await cancel()
  await page.getByText('可能已经保存').tap()
  // The page has to read the reservation again to learn that it is cancelled: the save button
  // goes, and the remark is left as plain text.
  await page.getByRole('button', { name: '保存修改' }).waitFor({ state: 'detached' })
  await page.getByText('带旧轮胎').waitFor()

  // Another reservation is needed, since the first is cancelled by now; this time the answer
  // arrives and the page leaves for the list.
  await page.goto(page.url().replace(/YY801$/, 'YY804'))
  await cancel()
  await told(page, '取消成功')
  await expect.poll(() => page.url()).toContain('/zelvo/reservation/manage/saas')
  expect(pageErrors(page)).toEqual([])
})
