import { expect, test } from '@rstest/core'
import {
  failRequests,
  hostCalls,
  loseAnswers,
  openProduct,
  pageErrors,
  tap,
  told,
} from '@sandbox/browser'

const mall = { product: 'prt-united', host: 'dravik-android' } as const

test('a shop follows the cases of an order, sends goods back and withdraws another', async () => {
  const page = await openProduct({ ...mall, route: '/ApplyAfterSales?orderNo=PO20270101001' })
  await page.getByText('商家同意了申请，请寄回商品').tap()
  await tap(page, '我要发货')

  await failRequests(page, /getDirectReturnReceiveInfo/)
  await page.getByRole('radio', { name: '自行寄回' }).tap()
  await page.getByText('重新加载').waitFor()
  await page.unroute(/getDirectReturnReceiveInfo/)
  await tap(page, '重新加载')
  await page.getByText('收货地址').waitFor()
  await page.getByRole('radio', { name: '呼叫取件' }).tap()

  // The courier is called, but the page doesn't hear of it.
  await page.route(/callPickUp/, async (route) => {
    await route.fetch()
    await route.fulfill({ status: 504 })
  })
  await tap(page, '呼叫取件')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await page.getByText('该售后单已寄出商品，无需重复操作').waitFor()
  await tap(page, '返回')
  await page.getByText('商品已寄出，等待商家收货').waitFor()

  await tap(page, '上一单')
  await page.getByText('4/4').waitFor({ state: 'detached' })
  await tap(page, '联系客服')
  await expect.poll(() => hostCalls(page, 'openCustomerService')).toHaveLength(1)
  // Of a case that can't be loaded nothing is offered.
  await failRequests(page, /getAfterSalesInfo/)
  await tap(page, '上一单')
  await page.getByText('加载出错了').waitFor()
  expect(await page.getByText('联系客服').count()).toBe(0)
  await page.unroute(/getAfterSalesInfo/)
  await tap(page, '重新加载')

  await tap(page, '撤销申请')
  await tap(page, '确认')
  await page.getByText('您撤销了申请').waitFor()
  await tap(page, '返回')
  await page.getByText('您撤销了申请').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('logistics are filled in once, also when the answer is lost', async () => {
  const page = await openProduct({ ...mall, route: '/PayOutDetail?afterNo=SH20270100017' })
  await tap(page, '填写物流')
  await page.getByPlaceholder('请填写物流单号').fill('SD88120034')
  await page.getByPlaceholder('请填写物流公司').fill('顺达快递')
  await loseAnswers(page, /userDeliver/)
  await tap(page, '提交')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await page.getByText('该售后单目前无需填写物流信息').waitFor()
  await tap(page, '返回')
  await page.getByText('物流单号：SD88120034').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test.each([
  ['the answer is lost', undefined],
  ['a colleague was first', { code: 40001, message: '订单已收货' }],
])('an order is received before its form opens, also when %s', async (_, json) => {
  const page = await openProduct({ ...mall, route: '/ApplyAfterSales?orderNo=PO2026123101' })
  await page.route(/order\/receive/, async (route) => {
    await route.fetch()
    await (json ? route.fulfill({ json }) : route.abort())
  })
  await tap(page, /^仅退款/)
  await tap(page, '确认')
  await page.waitForURL(/PayOutApply\?orderNo=PO2026123101&PayType=1/)
  expect(pageErrors(page)).toEqual([])
})

test('pictures go to the complaint that they were added to; a wrong one is cancelled', async () => {
  const page = await openProduct({ ...mall, route: '/PayOutList?type=complain' })
  await page.getByText('服务态度').first().tap()
  await tap(page, '补充上传图片')
  await page.getByText('您至多还可以上传9张').waitFor()
  await page.locator('.van-uploader__upload:visible').tap()
  await page.locator('.van-uploader__preview-delete').waitFor()
  await tap(page, '提交')
  await told(page, '操作成功')
  await expect.poll(() => page.locator('.van-uploader__preview:visible').count()).toBe(2)
  await tap(page, '撤销投诉')
  await tap(page, '确认')
  await page.getByText('王师傅撤销了投诉').waitFor()
  await tap(page, '返回')
  await page.getByText('王师傅撤销了投诉').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a compensation plan is confirmed once the wrong complaints are known', async () => {
  const page = await openProduct({
    ...mall,
    route: '/ComplaintDetail?orderNo=PO20270101001&id=515',
  })
  await tap(page, '补偿详情')
  await tap(page, '确认赔付方案')
  const wrong = page.getByText('需要处理的投诉单如下：')
  await failRequests(page, /shopConfirmClaimFinish/)
  await tap(page, '撤销错误投诉并确认赔付方案')
  // The plan may be confirmed: it is loaded again, and the question with it.
  await wrong.waitFor({ state: 'detached' })
  await page.unroute(/shopConfirmClaimFinish/)
  await tap(page, '确认赔付方案')
  await wrong.waitFor()
  await tap(page, '撤销错误投诉并确认赔付方案')
  await page.getByText('您确认了赔付方案').waitFor()
  await tap(page, '补偿详情')
  await page.getByText('赔付方案已确认').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a complaint stays on the screen when others come before it', async () => {
  const page = await openProduct({ ...mall, route: '/ComplaintDetail?orderNo=PO20270101001' })
  await page.getByText('服务态度').first().waitFor()
  await page.route(/getComplainInfo4ShopH5/, async (route) => {
    const reply = await (await route.fetch()).json()
    reply.data.orderComplainList.reverse()
    await route.fulfill({ json: reply })
  })
  await tap(page, '撤销投诉')
  await tap(page, '确认')
  await page.getByText('王师傅撤销了投诉').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a filter holds for the next search, and while the complaints are shown', async () => {
  const page = await openProduct({ ...mall, route: '/PayOutListSearch' })
  const search = async (text: string) => {
    await page.getByRole('searchbox').fill(text)
    await tap(page, '搜索')
  }
  await search('PO20270101001')
  const cards = page.locator('.vk-card:visible')
  await expect.poll(() => cards.count()).toBeGreaterThan(1)
  const others = cards.filter({ hasNotText: '退货退款' })
  await others.first().waitFor()
  await tap(page, '筛选')
  await tap(page, '退货退款')
  await tap(page, '确定')
  await others.first().waitFor({ state: 'detached' })
  await cards.first().waitFor()
  const found = await cards.count()

  await page.getByRole('tab', { name: '投诉' }).tap()
  await page.getByText('投诉来源').first().waitFor()
  await page.getByRole('tab', { name: '退换/售后' }).tap()
  await expect.poll(() => cards.count()).toBe(found)
  await search('nothing')
  await page.getByText('暂无退换/售后订单').waitFor()
  await search('PO20270101001')
  await expect.poll(() => cards.count()).toBe(found)
  expect(pageErrors(page)).toEqual([])
})
