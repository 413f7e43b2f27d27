import { expect, test } from '@rstest/core'
import {
  answerHostCalls,
  holdHostCalls,
  hostCalls,
  openProduct,
  pageErrors,
  tap,
} from '@sandbox/browser'

const mall = { product: 'prt-united', host: 'dravik-android' } as const

const photoOf = (vinCode: string) => ({
  fetchCarInfo: { success: true, data: { vinCode, imageUrl: '/sandbox/pictures/car.svg' } },
})

test('a misread VIN is corrected; the car gets its pictures before its parts', async () => {
  const page = await openProduct({ ...mall, route: '/InquiryList?canCreate=1' })
  await tap(page, '发起询价')
  await answerHostCalls(page, photoOf('LSGKE54H7MWO12347'))
  await tap(page, '扫VIN码选车')
  await page.getByText('车架号不正确，请核对并修改').waitFor()
  await page.getByPlaceholder('请输入VIN码').fill('VIN：lsgke54h7mw012347')
  // Models of another VIN can't be chosen for this one.
  await page.getByText('北辰 S3 2018款 1.4T 手动舒适型').waitFor()
  await page.getByPlaceholder('请输入VIN码').press('Backspace')
  await page.getByText('未找到对应的车型').waitFor()
  await page.getByPlaceholder('请输入VIN码').press('7')
  const model = page.getByRole('button', { name: '启越 L9 2019款 2.0T 舒适型' })
  await model.tap()

  await page.getByText('已有采购需求单，是否追加？').waitFor()
  await page.goBack()
  await page.getByText('已有采购需求单，是否追加？').waitFor({ state: 'hidden' })
  await model.tap()
  await tap(page, '创建新单')

  await tap(page, '下一步')
  await page.getByText('请您上传【三图】后询价').tap()
  for (const name of ['铭牌', '车头', '车尾']) {
    await page.getByText(`上传${name}照片`).tap()
    await page.getByText(`上传${name}照片`).waitFor({ state: 'hidden' })
    // A phone short of memory closes the mall behind its camera.
    await page.reload()
  }
  await tap(page, '下一步')
  await page.getByText('启越 - L9 2019款').waitFor()
  await page.reload()
  await page.getByText('启越 - L9 2019款').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test.each([
  ['/Entrance', '扫VIN码选车'],
  ['/VinCodeCheck', '扫描'],
])('%s: who taps %s twice gets one scanner', async (route, name) => {
  const page = await openProduct({ ...mall, route })
  const scan = page.getByRole('button', { name })
  await scan.waitFor()
  await holdHostCalls(page, 'fetchCarInfo')
  await scan.dblclick()
  expect(await hostCalls(page, 'fetchCarInfo')).toHaveLength(1)
})

test.each([
  ['LSVCB6C4XMN012345', /InquiryList\?val=LSVCB6C4XMN012345/],
  ['LSGKE54H7MW012347', /InquiryDetail\?enquiryNo=XQ2027010104/],
  ['LSVCB6C4XMN099999', /PartAdd\?arrivalRecordId=9001/],
])('the car %s of a link leads on at once', async (vinCode, next) => {
  const car = encodeURIComponent(JSON.stringify({ brand: 'B - 北辰', vinCode }))
  const page = await openProduct({
    ...mall,
    route: `/Entrance?arrivalRecordId=9001&carInfo=${car}`,
  })
  await page.waitForURL(next)
})

test('a car is found by its owner’s phone number, and goes on without pictures', async () => {
  const page = await openProduct({ ...mall, host: 'olvane-ios', route: '/UserCarInfo' })
  const phone = page.getByPlaceholder('请输入车主手机号')
  await phone.fill('139 0000 1234')
  await phone.press('Enter')
  await page.getByText('海川 X3 1.5L').tap()
  await tap(page, '跳过')
  await page.getByText('X3', { exact: true }).waitFor()
})

test('an inspection begins a demand with its parts', async () => {
  const car = encodeURIComponent(JSON.stringify({ brand: 'B - 北辰', tid: 50001 }))
  const page = await openProduct({ ...mall, route: `/PartEntrance?carInfo=${car}` })
  await page.getByText('检查项目：前刹车片厚度').waitFor()
  await page.getByText('急需处理').waitFor()
})
