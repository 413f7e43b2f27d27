import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import {
  answerHostCalls,
  failRequests,
  holdRequests,
  holdHostCalls,
  hostCalls,
  openProduct,
  pageErrors,
  tap,
  tapOn,
} from '@sandbox/browser'

const openGoods = (uid: string) =>
  openProduct({ product: 'prt', host: 'prt-android', route: `/goodsDetail?uid=${uid}` })

/** Two taps at once, as nervous fingers make them. */
const tapTwice = (page: Page, name: string) =>
  page.getByRole('button', { name }).evaluate((button: HTMLElement) => {
    button.click()
    setTimeout(() => button.click(), 350)
  })

const orderOf = (userProductId: string, productCount: number, fulfillmentSendType: number) => ({
  url: 'prt://orderConfirm',
  param: {
    traderId: 'T7001',
    productList: [{ userProductId, productCount, fulfillmentSendType }],
  },
})

test('the host’s dialog decides what is bought: other goods, elsewhere and more of them', async () => {
  const page = await openGoods('G1001')
  await page.getByText('前置仓12件').waitFor()
  const release = await holdRequests(page, '**/getProductInfo')
  await answerHostCalls(page, {
    showAddingToCartDialog: {
      data: {
        productInfo: { uid: 'G1002', count: 3 },
        addressInfo: { addressId: '4002', streetName: '张江镇' },
        inventory: '10',
        deliveryType: { fulfillmentSendType: 1 },
      },
    },
  })
  await tapTwice(page, '立即购买')
  await page.getByText('前置仓12件').waitFor({ state: 'detached' })
  await page.waitForTimeout(500)
  expect(await hostCalls(page, 'route')).toEqual([])
  release()
  await page.getByText('远驰 全合成机油 5W-30 1L').waitFor()
  await expect.poll(() => hostCalls(page, 'route')).toEqual([orderOf('G1002', 3, 1)])
  expect(await hostCalls(page, 'showAddingToCartDialog')).toEqual([
    { userProductId: 'G1001', action: 2, count: 1, fulfillmentSendType: 1 },
  ])
  await page.getByText('前置仓10件').waitFor()
  await page.getByText('张江镇').waitFor()

  // Opened again, the address counts and not what was chosen last.
  await page.evaluate(() => (location.hash = '/test'))
  await page.getByText('接口请求').first().waitFor()
  await page.evaluate(() => (location.hash = '/goodsDetail?uid=G1001'))
  await page.getByText('远驰 全合成机油 5W-30 4L').waitFor()
  expect(pageErrors(page)).toEqual([])
  await page.context().close()
})

test('a dialog that is given up late buys nothing once another one is open', async () => {
  const page = await openGoods('G1001')
  const dialogs = () => hostCalls(page, 'showAddingToCartDialog')
  const answerFirst = await holdHostCalls(page, 'showAddingToCartDialog')
  await tap(page, '立即购买')
  await expect.poll(dialogs).toHaveLength(1)
  const answer = await holdHostCalls(page, 'showAddingToCartDialog')
  await page.waitForTimeout(1600)
  await tap(page, '立即购买')
  await expect.poll(dialogs).toHaveLength(2)
  await answerFirst({ error: {} })
  await page.waitForTimeout(200)
  expect(await hostCalls(page, 'route')).toEqual([])
  // Without a choice the goods are bought as chosen before.
  await answer({ error: {} })
  await expect.poll(() => hostCalls(page, 'route')).toHaveLength(1)
  expect(pageErrors(page)).toEqual([])
})

test('at another address nothing is sold before its stock is known', async () => {
  const page = await openGoods('G1001')
  await answerHostCalls(page, {
    showAddingToCartDialog: { data: { productInfo: { uid: 'G1001', count: 5 }, inventory: 12 } },
  })
  await page.getByText('已选').tap()
  await page.getByText('数量 5 件').waitFor()
  const release = await holdRequests(page, '**/getProductInfo')
  await tapOn(page.getByText('送至'))
  await page.getByText('加入购物车').waitFor({ state: 'detached' })
  expect(await page.getByText('暂时缺货').count()).toBe(0)
  release()
  await page.getByText('前置仓发货 ｜ 数量 1 件').waitFor()
  await page.getByText('前置仓3件').waitFor()
  await page.context().close()
})

test('the pictures stand where the preview was left', async () => {
  const page = await openGoods('G1001')
  await page.getByText('1/3').waitFor()
  await page.locator('.van-swipe-item img').first().tap()
  await page.getByText('第1页').waitFor()
  // The pictures can be moved once they have been measured.
  await page.waitForFunction(
    () =>
      parseFloat(
        document.querySelector<HTMLElement>('.van-image-preview .van-swipe__track')!.style.width,
      ) > 0,
  )
  await page.evaluate(() => {
    const pictures = [...document.querySelectorAll('.van-image-preview .van-swipe__track')]
    const finger = (type: string, clientX: number) => {
      const touch = new Touch({ identifier: 1, target: pictures[0]!, clientX, clientY: 400 })
      const touches = type === 'touchend' ? [] : [touch]
      pictures[0]!.dispatchEvent(
        new TouchEvent(type, { touches, changedTouches: [touch], bubbles: true, cancelable: true }),
      )
    }
    finger('touchstart', 300)
    finger('touchmove', 200)
    finger('touchmove', 40)
    finger('touchend', 40)
  })
  await page.getByText('第2页').waitFor()
  await page.goBack()
  await page.getByText('2/3').waitFor()
  await page.context().close()
})

test('goods that are gone: the reason, then the way back', async () => {
  const page = await openGoods('G0')
  await page.getByRole('dialog').getByText('商品已下架').waitFor()
  await tap(page, '确认')
  await expect.poll(() => hostCalls(page, 'closeWebView')).toHaveLength(1)
  await page.context().close()
})

test('the cars that goods fit: a failed step never shows those of another car', async () => {
  const page = await openGoods('G1001')
  await tap(page, '北辰')
  await tap(page, 'S3')
  await tap(page, '1.5T')
  await page.getByText('2021款 1.5T 豪华型').waitFor()
  await tap(page, '上一步')
  await tap(page, '上一步')
  await failRequests(page, '**/getVehiclePaiLiangByPId', 500)
  await tap(page, 'S5')
  await page.getByText('北辰轿车 S5').waitFor()
  await tap(page, '重新加载')
  expect(await page.getByText('1.5T').count()).toBe(0)
  await page.unroute('**/getVehiclePaiLiangByPId')
  await tap(page, '重新加载')
  await page.getByText('1.5T').waitFor()
  await page.context().close()
})
