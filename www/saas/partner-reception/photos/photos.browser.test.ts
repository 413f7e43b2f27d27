import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import {
  failRequests,
  holdRequests,
  loseAnswers,
  openProduct,
  pageErrors,
  tap,
  told,
} from '@sandbox/browser'

/** A photo as a phone saves it that was held upright: red above blue, but stored on its side. */
async function photoOf(page: Page, width: number) {
  const address = await page.evaluate((width) => {
    const canvas = document.createElement('canvas')
    Object.assign(canvas, { width, height: 300 })
    const context = canvas.getContext('2d')!
    context.fillStyle = 'red'
    context.fillRect(0, 0, 200, 300)
    context.fillStyle = 'blue'
    context.fillRect(200, 0, 200, 300)
    return canvas.toDataURL('image/jpeg')
  }, width)
  const jpeg = Buffer.from(address.split(',')[1]!, 'base64')
  const held =
    'ffe1002245786966' + '00004d4d002a00000008' + '00010112000300000001' + '0006000000000000'
  const buffer = Buffer.concat([jpeg.subarray(0, 2), Buffer.from(held, 'hex'), jpeg.subarray(2)])
  return { name: 'photo.jpg', mimeType: 'image/jpeg', buffer }
}

/** The size of the picture in a box, and its colours: under the mark's edge, above and below. */
const stored = (page: Page) =>
  page
    .locator('.van-uploader__preview img')
    .first()
    .evaluate(async (picture: HTMLImageElement) => {
      await picture.decode()
      const canvas = document.createElement('canvas')
      const { naturalWidth: width, naturalHeight: height } = picture
      Object.assign(canvas, { width, height })
      const context = canvas.getContext('2d')!
      context.drawImage(picture, 0, 0)
      const colour = (x: number, y: number) =>
        Array.from(context.getImageData(x, y, 1, 1).data.slice(0, 3), (part) =>
          Math.round(part / 51),
        )
      return { width, height, colours: [colour(15, 19), colour(5, 5), colour(5, height - 5)] }
    })

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

const take = async (page: Page, place: number, height = 400) =>
  page
    .locator('input[type=file]')
    .nth(place)
    .setInputFiles(await photoOf(page, height))

