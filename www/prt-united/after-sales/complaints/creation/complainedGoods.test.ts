/*
 * Checks which pieces a complaint names for an order of two sets, each with two of "oil", and a
 * promotion gift of three. With 1 set of 2 chosen, 1 × 2 gives 2 oil and the gift stays out; with
 * both, 4 oil and all 3 gifts go in. When the order is split, the gift's own count decides
 * instead, so choosing 1 names 1.
 */
import { expect, test } from '@rstest/core'
import { setsOf } from '../../goods-sets/goodsSets'
import type { ComplaintGoods } from './api'
import { complainedGoods } from './complainedGoods'

test.each([
  // Sets of two: none, a part, all of them.
  [0, 0, false, {}],
  [1, 0, false, { oil: 2 }],
  [2, 0, false, { oil: 4, gift: 3 }],
  [1, 0, true, { oil: 2 }],
  [2, 1, true, { oil: 4, gift: 1 }],
])('%i sets and %i gifts, split: %s', (sets, gifts, splitsOrder, pieces) => {
  const from = setsOf<ComplaintGoods>(
    {
      splitsOrder,
      orderRefundInfoList: [{ buySuit: 2, productList: [{ orderItemId: 'oil', unitCount: 2 }] }],
      promotionalGift: [{ orderItemId: 'gift', unitCount: 1, num: 3 }],
    },
    { sets: 'buySuit', gifts: 'num' },
  )
  // Stands in for the user's choice: `setsOf` builds the sets, and the counts are then set
  // directly on them.
  from.sets[0]!.count = sets
  from.gifts[0]!.count = gifts
  const goods = complainedGoods(from).map((one) => [one.orderItemUid, one.complainNum])
  expect(Object.fromEntries(goods)).toEqual(pieces)
})
