import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/session/shops/api'

/** Whether the services of an order have their technicians. */
export type AssignStatus = 'ASSIGN_NOT' | 'ASSIGN_SOME' | 'ASSIGN_OK'

export interface WorkOrder {
  id: Id
  assignStatus: AssignStatus
}

export const getById = (data: { id: Id }) =>
  request<WorkOrder>(`${BIZ.STORE_ORDER}/order/mini/workOrder/detail`, { method: 'post', data })
