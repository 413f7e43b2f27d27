/*
 * Walks through the goods pages in a browser and checks both what they show and what they send.
 * Most tests end on the body of a captured request, because that is where prices, codes and
 * deleted lines take their final form. Each wait for a request is set up before the tap that
 * causes it; set up afterwards, it could miss a quick request and hang.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('goods of the cloud catalogue are taken over once, and stand among those of the shop', async () => {
  const page = await open('/good/list')
  await page.getByText('云商品').tap()
  await page.getByText('无骨雨刮器').tap()
  const saved = page.waitForRequest('**/goods/add')
  await tap(page, '保存')
  const { code, ...body } = (await saved).postDataJSON()
  expect(code).toMatch(/^SP\d/)
  // What the catalogue doesn't tell has a word all the same.
  expect(body).toMatchObject({ unit: '个', specification: '空', spuCode: 'P9004' })
  // Prices travel as texts in fen, though the catalogue holds yuan.
  expect([body.purchasePrice, body.sellPrice]).toEqual(['2600', '5800'])
  await page.getByText('已下载').waitFor()
  await page.getByText('无骨雨刮器').tap()
  await told(page, '您已下载过该商品')
  await page.getByText('本地商品').tap()
  await page.getByText('无骨雨刮器').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('each list asks for the shop’s categories; the chosen one leads back to its first rows', async () => {
  const page = await open('/good/list')
  await page.getByRole('button', { name: '轮胎' }).waitFor()
  const data = [{ code: 'B9', name: '新能源', subNodeList: null }]
  // The answer changes only after the first list has shown its categories, so the new name can
  // appear only if the second list asks again.
  await page.route('**/show/authenticated', (route) =>
    route.fulfill({ json: { code: 10000, data } }),
  )
  await page.evaluate(() => (location.hash = '/service'))
  await page.getByRole('button', { name: '新能源' }).waitFor()
  const rows = page.locator('.list-wrapper')
  await page.getByText('标准洗车').waitFor()
  // Scrolled down first, as a list already at its top would prove nothing.
  await rows.evaluate((list) => (list.scrollTop = 200))
  const reloaded = page.waitForRequest('**/serviceGoods/local/list')
  await tap(page.locator('nav'), '全部')
  await reloaded
  expect(await rows.evaluate((list) => list.scrollTop)).toBe(0)
})

test('what was typed is still there after a look at the prices by batch', async () => {
  const page = await open('/good/edit/4102')
  // The third decimal is cut before the price is turned into fen: 1234 is sent, where `toFen`
  // alone would round 12.345 to 1235.
  await page.getByLabel('参考采购价(元)').fill('12.345')
  await page.getByText('品牌', { exact: true }).tap()
  await page.getByPlaceholder('品牌名称').fill('润')
  // Waits until the search has narrowed the brands to one.
  await expect.poll(() => page.locator('.brands .van-cell').count()).toBe(1)
  await page.getByText('润驰').tap()
  await tap(page, '各采购价的零售价')
  await page.getByText('暂无数据').waitFor()
  await page.goBack()
  const saved = page.waitForRequest('**/goods/edit')
  await tap(page, '保存')
  expect((await saved).postDataJSON()).toMatchObject({ brand: '润驰', purchasePrice: '1234' })
})

test('each purchase price has its retail price, until the line is deleted', async () => {
  const page = await open('/good/sellPriceDetail/4101')
  await tap(page, '编辑')
  const lines = page.locator('.line', { has: page.getByRole('button') })
  // One million yuan is more than the field takes: 999,999.99 is sent, which is 99,999,999 fen.
  await lines.nth(0).getByRole('textbox').fill('1000000')
  // A deleted line isn't left out of the request but sent with a retail price of 0.
  await tap(lines.nth(1), '删除')
  const saved = page.waitForRequest('**/editGoodsPriceItemList')
  await tap(page, '保存')
  expect((await saved).postDataJSON()).toEqual({
    goodsId: '4101',
    itemList: [
      { priceItemId: 1, sellPrice: 99_999_999 },
      { priceItemId: 3, sellPrice: 0 },
    ],
  })
})
