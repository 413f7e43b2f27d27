/*
 * Checks what the host is told about its back button, first on a tab page and then on a page above
 * it. Both kinds of host write into one list, which is compared at the end, so the order and
 * number of calls count too.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { Bus } from '../bus'
import { eventNames } from '../eventNames'
import { androidHost, setUserAgent } from '../host/fakeHost'
import { CUserInfo } from '../utils/commonUtils'
import { openPages } from './testApp'

afterEach(() => {
  rs.restoreAllMocks()
  Bus.off(eventNames.AUTHORIZED)
})

test.for([
  ['Android', 'PRT/ANDROID-4.6.0', true, [true, false]],
  ['iOS, which is told twice', 'PRT/IOS-4.6.0', true, [true, false, false]],
  ['a host that is too old', 'PRT/ANDROID-3.9', true, []],
  ['a host that shows more than this app', 'PRT/ANDROID-4.6.0', false, []],
] as const)('the back button is hidden on the tab pages: %s', async ([, host, saasOnly, told]) => {
  const hidden: boolean[] = []
  const hideNavigationBarBackButton = (data: unknown) => {
    hidden.push((data as { hide: boolean }).hide)
    return { data: null }
  }
  androidHost({ hideNavigationBarBackButton, trackSA: () => ({}) })
  // iOS gets the data wrapped in `params`; unwrapped here, it lands in the same list as Android's.
  const postMessage = ({ params }: { params?: unknown }) => hideNavigationBarBackButton(params)
  const messageHandlers = { hideNavigationBarBackButton: { postMessage } }
  Object.assign(window, { webkit: { messageHandlers } })
  setUserAgent(host)
  localStorage.clear()

  const { router } = await openPages({}, '/task')
  expect(document.title).toBe('任务列表')
  // Set after the first page has opened, so it is the event that makes the rule run for /task.
  CUserInfo.setLocal('saasOnly', saasOnly)
  Bus.emit(eventNames.AUTHORIZED)
  await router.push('/order/work/scan')
  expect(document.title).toBe('门店管理')
  expect(hidden).toEqual(told)
})
