/*
 * Keeps the returns of purchased goods and carries them from creation through leaving the stock
 * and being paid back to their finish. A return copies its lines from a purchase order, and what
 * may go back is limited by what that order has received less its other returns. Changes to a
 * return go through change(), which settles its status and then has tellOrder() bring the purchase
 * order up to date. Void returns stay in the records but no longer count.
 */
import { note, type Payment } from './billJournal'
import { goodsRecords } from './goods'
import { type Handlers, insist, pageOf, refuse } from './http'
import { purchaseRecords, purchaseView } from './purchases'
import { records } from './records'
import { noteOutbound } from './stock'

/**
 * quantityExpect may arrive as text in a request and be stored that way, so code that calculates
 * with it converts it first.
 */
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

/** What goes back of an order: so many pieces of these goods. */
function returned(orderId: string, counts: Record<string, number>, more: object = {}) {
  // Each line of the order gets a return line, with 0 for goods that aren't going back, so an edit
  // can still raise them. For order 7006 and { 4101: 2 } that is one line of 2.
  const order = purchaseRecords.get(orderId)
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
    /** Paid back so far. */
    refundedAmount: 0,
    orderDate: '2026-12-31 00:00:00',
    operatorId,
    operatorName,
    description: '',
    purchaseReturnGoodsDetailRespList: order.goodsList.map((line): ReturnLine => ({
      ...line,
      id: String(lines++),
      quantityExpect: counts[line.goodsId] ?? 0,
    })),
    ...more,
  }
}

type Return = ReturnType<typeof returned>

/**
 * Leaving the stock and being paid back are independent and may happen in either order; both
 * together make a return finished.
 */
const sentOut = { inventoryStatus: 'OUTBOUND_FINISH' }
const refunded = { amountStatus: 'REFUND_FINISH' }
const finished = { ...sentOut, ...refunded, orderStatus: 'FINISH' }

/**
 * The refunds fit the lines: six pieces at 700 make 4200, and 24 make 16,800.
 */
const returnRecords = records([
  returned('7006', { 4101: 2 }, { description: '两桶漏油，供应商同意退货' }),
  returned('7020', { 4106: 12 }, sentOut),
  returned('7021', { 4106: 6 }, { ...refunded, refundedAmount: 4200 }),
  returned('7022', { 4106: 24 }, { ...finished, refundedAmount: 16_800 }),
])

/**
 * Leaving out void returns frees their quantities for another return.
 */
const returnsOf = (orderId: string) =>
  returnRecords.all.filter(
    ({ sourceId, orderStatus }) => sourceId === orderId && orderStatus !== 'OBSOLETE',
  )

/**
 * Number keeps this a sum when an edited line holds its quantity as text.
 */
const countOf = (returns: Return[], goodsId: string) =>
  returns
    .flatMap((one) => one.purchaseReturnGoodsDetailRespList)
    .filter((line) => line.goodsId === goodsId)
    .reduce((sum, line) => sum + Number(line.quantityExpect), 0)

/** The order learns what is left to return, and whether a return is under way. */
function tellOrder(orderId: string) {
  const order = purchaseRecords.find(orderId)!
  const returns = returnsOf(orderId)
  // With no returns left, every() gives true, so voiding the sole return opens the order for a new
  // one. A return that is merely sent out keeps it closed.
  order.returnFlag = returns.every(({ orderStatus }) => orderStatus === 'FINISH')
  for (const line of order.goodsList) line.quantityReturned = countOf(returns, line.goodsId)
}

// Brings the purchase orders in line with the returns above at load; 7020 thereby gets 12 pieces
// returned and a closed flag.
returnRecords.all.forEach(({ sourceId }) => tellOrder(sourceId))

function change(id: string, fields: Partial<Return>) {
  const order = returnRecords.change({ ...fields, id })
  // Looks at the order after the new fields are in, so whichever of the two steps comes last
  // finishes it.
  const isDone =
    order.inventoryStatus === 'OUTBOUND_FINISH' && order.amountStatus === 'REFUND_FINISH'
  if (isDone) order.orderStatus = 'FINISH'
  // Comes last because it reads the status and lines just written.
  tellOrder(order.sourceId)
}

