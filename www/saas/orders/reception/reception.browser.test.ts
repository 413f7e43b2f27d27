/*
 * Walks through reception and order taking in a browser, from a typed plate to the order form and
 * back. The cases follow which customer and car reach the form, and where the back button leads
 * afterwards. Steps within a case build on each other, since the page keeps its state between
 * them.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })
type Page = Awaited<ReturnType<typeof open>>

async function typePlate(page: Page, plate: string) {
  await tap(page, '第1位')
  // hasText also finds keys that merely contain the character, hence the first match.
  for (const key of plate) await page.locator('.key', { hasText: key }).first().tap()
}

test('reception greets by plate: its car is chosen, and gets its order', async () => {
  const page = await open('/welcome')
  await page.getByRole('tab', { name: '车牌号' }).tap()
  // Six characters, one short of a plate, so the search is refused; the 1 typed next completes
  // 沪B5T901.
  await typePlate(page, '沪B5T90')
  await tap(page, '搜索')
  await told(page, '请输入正确的车牌号')
  await typePlate(page, '1')
  await tap(page, '完成')

  await page.getByText('张先生').tap()
  const beginWash = async (car: string) => {
    await tap(page, '开单')
    await tap(page, '洗车单')
    await page.waitForURL(new RegExp(`wash/add\\?customerId=501&vehicleId=${car}`))
    await page.goBack()
  }
  // No car has been tapped yet: 5102 is chosen because the plate is its own.
  await beginWash('5102')

  // The car that is chosen instead stays so on the way back, also from what is unfinished.
  await page.locator('.van-checkbox__icon').first().tap()
  await page.getByText('条未完成的业务单据').last().tap()
  await page.getByText(/洗车单 XC/).waitFor()
  await page.goBack()
  // 5101 was ticked before the list of unfinished orders was opened, and must still be the choice
  // after coming back.
  await beginWash('5101')
  expect(pageErrors(page)).toEqual([])
})

test('a plate opens an order for its own car; back from the order the plate is passed', async () => {
  const page = await open('/order/wash/ALL')
  await tap(page, '新增')
  // Neither its owner's first car, nor of the usual class.
  await typePlate(page, '沪C3M688')
  await tap(page, '确认开单')
  await page.getByText('L9 2023 2.0T 四驱旗舰型 七座').waitFor()
  const washAndGoBack = async (broughtBy: object) => {
    await page.getByRole('button', { name: '标准洗车 ￥' }).tap()
    // Listening starts before the tap, as the request could otherwise be gone before anyone waits
    // for it.
    const saving = page.waitForRequest('**/carWash/addNew')
    await tap(page, '确认开单')
    const { carWashServiceOrderReq } = (await saving).postDataJSON()
    expect(carWashServiceOrderReq).toMatchObject(broughtBy)
    await page.waitForURL(/\/order\/wash\/detail\//)
    await page.goBack()
    // One step back from the saved order has to reach the list, not the page where the plate was
    // typed.
    await page.waitForURL(/\/order\/wash\/ALL/)
  }
  await washAndGoBack({
    customerId: '503',
    customerName: '城东物流有限公司',
    customerPhoneNumber: '02158901234',
    vehicleId: '5303',
    vehicleType: 'D',
    licensePlateNo: '沪C3M688',
  })

  // The customer and the car may have been chosen on the way, too.
  await tap(page, '新增')
  await tap(page, '选择客户开单')
  await page.getByText('张先生').tap()
  await page.getByText('北辰 E3').tap()
  await tap(page, '开单')
  // This way leads over the choice of a customer and a car, and a single step back must still end
  // at the list.
  await washAndGoBack({ customerId: '501', vehicleId: '5102', licensePlateNo: '沪B5T901' })
})

test('an unknown plate is asked about: back leads nowhere, "跳过" to an order with the plate alone', async () => {
  // As the home page's menu opens it.
  const page = await open('/order/work/add')
  await typePlate(page, '沪A00000')
  await tap(page, '确认开单')
  await page.getByText('当前车辆为新客户，是否需要添加客户').waitFor()
  // Closes the question and stays on the plate page with the plate still typed, so the next tap
  // can ask again.
  await page.goBack()
  await tap(page, '确认开单')
  await tap(page, '跳过')
  // The plate is encoded in the address, so just the parameter's name is matched here and the
  // plate is read from the page.
  await page.waitForURL(/work\/add\?plateNumber=/)
  await page.getByText('沪A·00000').waitFor()
})
