import { expect, test } from '@rstest/core'
import { failRequests, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a shop adds a supplier, finds it by a part of its name and stops buying from it', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/suppliers',
  })

  await tap(page, '新增供应商')
  await page.getByPlaceholder('供应商简称', { exact: true }).fill('快达灯具')
  await page.getByPlaceholder('供应商的手机号').fill('23900008399')
  await tap(page, '保存')
  await page.getByText('请输入正确手机号').waitFor()
  await page.getByPlaceholder('供应商的手机号').fill('13900008399')
  await page.getByText('退货地区').tap()
  await tap(page, '确认')
  await tap(page, '保存')
  await told(page, '添加成功')

  await page.getByPlaceholder('供应商简称/企业名称').fill(' 快达 ')
  await expect.poll(() => page.locator('.vk-card').count()).toBe(1)
  await page.getByText('快达灯具').tap()
  await page.locator('.van-field', { hasText: /退货地址.*北京市/ }).waitFor()
  // A colleague writes down whom to ask for.
  const api = '/sandbox/store/api/store-saas-product/purchase/mini/supplier/update'
  const data = { id: page.url().split('/').at(-1), contactName: '孙经理' }
  await page.request.post(new URL(api, page.url()).href, { data })
  await tap(page, '禁用供应商')
  await page.getByText('已禁用').waitFor()
  await page.getByText('孙经理').waitFor()
  await page.getByRole('button', { name: '启用供应商' }).waitFor()

  // "保存" comes where "编辑" was: the second half of a double tap must not reach it.
  const { x, y } = (await page.getByRole('button', { name: '编辑' }).boundingBox())!
  await page.touchscreen.tap(x + 20, y + 20)
  await page.getByRole('button', { name: '保存' }).waitFor()
  await page.touchscreen.tap(x + 20, y + 20)
  await page.waitForTimeout(500)
  await page.getByRole('button', { name: '保存' }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a supplier whose list can’t be fetched after it was saved isn’t added again unasked', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android' })
  await page.locator('.home').waitFor()
  await page.evaluate(() => (location.hash = '/suppliers'))
  await tap(page, '新增供应商')
  await page.getByText('退货地区').waitFor()
  // What the phone had of the list is gone.
  await page.reload()
  await page.getByPlaceholder('供应商简称', { exact: true }).fill('快达灯具')
  await page.getByPlaceholder('供应商的手机号').fill('13900008399')
  await failRequests(page, '**/static/js/async/*.js')
  await tap(page, '保存')
  await page.getByText('下一页没有加载出来').waitFor()
  await page.unroute('**/static/js/async/*.js')
  await tap(page, '重试')
  await page.getByText('快达灯具').waitFor()
})
