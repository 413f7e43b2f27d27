import type { Figure } from '@saas/components/blocks/figure'
import { COLORS } from '@saas/components/themeConstants'
import { formatTime } from '@saas/frame/utils/timeUtils'
import type { OrderKind } from '../kinds'
import type { OrderListRow } from './api'

// What order lists say of an order's state.

interface RowState {
  label: string
  color: string
  /** What the order has been through last. */
  since?: { label: string; at: 'assignTime' | 'completeTime' | 'settleTime' | 'updateTime' }
}

const states: Record<string, RowState> = {
  INIT: { label: '已开单', color: COLORS.blue },
  EDITING: {
    label: '施工中',
    color: COLORS.orange,
    since: { label: '派工时间', at: 'assignTime' },
  },
  FINISH: {
    label: '已完工',
    color: COLORS.green,
    since: { label: '完工时间', at: 'completeTime' },
  },
  OUTBOUNDING: { label: '待结算', color: COLORS.orange },
  RECEIPT: {
    label: '已结算',
    color: COLORS.blue,
    since: { label: '结算时间', at: 'settleTime' },
  },
  RECEIPT_SOME: { label: '部分收款', color: COLORS.orange },
  OUTBOUND_FINISH: { label: '已出库', color: COLORS.green },
}

/** Any other state means so. */
const voided: RowState = {
  label: '已作废',
  color: COLORS.grey,
  since: { label: '作废时间', at: 'updateTime' },
}

export const stateOfRow = ({ status }: Pick<OrderListRow, 'status'>) => states[status] ?? voided

const carOrderTabs = ['INIT', 'EDITING', 'FINISH', 'RECEIPT', 'OBSOLETE']
const saleOrderTabs = ['INIT', 'OUTBOUNDING', 'RECEIPT', 'OBSOLETE']

/** The states by which a shop looks for its orders. */
export const tabsOf = (kind: OrderKind) => [
  { value: 'ALL', label: '全部' },
  ...(kind === 'XSD' ? saleOrderTabs : carOrderTabs).map((status) => ({
    value: status,
    label: stateOfRow({ status }).label,
  })),
]

/** The same where the shop looks back: what is settled is done. */
export const pastStateOf = (order: OrderListRow) => ({
  ...stateOfRow(order),
  ...(order.status === 'RECEIPT' && { color: COLORS.green }),
  ...(order.status === 'OUTBOUNDING' && { label: '出库中' }),
})

/** Whether all of a settled order has been paid; of others there is nothing to say. */
export function paymentOfRow({ status, paymentStatus }: OrderListRow) {
  if (status !== 'RECEIPT') return []
  return paymentStatus === 'PAYMENT_OK'
    ? [{ label: '已结清', color: COLORS.green }]
    : [{ label: '未结清', color: COLORS.red }]
}

export const timeOf = (label: string, time?: string): Figure => ({ label, value: formatTime(time) })

/** When the order was opened, and when it came into its state. */
export function timesOfRow(order: OrderListRow): Figure[] {
  const { since } = stateOfRow(order)
  const opened = timeOf('开单时间', order.createTime)
  return since ? [opened, timeOf(since.label, order[since.at])] : [opened]
}
