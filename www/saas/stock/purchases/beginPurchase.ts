/*
 * Works out what the purchase form starts with: a stored order, an empty draft in the user's name,
 * or a draft filled with the goods another order lacks. `beginPurchase` tries these in turn, so an
 * `id` wins over the other fields of the task.
 */
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import type { GoodsToPurchase, Order } from '@saas/orders/order'
import { getSaleOrder } from '@saas/orders/sale/api'
import { getWorkOrder } from '@saas/orders/work/api'
import {
  getPurchaseDetail,
  type PurchaseDraft,
  type PurchaseGoodsLine,
  type PurchaseOrder,
} from './api'

/** What the form's address names: an order to change, or one whose goods have to be bought. */
export interface PurchaseTask {
  id?: Id
  type?: 'workOrder' | 'saleOrder'
  otherOrderId?: Id
}

/** What the form begins with. */
export async function beginPurchase(task: PurchaseTask): Promise<PurchaseDraft | PurchaseOrder> {
  const { id, type, otherOrderId } = task
  if (id) return getPurchaseDetail(id)

  const { id: operatorId, name: operatorName } = useUserStore().profile
  const draft = { operatorId, operatorName, description: '', goodsList: [] }
  // Both are needed to find the other order; with one of them missing the form starts empty.
  if (!type || !otherOrderId) return draft

  // Only 'saleOrder' is compared, so any other type is looked up as a work order.
  const order = await (type === 'saleOrder' ? getSaleOrder : getWorkOrder)(otherOrderId)
  const goods = order.purchaseGoodsInfoResps ?? []
  return {
    ...draft,
    serviceOrderId: otherOrderId,
    goodsList: goods.map(lineToBuy),
    boughtBy: purchaseOf(order),
  }
}

/**
 * Gives the purchase's id only while its goods can be received and not bought. If both flags are
 * 1, the result is undefined and the goods may still be bought.
 */
const purchaseOf = ({ purchaseGoodsBut, receiveGoodsBut, cgdOrderId }: Order) =>
  receiveGoodsBut === 1 && purchaseGoodsBut !== 1 ? cgdOrderId : undefined

/** Its price is what the shop has to find out. */
function lineToBuy({ unit, specification, ...goods }: GoodsToPurchase): PurchaseGoodsLine {
  const line = goods as Pick<PurchaseGoodsLine, 'goodsId' | 'goodsName' | 'quantityExpect'>
  return {
    ...line,
    goodsUnit: unit ?? goods.goodsUnit,
    goodsSpecification: specification ?? goods.goodsSpecification,
    goodsPrice: '',
  }
}
