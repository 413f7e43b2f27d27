import { beforeAll, expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { newPage } from '@sandbox/browser'

let page: Page
beforeAll(async () => {
  page = await newPage()
  await page.goto(`${process.env.SANDBOX}/gallery/#/CartAndTasks`)
}, 30_000)

const editor = () => page.locator('.edittable')
const text = () => editor().innerText()

/** Begins anew with so many characters. */
async function fill(length: number) {
  await editor().tap()
  await page.keyboard.press('Control+A')
  await page.keyboard.press('Backspace')
  await page.keyboard.insertText('一'.repeat(length))
}

/** As Chinese is typed: the letters stand there until a word is chosen. */
async function compose(word: string) {
  const client = await page.context().newCDPSession(page)
  await client.send('Input.imeSetComposition', { text: 'zi', selectionStart: 2, selectionEnd: 2 })
  await client.send('Input.insertText', { text: word })
}

const paste = (data: Record<string, string>) =>
  editor().evaluate((element, entries) => {
    const clipboardData = new DataTransfer()
    for (const [type, content] of Object.entries(entries)) clipboardData.setData(type, content)
    element.dispatchEvent(new ClipboardEvent('paste', { clipboardData, cancelable: true }))
  }, data)

test.each([
  ['typed', () => page.keyboard.type('abc')],
  ['an input method gives', () => compose('汉字')],
  ['pasted', () => paste({ 'text/plain': '粘贴的' })],
])('of what is %s, the editor takes what still fits, and deleting goes on', async (_, write) => {
  await fill(999)
  await write()
  await expect.poll(async () => [...(await text())].length).toBe(1000)
  await expect.poll(() => text()).toMatch(/^一+[a汉粘]$/)
  await page.keyboard.press('Backspace')
  await expect.poll(() => text()).toBe('一'.repeat(999))
  await expect.poll(() => page.getByText('999/1000').count()).toBe(1)
})

test('pasted markup is text', async () => {
  await fill(0)
  await paste({ 'text/plain': '<b>粗</b>', 'text/html': '<b>粗</b>' })
  await expect.poll(() => text()).toBe('<b>粗</b>')
})

test("the page's foot stands over the open cart only", async () => {
  const foot = page.locator('footer', { has: page.locator('.vk-cart') })
  const isOnTop = () => foot.evaluate((element) => !!element.style.zIndex)
  for (const close of [
    () => page.touchscreen.tap(180, 20),
    () => foot.getByText('确定').tap(),
    () => page.goBack(),
  ]) {
    await page.evaluate(() => history.pushState({}, ''))
    await foot.locator('.cart').tap()
    // A sheet that is still rising takes no taps.
    await page.locator('.vk-popup:not([class*=-enter-])', { hasText: '清空' }).waitFor()
    await expect.poll(() => isOnTop()).toBe(true)
    await close()
    await expect.poll(isOnTop).toBe(false)
    // Taps on the cart count once in half a second.
    await page.waitForTimeout(500)
  }
})
