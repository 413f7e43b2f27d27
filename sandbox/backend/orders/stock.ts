import { goodsRecords } from '../goods'
import { type Call, type Handlers, insist } from '../http'
import { noteOutbound } from '../stock'
import { type Line, newId, type Order, timeAgo } from './order'
import { findOpen, findOrder } from './records'

/**
 * Takes pieces out of stock for a line, or puts them back. What the shop doesn't have is sold all the
 * same: it is bought afterwards.
 */
function move(line: Line, pieces: number) {
  const taken = (line.requisitionedQuantity ?? 0) + pieces
  insist(taken >= 0 && taken <= line.quantity, '领料数量超过订单数量')
  line.requisitionedQuantity = taken
  const goods = goodsRecords.find(line.goodsId)
  if (!goods) return
  const { lacking = 0 } = line
  line.lacking = Math.max(0, lacking + (pieces > 0 ? Math.max(0, pieces - goods.usedNum) : pieces))
  goods.usedNum -= pieces - (line.lacking - lacking)
}

const outTypes = { GD: '1', XMD: '1', MID: '1', XSD: '2' }

/** Hands out goods for an order, all that are still to be taken unless told otherwise. */
export function handOut(
  order: Order,
  pieces = (line: Line) => line.quantity - (line.requisitionedQuantity ?? 0),
) {
  const taken = order.goods
    .map((line) => ({ line, goodsId: line.goodsId, quantity: pieces(line) }))
    .filter(({ quantity }) => quantity)
  for (const { line, quantity } of taken) move(line, quantity)
  const { id, serviceOrderNo, serviceOrderTypeCode } = order
  if (taken.length) noteOutbound(outTypes[serviceOrderTypeCode], serviceOrderNo, id, taken)
}

const takeBack = (order: Order) =>
  order.goods.forEach((line) => move(line, -(line.requisitionedQuantity ?? 0)))

/** Hands out all goods, or takes them back. */
const pick =
  (isTaken: boolean) =>
  ({ body }: Call) => {
    const order = findOpen(body.serviceOrderId)
    if (isTaken) handOut(order)
    else takeBack(order)
    if (order.serviceOrderTypeCode === 'XSD') order.status = isTaken ? 'OUTBOUNDING' : 'INIT'
  }

interface Taking {
  id: string
  serviceOrderId: string
  lineId: string
  requisitioningQuantity: number
}

const takings: Taking[] = []

/** Taking goods out of stock for an order. */
export const stock: Handlers = {
  'POST /api/store-saas-order/order/mini/workOrder/material/history': ({ body }) => ({
    goodsQuantityReqs: findOrder(body.id).goods.map(({ name, ...line }) => ({
      ...line,
      goodsName: name,
    })),
    materiaRequisitionHistoryResps: takings.filter(
      ({ serviceOrderId }) => serviceOrderId === String(body.id),
    ),
  }),
  'POST /api/store-saas-order/order/mini/workOrder/material/picking': ({ body }) => {
    const order = findOpen(body.serviceOrderId)
    const countOf = ({ id }: Line) =>
      body.materialItemReqs.find((one: Taking) => one.id === id)?.requisitioningQuantity ?? 0
    handOut(order, countOf)
    for (const { id, ...taken } of body.materialItemReqs) {
      const requisitionTime = timeAgo()
      takings.unshift({
        ...taken,
        id: newId(),
        lineId: id,
        serviceOrderId: order.id,
        requisitionTime,
      })
    }
  },
  'POST /api/store-saas-order/order/mini/workOrder/material/cancel': ({ body }) => {
    const index = takings.findIndex(({ id }) => id === body.id)
    const [taking] = takings.splice(index, 1)
    const line = findOrder(body.serviceOrderId).goods.find(({ id }) => id === taking!.lineId)!
    move(line, -taking!.requisitioningQuantity)
  },
  'POST /api/store-saas-order/order/mini/workOrder/material/pickingAll': pick(true),
  'POST /api/store-saas-order/order/mini/workOrder/material/cancelAll': pick(false),
}
