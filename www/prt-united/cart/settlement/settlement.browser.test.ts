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
  tapOn,
  told,
} from '@sandbox/browser'

const inOlvane = { product: 'prt-united', host: 'olvane-android' } as const

test('one order is placed and paid, whatever comes between', async () => {
  const route = '/Settlement?chooseIds=7001,7007&orderSource=ENQUIRY_SOURCE'
  const page = await openProduct({ ...inOlvane, route })
  const submissions: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/submit')) submissions.push(request.postData()!)
  })

  // Big parts can only be fetched.
  await page.getByText('自提点：川沙大件仓').waitFor()
  await tap(page, '提交订单')
  await told(page, '同意自提服务协议才能下单')
  await page.getByText('同意', { exact: true }).tap()
  await page.getByText('自提时间').tap()
  await tap(page, /^明天/)
  await page.getByText('￥1304.00').first().waitFor()

  await page.getByText('支付方式').tap()
  await tap(page, '货到付款')
  // Nobody answers: the order may exist.
  await failRequests(page, /\/submit$/)
  await tap(page, '提交订单')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await page.unrouteAll()
  await page.getByText('支付方式').tap()
  await tap(page, '在线支付')
  await tap(page, '提交订单')
  await page.getByText('订单可能已提交，请先到采购单中确认').waitFor()
  expect(submissions).toHaveLength(1)

  await answerHostCalls(page, { goCashier: { success: false, msg: '已取消支付' } })
  await tap(page, '仍要提交')
  await told(page, '已取消支付')
  expect(submissions).toHaveLength(2)
  expect(JSON.parse(submissions[0]!)).toMatchObject({ paymentMethod: 2 })
  expect(JSON.parse(submissions[1]!)).toMatchObject({
    paymentMethod: 1,
    orderType: 2,
    orderChannel: 98,
    platFormType: 'olvane_h5',
    totalFinalPrice: '1304.00',
    orderDeliverPrice: '8.00',
  })

  await answerHostCalls(page, { goCashier: { success: true } })
  await tap(page, '提交订单')
  await expect.poll(() => hostCalls(page, 'goNative')).toHaveLength(1)
  await expect.poll(() => hostCalls(page, 'goCashier')).toHaveLength(2)
  expect(submissions).toHaveLength(2)
  expect(pageErrors(page)).toEqual([])
})

test('the older settlement: another delivery, its freight, payment on delivery', async () => {
  const page = await newPage()
  const chooseIds = ['7005', '7006']
  const settleInfo = {
    orderSource: 'ENQUIRY_SOURCE',
    chooseIds,
    goods: chooseIds.map((id) => ({ id, count: 1, userSku: '' })),
  }
  await page.addInitScript(
    (info) => sessionStorage.setItem('settleInfo', info),
    JSON.stringify(settleInfo),
  )
  const techName = '阿卜杜热合曼·阿卜杜拉赫曼'
  await answerHostCalls(page, {
    getTechnicianInfo: { success: true, data: { techName, phoneNo: '13800006621' } },
  })
  await openProduct({ ...inOlvane, page, route: '/SettlementOld' })
  // A long name can be shortened by mistake, and mended.
  for (const key of ['Backspace', '曼']) {
    await tap(page, '编辑收货信息')
    await page.getByLabel('姓名').press('End')
    if (key === 'Backspace') await page.keyboard.press(key)
    else await page.keyboard.insertText(key)
    await tap(page, '确定')
  }
  await page.getByText(`配送到：${techName}`).waitFor()
  await tapOn(page.getByText('物流类型').first())
  await page.getByRole('tab', { name: '自提' }).tap()
  await page.getByText('15:00[6元配送费]').tap()
  await page.getByText('自提点：浦东前置仓').waitFor()

  await tap(page, '运费详情')
  await page.getByText('运费总计：￥12.00').waitFor()
  await tap(page, '返回')
  await page.getByText('同意', { exact: true }).tap()
  await page.getByText('在线支付').tap()
  await tap(page, '货到付款')
  await tap(page, '提交订单')
  await told(page, '下单成功！')
  await expect.poll(() => hostCalls(page, 'goNative')).toHaveLength(1)
  expect(pageErrors(page)).toEqual([])
})

const settlementOnly = { ...inOlvane, route: '/Settlement?chooseIds=7002' }

test('who leaves while the order is being sent is told first, and not led on from it', async () => {
  const page = await openProduct(settlementOnly)
  const place = await holdRequests(page, /\/submit$/)
  await tap(page, '提交订单')
  await page.goBack()
  await page.getByText('订单正在提交，请稍后到采购单中查看').waitFor()
  const placed = page.waitForResponse(/\/submit$/)
  place()
  await placed
  expect(await hostCalls(page, 'closePage')).toEqual([])
  await tap(page, '知道了')
  await expect.poll(() => hostCalls(page, 'closePage')).toHaveLength(1)
  expect(await hostCalls(page, 'goCashier')).toEqual([])
  expect(pageErrors(page)).toEqual([])
})

