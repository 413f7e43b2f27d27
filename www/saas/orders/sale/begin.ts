import type { Id } from '@saas/frame/types'
import { copied } from '../lines/line'
import type { OpenOrder } from '../mergeOrder'
import { getSaleOrder, getSaleOrderAfterObsolete, type SaleOrder } from './api'
import type { SaleOrderDraft } from './submission'

/** What the form's address names: an order to change, or who buys. */
export interface SaleTask {
  id?: Id
  /** The sheet that was voided, for which the order has to be changed. */
  cargoRightsId?: Id
  customerId?: Id
  customerName?: string
  customerPhoneNumber?: string
  /** One of the customer's cars, for which they buy. */
  vehicleId?: Id
}

/** A sale order in its form. */
export interface OpenSaleOrder extends OpenOrder {
  draft: SaleOrderDraft
  saved?: SaleOrder
}

export const getSavedSaleOrder = ({ id, cargoRightsId }: SaleTask) =>
  cargoRightsId ? getSaleOrderAfterObsolete(cargoRightsId) : getSaleOrder(id!)

export async function beginSaleOrder(task: SaleTask): Promise<OpenSaleOrder | undefined> {
  if (!task.id) {
    const draft = {
      customerId: task.customerId || '',
      customerName: task.customerName || '',
      customerPhoneNumber: task.customerPhoneNumber || '',
      vehicleId: task.vehicleId || '',
      description: '',
    }
    return { draft: { ...draft, extraAmount: 0, reduceAmount: 0, goodsInfoList: [] } }
  }
  const saved = await getSavedSaleOrder(task)
  if (!saved) return undefined
  return { saved, draft: { ...saved, goodsInfoList: copied(saved.goodsInfoList) } }
}
