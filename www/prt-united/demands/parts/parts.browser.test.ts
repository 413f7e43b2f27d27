/*
 * Drives the mall in a browser, from the list or detail page of demands through choosing parts to
 * the confirmed demand. Steps find their targets mostly by visible text, and a wait for text
 * doubles as a check, since the test fails when it never appears. Where the order of answers
 * matters, requests are held and released by hand. Each test ends by checking that the page raised
 * no errors.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import {
  answerHostCalls,
  flickUp,
  holdRequests,
  openProduct,
  pageErrors,
  tap,
  tapOn,
  told,
} from '@sandbox/browser'

const mall = { product: 'prt-united', host: 'dravik-android' } as const

/** What is open over the page. */
const sheet = (page: Page) => page.locator('.van-popup:visible').last()

test('a shop finds parts by hot word, by name and on a picture, and adds them to its demand', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010104' })
  await tap(page, '追加')
  await tap(page, '前刹车片')
  await page.getByText('自动添加必选配件&猜你所需').waitFor()
  await sheet(page).getByText('刹车油').tap()
  await tap(page, '确认添加')
  // The brake pads count as one, so the compulsory and the ticked companions make up the other
  // two.
  await page.getByText('已选3个配件').waitFor()

  // The demand has one already.
  await tap(page, '机油滤清器')
  await told(page, '添加失败，需求单上已存在')

  await page.getByPlaceholder('请输入配件，如：火花塞').tap()
  await page.getByPlaceholder('请输入配件，如：火花塞').fill('保险杠')
  await page.getByText('支持EPC选配件').tap()
  await page.getByText('编号：63-010').waitFor()
  const drawing = page.locator('.area > img')
  const { width, height } = (await drawing.boundingBox())!
  // The spot is a fraction of the shown size, so it meets the same position however large the
  // picture is fitted.
  await drawing.tap({ position: { x: width * 0.5, y: height * 0.3 } })
  await page.getByText('2021年10月以后').tap()
  // Three before and one from the picture: the refused oil filter was not counted.
  await page.getByText('已选4个配件').waitFor()
  // Another part of the same position takes its place.
  await page.getByText('OE：63020-A1').tap()
  await page.getByRole('checkbox', { checked: true }).waitFor()

  await tap(page, '下一步')
  // Still number four, because the second choice replaced the first instead of joining it.
  await page.getByText('4. 前保险杠骨架').waitFor()
  await page.getByPlaceholder('仅建议备注品牌名称').first().fill('加微信')
  await tap(page, '确定')
  // The refused remark keeps the page open, so the field can be filled again.
  await page.getByText('备注包含敏感信息，请删除后重试').first().waitFor()
  await page.getByPlaceholder('仅建议备注品牌名称').first().fill('联峰')
  await tap(page, '确定')
  await page.getByText('需求单详情').waitFor()
  await page.getByText('备注：联峰').waitFor()
  // The OE number of the replacing part is the one that was saved.
  await page.getByText('63020-A1').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a tyre size that does not fit the car asks for pictures', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010104' })
  await tap(page, '追加')
  // Each round uploads one photo and the next begins with a reload, so two of the three must
  // outlast a reload before the confirmation after the loop.
  for (const slot of ['车辆正面全景', '车辆尾部全景', '轮胎']) {
    // A phone short of memory closes the mall behind its camera.
    await page.reload()
    await tap(page, '轮胎')
    await tap(page, /自选规格/)
    // The wheel still rolls.
    await flickUp(sheet(page).locator('.van-picker-column').first())
    // Looked up inside the sheet, because the page's footer has a button with the same words.
    await tap(sheet(page), '下一步')
    await page.getByText(`上传${slot}照片`).tap()
    // The label goes once the photo is in; reloading earlier could cut the upload short.
    await page.getByText(`上传${slot}照片`).waitFor({ state: 'hidden' })
  }
  await tap(sheet(page), '确定')
  await page.getByText('已选1个配件').waitFor()
  await tap(page.locator('footer'), '下一步')
  await page.getByText('235/55R17(需审核)').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('the parts of an earlier demand are ticked off for a new one', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryDetail?enquiryNo=XQ2027010114' })
  await tap(page, '重新询价')
  await page.getByText('前刹车皮').tap()
  // It stays ticked although the service knows it by another name.
  await page.getByText('已选1个配件').waitFor()
  await page.getByRole('checkbox', { checked: true }).waitFor()
  await page.getByText('前刹车皮').tap()
  // Unticking must remove the part although it was added under the service's name, not the one
  // tapped here.
  await page.getByText('已选0个配件').waitFor()
  await page.getByText('前刹车皮').tap()
  await page.getByText('已选1个配件').waitFor()
  // What was chosen outlasts the mall.
  await page.reload()
  await page.getByRole('checkbox', { checked: true }).waitFor()
  await tap(page, '下一步')
  // The service's name for the part that was ticked as 前刹车皮.
  await page.getByText('1. 前刹车片').waitFor()
  // Its remark came along.
  await expect.poll(() => page.getByRole('textbox').nth(-2).inputValue()).toBe('要陶瓷的')
  await tap(page, '确定')
  await page.getByText('备注：要陶瓷的').waitFor()
  expect(pageErrors(page)).toEqual([])
})

