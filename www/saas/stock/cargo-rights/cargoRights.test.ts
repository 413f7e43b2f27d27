/*
 * Checks the quantities that `takeOver` gives when picked goods join a sheet.
 */
import { expect, test } from '@rstest/core'
import type { TakenGoods } from './api'
import { takeOver } from './takeOver'

const goods = (goodsId: string | number, quantity: number, zelvoAvailableNum = 10) =>
  ({ goodsId, quantity, zelvoAvailableNum }) as TakenGoods

// The ids 1 and '1' mean the same goods, so 2 + 3 gives 5. In the shrunk stock, 8 + 1 is cut to
// the 4 of the latest pick.
test.each([
  ['new goods follow the others', [goods(1, 2)], [goods(2, 3)], [2, 3]],
  ['goods picked again add up', [goods(1, 2), goods(2, 1)], [goods('1', 3)], [5, 1]],
  ['never more than there are', [goods(1, 8)], [goods(1, 8)], [10]],
  ['a stock that has shrunk meanwhile counts', [goods(1, 8)], [goods(1, 1, 4)], [4]],
  ['what was typed too high or too low', [], [goods(1, 99), goods(2, 0)], [10, 1]],
])('%s', (_, sheet, picked, expected) => {
  expect(takeOver(sheet, picked).map(({ quantity }) => quantity)).toEqual(expected)
})
