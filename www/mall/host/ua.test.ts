/*
 * Checks how the user agent, the container flag, the URL query and the session together decide
 * which host the page is in. `open` sets the first three afresh, and the functions read them at
 * call time, so one test can pass through several hosts.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { getChannel, getChannelInfo, getPrtVersion, getUserEnv } from './ua'
import { isDraVikHost, isInApp, isIOS, isPrtInOv, isPrtNotInOv } from './ua'

function open(agent: string, { container = false, query = '' } = {}) {
  rs.spyOn(navigator, 'userAgent', 'get').mockReturnValue(agent)
  window.__OV_DEBUG__ = container
  history.replaceState(null, '', `/#/InquiryList${query}`)
}

// A `prePage` left behind would turn later cases into visits from the H5 site.
afterEach(() => sessionStorage.clear())

const container = true

// Bare `DraVik` counts only in the container; outside it the same agent falls through to `h5` and
// `olvane`.
test.each([
  ['iPhone zelvo_shop/ios', {}, 'ios-dravik', 'dravik', true],
  ['Linux Android Shop ZelvoAndroid', {}, 'android-dravik', 'dravik', true],
  ['Linux Android DraVik', { container }, 'android-dravik', 'dravik', true],
  ['Linux Android DraVik', {}, 'h5', 'olvane', false],
  ['iPhone iOS/Olvane-1.8', {}, 'ios-olvane', 'olvane', true],
  // A shop app without its platform's marker has no channel.
  ['Olvane', {}, 'h5', 'olvane', true],
  ['iPhone PRT/IOS-5.44.0', {}, 'ios-prt', 'prt', false],
  ['Linux PRT/Android-5.44.0', { container }, 'android-prt', 'prt', false],
  ['Desktop', {}, 'h5', 'olvane', false],
  ['Desktop', { query: '?isPRT=1' }, 'h5', 'prt', false],
  ['Desktop', { query: '?isDraVik=1' }, 'h5', 'dravik', false],
  ['iPhone iOS/Olvane', { query: '?prePage=prth5' }, 'ios-olvane', 'prt', false],
])('%s %j', (agent, page, channelInfo, userEnv, inApp) => {
  open(agent, page)
  expect([getChannelInfo(), getUserEnv(), isInApp()]).toEqual([channelInfo, userEnv, inApp])
  expect(getChannel()).toBe(channelInfo.split('-').pop())
})

test('the Partora app: its container, its version, and the H5 site that a session remembers', () => {
  open('iPhone PRT/IOS-5.44.0')
  expect([isPrtNotInOv(), isPrtInOv(), isIOS(), getPrtVersion()]).toEqual([
    true,
    false,
    true,
    '5.44.0',
  ])
  // The version must end the agent, so the trailing `Safari` gives undefined.
  open('iPhone PRT/IOS-5.44.0 Safari', { container })
  expect([isPrtNotInOv(), isPrtInOv(), getPrtVersion()]).toEqual([false, true, undefined])

  // This also turns the container flag off: with it on, `isDraVikHost` would look for `dravik`,
  // which this agent lacks.
  open('iPhone zelvo_shop/ios')
  sessionStorage.setItem('prePage', 'prth5')
  expect([isDraVikHost(), isInApp()]).toEqual([true, false])
})
