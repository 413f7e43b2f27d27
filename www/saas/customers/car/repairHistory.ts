import { defineStore } from 'pinia'
import { COLORS } from '@saas/components/themeConstants'
import { usePagedList } from '@saas/frame/store/pagedList'
import { customerServiceOrders } from '@saas/orders/lists/api'

/** All that one customer has had done in the shop. */
export const useRepairHistoryStore = defineStore('customerCar/repairHistory', () =>
  usePagedList(customerServiceOrders),
)

/** Told in the customer's terms: what is paid for is done. Any other state means a void order. */
export const historyStates = [
  { value: 'INIT', label: '已开单', color: COLORS.blue },
  { value: 'EDITING', label: '施工中', color: COLORS.orange },
  { value: 'FINISH', label: '已完工', color: COLORS.green },
  { value: 'RECEIPT', label: '已结算', color: COLORS.green },
  { value: 'OUTBOUNDING', label: '出库中', color: COLORS.orange },
]
export const voidState = { label: '已作废', color: COLORS.grey }
