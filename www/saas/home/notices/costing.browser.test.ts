/*
 * Opens the product in a real browser with a shop that has no costing method yet, and checks that
 * the question comes first on each of the tested routes and after a change of shop. `newShop`
 * rewrites the backend's answers about shops, and `choose` sets what they say from then on, as if
 * somebody had decided elsewhere.
 */
import { expect, test } from '@rstest/core'
import type { Page } from 'playwright-core'
import { newPage, openProduct, pageErrors, tap, told } from '@sandbox/browser'

const question = (page: Page) => page.getByText('请您选择一种成本核算方式')

/** A tab whose shop has not chosen, until somebody does. */
async function newShop() {
  const page = await newPage()
  let accountingWay: number | null = null
  // In place before the product is opened, so that the first sign-in already gets the changed
  // answer.
  await page.route(/user\/new\/login|getUserByToken|storeListByPhone/, async (route) => {
    const response = await route.fetch()
    const json = await response.json()
    // Some answers have the shops in `storeList`, others are the list itself.
    for (const shop of json.data.storeList ?? json.data) Object.assign(shop, { accountingWay })
    await route.fulfill({ response, json })
  })
  return {
    page,
    choose: (way: number | null) => {
      accountingWay = way
    },
  }
}

test.for(['/', '/suppliers/add', '/customerCaring/calendar', '/order/work/add'])(
  'a new shop is asked for its costing before anything else, opened at %s',
  async (route) => {
    const { page, choose } = await newShop()
    await openProduct({ page, product: 'saas', host: 'prt-android', route })
    await question(page).waitFor()
    // Another page is asked for by its address, and the question has to come up instead.
    await page.evaluate(() => {
      location.hash = '#/settings'
    })
    await expect.poll(() => page.url()).toContain('#/actioningWay')
    await page.getByText('需要，先进先出').tap()
    await page.route('**/updateAccountingWay*', async (request) => {
      // Noted before the request goes on, so that whatever is fetched after it already has the
      // choice.
      choose(1)
      await request.continue()
    })
    await tap(page, '确认，开始使用')
    await page.locator('.home').waitFor()
    expect(pageErrors(page)).toEqual([])
  },
)

test('another shop that is new asks too; what a colleague has chosen stands', async () => {
  const { page, choose } = await newShop()
  // 0 is a choice as well, unlike null, so this shop gets straight to the home page.
  choose(0)
  await openProduct({ page, product: 'saas', host: 'prt-android' })
  await page.locator('.home').waitFor()
  await page.evaluate(() => {
    location.hash = '#/stores/select'
  })
  await page.getByText('滨江快修店').waitFor()
  choose(null)
  await page.getByText('滨江快修店').tap()
  await tap(page, '确定')
  await question(page).waitFor()
  // The colleague decides while the question is still open. Confirming has to notice that and send
  // no update of its own.
  choose(1)
  const sent: string[] = []
  page.on('request', (request) => sent.push(request.url()))
  await page.getByText('不需要，移动加权').tap()
  await tap(page, '确认，开始使用')
  await told(page, '同事已选择核算方式')
  await page.locator('.home').waitFor()
  expect(sent.filter((url) => url.includes('updateAccountingWay'))).toEqual([])
  expect(pageErrors(page)).toEqual([])
})
