/*
 * Drives the text editor and the list of templates in a browser: saving, importing and deleting a
 * template, adding pictures, showing stored markup and finishing a text. The counter under the
 * editor serves as the main witness, since it shows what the editor believes it holds. Where a
 * test needs its own backend answer, it opens the settings first, sets up the answer and only then
 * moves on by the address's hash.
 */
import { expect, test } from '@rstest/core'
import { holdHostCalls, openProduct, pageErrors, tap, told } from '@sandbox/browser'

test('a shop keeps its introduction as a template, takes it into another one and deletes it', async () => {
  const route = '/seckillContentL/introduce'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route })
  const editor = page.locator('[contenteditable]')

  await editor.tap()
  await page.keyboard.insertText('十年老店')
  await tap(page, '添加图片')
  // Four characters make 4, so the picture counts for 100.
  await page.getByText('104/1000').waitFor()
  await tap(page, '保存为模板')
  await tap(page, '确认')
  await told(page, '请输入模板标题')
  // The title looks like markup on purpose: the card is found below by these very characters, so
  // they have to be shown as text.
  await page.getByPlaceholder('模板标题').fill('<b>自我介绍</b>')
  await tap(page, '确认')
  await told(page, '保存成功')

  await tap(page, '从模板导入')
  const template = page.locator('.vk-card', { hasText: '<b>自我介绍</b>' })
  await tap(template, '导入')
  // The import adds to what is there instead of replacing it: 104 + 104 = 208.
  await page.getByText('208/1000').waitFor()
  await expect.poll(() => editor.innerText()).toMatch(/^十年老店\s+十年老店\s*$/)
  expect(await editor.locator('img').count()).toBe(2)

  await tap(page, '从模板导入')
  await tap(template, '删除')
  await tap(page, '确认')
  // The card goes only after the backend has answered, hence the polling.
  await expect.poll(() => template.count()).toBe(0)
  expect(pageErrors(page)).toEqual([])
})

test('a picture goes into the text, also after a look at another page', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/activity/seckill-create',
  })
  await page.getByText('高级设置').tap()
  await page.getByText('门店介绍').tap()
  const editor = page.locator('[contenteditable]')
  await editor.fill('十年老店')
  await tap(page, '从模板导入')
  await page.getByPlaceholder('关键词').waitFor()
  // Coming back without a choice must leave the text and the editor usable: the picture still has
  // to land beside the four characters.
  await page.goBack()
  await tap(page, '添加图片')
  await page.getByText('104/1000').waitFor()
  expect(await editor.locator('img').count()).toBe(1)
  expect(pageErrors(page)).toEqual([])
})

test('what a stored text brings along neither runs nor dresses the page', async () => {
  // Carries a style for the whole page and a script that would run as soon as the picture fails to
  // load.
  const content = '<style>* { color: red }</style><img src="/none" onerror="isRun = 1">限购一份'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/settings' })
  await page.route('**/getListByQuery', (route) =>
    route.fulfill({ json: { code: 10000, data: { list: [{ id: 1, content }], total: 1 } } }),
  )
  // Changing the hash moves within the running app, so the list's first request already meets the
  // answer set above.
  await page.evaluate(() => {
    location.hash = '/seckillContentL/index/list/1'
  })
  await page.getByText('限购一份').waitFor()
  const html = await page.locator('.rich-text').innerHTML()
  // The style element and the handler are gone, while the picture and the words stay.
  expect(html).toBe('<img src="/none">限购一份')
})

test('rules count only what is to be read, whatever pictures they came with', async () => {
  const route = '/activity/seckill-create?tempId=6401'
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/settings' })
  // At 100 for each picture these eleven would come to 1100 and break the limit of 1000; for rules
  // only the 4 characters count.
  const activityIntroduce = `每人一份${'<img src="/none">'.repeat(11)}`
  await page.route('**/seckill/template/detail*', (call) =>
    call.fulfill({ json: { code: 10000, data: { id: 6401, activityIntroduce } } }),
  )
  await page.evaluate((address) => {
    location.hash = address
  }, route)
  await page.getByText('活动规则').tap()
  await page.getByText('4/1000').waitFor()
  await tap(page, '添加到活动')
  await page.getByText('已输入').waitFor()
})

test('a text can be finished although its picture never arrives', async () => {
  const page = await openProduct({
    product: 'saas',
    host: 'prt-android',
    route: '/activity/seckill-create',
  })
  // The upload never finishes, which keeps the picture in its loading state.
  await holdHostCalls(page, 'uploadImg')
  await page.getByText('高级设置').tap()
  await page.getByText('门店介绍').tap()
  await tap(page, '添加图片')
  await page.getByText('图片上传中').waitFor()
  await page.locator('[contenteditable]').fill('十年老店')
  await tap(page, '添加到活动')
  // Cancelling the question returns to the editor with the text kept; the pending picture adds
  // nothing to the count.
  await tap(page, '取消')
  await page.getByText('4/1000').waitFor()
  await tap(page, '添加到活动')
  await tap(page, '不等图片')
  await page.getByText('已输入').waitFor()
})
