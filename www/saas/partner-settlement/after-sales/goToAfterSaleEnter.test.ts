/*
 * Runs goToAfterSaleEnter under several user agents against a fake Android host, and checks which
 * tokens reach the host's page and which notice the user sees.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { core } from '@saas/frame/core'
import { androidHost, setUserAgent } from '@saas/frame/host/fakeHost'
import { goToAfterSaleEnter } from './goToAfterSaleEnter'

afterEach(() => {
  rs.restoreAllMocks()
})

// Version 4.4 is too old and 4.5 is enough; an app that names no version gets the update notice as
// well.
test.each([
  ['Mozilla/5.0', [], '请在app内使用此功能'],
  ['PRT/ANDROID-4.4', [], '请手动更新App后进行使用'],
  ['PRT/ANDROID', [], '请手动更新App后进行使用'],
  ['PRT/ANDROID-4.5', ['Bearerabc'], ''],
])('on "%s" the after-sales centre gets the tokens %j', async (userAgent, tokens, notice) => {
  core.accessToken = () => 'abc'
  const got: unknown[] = []
  androidHost({
    openDraVikPage: (data) => {
      got.push((data as { token: string }).token)
      return { data: null }
    },
    trackSA: () => ({}),
  })
  setUserAgent(userAgent)
  await goToAfterSaleEnter()
  expect(got).toEqual(tokens)
  expect(document.body.textContent).toContain(notice)
})
