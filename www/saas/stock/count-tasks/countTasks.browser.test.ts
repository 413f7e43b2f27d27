import { expect, test } from '@rstest/core'
import {
  answerHostCalls,
  failRequests,
  holdHostCalls,
  holdRequests,
  hostCalls,
  newPage,
  openProduct,
  pageErrors,
  tap,
  told,
} from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a shop counts a task, submits it with its losses and finds the differences', async () => {
  const page = await open('/inventory/list')
  await page.getByText('PD20270101001').tap()
  await tap(page, '确认')
  await page.getByText('盘点总数：108件').waitFor()
  await tap(page, '盘点')
  await page.getByText('直接录入').tap()

  const counts = page.getByRole('spinbutton')
  await counts.nth(0).fill('36')
  await counts.nth(1).fill('48')
  await tap(page, '提交结果')
  await told(page, '请完成盘点后提交')
  // Submitted straight from the field: the number typed last is saved before.
  await counts.nth(2).fill('25')
  await tap(page, '提交结果')
  await page.getByText('以下商品涉及盘亏赔付').waitFor()
  await page.getByText('-2', { exact: true }).waitFor()
  await page.getByText('3', { exact: true }).waitFor()
  await tap(page, '确认盘点')
  await tap(page, '确认')
  await page.waitForURL(/inventory\/list\/WAIT/)
  await page.getByText('暂时没有记录').waitFor()

  await page.goto(page.url().replace(/#.*/, '#/adjust'))
  await page.getByText('PD20270101001').first().waitFor()
  await expect.poll(() => page.getByText('PD20270101001').count()).toBe(2)
  expect(pageErrors(page)).toEqual([])
})

test('taps on a counter are not lost while it is saved; nothing is submitted when that fails', async () => {
  const page = await open('/inventory/check/enter/PD20270101005')
  const sent: number[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('updateInventoryStockNum')) {
      sent.push(request.postDataJSON().inventoryStockNum)
    }
  })
  const release = await holdRequests(page, '**/updateInventoryStockNum')
  const plus = page.locator('.van-stepper__plus').first()
  await plus.tap()
  await expect.poll(() => sent).toEqual([37])
  await plus.tap()
  await plus.tap()
  release()
  await told(page, '保存成功')
  expect(sent).toEqual([37, 39])

  await page.unroute('**/updateInventoryStockNum')
  await page.route('**/updateInventoryStockNum', (route) =>
    sent.at(-1) === 12 ? route.fulfill({ status: 500 }) : route.fallback(),
  )
  const fail = await holdRequests(page, '**/updateInventoryStockNum')
  const counts = page.getByRole('spinbutton')
  await counts.nth(0).fill('12')
  await counts.nth(1).fill('51')
  await tap(page, '提交结果')
  fail()
  // Only what couldn't be saved is put back.
  await expect.poll(() => counts.nth(0).inputValue()).toBe('39')
  await expect.poll(() => sent.at(-1)).toBe(51)
  await expect.poll(() => counts.nth(1).inputValue()).toBe('51')
  await expect.poll(() => page.getByText('是否提交盘点结果').count()).toBe(0)
  expect(pageErrors(page)).toEqual([])
})

