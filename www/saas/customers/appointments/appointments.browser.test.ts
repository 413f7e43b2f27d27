/*
 * Drives the appointment pages in a real browser, with the page's clock under the test's control,
 * since what is over, bookable or called today depends on the time. The tests go through
 * confirming, refusing and booking, then through a booking that comes too late or loses its
 * answer, and last through pages that stay open past midnight.
 */
import { expect, test } from '@rstest/core'
import dayjs from 'dayjs'
import { loseAnswers, newPage, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const oneOClock = dayjs().startOf('day').add(13, 'hour')

/** The shop's morning is over. */
async function open(route: string, time = oneOClock) {
  // The clock is installed before the product opens, so the app's first reading of the time is
  // already the test's.
  const page = await newPage()
  await page.clock.install({ time: time.toDate() })
  return openProduct({ page, product: 'saas', host: 'prt-android', route })
}

test('a shop confirms and refuses appointments, and books a customer', async () => {
  const page = await open('/appointment')
  const [past, first, second] = ['城东物流有限公司', '张先生', '欧阳建国'].map((name) =>
    page.locator('.appointment-card', { hasText: name }),
  )
  // Waiting for a later card first proves that the list has loaded; only then does the absence of
  // the morning's card mean that it is hidden.
  await first!.waitFor()
  expect(await past!.isVisible()).toBe(false)
  await page.getByText('上午').tap()
  await past!.waitFor()

  await tap(first!, '确认')
  await told(page, '确认成功')
  await first!.getByText('已确认').waitFor()

  // Cancelling the question must leave the appointment unconfirmed, so the refusal is tried twice:
  // once called off, once carried out.
  const question = page.getByRole('dialog')
  await tap(second!, '拒绝')
  await tap(question, '取消')
  await second!.getByText('待确认').waitFor()
  await tap(second!, '拒绝')
  await tap(question, '确认')
  await told(page, '拒绝成功')
  await second!.getByText('已取消').waitFor()

  // A customer has cancelled meanwhile: the day tells it.
  await page.getByRole('tab', { name: '周' }).first().tap()
  await page.route('**/confirmReservation', (route) =>
    route.fulfill({ json: { code: 5001, message: '客户已取消' } }),
  )
  // The wait begins before the tap, since a response that arrived earlier would be missed. It
  // shows that a refused confirmation makes the page load the day again.
  const reloaded = page.waitForResponse('**/getBReservationList')
  await tap(page, '确认')
  await told(page, '客户已取消')
  await reloaded

  await tap(page, '创建预约')
  await tap(page, '创建')
  await page.getByText('请选择预约客户').waitFor()
  await page.getByText('请选择到店时间').waitFor()
  await page.getByText('点击选择客户').tap()
  await page.locator('.customer-car', { hasText: '李女士' }).tap()
  await page.getByRole('tab', { name: '星期' }).first().tap()
  await page.getByRole('button', { name: /09:00.*不可约/ }).waitFor()
  await page.getByRole('button', { name: '10:30' }).tap()
  await page.getByText(dayjs().add(1, 'day').format('MM月DD日 10:30')).waitFor()
  await tap(page, '创建')
  await told(page, '已提交预约')
  await page.locator('.appointment-card', { hasText: '李女士' }).getByText('门店创建').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a time that has passed is refused; after a lost answer the booked time shows as taken', async () => {
  const page = await open('/appointment/appoint')
  await page.getByText('点击选择客户').tap()
  await page.locator('.customer-car', { hasText: '李女士' }).tap()
  await page.getByRole('tab', { name: '星期' }).first().tap()
  await page.getByRole('button', { name: '10:30' }).tap()

  // The chosen slot is tomorrow at 10:30, so two days ahead it lies in the past although it was
  // free when it was picked.
  await page.clock.setSystemTime(dayjs().add(2, 'day').toDate())
  await tap(page, '创建')
  await told(page, '到店时间需大于当前时间')
  await page.clock.setSystemTime(new Date())

  // The booking arrives, its answer doesn't.
  await loseAnswers(page, '**/newForB')
  // The user looks at another day meanwhile.
  await page.getByRole('tab', { name: '星期' }).last().tap()
  // Sent while another day is on view: the page has to return to the day of the booking for its
  // 10:30 to show as taken.
  await tap(page, '创建')
  await told(page, '刚才提交的内容可能已经保存')
  await page.getByRole('button', { name: /10:30.*不可约/ }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('pages that were left open overnight begin with today', async () => {
  // Opened at one o'clock yesterday, so that waking at `oneOClock` crosses midnight.
  const page = await open('/appointment', oneOClock.subtract(1, 'day'))
  const isToday = (date: string) => page.getByRole('tab', { name: `今天 ${date}` }).waitFor()
  const wakeAt = async (time: dayjs.Dayjs) => {
    await page.clock.setSystemTime(time.toDate())
    // Moving the clock isn't enough here: the event stands for the app coming back to the
    // foreground.
    await page.evaluate(() => dispatchEvent(new Event('zlappshow')))
  }
  await page.locator('.appointment-card').first().waitFor()
  const reloaded = page.waitForResponse('**/dateList')
  await wakeAt(oneOClock)
  await reloaded
  await page.getByRole('tab', { name: /今天/ }).waitFor()

  await tap(page, '创建预约')
  await isToday(oneOClock.format('M月D日'))
  await page.getByRole('button', { name: /08:30.*已过期/ }).waitFor()
  // Eight in the morning is before the 08:30 slot, so the slot that had expired at 13:00 the day
  // before is bookable on the new day.
  const tomorrow = oneOClock.add(1, 'day').hour(8)
  await wakeAt(tomorrow)
  await isToday(tomorrow.format('M月D日'))
  await page.getByRole('button', { name: /08:30.*可预约/ }).waitFor()
})