test('what has changed since it was loaded is shown before it is ordered', async () => {
  const page = await openProduct({ ...inOlvane, route: '/Settlement?chooseIds=7002,7005' })
  const submissions: string[] = []
  page.on('request', (request) => {
    if (request.url().endsWith('/submit')) submissions.push(request.postData()!)
  })
  await page.getByLabel('备注').fill('下午送')
  await page.getByRole('radio', { name: '普通配送' }).tap()
  await page.getByText('支付方式').tap()
  await tap(page, '货到付款')
  await page.getByText('￥474.50').first().waitFor()

  // A colleague takes more.
  await page.request.post(`${process.env.SANDBOX}/sandbox/mall/prt-trade-shop/cart/update`, {
    data: { cartId: '7002', productCount: 3 },
  })
  await tap(page, '提交订单')
  await page.getByText('订单金额有变化，请重新确认').waitFor()
  await tap(page, '知道了')
  await page.getByText('￥566.50').first().waitFor()

  // Left open overnight: the times are yesterday's.
  await page.clock.setSystemTime(Date.now() + 24 * 3_600_000)
  await tap(page, '提交订单')
  await told(page, '配送时间已更新，请重新确认')
  expect(submissions).toHaveLength(1)
  await tap(page, '提交订单')
  await told(page, '下单成功！')
  expect(JSON.parse(submissions[1]!)).toMatchObject({
    paymentMethod: 2,
    totalFinalPrice: '566.50',
    submitOrderGroups: [{ deliveryDtoList: [{ leaveMessage: '下午送' }] }],
  })
  expect(pageErrors(page)).toEqual([])
})

test('an order isn’t sent on for another shop that the host has changed to', async () => {
  const page = await openProduct({ ...inOlvane, route: '/ShopCart' })
  await page.getByRole('checkbox', { name: '静音雨刮器' }).tap()
  await tap(page, '去下单(1)')
  let submissions = 0
  await page.route(/\/submit$/, (route) => {
    submissions++
    return route.fulfill({ status: 401 })
  })
  await answerHostCalls(page, { getDraVikShopInfo: { success: true, data: { shopId: '1002' } } })
  await tap(page, '提交订单')
  await page.getByText('账号或门店已切换，请重新操作').waitFor()
  await tap(page, '知道了')
  await page.getByText('请从列表中打开此页面').waitFor()
  expect(submissions).toBe(1)
  expect(pageErrors(page)).toEqual([])
})

const techinfo = { uid: '2001', name: '王师傅', phone: '13800006621' }

test.each([
  ['olvane-android', { success: false, msg: '已取消支付' }, '支付'],
  ['prt-android', { error: { message: '已取消支付' } }, '支付'],
  // These don't say whether the user has paid.
  ['prt-android', { data: null }, '查看'],
  ['olvane-android', '', '查看'],
] as const)('%s, after the cashier’s %j: who leaves reads "%s"', async (host, answer, todo) => {
  const page = await newPage()
  await page.addInitScript(
    (info) => sessionStorage.setItem('settleInfo', info),
    JSON.stringify({ techinfo }),
  )
  await answerHostCalls(page, { goCashier: answer })
  await openProduct({ ...settlementOnly, page, host })
  await tap(page, '提交订单')
  await expect.poll(() => hostCalls(page, 'goCashier')).toHaveLength(1)
  await tap(page, '返回')
  await page.getByText(`下单成功！请到采购单中${todo}`).waitFor()
  await tap(page, '知道了')
  const closing = host === 'prt-android' ? 'prtSdk.closePage' : 'closePage'
  await expect.poll(() => hostCalls(page, closing)).toHaveLength(1)
  expect(pageErrors(page)).toEqual([])
})

test('a cashier that was left without a word opens again only on demand; a late answer counts', async () => {
  const page = await openProduct(settlementOnly)
  const answer = await holdHostCalls(page, 'goCashier')
  await tap(page, '提交订单')
  await expect.poll(() => hostCalls(page, 'goCashier')).toHaveLength(1)
  await page.waitForTimeout(1600)
  await tap(page, '提交订单')
  await page.getByText('订单可能已支付，请先到采购单中确认').waitFor()
  await tap(page, '仍要支付')
  await expect.poll(() => hostCalls(page, 'goCashier')).toHaveLength(2)

  await tap(page, '运费详情')
  await page.getByText('运费总计').waitFor()
  await answer({ success: true })
  await tap(page, '返回')
  await expect.poll(() => hostCalls(page, 'closePage')).toHaveLength(1)
  expect(await hostCalls(page, 'goNative')).toHaveLength(1)
  expect(pageErrors(page)).toEqual([])
})

test('the next order doesn’t wait for the cashier of one that was left', async () => {
  const page = await openProduct({ ...inOlvane, route: '/ShopCart' })
  const order = async (goods: string) => {
    await page.getByRole('checkbox', { name: goods }).tap()
    await tap(page, '去下单(1)')
    await tap(page, '提交订单')
  }
  const release = await holdRequests(page, /getTokenByOrderIds$/)
  const asked = page.waitForRequest(/getTokenByOrderIds$/)
  await order('长效防冻液 4L')
  await asked
  await tap(page, '返回')
  await tap(page, '知道了')
  await page.unrouteAll()
  await order('静音雨刮器')
  await expect.poll(() => hostCalls(page, 'goCashier')).toHaveLength(1)
  release()
  expect(pageErrors(page)).toEqual([])
})
