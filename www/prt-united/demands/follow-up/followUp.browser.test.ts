/*
 * Drives the demand detail page in a browser through two follow-ups: asking suppliers for further
 * quotes, and reporting a lower price found elsewhere. Each test compares the body of the request
 * that the page sends, waits for the screen that follows, and ends by checking that no page errors
 * were collected.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

const mall = { product: 'prt-united', host: 'dravik-android' } as const

test('a shop asks for other brands, and for used parts', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010106' })
  await tap(page, '报价不满意？')
  await page.getByRole('button', { name: '要品牌件' }).first().tap()
  await page.getByPlaceholder('请输入关键词').tap()
  await page.getByPlaceholder('请输入品牌').fill('恒')
  await tap(page, '恒峰')
  await tap(page, '恒达')
  await tap(page, '确定')
  // Two brands were confirmed; removing one here leaves a single id, 4, in the request below.
  await tap(page, '恒峰 删除')
  await page.getByRole('button', { name: '要拆车件' }).last().tap()
  await tap(page, '知道了')

  // The wait starts before the tap, or a request sent at once could be missed.
  const sent = page.waitForRequest(/submitAdditionalQuote/)
  await tap(page, '确定报价')
  const { itemAdditionalQuoteInfoList } = (await sent).postDataJSON()
  expect(itemAdditionalQuoteInfoList).toMatchObject([
    { additionalQuoteInfoList: [{ key: 'NEED_BRAND', val: { brandIds: [4] } }] },
    { additionalQuoteInfoList: [{ key: 'NEED_DETACHED_PART', val: null, desc: '要拆车件' }] },
  ])
  await page.getByText('【轮胎】暂无可报价的供应商').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a shop pays less elsewhere: the contact that it sees in part is reported in full', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010106' })
  await page.getByRole('button', { name: '价格贵？' }).first().tap()
  await tap(page, '提交')
  await told(page, '请填写必填项')
  // Zero counts as filled in, so it gets a message of its own instead of the one for required
  // fields.
  await page.getByLabel('更优进货价').fill('0')
  await tap(page, '提交')
  await told(page, '更优进货价不能为0')
  // The third decimal is cut off, not rounded: 520.999 is reported as 520.99, not 521.00.
  await page.getByLabel('更优进货价').fill('520.999')
  await page.getByText('进货渠道：').tap()
  await tap(page, '自采供应商')
  await page.getByText('进货供应商：').tap()
  await page.getByRole('searchbox').fill('AUTO')
  await page.getByText('Auto东方配件').tap()
  const phone = page.getByLabel('联系方式')
  // Focusing and leaving the field without typing must neither reveal the number nor put the
  // masked text into the report, which carries all digits.
  await phone.tap()
  await phone.blur()
  await expect.poll(() => phone.inputValue()).toBe('136****2222')
  await page.locator('.van-uploader__upload').first().tap()

  const sent = page.waitForRequest(/problemCollect\/report/)
  await tap(page, '提交')
  expect((await sent).postDataJSON()).toMatchObject({
    betterSellPrice: '520.99',
    stockingChannel: 'SHOP',
    stockingSupplierContactName: '吴敏',
    stockingSupplierContact: '13600002222',
  })
  await page.getByText('反馈成功').waitFor()
  await tap(page, '返回')
  await page.getByText('需求单详情').waitFor()
  expect(pageErrors(page)).toEqual([])
})
