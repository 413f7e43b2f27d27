import type { Call, Handlers } from '../http'
import { newId, timeAgo } from './order'
import { findOrder } from './records'

/** Takes all goods out of stock, or puts them back. */
const pick =
  (isTaken: boolean) =>
  ({ body }: Call) => {
    const order = findOrder(body.serviceOrderId)
    for (const line of order.goods) line.requisitionedQuantity = isTaken ? line.quantity : 0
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
    const order = findOrder(body.serviceOrderId)
    for (const { id, ...taken } of body.materialItemReqs) {
      const line = order.goods.find((one) => one.id === id)!
      line.requisitionedQuantity = (line.requisitionedQuantity ?? 0) + taken.requisitioningQuantity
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
    line.requisitionedQuantity! -= taking!.requisitioningQuantity
  },
  'POST /api/store-saas-order/order/mini/workOrder/material/pickingAll': pick(true),
  'POST /api/store-saas-order/order/mini/workOrder/material/cancelAll': pick(false),
}
