import { BIZ } from '@saas/frame/apiPrefixes'
import { orderMonitorRequest } from '@saas/frame/request/monitoredRequest'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import type { SaleGoodsLine } from '../lines/line'
import {
  getOrderAfterObsolete,
  loadOrder,
  type Order,
  type RequisitionStatus,
  withPurchase,
} from '../order'
import type { SaleOrderSubmission } from './submission'

/** Goods sold over the counter, with or without a customer. */
export interface SaleOrder extends Order {
  /** Opened; taken out of stock; settled; voided. */
  status: 'INIT' | 'OUTBOUNDING' | 'RECEIPT' | 'OBSOLETE'
  requisitionStatus: RequisitionStatus
  settlementStatus?: 'SETTLEMENT_NOT' | 'SETTLEMENT_OK'
  /** The goods before any discount. */
  productAmount?: Fen
  goodsInfoList?: SaleGoodsLine[] | null
}

const SALE_ORDER = `${BIZ.STORE_ORDER}/order/mini/sellOrder`

export async function getSaleOrder(id: Id): Promise<SaleOrder> {
  const order = await loadOrder<SaleOrder>(`${SALE_ORDER}/queryDetail`, id, { goodsInfoList: [] })
  return order && withPurchase(order)
}

export const getSaleOrderAfterObsolete = async (cargoRightsId: Id) =>
  (await getOrderAfterObsolete<SaleOrder>(cargoRightsId))?.orderDetail

/** Saves a new order, or the changes of one that has an id. Gives the order's id. */
export async function saveSaleOrder(data: SaleOrderSubmission): Promise<Id> {
  if (!data.id) return orderMonitorRequest<Id>(`${SALE_ORDER}/add`, { method: 'post', data })
  await orderMonitorRequest(`${SALE_ORDER}/update`, { method: 'post', data })
  return data.id
}

/** Voids the order. */
export const cancelSaleOrder = (id: Id) => post(`${SALE_ORDER}/obsolete`, { id })
