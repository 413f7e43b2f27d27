import { core } from '@saas/frame/core'
import type { Order } from './order'

// Goods that an order sold without stock: they have to be bought, then received.

/** What the page of such an order warns of: until then nobody knows what they have cost. */
export function missingGoodsNotice({ purchaseGoodsBut, receiveGoodsBut }: Order) {
  if (purchaseGoodsBut === 1) return '当前订单未进行出库成本核算,请及时进行采购入库'
  if (receiveGoodsBut === 1) return '当前订单未进行出库成本核算,请及时进行收货入库'
  return undefined
}

export const buyMissingGoods = (type: 'workOrder' | 'saleOrder', { id: otherOrderId }: Order) =>
  core.router.push({ name: 'purchaseDetail_add', query: { type, otherOrderId } })

export const receiveMissingGoods = (type: 'workOrder' | 'saleOrder', { cgdOrderId: id }: Order) =>
  core.router.push({ name: 'purchaseWarehouse', params: { id }, query: { type } })
