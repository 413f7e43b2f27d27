import { expect, test } from '@rstest/core'
import { hostCalls, openProduct, pageErrors } from '@sandbox/browser'

const photo = {
  mimeType: 'image/png',
  buffer: Buffer.from('not looked into'),
}

test.each([
  [{ host: 'dravik-ios' }, 'mediaDataV2'],
  [{ host: 'prt-android' }, 'prtSdk.chooseImage'],
  [{ host: 'prt-ios', container: true }, undefined],
  [{ host: 'browser', params: { prePage: 'prth5', token: 'sandbox-mall-token' } }, undefined],
] as const)('%j: a picture is added, looked at and still there', async (road, picker) => {
  const page = await openProduct({ product: 'prt-united', route: '/test', ...road })
  const add = page.locator('.van-uploader__upload')
  await add.waitFor()
  if (picker) await add.click()
  else await page.setInputFiles('input[type=file]', { name: '1.png', ...photo })
  const picture = page.locator('.van-uploader__preview')
  await picture.waitFor()
  if (picker) await expect.poll(async () => (await hostCalls(page, picker)).length).toBe(1)
  await page.locator('.van-uploader__mask').waitFor({ state: 'detached' })

  await picture.click()
  await page.getByText('第1页').waitFor()
  await page.goBack()
  await picture.waitFor()
  await expect.poll(async () => [await picture.count(), pageErrors(page)]).toEqual([1, []])
  await page.context().close()
})
