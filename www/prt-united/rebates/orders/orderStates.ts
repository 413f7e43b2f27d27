/*
 * Labels an order's status codes and words the reason why an order is left out of its activity's
 * statistics.
 */
import type { ActivityOrder } from './api'

export const orderStates = [
  { value: 2, label: '待发货' },
  { value: 3, label: '待收货' },
  { value: 8, label: '已完成' },
  { value: 9, label: '已取消' },
]

/** Why an order contributes nothing to its activity. */
export function whyNotCounted({ orderStatus, rebateStatus }: ActivityOrder) {
  if (orderStatus === 9) return '已取消，不纳入统计'
  // A return tells only on a completed order: status 3 with `rebateStatus` 2 gives undefined.
  return orderStatus === 8 && rebateStatus === 2 ? '已退货退款，不纳入统计' : undefined
}
