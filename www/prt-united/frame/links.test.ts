import { beforeEach, expect, rs, test } from '@rstest/core'
import { core } from '@mall/core'
import { enterHost } from '@mall/host/testHost'
import { back } from './back'
import { env } from './env'

beforeEach(() => {
  rs.spyOn(console, 'log').mockImplementation(() => {})
  history.replaceState(null, '', '/mall/?a=1#/')
})

const query = { enquiryNo: 'A1', car: { tid: '5' } }
const json = encodeURIComponent(JSON.stringify(query))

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

test.each([
  ['a page below', ['/', '/InquiryList'], {}, 'router'],
  ['the first page', ['/InquiryList'], {}, 'closePage'],
  ['the first page, opened from the H5 site', ['/InquiryList'], { prePage: 'h5' }, 'history'],
])('back from %s', async (_, pages, pageQuery, moved) => {
  enterHost('dravik-ios')
  const moves: string[] = []
  rs.spyOn(history, 'back').mockImplementation(() => void moves.push('history'))
  const currentRoute = { value: { query: pageQuery } }
  Object.assign(core, {
    pages: () => pages,
    router: { currentRoute, go: () => moves.push('router') },
  })
  back(-1)
  await rs.waitFor(() => {
    expect([...moves, ...window.hostCalls.map(({ method }) => method)]).toEqual([moved])
  })
})
