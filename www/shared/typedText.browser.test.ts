import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('what is put over a full text replaces it, and Chinese is typed into its middle', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/customer/501/edit',
  })
  /** As a paste does it. */
  const putOver = async (label: string, text: string) => {
    await page.getByLabel(label, { exact: true }).selectText()
    await page.keyboard.insertText(text)
  }
  await putOver('手机号', '+86 137-0013-7000')

  const remark = page.getByLabel('备注', { exact: true })
  await remark.fill('甲'.repeat(200))
  await putOver('备注', '乙'.repeat(240))
  await remark.press('Backspace')
  await remark.evaluate((area: HTMLTextAreaElement) => area.setSelectionRange(50, 50))
  const keyboard = await page.context().newCDPSession(page)
  const syllables = { text: 'ni hao', selectionStart: 6, selectionEnd: 6 }
  await keyboard.send('Input.imeSetComposition', syllables)
  expect(await remark.inputValue()).toHaveLength(205)
  await keyboard.send('Input.insertText', { text: '你好' })
  await page.keyboard.press('Backspace')
  await page.keyboard.insertText('丙')

  const saved = page.waitForRequest((request) => /7000/.test(request.postData() ?? ''))
  await tap(page, '保存')
  const { phoneNumber, customerRemark } = (await saved).postDataJSON() as Record<string, string>
  expect([phoneNumber, customerRemark]).toEqual([
    '13700137000',
    `${'乙'.repeat(50)}丙${'乙'.repeat(149)}`,
  ])
  await told(page, '编辑成功')
  expect(pageErrors(page)).toEqual([])
})
