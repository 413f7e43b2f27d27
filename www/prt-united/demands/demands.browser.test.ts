import { expect, test } from '@rstest/core'
import {
  failRequests,
  hostCalls,
  openProduct,
  pageErrors,
  tap,
  tapOn,
  told,
} from '@sandbox/browser'

const mall = { product: 'prt-united', host: 'dravik-android' } as const

test('a shop finds a demand, changes a part and asks suppliers for it', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryList' })
  await page.getByText('您好，前刹车片的报价已更新').waitFor()
  await page.getByRole('tab', { name: '未报价' }).tap()
  await page.getByText('配件：机油滤清器', { exact: true }).waitFor()
  const search = page.getByPlaceholder('车辆品牌、配件名、VIN码、单号')
  await search.fill('消音膏')
  await search.press('Enter')
  await expect.poll(() => page.locator('.vk-card').count()).toBe(1)
  await page.getByText('配件：前刹车片，刹车消音膏').tap()

  // The bar above an open panel counts as a part of it.
  await tap(page, '筛选')
  await page.getByText('只看现货').tap()
  await tap(page, '确定')
  await page.getByRole('checkbox', { name: '只看现货', checked: true }).waitFor()

  await tap(page, '添加备注')
  await page.getByPlaceholder('仅建议备注品牌名称字段').fill('加微信')
  await tap(page, '提交')
  await page.getByText('备注包含敏感信息，请删除后重试').waitFor()
  await page.getByPlaceholder('仅建议备注品牌名称字段').fill('联峰')
  await tap(page, '提交')
  await page.getByText('备注：联峰').waitFor()

  await tap(page, '增加')
  await tap(page, '增加')
  // It takes the new count along.
  await tap(page, '发起询价')
  await told(page, '已成功发起询价~')
  await page.getByText('需求数：3').waitFor()
  await page.getByText('报价中', { exact: true }).waitFor()

  await tap(page, '返回')
  await page.getByText('采购需求单列表').waitFor()
  await expect.poll(() => search.inputValue()).toBe('消音膏')
  expect(pageErrors(page)).toEqual([])
})

test('after lost answers a remark stays as typed, and no quote goes into the cart twice', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010102' })
  const notice = page.getByText('刚才提交的内容可能已经保存')
  await tap(page, '添加备注')
  await page.getByPlaceholder('仅建议备注品牌名称字段').fill('联峰')
  await failRequests(page, /saveNotesAndPhoto|queryDetailList/)
  await tap(page, '提交')
  await notice.tap()
  await page.unrouteAll()
  await tap(page, '提交')
  await tap(page, '再次提交')
  await page.getByText('备注：联峰').waitFor()

  const cart = page.getByLabel('加入购物车').first()
  await failRequests(page, /cart\/add$/)
  await cart.tap()
  await notice.tap()
  await page.unrouteAll()
  await cart.tap()
  await tap(page, '再次提交')
  await told(page, '已成功添加购物车~')
  expect(pageErrors(page)).toEqual([])
})

test('quotes are chosen for the owner of a car; a failed filter leaves them on the screen', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010102' })
  await tap(page, '给车主报价')
  await page.getByText('配件：前刹车片，刹车消音膏').tap()
  await page.getByText('合计:￥0.00').waitFor()
  // Whoever says how many wants the quote.
  await page.getByLabel('增加').first().tap()
  await page.getByText('合计:￥372.00').waitFor()

  await failRequests(page, /queryDetailList/)
  await page.getByText('只看现货').tap()
  await told(page, '网络异常，请稍后再试')
  await page.getByText('合计:￥372.00').waitFor()
  await tap(page, '试算运费')
  await page.waitForURL(/FreightTrial\?.*operateOrigin=detail/)
  expect(pageErrors(page)).toEqual([])
})

test('as many pieces go into the cart as have just been typed', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010125' })
  await page.getByLabel('数量').fill('4')
  await tap(page, '加入购物车')
  await told(page, '已成功添加购物车~')
  await tap(page, '购物车')
  const line = page.locator('.line', { hasText: '无骨雨刮器' })
  await expect.poll(() => line.getByLabel('数量').inputValue()).toBe('4')
})

test.each([
  ['/InquiryDetail', '请从列表中打开此页面'],
  ['/FreightTrial', '请从列表中打开此页面'],
  ['/SuperaddInquiry', '请从列表中打开此页面'],
  ['/SearchBrand', '请从列表中打开此页面'],
  ['/FeedbackPrice', '请从列表中打开此页面'],
  ['/SearchSupply', '请从列表中打开此页面'],
  ['/ExplodePic', '请从列表中打开此页面'],
  ['/PartAdd', '请提供17位车架号'],
  ['/PartSearch', '请提供17位车架号'],
  ['/PartList', '请提供17位车架号'],
  ['/CarPicAdd', '请提供17位车架号'],
  ['/CarPicAdd?enquiryId=4&enquiryNo=XQ2027010104&canEdit=1', '单号：XQ2027010104'],
])('%s, opened first, says: %s', async (route, text) => {
  const page = await openProduct({ ...mall, route })
  await page.getByText(text).waitFor()
  await tapOn(page.getByRole('button', { name: /^返回/ }).last())
  await expect.poll(() => hostCalls(page, 'closePage')).toHaveLength(1)
})

test('a report of purchases made elsewhere gets its demand', async () => {
  const route = '/InquiryList?source=REPORT&vinCode=LSGKE54H7MW012347&type=a%26b'
  const page = await openProduct({ ...mall, route })
  await page.getByText('加入报备单').first().tap()
  await expect.poll(() => hostCalls(page, 'goNative')).toHaveLength(1)
  const [{ params }] = (await hostCalls(page, 'goNative')) as [{ params: object }]
  expect(params).toMatchObject({ url: expect.stringMatching(/&type=a%26b$/), closePage: true })
})
