import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { answerHostCalls, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

async function addItems(page: Page, ...names: string[]) {
  await page.getByText('添加服务&商品').tap()
  for (const name of names) await page.getByText(name, { exact: true }).tap()
  await tap(page, '确定')
}

test('an activity is made from a template, published and taken off the shelf', async () => {
  const page = await open('/activity/management')
  await tap(page, '新建活动')
  await tap(page, '春季保养节')
  await addItems(page, '标准洗车')
  // What stands there already comes twice only when it is wanted.
  await addItems(page, '标准洗车', '精洗')
  await tap(page, '去重添加')
  const prices = page.getByLabel('活动价')
  await prices.nth(1).fill('39.9')
  await prices.nth(0).fill('20')
  expect(await prices.count()).toBe(2)
  await page.getByText('￥59.90').waitFor()

  // The picture comes from another page, which leaves the form as it is.
  await tap(page, /更换/)
  await tap(page, /会员洗车日/)
  await tap(page, '确定')
  await page.locator('[name=hotline]').fill('13800006621')
  await tap(page, '创建')
  // The template's dates are over.
  await page.getByText('请输入活动时间').waitFor()
  for (const name of ['开始时间', '结束时间']) {
    await tap(page, name)
    await tap(page, '确认')
  }
  await tap(page, '创建')
  await told(page, '新增成功')
  const shelf = page.getByRole('switch', { name: '上架春季保养节' })
  await shelf.waitFor()

  const refuse = { code: 40001, message: '活动不能下架' }
  await page.route('**/changeStatus', (route) => route.fulfill({ json: refuse }), { times: 1 })
  await shelf.tap()
  await told(page, refuse.message)
  await expect.poll(() => shelf.getAttribute('aria-checked')).toBe('true')
  await shelf.tap()
  await expect.poll(() => shelf.getAttribute('aria-checked')).toBe('false')

  // An edited activity stays the same one.
  await tap(page.getByRole('article').filter({ hasText: '新车主洗车体验' }), '编辑')
  await page.locator('[name=activityTitle]').fill('老客户洗车体验')
  await tap(page, '编辑')
  await told(page, '编辑成功')
  await page.getByText('老客户洗车体验').waitFor()
  await page.getByText('新车主洗车体验').waitFor({ state: 'detached' })
  expect(pageErrors(page)).toEqual([])
})

test('a customer shows a code at the counter and the sign-up is written off', async () => {
  const page = await open('/activity/data/6101')
  await page.getByText('13600001357').waitFor()
  const scan = async (text: string) => {
    await answerHostCalls(page, { scanCode: { data: text } })
    await tap(page, '扫码核销')
  }
  await scan(JSON.stringify({ code: 'BM9999', type: 2 }))
  await told(page, '非本门店活动')
  await scan(JSON.stringify({ code: 'BM6501', type: '2' }))
  await tap(page, '确认核销')
  await tap(page, '确认')
  await told(page, '核销成功')
  await page.getByText('核销时间').waitFor()
  expect(await page.getByRole('button', { name: '确认核销' }).count()).toBe(0)

  await page.goBack()
  const row = page.getByRole('button', { name: /欧阳建国/ })
  await row.getByText('已核销').waitFor()
  await page.getByPlaceholder('手机号码/姓名').fill('137')
  await row.waitFor({ state: 'detached' })
  await page.getByText('13700004455').waitFor()
  expect(pageErrors(page)).toEqual([])
})