/** The user chooses a car in the host, and begins to add parts. */
async function beginDemand(page: Page, vehicle: string) {
  await tap(page, '发起询价')
  const car = { brand: 'B - 北辰', vehicle, tid: `new ${vehicle}` }
  // Prepared before the tap, so that the host's answer is ready when the page asks for the car.
  await answerHostCalls(page, { fetchCarInfo: { success: true, data: car } })
  await tap(page, '到店记录选车')
  await page.locator('header').getByText(vehicle).waitFor()
}

test('parts that come late are sent with their demand; its late answer leaves the next one alone', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryList?canCreate=1' })
  const sent: string[] = []
  // Listens from the start, so `sent[0]` is the first demand's save and `sent[1]` the second's.
  page.on('request', (request) => {
    if (request.url().endsWith('/maintinPartsSave')) sent.push(request.postData()!)
  })
  await beginDemand(page, '甲车')
  await tap(page, '空气滤清器')
  await page.getByText('已选1个配件').waitFor()

  const match = await holdRequests(page, /\/match$/)
  await page.getByPlaceholder('请输入配件，如：火花塞').tap()
  await page.getByPlaceholder('请输入配件，如：火花塞').fill('水泵')
  // Waiting starts before the tap; otherwise a quick request could be missed.
  const matching = page.waitForRequest(/\/match$/)
  await tapOn(page.getByRole('heading', { name: '水泵' }).first())
  await matching
  // Leaves the search while the match is still held, so the water pump isn't in the demand yet.
  await page.goBack()
  await tap(page, '下一步')
  await tap(page, '确定')
  // Set before the match is released, since the save follows as soon as the part has been added.
  const save = await holdRequests(page, /\/maintinPartsSave$/)
  match()
  await expect.poll(() => sent.length).toBe(1)
  // The air filter and the late water pump.
  expect(JSON.parse(sent[0]!).items).toHaveLength(2)

  // Back closes the sheet first.
  await page.goBack()
  await page.goBack()
  // The second demand begins while the first one's save is still unanswered.
  await beginDemand(page, '乙车')
  await tap(page, '火花塞')
  await page.getByText('已选1个配件').waitFor()
  const answered = page.waitForResponse(/\/maintinPartsSave$/)
  save()
  await answered
  await tap(page, '下一步')
  // The late answer has neither emptied the new demand nor led away from it.
  await page.getByText('1. 火花塞').waitFor()
  await tap(page, '确定')
  await page.getByText('需求单详情').waitFor()
  // The lengths of the arrays must agree too, so a part left over from the first demand would fail
  // here.
  expect(JSON.parse(sent[1]!)).toMatchObject({ carSeries: '乙车', items: [{ itemName: '火花塞' }] })
  expect(pageErrors(page)).toEqual([])
})
