/*
 * Turns a coupon's effect into labelled figures; until the effect is loaded, the labels stand
 * there without values.
 */
import type { Figure } from '@saas/components/blocks/figure'
import type { CouponEffect } from './api'
import { leftOf } from './terms'

/** How many pieces there are and went out, or how customers took them themselves. */
export function effectFigures(effect: CouponEffect | undefined, isTaken: boolean): Figure[] {
  if (isTaken) {
    return [
      { label: '访问用户数', value: effect?.visitUserCount },
      { label: '新增客户数', value: effect?.newUserCount },
      { label: '领用数', value: effect?.onlineGetCount },
      { label: '使用数', value: effect?.onlineGetUseCount },
    ]
  }
  const total = effect?.couponInfo.grantNumber
  // `sendNumber` comes after the spread, so the effect's own total counts: 100 granted, 30 sent
  // and 5 held back leave 65. Without a limit this is `Infinity`, shown as 不限.
  const left = effect && leftOf({ ...effect.couponInfo, sendNumber: effect.sendTotalCount })
  return [
    { label: '总数', value: total === -1 ? '不限' : total },
    { label: '剩余数', value: left === Infinity ? '不限' : left },
    { label: '发放数', value: effect?.sendTotalCount },
    { label: '使用数', value: effect?.useTotalCount },
  ]
}
