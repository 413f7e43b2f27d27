/*
 * Drives the coupon pages in a browser against the sandbox's backend. The first test follows one
 * coupon from its form to its use, each step building on what the one before has saved. The other
 * two break or delay a request, to see what the pages do while the outcome is unknown.
 */
import { expect, test } from '@rstest/core'
import { failRequests, holdRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a new coupon is given to a customer, who uses one piece', async () => {
  const page = await open('/coupon')
  await tap(page, '新建优惠券')
  await page.locator('[name=title]').fill('周年庆抵用券')
  await page.locator('[name=contentValue]').fill('20.55')
  await page.locator('[name=conditionLimit]').fill('20')
  await page.locator('[name=relativeDaysNum]').fill('7')
  await page.locator('[name=grantNumber]').fill('5')
  await tap(page, '保存')
  // 20 to spend is less than the 20.55 saved, so nothing is saved yet. With 20 against 20 the
  // fault goes away without another attempt.
  await page.getByText('满额不能小于优惠金额').waitFor()
  await page.locator('[name=contentValue]').fill('20')
  await page.getByText('满额不能小于优惠金额').waitFor({ state: 'detached' })
  await tap(page, '保存')
  await told(page, '保存成功')

  const card = page.getByRole('article').filter({ hasText: '周年庆抵用券' })
  await card.getByText('满20元使用').waitFor()
  await tap(card, '送券')
  await page.getByText('请点击选择客户').tap()
  await page.getByText('李女士', { exact: true }).tap()
  await page.locator('.van-stepper__plus').tap()
  await page.getByText('添加优惠券').tap()
  // The first choice stays; of what is used up there is nothing to give.
  await page.getByText('换轮胎送安装').tap()
  await told(page, '该优惠券已送完')
  await page.getByText('小保养优惠').tap()
  await page.getByText('已选 2 项').waitFor()
  await tap(page, '确定')
  // Coming back from the picker must keep the 2 set for the first coupon, while the one just added
  // starts at 1.
  await expect
    .poll(() =>
      page
        .locator('.van-stepper__input')
        .evaluateAll((all) => all.map((one) => (one as HTMLInputElement).value)),
    )
    .toEqual(['2', '1'])
  await tap(page, '确认送券')
  await told(page, '送券成功')

  await tap(card, '效果分析')
  // The customer got two pieces of this coupon, so more than one row can match.
  await page.getByText('李女士 13700002468').first().tap()
  await tap(page, '核销')
  await tap(page, '确认')
  await told(page, '核销成功')
  await page.getByText('已使用').waitFor()
  expect(await page.getByRole('button', { name: '核销' }).count()).toBe(0)
  expect(pageErrors(page)).toEqual([])
})

test('a gift that got no answer is not given again unasked, nor another one in its place', async () => {
  const page = await open('/coupon/give/6701')
  await page.getByText('请点击选择客户').tap()
  await page.getByText('李女士', { exact: true }).tap()
  await failRequests(page, '**/coupon/send')
  await tap(page, '确认送券')
  await page.getByText('可能已经保存').tap()
  await page.getByText('添加优惠券').tap()
  await page.getByText('小保养优惠').tap()
  await tap(page, '确定')
  // The second attempt holds another coupon than the failed one, yet the question must still come:
  // the first gift may have arrived.
  await tap(page, '删除洗车立减')
  await tap(page, '确认送券')
  await page.getByText('仍要再次提交吗？').waitFor()
})

test('who has left while a coupon was being saved stays on their tab, which learns of it', async () => {
  const page = await open('/coupon')
  const card = page.getByRole('article').filter({ hasText: '小保养优惠' })
  await tap(card, '编辑')
  const answer = await holdRequests(page, '**/coupon/edit')
  await page.getByRole('switch', { name: '券状态' }).tap()
  await tap(page, '保存')
  await page.goBack()
  // The old card has to be back on screen before the answer is let go, or its absence further down
  // would prove nothing.
  await card.waitFor()
  answer()
  await card.waitFor({ state: 'detached' })
  // This coupon is in use, so seeing it shows that the tab hasn't changed to those switched off.
  await page.getByText('洗车立减').waitFor()
})
