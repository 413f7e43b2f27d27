/*
 * Checks the bounds on a prize's quantities and what a saved draw sends for its slots. Most tables
 * feed hand-made prizes to the functions of prizes.ts and read back a maximum; the last gives
 * savedLuckyActivityOf a form beside the stored prizes and compares the resulting ids.
 */
import { expect, test } from '@rstest/core'
import type { Coupon } from '../coupons/api'
import type { LuckyPrize } from './api'
import { type LuckyForm, savedLuckyActivityOf } from './draft'
import { mostForOne, newPrize, storedPrize, withCoupon } from './prizes'

test.each([
  [10, 5, 15],
  [-1, 4, 9999],
])(
  'with %i pieces free beside its %i, a stored prize may have %i',
  (avaiableNum, itemNum, most) => {
    // 10 free plus the 5 it holds makes 15; with -1 the 4 held are ignored and the cap is 9999.
    expect(storedPrize({ ...newPrize(), avaiableNum, itemNum }).maxNum).toBe(most)
  },
)

test.each([
  [-1, 9999],
  [100, 50],
])('of %i pieces of a new coupon, a prize may have %i', (grantNumber, most) => {
  // Of 100 pieces, 30 sent and 20 occupied leave 50.
  const coupon = { id: 7, title: '洗车券', grantNumber, sendNumber: 30, occupyNum: 20 } as Coupon
  // The limit is 3 because -1, no limit, would survive the change of coupon instead of being
  // blanked.
  const before = { ...newPrize(), id: 1, couponId: 6, itemNum: 12, singleLimitNum: 3 }
  expect(withCoupon(before, coupon)).toMatchObject({
    id: 1,
    couponId: 7,
    couponTitle: '洗车券',
    itemNum: '',
    singleLimitNum: '',
    maxNum: most,
  })
})

// Both '' and 0 are falsy, so they fall through to the maximum and then to 99.
test.each([
  [120, 9999, 99],
  [5, 9999, 5],
  ['', 8, 8],
  [0, undefined, 99],
] as const)('of %s pieces, at most %s, one customer may win %i', (itemNum, maxNum, most) => {
  expect(mostForOne({ ...newPrize(), itemNum, maxNum })).toBe(most)
})

const prize = (id: string | null, couponId: number) => ({ ...newPrize(), id, couponId })
const blank: LuckyPrize = { id: 'blank', type: 1, name: '谢谢参与', itemNum: 5 }

test.each([
  ['adds a prize', [prize('a', 1), blank], 'a null blank'],
  // By an attempt that got no answer.
  ['knows a prize that is stored already', [prize('a', 1), prize('9', 2), blank], 'a 9 blank'],
  ['deletes what was taken off', [prize('b', 3), blank], 'a null blank b:deleted'],
  ['leaves what others have added', [prize('c', 4), blank], 'a null blank'],
  ['begins with nothing', undefined, 'a null null'],
])('a saved draw %s', (_, stored, slots) => {
  // Prize b stands in earlier but no longer in prizes, so it counts as taken off. The prize with a
  // null id takes the id 9 when a stored one has its coupon 2.
  const form = {
    prizes: [prize('a', 1), prize(null, 2)],
    earlier: [prize('a', 1), prize('b', 3)],
    thinkNumber: 3,
  } as unknown as LuckyForm
  const { itemVoList } = savedLuckyActivityOf(form, stored)
  const sent = itemVoList.map((slot) => ('isDelete' in slot ? `${slot.id}:deleted` : `${slot.id}`))
  expect(sent.join(' ')).toBe(slots)
})
