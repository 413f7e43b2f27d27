import type { Handlers } from '../http'
import { timeAgo } from './order'
import { findOpen, findOrder, moveTo } from './records'
import { orderView } from './views'

/** Technicians, and the check that finishes an order. */
export const workshop: Handlers = {
  'POST /api/store-saas-order/order/mini/workOrder/batchAssign': ({ body }) => {
    const order = findOpen(body.orderId)
    for (const { id, assignees } of body.serviceOrderItemResps) {
      order.services.find((line) => line.id === String(id))!.assignees = assignees
    }
    if (order.services.some(({ assignees }) => assignees?.length)) order.status = 'EDITING'
    order['assignTime'] = timeAgo()
  },
  'GET /api/store-saas-order/order/mini/workOrder/qcDetail': ({ query }) =>
    orderView(findOrder(query['id'])).services.map((line) => ({
      serviceOrderItemId: line.id,
      goodsId: line.goodsId,
      name: line.name,
      productTypeCode: line.productTypeCode,
      repairName: line.assigneeNames?.join(','),
    })),
  'POST /api/store-saas-order/order/mini/workOrder/qcAuto': moveTo('FINISH', 'completeTime'),
  'GET /api/store-saas-order/order/mini/workOrder/cancelQc': moveTo('EDITING'),
  'POST /api/store-saas-order/order/mini/carWash/cancelQc': moveTo('EDITING'),
}
