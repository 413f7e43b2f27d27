import { expect, test } from '@rstest/core'
import { failRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a customer recharges by new rules, and gets a part back', async () => {
  const page = await open('/deposit')
  const field = (name: string) => page.locator(`[name=${name}]`)
  await page.getByPlaceholder('客户姓名或手机号').fill('张先生')
  await expect.poll(() => page.locator('.account').count()).toBe(1)
  await page.getByText('13900001234').tap()
  await page.getByText('次卡充值').waitFor()

  await tap(page, '办理储值')
  await expect.poll(() => field('principal').inputValue()).toBe('100.00')
  // The form waits for the rules, and follows them.
  await page.getByText('编辑储值规则').tap()
  await field('conditionLimit').fill('300')
  await tap(page, '保存')
  await expect.poll(() => field('principal').inputValue()).toBe('300.00')
  await field('principal').fill('1000')
  await expect.poll(() => field('present').inputValue()).toBe('150.00')
  await tap(page, '下一步')
  await page.getByText('+150.00').waitFor()
  await tap(page, '提交')
  await page.getByRole('radio', { name: '现金' }).tap()
  await tap(page, '确认收款')
  await page.getByText('￥2430.50').first().waitFor()

  await tap(page, '办理储值')
  await tap(page, '退款')
  await page.getByText('￥2130.50').waitFor()
  await field('principal').fill('9000')
  await expect.poll(() => field('principal').inputValue()).toBe('2130.5')
  await field('present').fill('0')
  await field('principal').fill('130.5')
  await tap(page, '退款')
  await tap(page, '下一步')
  await tap(page, '提交')
  await page.getByRole('radio', { name: '转账' }).tap()
  await tap(page, '确认付款')
  await page.getByText('￥2300.00').first().waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a bonus whose answer was lost is given again only on purpose', async () => {
  const page = await open('/deposit/detail/501')
  await tap(page, '办理储值')
  await page.locator('[name=principal]').fill('0')
  await page.locator('[name=present]').fill('20')
  const settlement = '**/valueCard/settlement'
  await page.route(settlement, async (request) => {
    await request.fetch()
    await request.abort()
  })
  await tap(page, '下一步')
  await tap(page, '提交')
  await told(page, '可能已经保存')
  await page.locator('.van-toast').tap()
  await page.unroute(settlement)
  await page.getByText('￥1300.50').waitFor()
  await tap(page, '提交')
  await tap(page, '再次提交')
  await told(page, '结算成功')
  await page.getByText('￥1320.50').first().waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a refund is held against the balance as soon as that is known', async () => {
  // Who has never recharged.
  const page = await open('/deposit/detail/504')
  await page.getByText('欧阳建国').waitFor()
  const balance = '**/customer/queryAmount'
  await failRequests(page, balance)
  await tap(page, '办理储值')
  await page.getByText('重新加载').waitFor()
  await tap(page, '退款')
  await page.locator('[name=principal]').fill('5000')
  await page.locator('[name=present]').fill('0')
  await page.unroute(balance)
  await tap(page, '下一步')
  await page.getByText('本金余额为￥0.00').waitFor()
  expect(pageErrors(page)).toEqual([])
})