test('the shop takes the photos that an order asks for', async () => {
  const page = await open('/zelvo/order/detail/88007')
  await page.getByText('未上传').tap()
  const button = page.getByRole('button', { name: '请拍照完成后上传' })
  expect(await button.isDisabled()).toBe(true)

  // Confirmed before the mark is there, the photo waits for it.
  const release = await holdRequests(page, /insurance-pictures-water-mark/)
  await take(page, 0)
  await tap(page, '确认')
  await page.getByText('图片上传中').waitFor()
  release()
  expect(await stored(page)).toEqual({
    width: 300,
    height: 400,
    colours: [
      [2, 0, 0],
      [5, 0, 0],
      [0, 0, 5],
    ],
  })

  // Whoever goes back has taken the photo too.
  await take(page, 1)
  await page.locator('.mark').waitFor()
  await page.goBack()
  await tap(page, '上传照片')
  await told(page, '照片已上传')
  await page.getByText('已上传', { exact: true }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('photos stay with their order until they are saved', async () => {
  const page = await open('/zelvo/order/list/waitingInstall')
  const shown = page.locator('.van-uploader__preview')
  await page.getByText('ZL20270188007').tap()
  await page.getByText('未上传').tap()
  await take(page, 0)
  await tap(page, '确认')
  await shown.waitFor()

  // The next one is still on its way when the user looks at the order.
  const release = await holdRequests(page, /getReportUploadResult/)
  const isSent = page.waitForRequest(/getReportUploadResult/)
  await take(page, 1)
  await tap(page, '确认')
  await isSent
  await page.goBack()
  await page.goBack()
  await shown.waitFor()
  await page.goBack()
  await page.getByText('施工拍照上传').waitFor()
  await page.goBack()
  await page.getByRole('tab', { name: '已安装' }).tap()
  await page.getByText('ZL20270188020').tap()
  await page.getByText('未上传').tap()
  await page.getByRole('button', { name: '请拍照完成后上传' }).waitFor()
  const isStored = page.waitForResponse(/getReportUploadResult/)
  release()
  await isStored
  expect(await shown.count()).toBe(0)
  await page.goBack()
  await page.goBack()

  await page.getByRole('tab', { name: '待安装' }).tap()
  await page.getByText('ZL20270188007').tap()
  await page.getByText('未上传').tap()
  await tap(page, '上传照片')
  await told(page, '照片已上传')
  await page.getByText('已上传', { exact: true }).tap()
  await shown.nth(1).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a photo that the storage refuses can be sent again; after back it is given up', async () => {
  const page = await open('/zelvo/construction/shooting?orderId=88007')
  const storage = /sandbox\/photos\?/
  await failRequests(page, storage, 403)
  await take(page, 0)
  await tap(page, '确认')
  await told(page, '上传图片失败')
  await page.unroute(storage)
  await tap(page, '确认')
  await page.locator('.van-uploader__preview').waitFor()

  await failRequests(page, /getUploadAuthorization/, 500)
  await take(page, 1)
  await page.locator('.mark').waitFor()
  await page.goBack()
  await told(page, '上传图片失败：网络请求错误')
  await page.getByRole('button', { name: '请拍照完成后上传' }).waitFor()
  expect(await page.locator('.van-uploader__preview').count()).toBe(1)
})

test('of a photo taken anew during a slow upload the new one counts', async () => {
  const page = await open('/zelvo/construction/shooting?orderId=88007')
  const report = /getReportUploadResult/
  const release = await holdRequests(page, report)
  const isSent = page.waitForRequest(report)
  await take(page, 0)
  await tap(page, '确认')
  await isSent
  await page.goBack()
  await page.goBack()
  await page.route(report, (route) => route.continue())
  await take(page, 0, 320)
  await tap(page, '确认')
  expect(await stored(page)).toMatchObject({ height: 320 })
  const isAnswered = page.waitForResponse(report)
  release()
  await isAnswered
  expect(await stored(page)).toMatchObject({ height: 320 })
})

test('a photo that was saved and removed again stays away, though no answer came', async () => {
  const page = await open('/zelvo/order/detail/88007')
  const shown = page.locator('.van-uploader__preview')
  await page.getByText('未上传').tap()
  for (const place of [0, 1, 2]) {
    await take(page, place)
    await tap(page, '确认')
    await shown.nth(place).waitFor()
  }
  await loseAnswers(page, /save-picture-list/)
  const save = async () => {
    await tap(page, '上传照片')
    await page.getByText('刚才提交的内容可能已经保存').tap()
    await page.goBack()
    await page.getByText('已上传', { exact: true }).tap()
  }
  await save()
  await page.locator('.zelvo-upload .remove').nth(2).tap()
  await save()
  await shown.nth(1).waitFor()
  expect(await shown.count()).toBe(2)
  expect(pageErrors(page)).toEqual([])
})

test('saving waits for a photo that is taken anew, and keeps what was saved elsewhere', async () => {
  const route = '/zelvo/construction/shooting?orderId=88007'
  const takeAndSave = async (view: Page, ...places: number[]) => {
    for (const place of places) {
      await take(view, place)
      await tap(view, '确认')
      await view.locator('.van-uploader__preview').nth(place).waitFor()
    }
    await tap(view, '上传照片')
  }
  // Nothing lies behind the page: once it has saved, the order takes its place.
  const openPhotos = (view: Page) => view.getByText('已上传', { exact: true }).tap()
  const other = await open(route)
  await takeAndSave(other, 0, 1)
  await openPhotos(other)

  const page = await other.context().newPage()
  await openProduct({ page, product: 'saas', host: 'prt-android', route })
  const shown = page.locator('.van-uploader__preview')
  await shown.nth(1).waitFor()
  await other.bringToFront()
  await takeAndSave(other, 2)
  await openPhotos(other)

  await page.bringToFront()
  const release = await holdRequests(page, /getUploadAuthorization/)
  await take(page, 0, 320)
  await page.locator('.mark').waitFor()
  await page.goBack()
  await page.goBack()
  await tap(page, '上传照片')
  await page.getByText('图片上传中').waitFor()
  release()
  await openPhotos(page)
  await shown.nth(2).waitFor()
  expect(await stored(page)).toMatchObject({ height: 320 })
  expect(pageErrors(other)).toEqual([])
})
