import { type Call, type Handlers, pageOf } from '../http'
import type { Order } from './order'
import { orderRecords, platformOrders } from './records'
import { orderView } from './views'

const matches = ({ serviceOrderNo, ...order }: Order, words = '') =>
  [serviceOrderNo, order.licensePlateNo, order.customerName, order.customerPhoneNumber]
    .join(' ')
    .includes(words)

const pageOfOrders = (call: Call, isWanted: (order: Order) => boolean, firstPage = 0) =>
  pageOf(orderRecords.all.filter(isWanted).map(orderView), call, { firstPage })

const isIn = (order: Order, status?: string) =>
  !status ||
  status === 'ALL' ||
  order.status === status ||
  (status === 'TOBESET' && ['FINISH', 'OUTBOUNDING'].includes(order.status))

/** What waits for the shop, as the home page counts it. */
function toDo() {
  const count = (isCounted: (order: Order) => boolean, orders = orderRecords.all) =>
    orders.filter(isCounted).length
  const constructions = [...platformOrders.all, ...orderRecords.all].filter(
    ({ services }) => services.length,
  )
  return {
    waitAssignCount: count(({ status }) => status === 'INIT', constructions),
    editingCount: count(({ status }) => status === 'EDITING', constructions),
    waitSettleCount: count((order) => isIn(order, 'TOBESET')),
    notPayOkCount: count(
      (order) => order.status === 'RECEIPT' && orderView(order).paymentStatus !== 'PAYMENT_OK',
    ),
  }
}

export const lists: Handlers = {
  'GET /api/store-saas-order/order/mini/dashboard/workRemind': toDo,
  'POST /api/store-saas-order/order/mini/workOrder/list': (call) => {
    const { serviceOrderTypeCode, status, condition } = call.body
    return pageOfOrders(
      call,
      (order) =>
        order.serviceOrderTypeCode === serviceOrderTypeCode &&
        isIn(order, status) &&
        matches(order, condition),
    )
  },
  'POST /api/store-saas-order/order/report/business/list': (call) =>
    pageOfOrders(
      call,
      (order) => isIn(order, call.body.status) && matches(order, call.body.search),
    ),
  'POST /api/store-saas-order/order/mini/workOrder/supplement/list': (call) =>
    pageOfOrders(
      call,
      (order) => {
        const { purchaseGoodsBut, receiveGoodsBut } = orderView(order)
        return Boolean(purchaseGoodsBut || receiveGoodsBut)
      },
      1,
    ),
  'POST /api/store-saas-order/order/mini/customer/serviceOrders': (call) =>
    pageOfOrders(call, ({ customerId }) => customerId === String(call.body.customerId)),
  'POST /api/store-saas-order/order/mini/workOrder/history': (call) => {
    const { orderType, vehicleId, customerId } = call.body
    const { list, total } = pageOfOrders(
      call,
      (order) =>
        (!orderType || order.serviceOrderTypeCode === orderType) &&
        (!vehicleId || order.vehicleId === vehicleId) &&
        (!customerId || order.customerId === customerId),
    )
    const items = ({ services, goods }: (typeof list)[number]) =>
      [...services, ...goods].map(({ name, productTypeCode, quantity }) => ({
        name,
        productTypeCode,
        number: quantity,
      }))
    return { list: list.map((row) => ({ ...row, historyItemResps: items(row) })), total }
  },
}
