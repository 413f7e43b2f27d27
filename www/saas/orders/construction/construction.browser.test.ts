/*
 * Takes one construction from the list through dispatch and quality check to its end, in a real
 * browser. Each step needs the state that the one before it left, so their order is fixed.
 */
import { expect, test } from '@rstest/core'
import { failRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('the workshop finds a car, dispatches its order, checks it and finishes it', async () => {
  const route = '/order/construction'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  await page.getByRole('tab', { name: '待派工(3)' }).waitFor()
  await page.getByPlaceholder('工单号/车牌号/客户姓名/手机号').fill('8K326')
  await page.getByRole('tab', { name: '待派工(1)' }).waitFor()
  await page.getByText('沪A·8K326').tap()

  await tap(page, '派工/改派')
  await tap(page, '批量指派')
  await tap(page, '李师傅')
  await tap(page, '确认选择(1)')
  await page.getByText('派工技师：李师傅').waitFor()
  await tap(page, '确认派工/改派')
  await page.getByText('已派工/施工中').waitFor()

  // Without its services an order can't pass.
  await failRequests(page, /qcDetail/)
  // With its services failing to load, the check shows an error and no button to confirm.
  await tap(page, '完工')
  await page.getByText('加载出错了').waitFor()
  await expect.poll(() => page.getByRole('button', { name: '确认质检并完工' }).count()).toBe(0)
  // The failure has to be lifted before the retry, which would otherwise fail again.
  await page.unroute(/qcDetail/)
  await tap(page, '重新加载')

  await tap(page, '批量质检人')
  await tap(page, '确认')
  // One failed service is enough to hold the order back, although everyone is assigned.
  await page.getByRole('radio', { name: '不合格' }).tap()
  await tap(page, '确认质检并完工')
  await told(page, '请确认工单的所有服务项目已指派质检人且质检合格')
  await tap(page, '批量合格')
  await tap(page, '确认')
  await tap(page, '确认质检并完工')
  await tap(page, '确认')
  await told(page, '工单已完工')
  await page.getByText('已派工/已完工').waitFor()
  await expect.poll(() => page.getByRole('button', { name: '派工/改派' }).count()).toBe(0)

  // The only match has left 待派工, so the list is empty.
  await page.goBack()
  await page.getByText('暂时没有记录').waitFor()
  expect(pageErrors(page)).toEqual([])
})
