import type { Coupon } from '../coupons/api'
import { leftOf } from '../coupons/terms'
import type { LuckyPrize } from './api'

/** A coupon to win, in its form. */
export type PrizeForm = LuckyPrize & {
  /** The most that `itemNum` may be; it depends on the coupon. */
  maxNum?: number
}

export const MOST_PRIZES = 7
export const FEWEST_PRIZES = 2

const NO_LIMIT = -1
const MOST_PIECES = 9999

export const newPrize = (): PrizeForm => ({
  type: 2,
  name: '',
  itemNum: '',
  singleLimitNum: NO_LIMIT,
})

/** What the prize holds already is free for it too. */
export const storedPrize = (prize: LuckyPrize): PrizeForm => ({
  ...prize,
  maxNum:
    prize.avaiableNum === NO_LIMIT
      ? MOST_PIECES
      : Number(prize.avaiableNum) + Number(prize.itemNum),
})

/** Its quantities were for another coupon. */
export const withCoupon = (prize: PrizeForm, coupon: Coupon): PrizeForm => ({
  ...prize,
  couponId: coupon.id,
  couponTitle: coupon.title,
  itemNum: '',
  singleLimitNum: prize.singleLimitNum === NO_LIMIT ? NO_LIMIT : '',
  maxNum: coupon.grantNumber === NO_LIMIT ? MOST_PIECES : leftOf(coupon),
})

/** The most that one customer may win. */
export const mostForOne = ({ itemNum, maxNum }: PrizeForm) => Math.min(itemNum || maxNum || 99, 99)

/** There are enough pieces for one customer to win as many as they may. */
export const isLimitInReach = ({ singleLimitNum, itemNum }: PrizeForm) =>
  Number(singleLimitNum) <= Number(itemNum)
