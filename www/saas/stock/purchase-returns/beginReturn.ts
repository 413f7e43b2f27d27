import type { Id } from '@saas/frame/types'
import { getPurchaseDetail, type PurchaseOrder } from '../purchases/api'
import { FROM_MALL } from '../purchases/states'
import { getReturnDetail, type PurchaseReturnOrder } from './api'

/** What the form's address names: a return to change, or the purchase order of a new one. */
export interface ReturnTask {
  id?: Id
  orderId?: Id
}

/** What the form begins with. */
export async function beginReturn({ id, orderId }: ReturnTask) {
  if (id) return getReturnDetail(id)
  const order = await getPurchaseDetail(orderId!)
  return order && returnOf(order)
}

/** A new return. What came from the parts mall goes back as a whole. */
export function returnOf(order: PurchaseOrder): PurchaseReturnOrder {
  return {
    ...order,
    sourceId: order.id,
    sourceCode: order.orderCode,
    orderDate: '',
    operatorId: '',
    operatorName: '',
    description: '',
    amountRelease: order.refundableAmount,
    modifyProductReqList: order.goodsList.map((line) => {
      const quantityLimit = line.quantityLimit ?? 0
      return {
        ...line,
        quantityLimit,
        quantityExpect: order.type === FROM_MALL ? quantityLimit : 0,
        cgdQuantityRelease: line.quantityRelease,
      }
    }),
  }
}
