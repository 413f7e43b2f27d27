/*
 * Goes through count sheets in a browser: one is made from a search and voided, another is counted
 * and submitted. Both tests look at the requests as well as the page, since what is sent covers
 * more than what the screen shows.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a shop decides on a count of what a search finds, and voids it', async () => {
  const page = await open('/checkInfo')
  await tap(page, '新增盘点单')
  await page.getByPlaceholder('商品名称').fill('滤清器')
  await tap(page, '查询')
  await expect.poll(() => page.getByText('全合成机油 5W-30').count()).toBe(0)
  // What is typed but not searched for changes nothing.
  await page.getByPlaceholder('商品名称').fill('轮胎')
  const saved = page.waitForRequest('**/saveCou')
  await tap(page, '保存')
  const { skuIdList, locIdList } = (await saved).postDataJSON()
  // The goods still come from the search for '滤清器', not from '轮胎', which was only typed.
  expect([skuIdList.length > 1, locIdList.length]).toEqual([true, 3])
  await told(page, '添加成功')

  await page.getByText('初始化').first().tap()
  await page.getByText('机油滤清器').first().waitFor()
  await tap(page, '作废')
  await tap(page, '确认')
  await page.getByText('已取消').first().waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('the whole count is confirmed, or nothing of it', async () => {
  const page = await open('/checkInfo/detail/CK202701010011')
  await tap(page, '盘点')
  await page.getByText('盘点属性').waitFor()
  await page.getByText('全合成机油 5W-30').first().waitFor()

  const secondPage = '**/selectCouDetailPage'
  // Set up after the first lines are shown, so it is the pages that submitting loads itself that
  // fail.
  await page.route(secondPage, (route) => route.fulfill({ status: 500 }))
  const sent: unknown[][] = []
  page.on('request', (request) => {
    if (request.url().endsWith('confirmCouResult')) {
      sent.push(request.postDataJSON().couDetailDtoList)
    }
  })
  const refused = page.waitForResponse(secondPage)
  await tap(page, '提交')
  await refused
  await told(page, '服务内部错误')
  expect(sent).toEqual([])

  await page.unroute(secondPage)
  await tap(page, '提交')
  await told(page, '提交成功')
  // One request with all 27 lines, and none from the failed attempt.
  expect(sent.map((lines) => lines.length)).toEqual([27])
  await page.getByText('已完成').waitFor()
  expect(pageErrors(page)).toEqual([])
})
