import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a car is washed: usual services by a tap, one of them paid by a card, and finished', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/order/wash/add?customerId=501&vehicleId=5101',
  })
  const due = (amount: string) => page.getByRole('button', { name: `待支付：${amount}` }).waitFor()

  await tap(page, '确认开单')
  await told(page, '请选服务项目')

  const waxing = page.getByRole('button', { name: /^漆面打蜡 ￥/ })
  await waxing.tap()
  // A double tap asks once.
  await waxing.evaluate((button: HTMLElement) => [1, 2].forEach(() => button.click()))
  await tap(page, '去重添加')
  await due('￥180.00')

  // The usual services on this page have the same names as those of the pickers.
  await page.getByText('会员次卡').tap()
  await page.waitForURL(/detailCard/)
  await page.getByText('标准洗车').tap()
  await tap(page, '确认使用')
  await page.getByText('已有次卡').waitFor()
  // The shop does something better for the card's wash: the customer pays no more.
  await tap(page, '替换')
  await page.waitForURL(/selectService/)
  await page.getByText('精洗').tap()
  await tap(page, '确定')
  await page.getByText('已替换').waitFor()
  await due('￥180.00')

  const saving = page.waitForRequest('**/carWash/addNew')
  await tap(page, '确认开单')
  expect((await saving).postDataJSON()).toMatchObject({
    carWashServiceOrderReq: { totalAmount: '28200', actualAmount: '20500' },
    carWashOrderItemReqs: [{ name: '漆面打蜡' }, { name: '精洗', replaceName: '标准洗车' }],
  })

  await page.waitForURL(/\/order\/wash\/detail\//)
  // Another service in the card's place again: the saved line goes, or the card would pay twice.
  await tap(page, '更多')
  await page.getByText('编辑', { exact: true }).tap()
  await tap(page, '替换')
  await page.waitForURL(/selectService/)
  await page.getByText('内饰深度清洁').tap()
  await tap(page, '确定')
  const changing = page.waitForRequest('**/carWash/update')
  await tap(page, '保存')
  const { carWashOrderItemReqs: lines } = (await changing).postDataJSON()
  expect(lines).toHaveLength(3)
  expect(lines[2]).toEqual({ id: expect.any(String) })

  await tap(page, '完工')
  // In a brand shop the order belongs to the car's visit.
  await tap(page, '确认')
  await tap(page, '确认绑定')
  await tap(page, '确认')
  await page.getByText('洗车单已完工', { exact: true }).waitFor()
  await tap(page, '收款')
  await page.waitForURL(/WASHING_ORDER/)
  expect(pageErrors(page)).toEqual([])
})
