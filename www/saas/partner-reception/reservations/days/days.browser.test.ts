/*
 * Goes through the reservation pages in a real browser, with taps and waits for texts as the user
 * would see them. The first test follows the day lists, the filter by type and the overview of
 * coming days; the second follows the search by phone. Counts are polled, since the pages fill
 * only after their requests are answered.
 */
import { expect, test } from '@rstest/core'
import dayjs from 'dayjs'
import { failRequests, openProduct, pageErrors, tap } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('the shop looks at its day and at the days to come', async () => {
  const page = await open('/zelvo/reservation')
  await page.getByText('门店预约(7)').waitFor()
  await page.getByText('Zelvo预约(3)').waitFor()
  await tap(page, '全部')
  await page.getByText('洗车【1辆】').tap()
  await tap(page, '确认筛选')
  // What is hidden is narrowed too.
  await page.getByText('门店预约(1)').waitFor()
  await page.getByText('Zelvo预约(0)').waitFor()

  await page.getByText('近期预约').tap()
  const days = page.locator('.vk-block')
  await expect.poll(() => days.count()).toBe(10)
  await tap(page, '轮保')
  await page.locator('.vk-popup').getByText('洗车').tap()
  await tap(page, '确认筛选')
  // The number of days depends on the type: ten for the one shown first, five for a car wash.
  await expect.poll(() => days.count()).toBe(5)

  await days.nth(1).getByRole('button').tap()
  await page.getByText('Zelvo预约(5)').tap()
  await expect.poll(() => page.url()).toMatch(/oneDay\/zelvo\?date=\d+$/)
  await page.getByText('09:00').waitFor()

  await page.goBack()
  // Five and not ten: the chosen type outlives the visit to the single day.
  await expect.poll(() => days.count()).toBe(5)

  // Left open overnight.
  const tomorrow = dayjs().add(1, 'day')
  // The clock has to move before the event, so that the page already finds the new date when it
  // reacts.
  await page.clock.setFixedTime(tomorrow.toDate())
  await page.evaluate(() => window.dispatchEvent(new Event('zlappshow')))
  await page.getByText(`${tomorrow.format('MM月DD日')}至`).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('who has reservations gets to see them before another is made', async () => {
  const page = await open('/zelvo/reservation/search')
  const phone = page.getByPlaceholder('请输入车主手机号')
  // It has eleven digits, yet is turned down because of how it begins.
  await phone.fill('12900001234')
  await tap(page, '下一步')
  await page.getByText('请输入完整手机号').waitFor()
  await phone.fill('13900001234')
  await tap(page, '下一步')
  await page.getByText('Zelvo预约(1)').tap()
  await page.getByText('预计时间').waitFor()

  // Nobody knows whether there are some: those of the customer before don't count.
  await page.goBack()
  // Set only now, because the search before needed its answer. A failed lookup must not stop the
  // user: the page for a new reservation opens, with the phone in Base64 in its address.
  await failRequests(page, '**/user-reserve-list*')
  await phone.fill('13511112222')
  await tap(page, '下一步')
  await expect.poll(() => page.url()).toContain(`/add/${btoa('13511112222')}`)
  expect(pageErrors(page)).toEqual([])
})
