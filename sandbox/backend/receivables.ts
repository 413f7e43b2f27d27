/*
 * Turns shop orders, customer bills and goods returned to suppliers into receivables of one shape,
 * and takes payments on them. Receivables are not stored: each request computes them from the
 * source records, so a payment is written to the source and shows at the next read. A receivable's
 * id is the source id behind a leading 6, which the paying and status requests cut off again.
 * Scanned payments wait in a table of trades until polling completes them.
 */
import { user } from '../hosts/shop'
import { insistOnDue, journalOf, modeName, note, type Payment } from './billJournal'
import { type CustomerBill, customerBills, headOf, payBill } from './customerBills'
import { type Handlers, insist, pageOf } from './http'
import { type Order, timeAgo } from './orders/order'
import { orderRecords } from './orders/records'
import { orderView } from './orders/views'
import { payReturn, returnOf } from './purchaseReturns'
import { balanceOf } from './storedValue'

/**
 * The list filter compares with the first text of a pair. An MID order has an empty one, so it
 * shows up only while no category is chosen.
 */
const categories = {
  GD: ['SERVICE_ORDER', '工单'],
  XMD: ['WASHING_ORDER', '洗车单'],
  XSD: ['SALES_ORDER', '销售单'],
  MID: ['', ''],
} as const

const states = { UNRECEIVABLE: '未收款', PARTRCEIVABLE: '部分收款', ALREADYCLEAR: '已结清' }

/** What an order's bill and one of its own have alike. */
function billed(
  { id, createTime, cardPaymentAmount }: Pick<Order, 'id' | 'createTime' | 'cardPaymentAmount'>,
  customerId: string | undefined,
  { actualAmount, payedAmount }: { actualAmount: number; payedAmount: number },
  isClear = payedAmount >= actualAmount,
) {
  // Nothing due and nothing paid counts as cleared, since 0 >= 0. Of 100 due, a payment of 40
  // makes it partial. The caller may pass its own verdict on clearance, which then overrides the
  // comparison.
  const paymentStatus = isClear ? 'ALREADYCLEAR' : payedAmount ? 'PARTRCEIVABLE' : 'UNRECEIVABLE'
  return {
    id: `6${id}`,
    type: 0,
    orderDate: createTime,
    payerId: customerId,
    paymentStatus,
    paymentStatusName: states[paymentStatus],
    actualAmount,
    payedAmount,
    valueCardAmout: balanceOf(customerId).amount * 100,
    cashierId: user.techId,
    cashierName: user.name,
    paymentJournalListRespList: journalOf({
      id,
      total: actualAmount,
      paid: payedAmount,
      createTime,
      paidBy: cardPaymentAmount ? 'VALUE_CARD' : undefined,
    }),
  }
}

/**
 * Whether the order is clear is taken from its view, not from comparing the amounts.
 */
function ofOrder(order: Order) {
  const view = orderView(order)
  const { amount, discountAmount, cardDeductedAmount } = view
  const [businessCategoryCode, businessCategoryName] = categories[order.serviceOrderTypeCode]
  return {
    ...billed(order, order.customerId, view, view.paymentStatus === 'PAYMENT_OK'),
    orderId: order.id,
    orderNo: order.serviceOrderNo,
    payerName: order.customerName,
    businessCategoryCode,
    businessCategoryName,
    serviceOrderStatus: order.status,
    amount,
    discountAmount,
    cardDeductedAmount,
    otherPreferentialAmount: order.reduceAmount,
  }
}

/** Of a sold card or a recharge. */
function ofCustomer(bill: CustomerBill) {
  // The head is spread after the billed fields, so it wins wherever both have a field, while
  // amount and serviceOrderStatus are set later still.
  const { customerName: payerName, ...head } = headOf(bill)
  const { customerId, amount, payedAmount } = bill
  return {
    ...billed(bill, customerId, { actualAmount: amount, payedAmount }),
    ...head,
    payerName,
    amount,
    serviceOrderStatus: undefined,
  }
}

/** What a supplier owes for goods that went back. */
function ofReturn(order: NonNullable<ReturnType<typeof returnOf>>) {
  // No customer is passed to billed, which leaves payerId undefined; the supplier's id has to
  // follow the spread to replace it.
  const { id, orderDate, amountRelease: actualAmount, refundedAmount: payedAmount } = order
  return {
    ...billed({ id, createTime: orderDate }, undefined, { actualAmount, payedAmount }),
    orderId: id,
    orderNo: order.orderCode,
    payerId: order.supplierId,
    payerName: order.supplierName,
    businessCategoryCode: 'PURCHASE_RETURN_ORDER',
    businessCategoryName: '采购退货单',
    serviceOrderStatus: undefined,
    amount: actualAmount,
  }
}

