import { expect, test } from '@rstest/core'
import dayjs from 'dayjs'
import type { Page } from 'playwright-core'
import { holdRequests, newPage, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const openShops = (page: Page) =>
  page.evaluate(() => {
    location.hash = '#/stores/select'
  })

test('a browser asks for an account; another shop is chosen and stays chosen', async () => {
  const page = await openProduct({ product: 'saas', host: 'browser' })
  await page.getByPlaceholder('请输入账号').fill('13800006621')
  await tap(page, '登录')
  await page.waitForURL(/#\/$/)

  await openShops(page)
  await page.getByText('滨江快修店').click()
  await tap(page, '确定')
  await page.waitForURL(/#\/$/)
  await page.reload()
  await openShops(page)
  await page.locator('.van-cell:has([aria-checked=true])', { hasText: '滨江快修店' }).waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('in a browser too a form outlives its session', async () => {
  const page = await openProduct({ product: 'saas', host: 'browser' })
  const signIn = async () => {
    await page.getByPlaceholder('请输入账号').fill('13800006621')
    await tap(page, '登录')
  }
  await signIn()
  await page.waitForURL(/#\/$/)
  await page.evaluate(() => {
    location.hash = '#/suppliers/add'
  })
  const name = page.getByPlaceholder('供应商简称', { exact: true })
  await name.fill('快达灯具')
  await page.getByPlaceholder('供应商的手机号').fill('13900008399')
  await page.route(
    '**/supplier/insert',
    (route) => route.fulfill({ json: { code: 4013, message: '登录已过期' } }),
    { times: 1 },
  )
  await tap(page, '保存')
  await signIn()
  await page.getByPlaceholder('请输入账号').waitFor({ state: 'detached' })
  await expect.poll(() => name.inputValue()).toBe('快达灯具')
  await tap(page, '保存')
  await told(page, '添加成功')
  expect(pageErrors(page)).toEqual([])
})

test.for(['prt-android', 'prt-ios'] as const)('%s signs in by itself, and again', async (host) => {
  const page = await openProduct({ product: 'saas', host })
  await page.route('**/loginByRequestId*', (route) =>
    route.fulfill({ json: { code: 4013, message: '登录已过期' } }),
  )
  await openShops(page)
  await page.getByText('滨江快修店').click()
  await tap(page, '确定')
  await page.getByText('登录已过期').waitFor()
  const loaded = page.waitForRequest(/listBySourceIds/)
  await tap(page, '重新登录')
  await loaded
  expect(pageErrors(page)).toEqual([])
})

test('a page that comes over a slow line is announced, also once the user is in', async () => {
  const page = await newPage()
  const release = await holdRequests(page, /static\/js\/async/)
  const signedIn = page.waitForResponse(/workRemind/)
  await openProduct({ page, product: 'saas', host: 'prt-android', route: '/suppliers' })
  await signedIn
  expect(await page.getByText('加载中...').count()).toBe(1)
  release()
  await page.getByText('华东汽配').first().waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('a form outlives its session, and a slow counter keeps nobody waiting', async () => {
  const page = await newPage()
  let letIn = () => {}
  await page.route('**/prt/user/new/login', async (route) => {
    await new Promise<void>((resolve) => {
      letIn = resolve
    })
    await route.continue()
  })
  // Never answered.
  await page.route('**/workRemind', () => {})
  await page.route(
    '**/supplier/insert',
    (route) => route.fulfill({ json: { code: 4013, message: '登录已过期' } }),
    { times: 1 },
  )
  await openProduct({ page, product: 'saas', host: 'prt-android', route: '/suppliers' })
  await page.getByText('加载中...').waitFor()
  letIn()

  await tap(page, '新增供应商')
  await page.getByPlaceholder('供应商简称', { exact: true }).fill('快达灯具')
  await page.getByPlaceholder('供应商的手机号').fill('13900008399')
  await tap(page, '保存')
  await page.getByText('登录已过期').waitFor()
  // By accident: neither signs out nor leaves the form.
  await page.evaluate(() => history.back())
  await page.waitForFunction(() => !history.state.isUpper)
  await tap(page, '重新登录')
  await page.getByText('登录中...').waitFor()
  letIn()
  await expect.poll(() => page.evaluate(() => sessionStorage['saas:accessToken'])).toBeTruthy()
  await tap(page, '保存')
  await told(page, '添加成功')
  expect(pageErrors(page)).toEqual([])
})

test.for(['prt-android', 'browser'] as const)(
  '%s: another user finds nothing of the record that the last one left open',
  async (host) => {
    const page = await openProduct({ product: 'saas', host })
    const signIn = async () => {
      if (host !== 'browser') return
      await page.getByPlaceholder('请输入账号').fill('13800006621')
      await tap(page, '登录')
    }
    await signIn()
    await page.locator('.home').waitFor()
    await page.evaluate((day) => {
      location.hash = `#/customerCaring/customerInfo/uncontact?queryDate=${day}`
    }, dayjs().format('YYYY-MM-DD'))
    await page.getByText('张先生').tap()
    await page.getByText('联络状态').waitFor()

    await page.route(/prt\/user\/new\/login|getUserByToken/, async (route) => {
      const response = await route.fetch()
      const json = (await response.json()) as { data: { customUser: object } }
      Object.assign(json.data.customUser, { userId: '6002', username: '李师傅' })
      await route.fulfill({ response, json })
    })
    const expired = { code: 4013, message: '登录已过期' }
    await page.route('**/updateContact', (route) => route.fulfill({ json: expired }), { times: 1 })
    await tap(page, '保存')
    if (host === 'browser') await signIn()
    else await tap(page, '重新登录')
    await page.getByText('李师傅').waitFor()
    await expect.poll(() => page.getByText('张先生').count()).toBe(0)
    expect(await page.getByRole('button', { name: '保存' }).count()).toBe(0)
    expect(pageErrors(page)).toEqual([])
  },
)

test('a network lost during the sign-in is told of; with it back, the sign-in works', async () => {
  const page = await newPage()
  // The toast goes by itself, on a slow machine before the dialog is there.
  const toast = told(page, '网络请求超时')
  const lose = async () => page.context().setOffline(true)
  await page.route('**/prt/user/new/login', (route) => lose().then(() => route.abort()), {
    times: 1,
  })
  await openProduct({ page, product: 'saas', host: 'prt-android' })
  const again = page.getByRole('button', { name: '重新登录' })
  await Promise.all([toast, again.waitFor()])
  await page.context().setOffline(false)
  await again.click()
  await page.getByText('3 待派工').waitFor()
  expect(pageErrors(page)).toEqual([])
})

test('what another web view chooses moves no form that is open here, unless the user wants it', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/settings' })
  await page.getByText('排队配置').waitFor()
  await openShops(page)
  await page.getByText('滨江快修店').click()
  await tap(page, '确定')
  await page.waitForURL(/#\/settings$/)
  const shown = () => page.evaluate(() => sessionStorage['saas:accessToken'] as string)
  await expect.poll(shown).toContain('2002')
  await page.evaluate(() => {
    location.hash = '#/suppliers/add'
  })
  const name = page.getByPlaceholder('供应商简称', { exact: true })
  await name.fill('快达灯具')

  // The home page begins in the host's own shop.
  const other = await page.context().newPage()
  await openProduct({ page: other, product: 'saas', host: 'prt-android' })
  await other.getByText('3 待派工').waitFor()
  expect(await other.evaluate(() => localStorage['saas:accountId'])).not.toContain('2002')

  // A tab behind another one draws only now and then.
  await page.bringToFront()
  await page.evaluate(() => dispatchEvent(new Event('zlappshow')))
  await page.getByText('这里仍是“滨江快修店”').waitFor()
  await tap(page, '暂不切换')
  await page.evaluate(() => dispatchEvent(new Event('zlappshow')))
  await page.getByPlaceholder('供应商的手机号').fill('13900008399')
  const expired = { code: 4013, message: '登录已过期' }
  await page.route('**/supplier/insert', (route) => route.fulfill({ json: expired }), { times: 1 })
  await tap(page, '保存')
  await tap(page, '重新登录')
  await expect.poll(shown).toContain('2002')
  expect(await name.inputValue()).toBe('快达灯具')

  await tap(page, '保存')
  await told(page, '添加成功')
  expect(pageErrors(page)).toEqual([])
})
