import { type State, stateOf } from '@shared/stateOf'
import type { Action } from '@saas/components/actions/action'
import { COLORS } from '@saas/components/themeConstants'
import { ADJUST_STATUS } from '../values'
import type { Adjustment } from './api'

/** The tab that an adjustment is found under, by its `status`. */
const tabs: Record<string, State['value']> = {
  New: 'DCL',
  Accepted: 'YCL',
  Rejected: 'YCL',
  Canceled: 'YCL',
  Reseted: 'CP',
}

export const isWaiting = ({ status }: Adjustment) => status === 'New'
export const isLoss = ({ countResult }: Adjustment) => countResult === 'Loss'

/** What the order by which the shop pays has come to. */
export const PAID = '2Paid'
export const INSTALLED = '3Installed'

export const adjustmentState = (adjustment: Adjustment) => ({
  label: stateOf(ADJUST_STATUS, tabs[adjustment.status]).label,
  color: isWaiting(adjustment) ? COLORS.orange : COLORS.grey,
})

export type AdjustmentAction = 'recount' | 'accept' | 'finish' | 'pay'

/** What the shop can do about a difference. Losses are for others to settle. */
export function adjustmentActions(adjustment: Adjustment): Action<AdjustmentAction>[] {
  if (!isWaiting(adjustment) || isLoss(adjustment)) return []
  if (!adjustment.lossOrderId) {
    return [
      { key: 'recount', text: '重盘', plain: true },
      { key: 'accept', text: '门店盘盈' },
    ]
  }
  return adjustment.omsPayStatus === PAID
    ? [{ key: 'finish', text: '已处理' }]
    : [{ key: 'pay', text: '支付赔偿' }]
}
