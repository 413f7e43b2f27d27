/*
 * Checks how the host is told from the user agent, how state is copied, and how values are kept in
 * the browser's storage. The storage tests write through `CUserInfo` and sometimes to
 * `localStorage` directly, to stand for other clients or damaged values.
 */
import { reactive } from 'vue'
import { expect, rs, test } from '@rstest/core'
import { appVersion, CUserInfo, deepClone, isAndroid, isInApp, isIOS } from './commonUtils'

// Each row gives the user agent, then whether it is in the app, Android and iOS, then the version.
// Of two versions the first counts, a bare PRT is taken for iOS with no version, and small letters
// do not match.
test.each([
  ['Chrome/70 PRT/ANDROID-3.91', [true, true, false], '3.91'],
  ['iPhone PRT/IOS-4.2.1 PRT/IOS-9', [true, false, true], '4.2.1'],
  ['PRT', [true, false, true], ''],
  ['prt/ios-4.2', [false, false, false], ''],
])('the user agent "%s" tells the host', (userAgent, host, version) => {
  rs.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent)
  expect([isInApp(), isAndroid(), isIOS()]).toEqual(host)
  expect(appVersion()).toBe(version)
})

test('a copy shares no list or record with reactive state, and loses nothing', () => {
  const day = new Date()
  // A date and a function are among the values because a copy by way of JSON would turn one into
  // text and drop the other.
  const state = reactive({ list: [1, { id: 2 }], none: null, day, act: Date.now })
  const copy = deepClone(state)
  expect(copy).toEqual({ list: [1, { id: 2 }], none: null, day, act: Date.now })
  state.list.push(3)
  // The push tests the copied list, this the record inside it: a shallow copy would show id 9.
  Object.assign(state.list[1]!, { id: 9 })
  expect(copy.list).toEqual([1, { id: 2 }])
  expect(() => deepClone(undefined as never)).toThrow('error arguments')
})

test('stored values come back whole; clearing leaves the values of other clients', () => {
  localStorage.setItem('analytics', 'id')
  CUserInfo.setLocal('saasOnly', false)
  CUserInfo.setSession('user', { orgId: '1' })
  // A stored undefined reads back just like `storeId`, which was never stored.
  CUserInfo.setSession('requestId', undefined)
  expect([
    CUserInfo.getLocal('saasOnly'),
    CUserInfo.getSession('user'),
    CUserInfo.getSession('requestId'),
    CUserInfo.getSession('storeId'),
  ]).toEqual([false, { orgId: '1' }, undefined, undefined])

  // This drops the session's values only; `saasOnly` lies in the local storage and stays until
  // `clearAll`.
  CUserInfo.clearSession()
  expect(CUserInfo.getSession('user')).toBeUndefined()
  expect(CUserInfo.getLocal('saasOnly')).toBe(false)
  CUserInfo.clearAll()
  expect({ ...localStorage }).toEqual({ analytics: 'id' })
})

test('a storage that others have filled, or that holds nonsense, stops nobody', () => {
  CUserInfo.setSession('accessToken', 'old')
  // Mocked on the prototype, so writing fails for the local and the session storage alike.
  const full = rs.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('QuotaExceededError')
  })
  CUserInfo.setSession('accessToken', 'new')
  // The value that could not be written wins over 'old', which the storage still holds; clearing
  // has to drop both.
  expect(CUserInfo.getSession('accessToken')).toBe('new')
  CUserInfo.clearSession()
  expect(CUserInfo.getSession('accessToken')).toBeUndefined()
  // The next line writes to the storage itself and needs the real `setItem`.
  full.mockRestore()
  localStorage.setItem('saas:accountId', '{')
  expect(CUserInfo.getLocal('accountId')).toBeUndefined()
})
