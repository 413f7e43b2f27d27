import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'

/** A line of an order as the quality check found it. */
export interface QcItem {
  serviceOrderItemId?: Id
  goodsId?: Id
  name: string
  productTypeCode?: string
  /** The technicians. */
  repairName?: string
  inspectorId?: Id
  inspectorName?: string
  status?: 'OK' | 'NOT_OK'
}

/** A finished order, with the check of its services. */
export interface Finish {
  serviceOrderId: Id
  qcV0List: QcItem[]
  customerId?: Id
  customerName?: string
  licensePlateNo?: string
  vehicleId?: Id
}

const WORK_ORDER = `${BIZ.STORE_ORDER}/order/mini/workOrder`

/** The services of a work order, to be checked. */
export async function qcDetailById(id: Id) {
  const lines = await request<QcItem[] | null>(`${WORK_ORDER}/qcDetail`, { params: { id } })
  return (lines ?? []).filter(({ productTypeCode }) => productTypeCode === 'SERVICE')
}

/** Finishes a work or wash order. */
export const finishOrder = (data: Finish) => post(`${WORK_ORDER}/qcAuto`, data)
