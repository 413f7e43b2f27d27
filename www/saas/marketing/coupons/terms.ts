import type { Yuan } from '@saas/frame/utils/money'
import type { Coupon, IssuedCoupon } from './api'

/** How many pieces can still be handed out: 0 or less when it is used up, `Infinity` without a limit. */
export const leftOf = ({
  grantNumber,
  sendNumber,
  occupyNum,
}: Pick<Coupon, 'grantNumber' | 'sendNumber' | 'occupyNum'>) =>
  grantNumber === -1 ? Infinity : grantNumber - sendNumber - occupyNum

/** What has to be spent, in the words of each place. */
export function thresholdText(
  limit: Yuan | null | undefined,
  place: 'coupon' | 'issued' | 'winner' = 'coupon',
) {
  if (!limit || limit < 0) return place === 'winner' ? '无使用门槛' : '无门槛使用'
  return place === 'issued' ? `满${limit}使用` : `满${limit}元使用`
}

/** Customers may have told the shop neither name nor phone. */
export const holderOf = ({
  customerName,
  customerTelephone,
}: Pick<IssuedCoupon, 'customerName' | 'customerTelephone'>) =>
  [customerName, customerTelephone].filter(Boolean).join(' ') || '-'
