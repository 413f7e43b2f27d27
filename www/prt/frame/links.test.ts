import { beforeEach, expect, rs, test } from '@rstest/core'
import { core } from '@mall/core'
import { enterHost } from '@mall/host/testHost'
import { back } from './back'
import { env } from './env'

beforeEach(() => void rs.spyOn(console, 'log').mockImplementation(() => {}))

test('links open the pages by name', () => {
  enterHost('prt-ios', { container: true })
  const link = 'prt:///web/ov?bizId=prt&ovRouter=GoodsDetail'
  expect(env.pageUrl('GoodsDetail')).toBe(link)
  expect(env.pageUrl('GoodsDetail', { uid: 1 })).toBe(`${link}&ovRouterQuery=%7B%22uid%22%3A1%7D`)
  enterHost('prt-ios')
  expect(env.pageUrl('GoodsDetail', { uid: 1 })).toMatch(/\/h5\/#\/GoodsDetail\?uid=1$/)
})

test.each([
  ['the first page', ['/'], () => {}, true],
  ['a page whose history does not move', ['/', '/searchGoods'], () => {}, true],
  ['a page below', ['/', '/searchGoods'], () => (location.hash = '#/'), false],
])('back from %s', async (_, pages, go, closes) => {
  rs.useFakeTimers()
  enterHost('prt-android')
  location.hash = '#/searchGoods'
  Object.assign(core, { pages: () => pages, router: { go } })
  back(-1)
  await rs.advanceTimersByTimeAsync(60)
  expect(window.hostCalls.map(({ method }) => method)).toEqual(closes ? ['closeWebView'] : [])
  rs.useRealTimers()
})
