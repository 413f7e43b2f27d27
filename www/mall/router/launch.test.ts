import { expect, rs, test } from '@rstest/core'
import { enterHost } from '../host/testHost'
import { askedPage } from './launch'

rs.spyOn(console, 'error').mockImplementation(() => {})

const encoded = (query: object, times: number) =>
  Array.from({ length: times }).reduce<string>(encodeURIComponent, JSON.stringify(query))

const car = { carInfo: { tid: 5, name: '50%' } }

test.each([
  ['olvane-ios', 1, { ovRouter: 'activity-detail' }, '/activity-detail', {}],
  ['olvane-ios', 1, { ovRouter: '/Entrance', ovRouterQuery: encoded(car, 1) }, '/Entrance', car],
  ['prt-ios', 2, { ovRouter: 'SearchGoods', ovRouterQuery: encoded(car, 2) }, '/SearchGoods', car],
  ['prt-ios', 1, { ovRouter: '/InquiryDetail?no=1' }, '/InquiryDetail', { no: '1' }],
  ['prt-ios', 1, { ovRouter: '/InquiryList', ovRouterQuery: '{"source"' }, undefined, undefined],
  ['prt-ios', 1, {}, undefined, undefined],
  [
    'dravik-android',
    1,
    { path: encodeURIComponent('InquiryDetail?no=1'), arrivalRecordId: '5', ovRouter: '/other' },
    '/InquiryDetail',
    { no: '1', arrivalRecordId: '5' },
  ],
  ['dravik-android', 1, { ovRouter: '/ShopCart' }, '/ShopCart', {}],
] as const)('%s asks for a page: %i, %j', (host, timesEncoded, ext, path, query) => {
  enterHost(host, { container: true })
  window.__INTENT_DATA__ = { ext }
  const asked = askedPage(timesEncoded)
  expect([asked?.path, asked?.query]).toEqual([path, query])
})
