import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

const openForm = async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/order/work/add?customerId=501&vehicleId=5101',
  })
  await page.getByText('会员次卡').tap()
  await page.getByText('标准洗车').tap()
  await tap(page, '确认使用')
  await page.getByText('添加商品').tap()
  await page.getByText('机油滤清器').tap()
  await tap(page, '确定')
  await page.getByText('次卡抵扣').waitFor()
  return page
}

test('a car is served: a card pays one service, the goods come from stock, the order is finished', async () => {
  const page = await openForm()
  // The shop does something better for the card's wash: the customer pays no more.
  await tap(page, '替换')
  await page.getByText('精洗').tap()
  await tap(page, '确定')
  await page.getByText('已替换').waitFor()
  const filter = page.locator('.order-line-card', { hasText: '机油滤清器' })
  await filter.locator('.van-field', { hasText: '现售价' }).locator('input').fill('36')
  await page.getByRole('button', { name: '待支付：￥36.00' }).waitFor()
  await tap(page, '确认开单')

  await page.waitForURL(/\/detail$/)
  await tap(page, '完工')
  await told(page, '还有商品未领料')
  await tap(page, '领料')
  // In a brand shop the order belongs to the car's visit.
  await tap(page, '确认')
  await tap(page, '确认绑定')
  await tap(page, '确认')
  await told(page, '领料成功')
  await tap(page, '完工')
  await page.waitForURL(/\/qc$/)
  expect(pageErrors(page)).toEqual([])
})

test('what a card can no longer pay for goes off a new order, and nothing else', async () => {
  const page = await openForm()
  await page.route('**/workOrder/add', (route) =>
    route.fulfill({ json: { code: 20001, message: '次卡无法使用，请核对' } }),
  )
  await tap(page, '确认开单')
  await told(page, '次卡无法使用，请核对')
  await page.getByText('次卡抵扣').waitFor({ state: 'detached' })
  await page.getByText('机油滤清器').waitFor()
})
