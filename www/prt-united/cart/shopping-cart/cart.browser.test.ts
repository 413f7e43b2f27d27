import { expect, test } from '@rstest/core'
import {
  failRequests,
  holdRequests,
  newPage,
  openProduct,
  pageErrors,
  tap,
  told,
} from '@sandbox/browser'

const mall = { product: 'prt-united', host: 'dravik-android' } as const

test('a quote goes into the cart; lines that fit together are ordered', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010102' })
  await page.getByLabel('加入购物车').first().tap()
  await told(page, '已成功添加购物车~')
  await page.locator('.van-badge', { hasText: '9' }).waitFor()
  await tap(page, '购物车')

  const tick = (name: string) => page.getByRole('checkbox', { name }).tap()
  await tick('远驰 陶瓷刹车片')
  await page.getByText('¥186', { exact: true }).nth(1).waitFor()
  await tick('静音雨刮器')
  await told(page, '适配商品和询报价商品不支持同时下单')
  await page.getByText('去下单(1)').waitFor()

  await page.locator('.line', { hasText: '远驰 陶瓷刹车片' }).getByLabel('增加').tap()
  await page.getByText('¥372').waitFor()
  await tap(page, '隐藏进价')
  await page.getByText('¥372').waitFor({ state: 'hidden' })
  await tap(page, '去下单(1)')
  await page.waitForURL(/Settlement/)
  await tap(page, '返回')

  // The order may have been placed though nobody answered: the cart tells what is left.
  await tap(page, '去下单(1)')
  await failRequests(page, /\/submit$/)
  await tap(page, '提交订单')
  await page.getByText('刚才提交的内容可能已经保存').tap()
  await tap(page, '返回')
  await page.getByText('去下单(0)').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a quote that comes in late, or a failed load, leaves choice and counts alone', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010102' })
  const release = await holdRequests(page, /cart\/add$/)
  await page.getByLabel('加入购物车').first().tap()
  await tap(page, '购物车')
  await page.getByRole('checkbox', { name: '原厂 前刹车片' }).tap()
  await page.getByText('去下单(1)').waitFor()
  const change = await holdRequests(page, /cart\/update$/)
  const line = page.locator('.line', { hasText: '原厂 前刹车片' })
  await line.getByLabel('增加').tap()
  release()
  await page.getByRole('checkbox', { name: '远驰 陶瓷刹车片' }).tap()
  await page.getByText('去下单(2)').waitFor()
  change()
  await expect.poll(() => line.locator('input').inputValue()).toBe('2')

  await failRequests(page, /cart\/(update|dravik\/list)$/)
  await line.getByLabel('增加').tap()
  await page.getByText('加载出错了').waitFor()
  await page.unrouteAll()
  await tap(page, '重新加载')
  await page.getByText('去下单(2)').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('the cart is cleared out, also after a load that failed', async () => {
  const page = await newPage()
  await failRequests(page, /cart\/dravik\/list/)
  await openProduct({ ...mall, page, route: '/ShopCart' })
  await page.getByText('加载出错了').waitFor()
  await page.unroute(/cart\/dravik\/list/)
  await tap(page, '重新加载')

  await tap(page, '编辑')
  await tap(page, '一键移除无效商品')
  await told(page, '移除成功')
  await page.getByText('全选').tap()
  await tap(page, '删除(6)')
  await page.getByText('购物车是空的哦!').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('the cart learns what others have done, on the way back and the next morning', async () => {
  const page = await openProduct({ ...mall, route: '/ShopCart' })
  const remove = (cartId: string) =>
    page.request.post(`${process.env.SANDBOX}/sandbox/mall/prt-trade-shop/cart/del`, {
      data: { cartIds: [cartId] },
    })
  await page.getByRole('checkbox', { name: '静音雨刮器' }).tap()
  await page.getByRole('checkbox', { name: '长效防冻液' }).tap()
  await tap(page, '去下单(2)')
  await page.getByText('提交订单').waitFor()
  await remove('7002')
  await tap(page, '返回')
  await page.getByText('去下单(1)').waitFor()

  await remove('7004')
  const hideApp = (isHidden: boolean) =>
    page.evaluate((hidden) => {
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, isHidden)
  await hideApp(true)
  await page.clock.setSystemTime(Date.now() + 12 * 3_600_000)
  await hideApp(false)
  await page.getByText('恒达 225/55R17 静音轮胎').waitFor({ state: 'detached' })
  await page.getByText('去下单(1)').waitFor()
  expect(pageErrors(page)).toEqual([])
})
