import { expect, test } from '@rstest/core'
import {
  answerHostCalls,
  failRequests,
  newPage,
  openProduct,
  pageErrors,
  tap,
  tapOn,
  told,
} from '@sandbox/browser'

test('goods are sent back once, with the gifts that go along, whatever comes between', async () => {
  const page = await openProduct({
    product: 'prt-united',
    host: 'dravik-android',
    route: '/PayOutApply?orderNo=PO20270101001&PayType=2',
  })
  const applications: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/afterSalesApply')) applications.push(request.postData()!)
  })

  const more = page.getByRole('button', { name: '增加' })
  await more.first().tap()
  await page.getByPlaceholder('请填写申请退货退款的具体说明，选填').fill('卡簧位置不对')
  await tap(page, '提交申请')
  await told(page, '请选择原因')
  await page.getByText('申请原因').tap()
  await page.getByText('配件与车型不符').tap()
  await page.getByText('¥204.00').waitFor()
  await tap(page, '提交申请')
  await told(page, '请上传照片')
  await page.locator('.van-uploader__upload').tap()
  await page.locator('.van-uploader__preview').waitFor()

  // Without the host's user nothing is sent.
  await answerHostCalls(page, { getDraVikUserInfo: { success: false } })
  await tap(page, '提交申请')
  await page.getByText('玻璃水 2L X1').waitFor()
  await tap(page, '确认')
  await told(page, '系统异常，请稍后再试')
  expect(applications).toHaveLength(0)
  await answerHostCalls(page, { getDraVikUserInfo: undefined })

  // Nobody answers: the case may exist.
  await failRequests(page, /\/afterSalesApply$/)
  await tap(page, '提交申请')
  await tap(page, '确认')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await page.unrouteAll()
  await tap(page, '提交申请')
  await tap(page, '再次提交')
  await tap(page, '确认')

  await page.getByText('商家将在48小时内处理').waitFor()
  expect(applications).toHaveLength(2)
  expect(JSON.parse(applications[1]!)).toMatchObject({
    afterSalesType: 'ReturnRefund',
    applyPrice: '204.00',
    applyRemark: '卡簧位置不对',
    firApplyReason: '商品质量问题',
    secApplyReason: '配件与车型不符',
    operatorName: '王师傅',
    applyItemList: [
      { amount: 1, price: 168 },
      { amount: 2, price: 18 },
      { amount: 1, productName: '一次性脚垫 10张装' },
      { amount: 1, productName: '玻璃水 2L', price: 0 },
    ],
  })
  // Also who closes the message by going back comes to the new case, and not to the form again.
  await page.goBack()
  await page.getByRole('heading', { name: '待商家审核', exact: true }).waitFor()
  expect(await page.getByRole('button', { name: '提交申请' }).count()).toBe(0)
  expect(pageErrors(page)).toEqual([])
})

test('a complaint about service needs no goods, also when they can’t be listed', async () => {
  const page = await newPage()
  await failRequests(page, /queryOrderCanComplainProductInfo|baseOrderDetail/, 500)
  await openProduct({
    page,
    product: 'prt-united',
    host: 'dravik-android',
    route: '/ComplaintCreate?orderNo=PO2026123102',
  })
  await page.getByPlaceholder('请输入').fill('三天没有回复')
  await page.locator('.van-uploader__upload').tap()
  await page.getByText('投诉类型(必选)').tap()
  await page.getByText('处理慢').tap()
  await expect.poll(() => page.getByPlaceholder('请选择').inputValue()).toBe('处理慢')
  // The backend tells whether this type has to name goods.
  await page.locator('.van-loading').first().waitFor({ state: 'detached' })
  await tap(page, '提交')
  await page.getByText('服务问题 - 处理慢').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a complaint names its goods, and sends them back', async () => {
  const page = await openProduct({
    product: 'prt-united',
    host: 'prt-ios',
    route: '/ComplaintCreate?orderNo=PO2026123102',
  })
  await page.getByPlaceholder('请输入').fill('包装上没有防伪码')
  await page.locator('.van-uploader__upload').tap()
  await page.getByText('投诉类型(必选)').tap()
  await failRequests(page, /specialComplainDirectory/)
  await tapOn(page.getByText('疑似假货'))
  await page.getByText('加载出错了').waitFor()
  await page.unroute(/specialComplainDirectory/)
  await tap(page, '提交')
  await told(page, '请选择投诉商品！')
  await page.getByRole('button', { name: '增加' }).first().tap()
  await page.getByText('是否一并退货').tap()
  const sent = page.waitForRequest(/createComplain$/)
  await tap(page, '提交')
  expect((await sent).postDataJSON()).toMatchObject({
    complainTypeName: '商品问题',
    complainTwoTypeName: '疑似假货',
    complainContent: '包装上没有防伪码',
    complainSource: 'h5-prtapp',
    autoCreateAfterSales: 1,
    complainantName: '王师傅',
  })
  await page.getByText('已为您自动生成退货退款申请').waitFor()
  await tap(page, '确认')
  await page.getByText('商品问题 - 疑似假货').waitFor()
  expect(pageErrors(page)).toEqual([])
})