/** The bill of that order. */
function find(orderId: unknown) {
  const order = orderRecords.find(orderId)
  const bill = customerBills.find(orderId)
  const goodsBack = returnOf(orderId)
  // An order wins over a bill of the same id. A refund is not receivable, so it falls through to
  // the returns, and the request is refused if there is none.
  if (order) return ofOrder(order)
  if (bill && !bill.isRefund) return ofCustomer(bill)
  insist(goodsBack, '待收单不存在')
  return ofReturn(goodsBack)
}

/**
 * Undoes the prefix that billed puts on, '6123' becoming '123'. The first character is cut unseen,
 * so the prefix must stay exactly one character long.
 */
const orderIdOf = (receivableId: unknown) => String(receivableId).slice(1)

/**
 * Goes through find, so the amounts are current and an unknown id is refused.
 */
const dueOf = (orderId: string) => {
  const { actualAmount: total, payedAmount: paid, orderDate: createTime } = find(orderId)
  return { id: orderId, total, paid, createTime }
}

function collect(orderId: string, payment: Payment) {
  const order = orderRecords.find(orderId)
  const bill = customerBills.find(orderId)
  // The old payedAmount is read before note runs, and the sum that note returns is added to it.
  // Anything note itself wrote to this field would be lost.
  if (order) order.payedAmount += note(dueOf(orderId), payment)
  else if (bill) payBill(bill, payment)
  else payReturn(orderId, payment)
}

/**
 * The tradeTime is missing until the money is collected and so doubles as the mark that it has
 * been.
 */
interface Trade {
  orderId: string
  payment: Payment
  queries: number
  tradeTime?: string
}
/**
 * Entries are never removed, which the numbering relies on: the next id is the count plus one, so
 * a deletion could hand out an id twice.
 */
const trades: Record<string, Trade> = {}

const api = '/api/store-saas-order/finance'

/** What customers owe, and how they pay it. */
export const receivables: Handlers = {
  // Refunds and obsolete orders are left out, and supplier returns are reached through the detail
  // request alone. The search must be a text; an empty one matches every row.
  [`POST ${api}/mini/receiving/new/list`]: (call) => {
    const { search, businessCategory, receiveStatus } = call.body
    const found = [
      ...customerBills.all.filter(({ isRefund }) => !isRefund).map(ofCustomer),
      ...orderRecords.all.filter(({ status }) => status !== 'OBSOLETE').map(ofOrder),
    ].filter(
      (row) =>
        `${row.orderNo} ${row.payerName ?? ''}`.includes(search) &&
        (!businessCategory || row.businessCategoryCode === businessCategory) &&
        (!receiveStatus || row.paymentStatus === receiveStatus),
    )
    return pageOf(found, call)
  },
  [`POST ${api}/mini/receiving/new/detail`]: ({ body }) => find(body.orderId),
  [`POST ${api}/mini/receiving/new/receive`]: ({ body }) => collect(orderIdOf(body.id), body),
  [`GET ${api}/mini/receiving/new/getStatus`]: ({ query }) =>
    find(orderIdOf(query['id'])).paymentStatus,

  [`POST ${api}/trade/order/scanCollection`]: ({ body }) => {
    const id = `TR${Object.keys(trades).length + 1}`
    const orderId = orderIdOf(body.id)
    // Checks the amount against what is due at this moment. Nothing is booked yet: the payment is
    // only kept for the polling below.
    insistOnDue(dueOf(orderId), body.amount)
    trades[id] = { orderId, payment: body, queries: 0 }
    return { id, cashierUrl: `https://cashier.example/scan?trade=${id}` }
  },
  /** The customer takes a moment to pay. */
  [`GET ${api}/trade/order/getTradeOrderState`]: ({ query: { id = '' } }) => {
    const trade = trades[id]!
    // The first query answers 0, and the second one completes the trade.
    if (++trade.queries < 2) return { id, status: 0 }
    // Keeps further queries from collecting the same payment again.
    if (!trade.tradeTime) {
      trade.tradeTime = timeAgo()
      collect(trade.orderId, trade.payment)
    }
    return { id, status: 1 }
  },
  [`GET ${api}/trade/order/getTradeOrderResult`]: ({ query: { id = '' } }) => {
    const { orderId, payment, tradeTime } = trades[id]!
    // Read afresh, so payedAmount includes this trade once it is collected. If 40 of 100 has been
    // paid, isContinuePay is true.
    const { actualAmount, businessCategoryCode, orderNo, payedAmount } = find(orderId)
    return {
      amount: payment.amount,
      orderNo,
      finReceivingCode: `DS${orderId}`,
      tradeTime,
      paymentType: modeName(payment.paymentModeCode),
      cashierName: payment.cashierName,
      isContinuePay: payedAmount < actualAmount,
      businessCategoryCode,
      orderId,
    }
  },
}
