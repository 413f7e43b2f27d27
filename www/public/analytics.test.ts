/*
 * Loads the analytics script with a stub client that notes the address when tracking starts. The
 * token, encoded twice, is expected decoded in session storage.
 */
import { expect, rs, test } from '@rstest/core'

test('page tracking never sees the login that the H5 site hands over in the address', async () => {
  history.replaceState(null, '', '/mall#/InquiryList?prePage=prth5&token=a%253D%253D&val=x')
  let tracked = ''
  const quick = () => (tracked = location.href)
  Object.assign(window, { analyticsClient: { init: rs.fn(), quick } })
  await import('./analytics')
  expect(tracked).toMatch(/\/mall#\/InquiryList\?prePage=prth5&val=x$/)
  expect(sessionStorage.getItem('prtToken')).toBe('a==')
})
