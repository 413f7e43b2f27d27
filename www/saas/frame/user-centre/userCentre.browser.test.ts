/*
 * Walks through the user centre in a real browser: it edits the shop's details, sends feedback and
 * signs out. The steps share one page and build on each other, and several go back or reload to
 * see what is kept and what is gone.
 */
import { afterAll, beforeAll, expect, test } from '@rstest/core'
import { type Browser, hostCalls, launchBrowser, openProduct, pageErrors } from '@sandbox/browser'

let browser: Browser
beforeAll(async () => {
  browser = await launchBrowser()
})
afterAll(() => browser.close())

test('a shop brings its data up to date, sends feedback and signs out', async () => {
  const page = await openProduct(browser, { product: 'saas', host: 'prt-android', route: '/user' })
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).click()
  await page.getByText('可提现余额').waitFor()

  await page.getByText('门店信息').click()
  const phone = page.getByPlaceholder('预约电话')
  await phone.fill('021-58900009')
  await page.getByText('20:00').click()
  await page.getByText('21', { exact: true }).first().click()
  await tap('确认')
  // The pictures are chosen on another page, so the phone number typed before must outlast the way
  // there and back.
  await tap('更换')
  await tap('添加图片')
  await page.getByText('3/5').waitFor()
  // This saves the choice of pictures and returns to the form; the form itself is saved by the
  // second tap below.
  await tap('保存')
  await page.getByText('1/3').waitFor()
  expect(await phone.inputValue()).toBe('021-58900009')
  await tap('保存')
  await page.getByText('编辑成功').waitFor()
  // A reload empties the page's memory, so the values seen next were stored outside it.
  await page.reload()
  await page.getByText('21:00').waitFor()
  await page.getByText('1/3').waitFor()

  await page.goBack()
  await page.getByText('问题与建议').click()
  const text = page.getByPlaceholder('请描述您的问题和建议')
  await text.fill('打不开报表')
  // A draft that was not sent is still there when the feedback page is opened again; once sent, it
  // is gone.
  await page.goBack()
  await page.getByText('问题与建议').click()
  expect(await text.inputValue()).toBe('打不开报表')
  await tap('提交')
  await tap('继续反馈问题')
  await page.getByPlaceholder('请填写联系方式').waitFor()
  expect(await text.inputValue()).toBe('')

  await page.goBack()
  await page.getByText('设置', { exact: true }).click()
  await page.getByText('退出登录').click()
  // The same words stand on the page and in the sheet that asks for confirmation, so the search is
  // kept to the sheet.
  await page.locator('.van-action-sheet').getByText('退出登录').click()
  await expect.poll(() => hostCalls(page, 'saasLogout')).toHaveLength(1)
  expect(pageErrors(page)).toEqual([])
})
