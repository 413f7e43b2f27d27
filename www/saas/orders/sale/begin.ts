import type { Id } from '@saas/frame/types'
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
export interface OpenSaleOrder {
  draft: SaleOrderDraft
  /** As it was saved; a new one wasn't. */
  saved?: SaleOrder
}

export async function beginSaleOrder(task: SaleTask): Promise<OpenSaleOrder | undefined> {
  const { id, cargoRightsId, ...buyer } = task
  if (!id) {
    const draft = {
      customerId: buyer.customerId || '',
      customerName: buyer.customerName || '',
      customerPhoneNumber: buyer.customerPhoneNumber || '',
      vehicleId: buyer.vehicleId || '',
      description: '',
    }
    return { draft: { ...draft, extraAmount: 0, reduceAmount: 0, goodsInfoList: [] } }
  }
  const saved = await (cargoRightsId ? getSaleOrderAfterObsolete(cargoRightsId) : getSaleOrder(id))
  if (!saved) return undefined
  const goodsInfoList = (saved.goodsInfoList ?? []).map((line) => ({
    ...line,
    orginal_num: line.quantity,
  }))
  return { saved, draft: { ...saved, goodsInfoList } }
}
