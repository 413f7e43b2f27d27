import { expect, test } from '@rstest/core'
import { addressOf } from './transport'

test.each([
  ['https://shop.test/', 'order-read/codes', {}, 'https://shop.test/order-read/codes'],
  [
    'https://shop.test',
    '/orders',
    { ids: [1, 2], no: null },
    'https://shop.test/orders?ids=1&ids=2',
  ],
  ['', '/orders', { page: 0, text: 'A&B', none: [] }, '/orders?page=0&text=A%26B'],
])('%s and %s make one address', (server, url, params, address) => {
  expect(addressOf({ server, url, params })).toBe(address)
})
