/*
 * Loads the monitor and then the analytics script, with stub clients that note the address as they
 * start. Both must see it without the token, which has to lie decoded in session storage.
 */
import { expect, rs, test } from '@rstest/core'

test('no client sees the login that the H5 site hands over in the address', async () => {
  history.replaceState(null, '', '/mall#/InquiryList?prePage=prth5&token=a%253D%253D&val=x')
  const seen: string[] = []
  const look = () => void seen.push(location.hash)
  class Monitor {
    installAll = look
  }
  Object.assign(window, { Monitor, analyticsClient: { init: rs.fn(), quick: look } })
  await import('./monitor')
  await import('./analytics')
  expect(seen).toEqual(Array.from({ length: 2 }, () => '#/InquiryList?prePage=prth5&val=x'))
  expect(sessionStorage.getItem('prtToken')).toBe('a==')
})
