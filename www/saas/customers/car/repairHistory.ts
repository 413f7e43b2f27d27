import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { customerServiceOrders } from '@saas/orders/lists/api'

/** All that one customer has had done in the shop. */
export const useRepairHistoryStore = defineStore('customerCar/repairHistory', () =>
  usePagedList(customerServiceOrders),
)
