import { expect, test } from '@rstest/core'
import { openProduct, pageErrors } from '@sandbox/browser'

test('a shop finds a transfer, receives it by scanning and reports what is missing or damaged', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/transferOrder/list/NORECEIPT',
  })
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).tap()

  await page.getByPlaceholder('请输入调拨单号').tap()
  await page.getByPlaceholder('请输入调拨单号').fill(' 1002 ')
  await tap('搜索')
  await page.getByText('DB20270101002').tap()

  await tap('收货')
  await page.getByText('扫码收货(支持部分收货)').tap()
  await page.getByText('待收: 6').waitFor()
  // The number typed last counts, though nothing but the button takes the focus from it.
  await page.getByRole('spinbutton').fill('4')
  await tap('确认收货')
  await tap('继续扫码')
  await page.getByText('待收: 10').waitFor()
  await tap('确认收货')
  await tap('返回查看')
  await page.getByText('总计实收：2个SKU 14件').waitFor()

  await tap('上报差异')
  const [missing, damaged] = [0, 1].map((row) => page.getByRole('spinbutton').nth(row))
  await damaged!.fill('1')
  expect(await missing!.inputValue()).toBe('1')
  await tap('上报差异')
  await page.getByText('请补充货损证明照片后上报').waitFor()
  const photo = { name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('…') }
  await page.locator('input[type=file]').setInputFiles([photo, photo, photo])
  // A button takes one tap a second.
  await page.waitForTimeout(1000)
  await tap('上报差异')
  await tap('确认')
  await page.getByText('差异上报成功').waitFor()
  await tap('查看上报记录')
  await page.getByText('数量：1').nth(1).waitFor()
  expect(await page.locator('.van-uploader img').count()).toBe(3)
  expect(pageErrors(page)).toEqual([])
})
