/*
 * Checks that getQueueConfig turns customers' queueing off, and saves that once, only when types
 * exist and none is open.
 */
import { expect, test } from '@rstest/core'
import { openShop, requests } from '../testShop'
import { getQueueConfig } from './api'

const type = (status: number | string) => ({ bayNumberType: 'Maintain', status })

// The string '1' counts as open although isOpen compares with the number 1, because the request
// converts status codes.
test.each([
  ['no types', [], true],
  ['an open type', [type(0), type('1')], true],
  ['only closed types', [type(0), type('0')], false],
])('with %s, customers may queue: %#', async (_, bayNumberTypeList, customerLineUp) => {
  openShop(6, { 'get-bay-number-type': { bayNumberTypeList, customerLineUp: true } })
  expect(await getQueueConfig()).toMatchObject({ customerLineUp })
  const saved = requests().filter(([path]) => path === 'save-bay-number-type')
  expect(saved).toHaveLength(customerLineUp ? 0 : 1)
})
