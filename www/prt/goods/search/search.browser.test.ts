/*
 * Walks through the search page and the trader page in a browser, with the product opened in an
 * Android host. The steps of a test build on each other: filters, order and address stay set from
 * one tap to the next, so moving a step changes what later ones find. The list follows a choice
 * with some delay, hence the polling on names and first.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { hostCalls, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const openMall = (route: string) => openProduct({ product: 'prt', host: 'prt-android', route })

/** The names of the goods in the list. */
const names = (page: Page) => page.locator('.goods h3').allTextContents()
const first = async (page: Page) => (await names(page))[0]

test('a shop finds tyres of a size under a better word, and comes back to where it was', async () => {
  const page = await openMall(`/searchGoods?searchWord=${encodeURIComponent('车胎')}`)
  await page.getByText('已显示“轮胎”相关搜索结果').waitFor()
  await page.getByText('恒达 205/55R16 静音轮胎 冬季').waitFor()

  // The wheels are not turned before confirming, so the picker's starting size is taken, here
  // 225/50R17.
  await tap(page, '规格')
  await tap(page, '确定')
  await expect.poll(() => first(page)).toBe('恒达 225/50R17 静音轮胎 四季')
  await tap(page, '价格')
  await tap(page, '价格')
  await expect.poll(() => first(page)).toBe('联峰 225/50R17 运动轮胎 四季')
  // Also without any goods the size can be dropped. It goes with the next choice beside it.
  await tap(page, '小时达')
  await page.getByText('没有符合条件的商品').waitFor()
  await tap(page, '规格')
  await tap(page, '重置')
  await tap(page, '小时达')
  await expect.poll(() => first(page)).toBe('联峰 225/50R17 运动轮胎 四季')
  // A 245/45R19 tyre can come first only because the reset size has really left the query.
  await tap(page, '分类/品牌')
  await tap(page, /^恒达/)
  await tap(page, '确定')
  await expect.poll(() => first(page)).toBe('恒达 245/45R19 静音轮胎 冬季')

  await tap(page, '小时达')
  await page.getByText('送至：川沙新镇').waitFor()
  await tap(page, '修改地址')
  await page.getByText('送至：张江镇').waitFor()
  await expect.poll(() => names(page).then(({ length }) => length)).toBe(5)

  await page.getByText('恒达 205/55R16 静音轮胎 冬季').tap()
  await page.getByText('立即购买').waitFor()
  await page.goBack()
  await page.getByText('送至：张江镇').waitFor()
  // Read once, without polling: when the address is back after the return, the five goods must be
  // there too.
  expect(await names(page)).toHaveLength(5)

  // Tapping the word as typed searches for it without the synonym, and that finds nothing.
  await tap(page, '车胎')
  await page.getByText('没有符合条件的商品').waitFor()
  // A lone space must count as no word, with the toast that search gives for empty text.
  await page.getByPlaceholder('请输入关键字').fill(' ')
  await page.getByPlaceholder('请输入关键字').press('Enter')
  await told(page, '请输入关键词')
  expect(pageErrors(page)).toEqual([])
  await page.context().close()
})

test('a trader’s page shows who it is, and only what that trader sells', async () => {
  const page = await openMall('/traderDetail?traderId=T7002')
  await page.getByText('苏州市 | 30件商品').waitFor()
  await page.getByPlaceholder('请输入关键字').fill('205')
  await page.getByPlaceholder('请输入关键字').press('Enter')
  await expect.poll(() => names(page)).toHaveLength(2)
  await page.getByLabel('加入购物车').first().tap()
  await expect
    .poll(() => hostCalls(page, 'showAddingToCartDialog'))
    .toEqual([{ userProductId: 'G2000', action: 1 }])
  await page.context().close()
})
