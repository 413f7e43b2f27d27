import { expect, test } from '@rstest/core'
import { holdHostCalls, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a shop finds a transfer, receives it by scanning and reports what is missing or damaged', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/transferOrder/list/NORECEIPT',
  })

  await page.getByPlaceholder('请输入调拨单号').tap()
  await page.getByPlaceholder('请输入调拨单号').fill(' 1002 ')
  await tap(page, '搜索')
  await page.getByText('DB20270101002').tap()

  await tap(page, '收货')
  // Some hosts say nothing when their scanner is left: the next tap scans all the same.
  await holdHostCalls(page, 'scanCode')
  await page.getByText('扫码收货(支持部分收货)').tap()
  await page.waitForTimeout(1600)
  await page.evaluate(() => void delete window.hostAnswers['scanCode'])
  await page.getByText('扫码收货(支持部分收货)').tap()
  await page.getByText('待收: 6').waitFor()
  // The number typed last counts, though nothing but the button takes the focus from it.
  await page.getByRole('spinbutton').fill('4')
  await tap(page, '确认收货')
  await tap(page, '继续扫码')
  await page.getByText('待收: 10').waitFor()
  await tap(page, '确认收货')
  await tap(page, '返回查看')
  await page.getByText('总计实收：2个SKU 14件').waitFor()

  await tap(page, '上报差异')
  const [missing, damaged] = [0, 1].map((row) => page.getByRole('spinbutton').nth(row))
  await damaged!.fill('1')
  await expect.poll(() => missing!.inputValue()).toBe('1')
  await tap(page, '上报差异')
  await told(page, '请补充货损证明照片后上报')
  const photo = { name: 'a.png', mimeType: 'image/png', buffer: Buffer.from('…') }
  await page.locator('input[type=file]').setInputFiles([photo, photo, photo])
  await page.locator('.van-uploader__preview').nth(2).waitFor()
  await tap(page, '上报差异')
  await tap(page, '确认')
  await told(page, '差异上报成功')
  await tap(page, '查看上报记录')
  await page.getByText('数量：1').nth(1).waitFor()
  await expect.poll(() => page.locator('.van-uploader img').count()).toBe(3)
  expect(pageErrors(page)).toEqual([])
})

test('a receipt that hangs is booked once, also when the user leaves and begins again', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/transferOrder/detail/DB20270101003',
  })
  let loseAnswer = () => {}
  let sent = 0
  await page.route('**/distribution/confirm', async (route) => {
    sent++
    await new Promise<void>((resolve) => {
      loseAnswer = resolve
    })
    await route.fetch()
    await route.abort()
  })
  const openReceipt = async () => {
    await tap(page, '收货')
    await page.getByText('直接录入(全部到货)').tap()
    await page.getByText('待收: 4').waitFor()
  }
  await openReceipt()
  await tap(page, '确认收货')
  await tap(page, '确认')
  await expect.poll(() => sent).toBe(1)
  await page.goBack()
  await openReceipt()
  await page.locator('.cover.lock').waitFor()
  loseAnswer()
  await page.getByText('总计实收：1个SKU 4件').waitFor()
  expect(sent).toBe(1)
  expect(pageErrors(page)).toEqual([])
})