function returnView(order: Return) {
  // The purchase lends its totals to the view. They are taken out by name, so that its id, status
  // and goods don't cover those of the return.
  const purchase = purchaseRecords.find(order.sourceId)!
  const { allGoodsAmount, amountExpect, discountAmount, couponAmount, freginhtAmount, ...paid } =
    purchaseView(purchase)
  const goods = order.purchaseReturnGoodsDetailRespList
  // Compared by identity, so this needs the stored return itself; a copy would find itself among
  // the others. The form can then work out its limit as received less returned by others.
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

export function returnOf(id: unknown) {
  const order = returnRecords.find(id)
  return order && returnView(order)
}

/** The supplier pays back a return, or a part of it. */
export function payReturn(id: string, payment: Payment) {
  const order = returnRecords.get(id)
  // The total is worked out from the lines on each payment. For two pieces at 21,000 it is 42,000:
  // a payment of 20,000 leaves the return open, another 22,000 completes it.
  const { amountRelease: total, refundedAmount: paid, orderDate: createTime } = returnView(order)
  order.refundedAmount += note({ id, total, paid, createTime }, payment)
  if (order.refundedAmount === total) change(id, refunded)
}

/** Only what has come, and hasn't gone back yet, can go back. */
function insistOnReceived(sourceId: string, lines: ReturnLine[], others = returnsOf(sourceId)) {
  for (const { goodsId, quantityExpect } of lines) {
    const bought = purchaseRecords.get(sourceId).goodsList.find((one) => one.goodsId === goodsId)
    // Order 7020 received 24 and has 12 in a return, so 12 are left. Goods that aren't in the
    // order count as 0 received, which refuses any positive quantity.
    const left = (bought?.quantityRelease ?? 0) - countOf(others, goodsId)
    insist(Number(quantityExpect) <= left, '退货数量超过可退数量')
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
    // The kind asked for also decides the field the page comes back in. Filtering runs on the
    // stored records, so views are built just for the matches.
    return type === 'PurchaseOrder'
      ? { cgdOrderListResp: pageOf(purchaseRecords.all.filter(isFound).map(purchaseView), call) }
      : { returnPage: pageOf(returnRecords.all.filter(isFound).map(returnView), call) }
  },
  [`GET ${api}/return/toEdit`]: ({ query }) => returnOf(query['id']),
  [`POST ${api}/return/mini/add`]: ({ body }) => {
    const { sourceId, orderDate, operatorId, operatorName, description } = body
    // One return at a time: the flag is false until the others of this order are finished or void.
    if (!purchaseRecords.find(sourceId)!.returnFlag) return refuse(40005, '该订单有未完成的退货')
    const lines: ReturnLine[] = body.purchaseProductReqs
    // Checked before returned() draws its numbers, so a refused request uses none up.
    insistOnReceived(sourceId, lines)
    const counts = lines.map(({ goodsId, quantityExpect }) => [goodsId, Number(quantityExpect)])
    const fields = { orderDate, operatorId, operatorName, description }
    const order = returned(sourceId, Object.fromEntries(counts), fields)
    returnRecords.all.unshift(order)
    // Must follow the unshift, since it counts the returns in the records.
    tellOrder(sourceId)
    return returnView(order)
  },
  [`POST ${api}/return/edit`]: ({ body }) => {
    const { id, orderDate, operatorId, operatorName, description } = body
    const { purchaseReturnGoodsDetailRespList } = body
    const { sourceId } = returnRecords.get(id)
    // The return's own old quantities mustn't count against the new ones. Raising 12 of 24 pieces
    // to 24 passes this way.
    const others = returnsOf(sourceId).filter((other) => other.id !== id)
    insistOnReceived(sourceId, purchaseReturnGoodsDetailRespList, others)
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
    const order = returnRecords.get(body.id)
    // Stock is reduced below, so a second run would take the goods off twice.
    insist(order.inventoryStatus === 'NOT_OUTBOUND', '退货单已出库')
    const { orderCode, id } = order
    const lines: ReturnLine[] = body.purchaseReturnGoodsDetailRespList
    const goods = lines.map((line) => ({ ...line, quantity: Number(line.quantityExpect) }))
    for (const { goodsId, quantity } of goods) {
      const known = goodsRecords.find(goodsId)
      // Stock stops at zero: with 3 on the shelf and 5 going out, 0 remain.
      if (known) known.usedNum = Math.max(0, known.usedNum - quantity)
    }
    noteOutbound('3', orderCode, id, goods)
    change(id, sentOut)
  },
  'POST /api/store-saas-order/finance/mini/receiving/receive': ({ body }) =>
    payReturn(returnRecords.all.find(({ orderCode }) => orderCode === body.orderNo)!.id, body),
}
