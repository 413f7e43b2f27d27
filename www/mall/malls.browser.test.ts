import { expect, test } from '@rstest/core'
import {
  holdRequests,
  hostCalls,
  type OpenOptions,
  openProduct,
  pageErrors,
} from '@sandbox/browser'

const mall = { product: 'prt-united', route: '/settlementMock' } as const
const older = { product: 'prt', route: '/chooseShop' } as const
const fromSite = { prePage: 'prth5', token: 'sandbox-mall-token' }

const roads: [road: OpenOptions, accent: string, closing?: string][] = [
  [{ ...mall, host: 'dravik-ios' }, '#345dde', 'closePage'],
  [{ ...mall, host: 'dravik-android', container: true }, '#345dde', 'closePage'],
  [{ ...mall, host: 'olvane-android' }, '#c83030', 'closePage'],
  [{ ...mall, host: 'olvane-ios', fromFile: true }, '#c83030', 'closePage'],
  [{ ...mall, host: 'prt-ios' }, '#cc1b23', 'prtSdk.closePage'],
  [{ ...mall, host: 'prt-android', fromFile: true }, '#cc1b23', 'ovContainerSdk.closePage'],
  [{ ...mall, host: 'browser', params: fromSite }, '#cc1b23'],
  [{ ...older, host: 'prt-android' }, '#cc1b23', 'closeWebView'],
  [{ ...older, host: 'prt-ios', route: 'ChooseShop', fromFile: true }, '#cc1b23', 'closeWebView'],
]

test.each(roads)(
  '%j: the page asked for opens, and back closes it',
  async (road, accent, closing) => {
    const page = await openProduct(road)
    await page.getByText(/提交|汽修店/).waitFor()
    const worn = () => document.documentElement.style.getPropertyValue('--accent')
    await expect.poll(() => page.evaluate(worn)).toBe(accent)
    if (closing) {
      await page.getByLabel('返回').click()
      await expect.poll(() => hostCalls(page, closing)).toHaveLength(1)
    }
    expect(pageErrors(page)).toEqual([])
    await page.context().close()
  },
)

test('in the offline container the parts mall reports to clients of its own', async () => {
  const page = await openProduct({ ...mall, host: 'dravik-ios', container: true })
  const told = { isOv: true, channel: 'dravik', channelInfo: 'ios-dravik' }
  await page.waitForFunction(() =>
    window.clientCalls?.some(({ operation }) => operation === 'setUserId'),
  )
  const calls = await page.evaluate(() => window.clientCalls!)
  expect(calls).toContainEqual({
    client: 'monitor',
    operation: 'create',
    args: ['sandbox-dravik'],
  })
  expect(calls).toContainEqual({
    client: 'analytics',
    operation: 'registerPage',
    args: [{ ...told, platformCode: 'MobilePrtShop' }],
  })
  await page.context().close()
})

test('in the offline container a reload leaves the user where they are', async () => {
  const page = await openProduct({ ...mall, host: 'dravik-ios', container: true })
  await page.getByText('提交').waitFor()
  await page.evaluate(() => (location.hash = '/chooseShop'))
  await page.getByText('汽修店').waitFor()
  await page.reload()
  await page.getByText('汽修店').waitFor()
  await page.goBack()
  await page.getByText('提交').waitFor()
  await page.context().close()
})

test('a page is found again as it was left, scrolled and filled in', async () => {
  const page = await openProduct({ ...mall, host: 'dravik-ios' })
  for (let lines = 0; lines < 6; lines++) {
    await page.getByText('添加商品').click()
    await page.waitForTimeout(350)
  }
  const scrolled = () => page.evaluate(() => window.scrollY)
  const before = await scrolled()
  expect(before).toBeGreaterThan(300)
  await page.evaluate(() => (location.hash = '/test'))
  await page.getByText('主题色更换').waitFor()
  await expect.poll(() => scrolled()).toBe(0)
  await page.goBack()
  await page.getByText('提交').waitFor()
  await expect
    .poll(async () => [await scrolled(), await page.getByText('商品信息').count()])
    .toEqual([before, 8])
  await page.context().close()
})

test('whoever waits can go back; back closes a message before it leaves the page', async () => {
  const page = await openProduct({ ...mall, host: 'dravik-ios' })
  await page.getByText('提交').waitFor()
  const chooseShop = async () => {
    await page.evaluate(() => (location.hash = '/chooseShop'))
    await page.getByText('滨江快修店').click()
    await page.getByText('确定').click()
  }
  const choice = '**/choiceShop'
  const release = await holdRequests(page, choice)
  await chooseShop()
  await page.getByText('加载中...').waitFor()
  await page.getByLabel('返回').last().click()
  await page.getByText('添加商品').click()
  await expect.poll(() => page.getByText('商品信息').count()).toBe(3)
  release()

  await page.unroute(choice)
  await page.route(choice, (route) => route.fulfill({ json: { code: 7, message: '门店已停用' } }))
  await chooseShop()
  await page.getByText('门店已停用').waitFor()
  await page.goBack()
  await page.getByText('门店已停用').waitFor({ state: 'detached' })
  expect(page.url()).toContain('#/chooseShop')
  await page.goBack()
  await page.getByText('添加商品').waitFor()
  await page.context().close()
})
