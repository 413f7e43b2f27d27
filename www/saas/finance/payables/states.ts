import type { Action } from '@saas/components/actions/action'
import type { PayableDetail } from './api'

/** What the shop can do about a bill. */
export function payableActions({
  type,
  settlementStatus,
  businessCategoryCode,
}: Pick<PayableDetail, 'type' | 'settlementStatus' | 'businessCategoryCode'>): Action<
  'pay' | 'cancel'
>[] {
  if (type !== 0) return []
  if (settlementStatus !== 'PAID') return [{ key: 'pay', text: '付款' }]
  // Money that a customer got back stays with them.
  return businessCategoryCode === 'VALUE_CARD_CHANGE'
    ? []
    : [{ key: 'cancel', text: '取消付款', plain: true }]
}
