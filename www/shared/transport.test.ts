import { expect, test } from '@rstest/core'
import { addressOf, pathTo } from './transport'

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

test.each([7, '../../store', '..', '7?all=1#'])('the id %s leads to no other path', (id) => {
  const { pathname, search } = new URL(pathTo('/customers', id), 'https://shop.test')
  expect(pathname + search).toMatch(/^\/customers\/[^/?]+$/)
})
