import { deepClone } from '@saas/frame/utils/commonUtils'
import type { OrderGoodsLine, OrderServiceLine } from '@saas/orders/lines/line'
import type { Order, OrderKind } from '../backend/orders/order'
import { findOrder } from '../backend/orders/records'
import { orderView } from '../backend/orders/views'

/** The sandbox's record of an order, with its lines as forms know them. */
export type EditedOrder = Order & { services: OrderServiceLine[]; goods: OrderGoodsLine[] }

const load = (id: string) => deepClone(orderView(findOrder(id))) as EditedOrder

/** Orders with lines of every sort: paid by a card, replaced, from the parts mall, saved and new. */
export function sampleOrder(kind: OrderKind) {
  const order = load({ GD: '718', XMD: '723', XSD: '731' }[kind])
  const [first] = order.goods
  if (kind === 'GD') {
    order.services.push(...load('723').services.slice(0, 1))
    order.goods.push({ ...first!, id: '1', requisitionedQuantity: 0, cargoSource: 'prt' })
  }
  if (first) order.goods.push({ ...first, id: undefined, requisitionedQuantity: 0 })
  return order
}
