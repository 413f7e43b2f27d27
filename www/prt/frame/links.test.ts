/*
 * Checks both forms of `env.pageUrl`: a deep link inside the app's container, an `/h5/#/` address
 * outside it.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { enterHost } from '@mall/host/testHost'
import { env } from './env'

beforeEach(() => void rs.spyOn(console, 'log').mockImplementation(() => {}))

test('links open the pages by name', () => {
  enterHost('prt-ios', { container: true })
  const link = 'prt:///web/ov?bizId=prt&ovRouter=GoodsDetail'
  expect(env.pageUrl('GoodsDetail')).toBe(link)
  // In the container the query travels as encoded JSON, here `{"uid":1}`.
  expect(env.pageUrl('GoodsDetail', { uid: 1 })).toBe(`${link}&ovRouterQuery=%7B%22uid%22%3A1%7D`)
  enterHost('prt-ios')
  expect(env.pageUrl('GoodsDetail', { uid: 1 })).toMatch(/\/h5\/#\/GoodsDetail\?uid=1$/)
})