test('counts outlast the network and their page; the task is not submitted without them', async () => {
  const page = await open('/inventory/detail/PD20270101005')
  await tap(page, '盘点')
  await page.getByText('直接录入').tap()
  const counts = page.getByRole('spinbutton')
  await counts.nth(1).waitFor()
  const saves = '**/updateInventoryStockNum'
  await failRequests(page, saves)
  await counts.nth(0).fill('30')
  await counts.nth(1).fill('52')
  await tap(page, '提交结果')
  await told(page, '有盘点数量尚未保存')
  await page.getByText('未保存，联网后自动保存').first().waitFor()
  // The task that is open by then shows them.
  await page.goBack()
  await page.getByText('盘点总数').waitFor()
  expect(await page.evaluate(() => window.messages.join())).not.toContain('网络请求超时')
  await page.unroute(saves)
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await page.getByText('52', { exact: true }).waitFor()
  await tap(page, '盘点')
  await page.getByText('直接录入').tap()

  // Typed last, and still on its way when the task is submitted from the page before.
  const release = await holdRequests(page, saves)
  await counts.nth(0).fill('33')
  const saving = page.waitForRequest(saves)
  await page.goBack()
  await saving
  await tap(page, '全部提交')
  const check = page.waitForRequest('**/queryPlanPidList')
  release()
  expect((await check).postDataJSON()).toEqual({ taskId: 'PD20270101005', planId: 9705 })
  await page.getByText('-3', { exact: true }).waitFor()
  await page.getByText('52', { exact: true }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a shop counts by scanning, and is back at the task', async () => {
  const page = await open('/inventory/detail/PD20270101003')
  await tap(page, '盘点')
  await page.getByText('扫码盘点').tap()
  await page.getByRole('spinbutton').fill('30')
  await tap(page, '保存返回')
  // The shop isn't told how many there should be.
  await page.getByText('30', { exact: true }).waitFor()
  await expect.poll(() => page.getByText('库存数量').count()).toBe(0)
  expect(pageErrors(page)).toEqual([])
})

test('a scanner that tells late that it was left takes nobody from the next one', async () => {
  const page = await open('/inventory/detail/PD20270101003')
  const answerFirst = await holdHostCalls(page, 'scanCode')
  await tap(page, '盘点')
  await page.getByText('扫码盘点').tap()
  await expect.poll(() => hostCalls(page, 'scanCode')).toHaveLength(1)
  const answer = await holdHostCalls(page, 'scanCode')
  // The lock ends with the first touch.
  await page.waitForTimeout(1600)
  await tap(page, '继续盘点')
  await expect.poll(() => hostCalls(page, 'scanCode')).toHaveLength(2)
  await answerFirst({ data: '' })
  await answer({ data: '6901234567892' })
  await page.getByRole('spinbutton').fill('30')
  await tap(page, '保存返回')
  await page.getByText('30', { exact: true }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('what a look-up finds after its page was left takes no count from the next page', async () => {
  const page = await open('/inventory/detail/PD20270101003')
  const release = await holdRequests(page, '**/getProductScanCode')
  await tap(page, '盘点')
  const asked = page.waitForRequest('**/getProductScanCode')
  await page.getByText('扫码盘点').tap()
  await asked
  await page.goBack()
  await page.getByText('盘点总数').waitFor()
  await tap(page, '盘点')
  await page.getByText('直接录入').tap()
  const counts = page.getByRole('spinbutton')
  await counts.nth(1).waitFor()
  const found = page.waitForResponse('**/getProductScanCode')
  release()
  await (await found).finished()
  await counts.nth(0).fill('30')
  const saved = page.waitForRequest('**/updateInventoryStockNum')
  await counts.nth(1).tap()
  expect((await saved).postDataJSON().inventoryStockNum).toBe(30)
  expect(pageErrors(page)).toEqual([])
})

test.each([
  ['check/scan/PD20270101003', []],
  ['lossConfirm/PD20270101002/9702', ['确认盘点', '确认']],
  ['check/enter/PD20270101002', ['提交结果', '确认盘点', '确认']],
])('%s, opened by the host, ends at its task', async (route, steps) => {
  const page = await newPage()
  await answerHostCalls(page, { scanCode: { data: '' } })
  await openProduct({ page, product: 'saas', host: 'prt-android', route: `/inventory/${route}` })
  if (route.includes('enter')) await page.getByRole('spinbutton').nth(2).fill('20')
  for (const step of steps) await tap(page, step)
  await page.waitForURL(/inventory\/detail\/PD2027010100\d$/)
  await page.getByText('盘点总数').waitFor()
  expect(pageErrors(page)).toEqual([])
})
