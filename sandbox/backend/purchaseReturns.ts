import { goodsRecords } from './goods'
import { type Handlers, pageOf, refuse } from './http'
import { purchaseRecords, purchaseView } from './purchases'
import { records } from './records'
import { noteOutbound } from './stock'

interface ReturnLine {
  id: string
  goodsId: string
  goodsName: string
  goodsPrice: number
  goodsUnit?: string
  goodsSpecification?: string
  quantityExpect: number
}

let lines = 500
let numbers = 1

/** What goes back of an order: so many pieces of each of its lines. */
function returned(orderId: string, counts: number[], more: object = {}) {
  const order = purchaseRecords.find(orderId)!
  const { type, supplierId, supplierName, operatorId, operatorName } = order
  const number = String(numbers++).padStart(3, '0')
  return {
    id: `76${number}`,
    orderCode: `TH20270101${number}`,
    sourceId: order.id,
    sourceCode: order.orderCode,
    type,
    supplierId,
    supplierName,
    orderStatus: 'INIT',
    inventoryStatus: 'NOT_OUTBOUND',
    amountStatus: 'NOT_REFUND',
    orderDate: '2026-12-31 00:00:00',
    operatorId,
    operatorName,
    description: '',
    purchaseReturnGoodsDetailRespList: order.goodsList.map((line, index): ReturnLine => ({
      ...line,
      id: String(lines++),
      quantityExpect: counts[index] ?? 0,
    })),
    ...more,
  }
}

type Return = ReturnType<typeof returned>

const sentOut = { inventoryStatus: 'OUTBOUND_FINISH' }
const refunded = { amountStatus: 'REFUND_FINISH' }
const finished = { ...sentOut, ...refunded, orderStatus: 'FINISH' }

const returnRecords = records([
  returned('7006', [2], { description: '两桶漏油，供应商同意退货' }),
  returned('7020', [12], sentOut),
  returned('7021', [6], refunded),
  returned('7022', [24], finished),
])

const returnsOf = (orderId: string) =>
  returnRecords.all.filter(
    ({ sourceId, orderStatus }) => sourceId === orderId && orderStatus !== 'OBSOLETE',
  )

const countOf = (returns: Return[], goodsId: string) =>
  returns
    .flatMap((one) => one.purchaseReturnGoodsDetailRespList)
    .filter((line) => line.goodsId === goodsId)
    .reduce((sum, line) => sum + Number(line.quantityExpect), 0)

/** The order learns what is left to return, and whether a return is under way. */
function tellOrder(orderId: string) {
  const order = purchaseRecords.find(orderId)!
  const returns = returnsOf(orderId)
  order.returnFlag = returns.every(({ orderStatus }) => orderStatus === 'FINISH')
  for (const line of order.goodsList) line.quantityReturned = countOf(returns, line.goodsId)
}

returnRecords.all.forEach(({ sourceId }) => tellOrder(sourceId))

function change(id: string, fields: Partial<Return>) {
  const order = returnRecords.save({ ...fields, id })
  const isDone =
    order.inventoryStatus === 'OUTBOUND_FINISH' && order.amountStatus === 'REFUND_FINISH'
  if (isDone) order.orderStatus = 'FINISH'
  tellOrder(order.sourceId)
}

function returnView(order: Return) {
  const purchase = purchaseRecords.find(order.sourceId)!
  const { allGoodsAmount, amountExpect, discountAmount, couponAmount, freginhtAmount, ...paid } =
    purchaseView(purchase)
  const goods = order.purchaseReturnGoodsDetailRespList
  const others = returnsOf(order.sourceId).filter((other) => other !== order)
  return {
    ...order,
    allGoodsAmount,
    amountExpect,
    discountAmount,
    couponAmount,
    freginhtAmount,
    // What came from the parts mall goes back as a whole, for what was paid.
    amountRelease:
      order.type === 1
        ? paid.refundableAmount
        : goods.reduce((sum, line) => sum + line.goodsPrice * line.quantityExpect, 0),
    relatedNum: goods.filter((line) => line.quantityExpect).length,
    purchaseReturnGoodsDetailRespList: goods.map((line) => ({
      ...line,
      cgdQuantityRelease: purchase.goodsList.find((one) => one.goodsId === line.goodsId)!
        .quantityRelease,
      quantityReturned: countOf(others, line.goodsId),
    })),
  }
}

const api = '/api/store-saas-product/purchase'

/** What the shop sends back to its suppliers. */
export const purchaseReturns: Handlers = {
  /** Orders and returns share their list. */
  [`POST ${api}/mini/order/getPurchaseOrderPageList`]: (call) => {
    const { type, orderStatusList, search = '' } = call.body
    const isFound = (one: { orderStatus: string; orderCode: string; supplierName: string }) =>
      orderStatusList.includes(one.orderStatus) &&
      `${one.orderCode} ${one.supplierName}`.includes(search)
    return type === 'PurchaseOrder'
      ? { cgdOrderListResp: pageOf(purchaseRecords.all.filter(isFound).map(purchaseView), call) }
      : { returnPage: pageOf(returnRecords.all.filter(isFound).map(returnView), call) }
  },
  [`GET ${api}/return/toEdit`]: ({ query }) => {
    const order = returnRecords.find(query['id'])
    return order && returnView(order)
  },
  [`POST ${api}/return/mini/add`]: ({ body }) => {
    const { sourceId, orderDate, operatorId, operatorName, description } = body
    if (!purchaseRecords.find(sourceId)!.returnFlag) return refuse(40005, '该订单有未完成的退货')
    const counts = body.purchaseProductReqs.map((line: ReturnLine) => line.quantityExpect)
    const fields = { orderDate, operatorId, operatorName, description }
    const order = returned(sourceId, counts, fields)
    returnRecords.all.unshift(order)
    tellOrder(sourceId)
    return returnView(order)
  },
  [`POST ${api}/return/edit`]: ({ body }) => {
    const { id, orderDate, operatorId, operatorName, description } = body
    const { purchaseReturnGoodsDetailRespList } = body
    change(id, {
      orderDate,
      operatorId,
      operatorName,
      description,
      purchaseReturnGoodsDetailRespList,
    })
  },
  [`POST ${api}/return/obsolete`]: ({ body }) => change(body.id, { orderStatus: 'OBSOLETE' }),
  [`POST ${api}/return/outStock`]: ({ body }) => {
    const { orderCode, id, purchaseReturnGoodsDetailRespList: lines } = returnRecords.find(body.id)!
    const goods = lines.map((line) => ({ ...line, quantity: Number(line.quantityExpect) }))
    for (const { goodsId, quantity } of goods) {
      const known = goodsRecords.find(goodsId)
      if (known) known.usedNum = Math.max(0, known.usedNum - quantity)
    }
    noteOutbound('3', orderCode, id, goods)
    change(id, sentOut)
  },
  'POST /api/store-saas-order/finance/mini/receiving/receive': ({ body }) =>
    change(returnRecords.all.find(({ orderCode }) => orderCode === body.orderNo)!.id, refunded),
}
