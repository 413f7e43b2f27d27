import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'

/** Goods of an order, to be taken out of stock. */
export interface RequisitionLine {
  id: Id
  goodsId: Id
  goodsName: string
  quantity?: number
  requisitionedQuantity?: number
}

/** Goods that were taken out of stock. */
export interface RequisitionRecord {
  id: Id
  goodsId: Id
  goodsName: string
  requisitioningQuantity: number
  /** Who took them. */
  requisitionName: string
  requisitionTime: string
}

/** What somebody takes now. */
export interface Picking extends RequisitionLine {
  requisitioningQuantity: number
  /** Who takes it. */
  requisitionName?: string
  requisitionerId?: Id
  /** The order's id, for all its name. */
  serviceOrderitemId: Id
}

const MATERIAL = `${BIZ.STORE_ORDER}/order/mini/workOrder/material`

/** The goods of an order, and what has been taken of them; nothing for an order without any. */
export async function getRequisitionList(id: Id) {
  const answer = await post<{
    goodsQuantityReqs?: RequisitionLine[] | null
    materiaRequisitionHistoryResps?: RequisitionRecord[] | null
  } | null>(`${MATERIAL}/history`, { id })
  return {
    goods: answer?.goodsQuantityReqs ?? [],
    history: answer?.materiaRequisitionHistoryResps ?? [],
  }
}

export const picking = (data: { serviceOrderId: Id; materialItemReqs: Picking[] }) =>
  post(`${MATERIAL}/picking`, data)

/** Takes a record back: its goods are in stock again. */
export const cancelPicking = (data: { id: Id; serviceOrderId: Id }) =>
  post(`${MATERIAL}/cancel`, data)

/** All goods of a work or sale order at once. */
export const pickAll = (serviceOrderId: Id) => post(`${MATERIAL}/pickingAll`, { serviceOrderId })

export const cancelPickingAll = (serviceOrderId: Id) =>
  post(`${MATERIAL}/cancelAll`, { serviceOrderId })
