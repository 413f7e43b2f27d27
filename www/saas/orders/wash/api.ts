import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/session/shops/api'
import type { AssignStatus } from '../work/api'

export interface WashOrder {
  id: Id
  assignStatus: AssignStatus
  serviceOrderItemResps: WashServiceLine[]
}

export interface WashServiceLine {
  id: Id
  goodsId: Id
  name: string
  productTypeCode: string
}

/** A line as the quality check found it. */
export interface QcItem {
  serviceOrderItemId: Id
  goodsId: Id
  name: string
  productTypeCode: string
  inspectorId?: Id
  inspectorName?: string
  /** "OK" passes. */
  status: string
}

const ORDER = `${BIZ.STORE_ORDER}/order/mini`

export const getOrderDetail = (data: { id: Id }) =>
  request<WashOrder>(`${ORDER}/carWash/queryDetail`, { method: 'post', data })

/** Finishes the order with the check of its lines. */
export const finishOrder = (data: { serviceOrderId: Id; qcV0List: QcItem[] }) =>
  request(`${ORDER}/workOrder/qcAuto`, { method: 'post', data })
