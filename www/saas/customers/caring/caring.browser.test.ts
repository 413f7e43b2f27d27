/*
 * Follows a shop's day from the calendar through a kind of reminder to one customer, and records
 * the call. It checks that the note survives a look at the customer's page and that the customer
 * moves to the list of their new state.
 */
import { expect, test } from '@rstest/core'
import dayjs from 'dayjs'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a shop looks up whom to call, and records how the call went', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/customerCaring/calendar',
  })
  const today = dayjs().format('YYYY-MM-DD')
  // The address named no day; the page adds today's.
  await page.waitForURL(`**/customerCaring/calendar/${today}`)
  await page.locator('.van-calendar__top-info', { hasText: '•' }).first().waitFor()

  // One second before ten the message is still to come; at ten sharp it counts as sent.
  await page.clock.setSystemTime(`${today}T09:59:59`)
  await page.getByText('将在当天上午10点自动发送短信提醒').waitFor()
  await page.clock.setSystemTime(`${today}T10:00:00`)
  await page.getByText(/短信提醒已发送，发送时间.* 10:00/).waitFor()

  await page.getByText('次卡即将到期').tap()
  await page.getByText('城东物流有限公司').waitFor()
  await page.getByRole('button', { name: '次卡即将到期' }).tap()
  await page.getByText('全部 (3)').tap()
  await page.getByText('张先生').tap()
  await page.getByText('联络状态').waitFor()
  await page.getByText('待跟进').tap()
  await page.getByPlaceholder('最多输入20个汉字').fill('周末到店，想先问问家里人的意见，再')
  // The note has 17 characters, so these three fill it to 20 and the next phrase no longer fits.
  await tap(page, '无兴趣')
  await tap(page, '已预约')
  await page.getByText('20/20').waitFor()

  // What was typed waits while the user looks at the customer.
  await page.getByText('客户信息').tap()
  await page.getByText('关联车辆').waitFor()
  await page.goBack()
  await tap(page, '保存')
  await told(page, '保存成功')

  await page.getByText('城东物流有限公司').waitFor()
  // The list still shows those not yet called, which the customer has just left.
  await expect.poll(() => page.getByText('张先生').count()).toBe(0)
  await page.getByRole('tab', { name: '待跟进' }).tap()
  await page.getByText('意见，再无兴趣').waitFor()

  // Only the list knows what has been recorded: without it there is nothing to save.
  await page.getByText('张先生').tap()
  await page.getByText('联络状态').waitFor()
  await page.reload()
  await tap(page, '查看客户列表')
  await page.getByText('城东物流有限公司').waitFor()
  expect(pageErrors(page)).toEqual([])
})
