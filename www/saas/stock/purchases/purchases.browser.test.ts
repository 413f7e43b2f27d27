/*
 * Walks through purchasing in a browser, from the form to the receipt of the goods. The tests
 * stress what can go wrong between the steps: answers that get lost after the server has acted, a
 * page that fails to load, and orders that change while a page still shows their old state.
 * Several also go back through the history to check that finished forms don't lie in it. All but
 * the last end by checking that the page raised no errors.
 */
import { expect, test } from '@rstest/core'
import { failRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a shop buys goods: the form waits for its pickers, then the goods come in two parts', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/purchase' })
  const field = (label: string) => page.locator('.van-field', { hasText: label })
  const type = (label: string, text: string) =>
    field(label).first().locator('input, textarea').fill(text)

  await tap(page, '新增采购')
  await type('备注', '周五前送到')
  await page.getByText('+添加').tap()
  await page.getByText('全合成机油').tap()
  await tap(page, '确定')
  await type('单价', '12.5')
  await type('数量', '3')
  await tap(page, '保存')
  await page.getByText('请选择供应商名称', { exact: true }).waitFor()
  await field('供应商名称').tap()
  await page.getByText('华东汽配', { exact: true }).tap()
  await page.getByText('陈经理').waitFor()

  // Other goods change nothing of what was typed.
  await page.getByText('+添加').tap()
  await page.getByText('机油滤清器').tap()
  await tap(page, '确定')
  await page.getByText('机油滤清器').waitFor()
  await type('运费', '10')
  // The oil costs 3 × 12.50 = 37.50 and the freight 10.00, which leaves 22.80 for the filter taken
  // from the picker.
  await page.getByText('￥70.30').waitFor()
  await tap(page, '入库')

  // Two of three have come, but the answer gets lost: the form says so, and asks before it books more.
  await field('库位').tap()
  await page.getByText('A-02').tap()
  await tap(page, '确认')
  // Lowers the first line from 3 to 2, so that one piece stays open for a second receipt.
  await page.locator('.van-stepper__minus').first().tap()
  // `fetch` lets the server book the goods before `abort` drops the answer, so the form sees a
  // failure although the stock has changed.
  await page.route('**/order/inInventory', async (call) => {
    await call.fetch()
    await call.abort()
  })
  await tap(page, '确定入库')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await page.unroute('**/order/inInventory')
  await page.getByText('数量 3 ・ 已入库 2').waitFor()
  // The third one hasn't come yet.
  expect(await page.getByRole('spinbutton').first().inputValue()).toBe('0')
  await tap(page, '确定入库')
  await page.getByText('仍要再次提交吗？').waitFor()
  await tap(page, '取消')
  // The step back must wait until the current history entry no longer has `isUpper`; otherwise it
  // would start from the wrong entry.
  await page.waitForFunction(() => !history.state.isUpper)
  await page.goBack()
  await page.getByText('部分入库 /').waitFor()
  await page.getByText('周五前送到').waitFor()
  await tap(page, '入库')
  await page.getByText('数量 3 ・ 已入库 2').waitFor()
  // The rest is to lie beside it.
  await page.getByText('A-02').waitFor()
  await tap(page, '确定入库')
  await tap(page, '再次提交')
  await expect.poll(() => page.url()).toContain('/purchase/confirmSellingPrice/')
  await page.goBack()
  await page.getByText('已入库 /').waitFor()

  await page.goBack()
  await tap(page, '新增采购')
  // The remark of the saved purchase must not turn up in the next new one.
  await expect.poll(() => field('备注').locator('textarea').inputValue()).toBe('')
  expect(pageErrors(page)).toEqual([])
})

