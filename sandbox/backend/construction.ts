/*
 * Presents orders as construction sheets, to the workshop service and to the store backend. No
 * sheet is stored: each is derived from its order when asked for, its number from the order's id
 * and its stage from the order's status. Queries narrow the orders with found and shape them with
 * rowOf, while finishing a sheet writes to the order itself.
 */
import { type Call, type Handlers, pageOf, refuse } from './http'
import { constructionNo, type Order, timeAgo } from './orders/order'
import { orderRecords, platformOrders } from './orders/records'
import { orderView } from './orders/views'

/** Every order with services has a construction, unless it was voided. */
const constructed = () =>
  [...platformOrders.all, ...orderRecords.all].filter(
    ({ services, status }) => services.length && status !== 'OBSOLETE',
  )

/**
 * The number isn't turned back into an id. Each order's number is computed and compared, so a
 * voided order or one without services is not found even when its number is right.
 */
const find = (workOrderCode: string) =>
  constructed().find(({ id }) => constructionNo(id) === workOrderCode)

/**
 * INIT gives 0, EDITING 1 and any other status 2, FINISH among them. It has to be ?? here: with ||
 * the 0 of INIT would turn into 2 as well.
 */
const flowStatusOf = ({ status }: Order) => ({ INIT: 0, EDITING: 1 })[status] ?? 2

/**
 * An order without an assignTime shows its creation time instead.
 */
const rowOf = (order: Order) => ({
  id: `SGD${order.id}`,
  workOrderCode: constructionNo(order.id),
  shopOrderId: order.id,
  shopOrderCode: order.serviceOrderNo,
  carNumber: order.licensePlateNo,
  customerName: order.customerName,
  flowStatus: flowStatusOf(order),
  assignTime: order['assignTime'] ?? order.createTime,
  flowFinishTime: order['completeTime'],
})

/**
 * Searches the fields as one text, with spaces between them so that a match doesn't run from one
 * straight into the next. An empty or absent condition finds all.
 */
const found = ({ condition = '' }: { condition?: string }) =>
  constructed().filter((order) =>
    [
      constructionNo(order.id),
      order.serviceOrderNo,
      order.licensePlateNo,
      order.customerName,
      order.customerPhoneNumber,
    ]
      .join(' ')
      .includes(condition),
  )

const detail = ({ body }: Call) => {
  const order = find(body.workOrderCode)
  if (!order) return refuse(20404, '施工单不存在')
  // The services come from the order's view, whose lines carry the assignees that are listed
  // below. A line without assignees gets no workerList.
  const { services, assignStatus } = orderView(order)
  return {
    ...rowOf(order),
    sourceOrderTypeCode: order.serviceOrderTypeCode,
    shopOrderStatus: order.status,
    workerAssignStatusCode: assignStatus,
    customerPhone: order.customerPhoneNumber,
    itemList: services.map((line) => ({
      id: `SGX${line.id}`,
      itemOuterItemPid: line.goodsId,
      itemOuterOrderItemId: line.id,
      itemName: line.name,
      workerNames: line.assigneeNames,
      workerList: line.assignees?.map(({ assigneeId, assigneeName }) => ({
        workerId: assigneeId,
        workerName: assigneeName,
      })),
    })),
  }
}

/** The platform's workshop service, with the store's own orders. */
export const workshopService: Handlers = {
  'POST /md-workshop-std/saas-front-end/workOrder/queryPageWithCondition': ({ body, query }) => {
    // Compared strictly, so the status must come as a number: '0' would match no row.
    const rows = found(body)
      .map(rowOf)
      .filter(({ flowStatus }) => flowStatus === body.status)
    // This service calls the page number page and the rows results, while pageOf is given pageNum
    // and returns list. Both are renamed here.
    const asked = { ...body, pageNum: body.page }
    const { list: results, total } = pageOf(
      rows,
      { body: asked, query, headers: {} },
      { firstPage: 1 },
    )
    return { results, total }
  },
  'POST /md-workshop-std/saas-front-end/workOrder/getStatusStatistics': ({ body }) => {
    // Uses the same search and the same stages as the page query, so for one condition each count
    // equals that query's total.
    const count = (status: number) =>
      found(body).filter((order) => flowStatusOf(order) === status).length
    return { waitAssignCount: count(0), editingCount: count(1), finishCount: count(2) }
  },
  'POST /md-workshop-std/saas-front-end/workOrder/getInfoAndWorkers': detail,
}

/** The store backend's part of it. */
export const construction: Handlers = {
  'POST /api/store-saas-order/order/service/work/finish': ({ body }) => {
    // The same construction number that the workshop service calls workOrderCode.
    const order = find(body.serviceWorkNo)
    if (!order) return refuse(20404, '施工单不存在')
    // Moves the sheet to stage 2 through flowStatusOf, and completeTime becomes its
    // flowFinishTime.
    Object.assign(order, { status: 'FINISH', completeTime: timeAgo() })
    return null
  },
}
