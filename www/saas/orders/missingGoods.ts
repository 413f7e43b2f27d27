import type { Action } from '@saas/components/actions/action'
import { core } from '@saas/frame/core'
import { kinds } from './kinds'
import type { Order } from './order'

// Goods that an order sold without stock: they have to be bought, then received.

/** What the page of such an order warns of: until then nobody knows what they have cost. */
export function missingGoodsNotice({
  purchaseGoodsBut,
  receiveGoodsBut,
}: Pick<Order, 'purchaseGoodsBut' | 'receiveGoodsBut'>) {
  if (purchaseGoodsBut === 1) return '当前订单未进行出库成本核算,请及时进行采购入库'
  if (receiveGoodsBut === 1) return '当前订单未进行出库成本核算,请及时进行收货入库'
  return undefined
}

export type MissingGoodsAction = 'buyGoods' | 'receiveGoods'

/** The buttons that lead to them. */
export function missingGoodsActions({
  purchaseGoodsBut,
  receiveGoodsBut,
}: Pick<Order, 'purchaseGoodsBut' | 'receiveGoodsBut'>) {
  const actions: Action<MissingGoodsAction>[] = []
  if (purchaseGoodsBut === 1) actions.push({ key: 'buyGoods', text: '采购入库', plain: true })
  if (receiveGoodsBut === 1) actions.push({ key: 'receiveGoods', text: '收货入库', plain: true })
  return actions
}

const typeOf = (kind: string) => kinds[kind === 'XSD' ? 'XSD' : 'GD'].purchase

export const buyMissingGoods = (kind: string, { id: otherOrderId }: Pick<Order, 'id'>) =>
  core.router.push({
    name: 'purchaseDetail_add',
    query: { type: typeOf(kind), otherOrderId },
  })

export const receiveMissingGoods = (kind: string, { cgdOrderId: id }: Pick<Order, 'cgdOrderId'>) =>
  core.router.push({
    name: 'purchaseWarehouse',
    params: { id },
    query: { type: typeOf(kind) },
  })