test('what another order waits for is received from its form, and lies in the history once', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/purchase' })
  await page.getByText('CG20270101009').tap()
  await tap(page, '更多')
  await page.getByRole('menuitem', { name: '编辑' }).tap()
  await tap(page, '入库')
  await tap(page, '确定入库')
  await page.getByText('已入库 /').waitFor()
  await page.goBack()
  // A single step back from the order has to reach the list, so neither the edit form nor the
  // receipt may have left an entry between them.
  await page.getByRole('button', { name: '新增采购' }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('what another order lacks is bought once, also after a lost answer or from an old task', async () => {
  const route = '/purchase/purchaseDetail/add?type=saleOrder&otherOrderId=713'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  const field = (label: string) => page.locator('.van-field', { hasText: label })
  await field('供应商名称').tap()
  await page.getByText('华东汽配', { exact: true }).tap()
  await field('单价').locator('input').fill('30')
  // Counts the requests that would create a purchase. The route stays in place for the second
  // attempt, so another request would be counted and would fail as well.
  let sent = 0
  await page.route('**/mini/order/new', async (call) => {
    sent++
    await call.fetch()
    await call.abort()
  })
  await tap(page, '入库')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await tap(page, '入库')
  await tap(page, '再次提交')
  await page.waitForURL(/purchase\/warehouse\//)
  // The second attempt reached the receipt without creating anything: the purchase saved by the
  // first one was found and used.
  expect(sent).toBe(1)

  // Opens the form's old address again. The goods are bought by now, so it must lead on to the
  // receipt instead of offering the form.
  await page.goto(page.url().replace(/#.*/, `#${route}`))
  await page.waitForURL(/purchase\/warehouse\//)
  await tap(page, '确定入库')
  await page.getByText('已入库 /').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a receipt that could not be fetched after the purchase was saved opens on the next try', async () => {
  const route = '/purchase/purchaseDetail/detail/7001'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  await page.getByText('供应商名称').waitFor()
  // Changing the hash moves on within the running app, so order 7001 stays in the history below
  // the form.
  await page.evaluate(() => {
    location.hash = '/purchase/purchaseDetail/add?type=saleOrder&otherOrderId=713'
  })
  const field = (label: string) => page.locator('.van-field', { hasText: label })
  await field('供应商名称').tap()
  await page.getByText('华东汽配', { exact: true }).tap()
  await field('单价').locator('input').fill('30')
  // Only scripts fail, so the purchase itself is saved while the code of the next page can't be
  // loaded.
  await failRequests(page, '**/*.js')
  await tap(page, '入库')
  await page.getByText('下一页没有加载出来').waitFor()
  await page.unrouteAll()
  await tap(page, '重试')
  await page.getByRole('button', { name: '确定入库' }).waitFor()
  await page.goBack()
  // The lookahead refuses 7001: the step back has to show the new purchase, not the order that was
  // open before the form.
  await page.waitForURL(/detail\/(?!7001)/)
  expect(pageErrors(page)).toEqual([])
})

test('goods that a colleague has received meanwhile are not awaited any more', async () => {
  const to = { product: 'saas', host: 'prt-android', route: '/purchase/warehouse/7001' } as const
  const page = await openProduct(to)
  await page.getByText('已入库 0').first().waitFor()
  // The colleague receives everything while the first page still counts 0 as received.
  const colleague = await openProduct({ ...to, page: await page.context().newPage() })
  await tap(colleague, '确定入库')
  await told(colleague, '入库成功')
  await tap(page, '确定入库')
  // The refusal must also refresh the page. Its lines then have nothing left to receive, so the
  // next try is stopped for a total of 0.
  await told(page, '入库数量超过采购数量')
  await expect.poll(() => page.getByText('已入库 0').count()).toBe(0)
  await tap(page, '确定入库')
  await told(page, '入库总数量不能为0')
  expect(pageErrors(page)).toEqual([])
})

test('what is void by now can neither be received nor paid', async () => {
  const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })
  const page = await open('/purchase/warehouse/7001')
  await page.getByRole('button', { name: '确定入库' }).waitFor()
  // Voids the order by a direct request, taking only the origin from the page's address, so the
  // open page learns nothing of it until it submits.
  const voided = new URL(
    '/sandbox/store/api/store-saas-product/purchase/order/obsolete',
    page.url(),
  )
  await page.request.post(voided.href, { data: { cgdOrderId: '7001' } })
  await tap(page, '确定入库')
  await told(page, '采购单已作废')
  await page.getByText('该采购单已作废').waitFor()
  expect(await page.getByRole('button').count()).toBe(0)

  const payment = await open('/purchase/detail/7007/pay')
  await payment.getByText('该采购单已作废').waitFor()
  expect(await payment.getByRole('button').count()).toBe(0)
})
