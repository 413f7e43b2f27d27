import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Assignee } from '../lines/line'

/** Gives each service its technicians. A construction belongs to an order: the ids are that order's. */
export const batchAssign = (data: {
  orderId: Id
  serviceOrderItemResps: { id: Id; assignees: Assignee[] }[]
}) => post(`${BIZ.STORE_ORDER}/order/mini/workOrder/batchAssign`, data)
