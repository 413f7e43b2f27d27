/*
 * Takes count cards through their life in a browser: a template is written, a card is sold from
 * it, and what is left on a sold card is edited. Some tests step in between page and backend, to
 * lose an answer, to alter a template while its form is open, or to hold a save back and look at
 * the page meanwhile. Such handlers have to stand before the tap that sends the request.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { holdRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string, page?: Page) =>
  openProduct({ page, product: 'saas', host: 'prt-android', route })

/**
 * Needs the page of a new sale to be open. The last wait makes sure that the template has reached
 * the form before the caller goes on.
 */
async function fillInSale(page: Page, template: string) {
  await page.getByText('绑定客户').tap()
  await page.getByText('欧阳建国').tap()
  await page.getByText('选择开卡模板').tap()
  await page.getByText(template).tap()
  await page.getByText('有效截止日期').waitFor()
}

test('a template is written, sold to a customer and collected', async () => {
  const page = await open('/card/template/list')
  await tap(page, '新建卡模版')
  await page.locator('[name=cardName]').fill('精洗月卡')
  await page.locator('[name=expiryPeriod]').fill('1')
  await tap(page, '保存')
  await told(page, '请添加一个服务或商品')
  await page.getByText('添加服务商品').tap()
  await page.getByText('精洗', { exact: true }).tap()
  await tap(page, '确定')
  await page.getByLabel('次卡价').fill('50')
  await page.getByLabel('数量').fill('4')
  await page.getByText('408.00').waitFor()
  await page.getByText('200.00').waitFor()
  await tap(page, '保存')
  await page.getByText('精洗月卡').waitFor()

  // Goes on in the same page, since the sale needs the template saved above.
  await open('/card/manage/list/payment_ok', page)
  await tap(page, '开卡')
  await fillInSale(page, '精洗月卡')
  await page.getByLabel('赠送金额').fill('20')
  await tap(page, '确认开卡')
  // 4 times at 50 yuan make 200; the bonus of 20 isn't charged.
  await page.getByText('待支付：￥200.00').waitFor()
  // The sale is over: back leads past it.
  await page.goBack()
  await page.getByRole('tab', { name: '未收款' }).tap()
  await page.getByText('精洗月卡').tap()
  await page.getByText('充值赠金').waitFor()
  await page.getByText('￥20.00').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a sale whose answer was lost leads to the card, and is not sent again', async () => {
  const page = await open('/card/manage/activate')
  await fillInSale(page, '洗车十次卡')
  let requests = 0
  await page.route('**/cardOrder/add', async (route) => {
    requests++
    // The backend does get the sale. Only its answer is replaced by a 504, so the page can't know
    // whether the card was saved.
    await route.fetch()
    await route.fulfill({ status: 504 })
  })
  await tap(page, '确认开卡')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  // This time the page offers the way to the payment instead of sending the sale, so the count
  // stays at 1.
  await tap(page, '确认开卡')
  await tap(page, '去收款')
  await page.getByRole('button', { name: '收银' }).waitFor()
  expect(requests).toBe(1)
  expect(pageErrors(page)).toEqual([])
})

test('an activity’s card is switched off, and keeps what the activity has changed', async () => {
  const page = await open('/card/template/activity_detail/6105')
  await page.getByRole('switch', { name: '启用状态' }).tap()
  const url = '**/getCardTemplateInfoById*'
  // The form has been opened already, so only a later request gets the 99. Finding it in what is
  // saved shows that the template was fetched again.
  await page.route(url, async (route) => {
    const response = await route.fetch()
    const { data, ...rest } = await response.json()
    await route.fulfill({ json: { ...rest, data: { ...data, actualAmount: 99 } } })
  })
  const saved = page.waitForRequest('**/saveCardTemplate')
  await tap(page, '保存')
  expect((await saved).postDataJSON()).toMatchObject({ status: 'DISABLE', actualAmount: 99 })
  expect(pageErrors(page)).toEqual([])
})

test('what is left on a sold card changes, and its use stays', async () => {
  const page = await open('/card/manage/detail/89002')
  await page.getByRole('row', { name: /小保养工时/ }).waitFor()
  // A new hash keeps the app running and leaves the detail page in the history, where goBack()
  // finds it below.
  await page.evaluate(() => {
    location.hash = '/card/manage/edit/89002'
  })
  await page.getByLabel('可用数量').first().fill('5')
  await page.getByText('添加服务商品').tap()
  // The card shows this service too.
  await page.getByPlaceholder('关键字搜索').waitFor()
  await page.getByText('标准洗车', { exact: true }).tap()
  await tap(page, '确定')
  await expect.poll(() => page.getByLabel('可用数量').nth(1).inputValue()).toBe('3')
  const release = await holdRequests(page, '**/UpdateCrdCard')
  await tap(page, '保存')
  // Whoever leaves meanwhile sees the card as it has become.
  await page.goBack()
  // While the save is held back the row still has 3 left; after release() it has 5, and the 1
  // already used stays.
  await page.getByRole('row', { name: /小保养工时\s+1\s+3/ }).waitFor()
  release()
  await page.getByRole('row', { name: /小保养工时\s+1\s+5/ }).waitFor()
  await page.getByRole('row', { name: /标准洗车\s+0\s+3/ }).waitFor()
  expect(pageErrors(page)).toEqual([])
})
