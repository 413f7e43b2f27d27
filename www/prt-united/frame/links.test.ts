/*
 * Checks that `env.pageUrl` builds the link each host understands for the same page and query.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { enterHost } from '@mall/host/testHost'
import { env } from './env'

beforeEach(() => {
  rs.spyOn(console, 'log').mockImplementation(() => {})
  // Gives the address a path and a search. The browser's link keeps '/mall/' but drops '?a=1'.
  history.replaceState(null, '', '/mall/?a=1#/')
})

const query = { enquiryNo: 'A1', car: { tid: '5' } }
const json = encodeURIComponent(JSON.stringify(query))

// An Olvane link carries the query as encoded JSON, a DraVik link encodes path and query as one
// value, and the Partora app gets the bare path without the query.
test.each([
  ['browser', false, `${location.origin}/mall/#/InquiryDetail?enquiryNo=A1&car={"tid":"5"}`],
  ['olvane-ios', true, `olvane:///web/ov?bizId=prt&ovRouter=InquiryDetail&ovRouterQuery=${json}`],
  [
    'dravik-android',
    true,
    'zoradazed:///common/enhancedWebView?id=prt&path=' +
      encodeURIComponent('InquiryDetail?enquiryNo=A1&car={"tid":"5"}'),
  ],
  ['prt-ios', true, 'InquiryDetail'],
] as const)('%s reopens a page by its own kind of link', (host, container, link) => {
  enterHost(host, { container })
  expect(env.pageUrl('InquiryDetail', query)).toBe(link)
})
