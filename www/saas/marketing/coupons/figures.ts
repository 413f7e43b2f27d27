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
  const { grantNumber = 0, occupyNum = 0 } = effect?.couponInfo ?? {}
  const sendNumber = effect?.sendTotalCount ?? 0
  const limited = (pieces: number) => effect && (grantNumber === -1 ? '不限' : pieces)
  return [
    { label: '总数', value: limited(grantNumber) },
    { label: '剩余数', value: limited(leftOf({ grantNumber, occupyNum, sendNumber })) },
    { label: '发放数', value: effect?.sendTotalCount },
    { label: '使用数', value: effect?.useTotalCount },
  ]
}
