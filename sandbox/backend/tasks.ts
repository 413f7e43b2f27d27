/*
 * Derives the shop's to-do list from its orders. No task is stored: each request works out anew
 * what kind of task an order calls for, if any, so a task changes or disappears with its order.
 * The list and the counts share this derivation and therefore agree.
 */
import { type Handlers, pageOf } from './http'
import { constructionNo, type Order } from './orders/order'
import { orderRecords } from './orders/records'
import { orderView } from './orders/views'

/** What an order's state asks of the shop. */
const taskKinds = {
  1: { taskType: 'service_work', status: '0', statusDescription: '待派工' },
  2: { taskType: 'service_work', status: '1', statusDescription: '待完工' },
  3: { taskType: 'stock_supplement', status: '1', statusDescription: '待补采' },
}

function kindOf(order: Order): keyof typeof taskKinds | undefined {
  const { status, services, assignStatus, purchaseGoodsBut, receiveGoodsBut } = orderView(order)
  // Tested first, so an order that still has goods to purchase or receive is a task of kind 3
  // whatever its services or assignment.
  if (purchaseGoodsBut || receiveGoodsBut) return 3
  // An order without services, or one past these two statuses, asks for no work.
  if (!services.length || !['INIT', 'EDITING'].includes(status)) return undefined
  return assignStatus === 'ASSIGN_OK' ? 2 : 1
}

/** By the number by which the app asks for a kind; 0 stands for all. */
const tasksOf = (wanted: number) =>
  orderRecords.all.flatMap((order) => {
    const kind = kindOf(order)
    // flatMap drops an empty array, so such orders leave no gap. wanted is compared strictly and
    // has to be a number.
    if (!kind || (wanted && wanted !== kind)) return []
    const { id, serviceOrderNo, licensePlateNo, customerName, customerPhoneNumber } = order
    // Kind 3 carries the service order's number, the other two a construction number made from the
    // order id. The task id adds RW to the order id, which is unambiguous because an order yields
    // at most one task.
    return {
      id: `RW${id}`,
      ...taskKinds[kind],
      businessTypeCode: order.serviceOrderTypeCode,
      businessId: id,
      businessNo: kind === 3 ? serviceOrderNo : constructionNo(id),
      licensePlateNo,
      customerName,
      customerPhoneNumber,
      createTime: order.createTime,
      cgdId: order.cgdOrderId,
    }
  })

export const tasks: Handlers = {
  'POST /api/store-saas-order/order/task/queryTask': (call) =>
    pageOf(tasksOf(call.body.status), call, { firstPage: 1 }),
  'POST /api/store-saas-order/order/task/queryTaskCount': () => ({
    total: tasksOf(0).length,
    dpg: tasksOf(1).length,
    sgz: tasksOf(2).length,
    dbc: tasksOf(3).length,
  }),
}
