import { user } from '../hosts/shop'
import { journalOf, modeName, note, type Payment } from './billJournal'
import { customerRecords } from './customers'
import { type Call, type Handlers, pageOf, refuse } from './http'
import { type Order, timeAgo } from './orders/order'
import { orderRecords } from './orders/records'
import { orderView } from './orders/views'
import { purchaseReturns } from './purchaseReturns'

const categories = {
  GD: ['SERVICE_ORDER', '工单'],
  XMD: ['WASHING_ORDER', '洗车单'],
  XSD: ['SALES_ORDER', '销售单'],
  MID: ['', ''],
} as const

const states = { UNRECEIVABLE: '未收款', PARTRCEIVABLE: '部分收款', ALREADYCLEAR: '已结清' }

/** What a customer has paid from stored value, in fen. */
const spentOf = (customerId: string) =>
  orderRecords.all
    .filter((order) => order.customerId === customerId)
    .reduce((sum, { cardPaymentAmount = 0 }) => sum + cardPaymentAmount * 100, 0)

/** The sample balances know of the sample orders. */
const spentBefore = new Map(customerRecords.all.map(({ id }) => [id, spentOf(id)]))

function balanceOf(customerId = '') {
  const deposit = Number(customerRecords.find(customerId)?.['deposit'] ?? 0) * 100
  return Math.max(0, deposit - spentOf(customerId) + (spentBefore.get(customerId) ?? 0))
}

function receivable(order: Order) {
  const view = orderView(order)
  const { amount, discountAmount, cardDeductedAmount, actualAmount, payedAmount } = view
  const [businessCategoryCode, businessCategoryName] = categories[order.serviceOrderTypeCode]
  const isClear = view.paymentStatus === 'PAYMENT_OK'
  const paymentStatus = isClear ? 'ALREADYCLEAR' : payedAmount ? 'PARTRCEIVABLE' : 'UNRECEIVABLE'
  return {
    ...{ id: `6${order.id}`, orderId: order.id, orderNo: order.serviceOrderNo, type: 0 },
    ...{ orderDate: order.createTime, businessCategoryCode, businessCategoryName },
    ...{ payerId: order.customerId, payerName: order.customerName },
    ...{ paymentStatus, paymentStatusName: states[paymentStatus] },
    ...{ amount, discountAmount, cardDeductedAmount, actualAmount, payedAmount },
    otherPreferentialAmount: order.reduceAmount,
    ...{ serviceOrderStatus: order.status, valueCardAmout: balanceOf(order.customerId) },
    ...{ cashierId: user.techId, cashierName: user.name },
    paymentJournalListRespList: journalOf(order.id, actualAmount, payedAmount, order.createTime),
  }
}

/** What a supplier owes for goods that went back. */
async function refundOf(call: Call) {
  const query = { id: String(call.body.orderId) }
  const getReturn = purchaseReturns['GET /api/store-saas-product/purchase/return/toEdit']!
  const order = (await getReturn({ ...call, query })) as Record<string, string | number> | undefined
  if (!order) return undefined
  const isPaid = order['amountStatus'] === 'REFUND_FINISH'
  const actualAmount = Number(order['amountRelease'])
  return {
    ...{ id: `6${order['id']}`, orderNo: order['orderCode'], orderDate: order['orderDate'] },
    ...{
      businessCategoryCode: 'PURCHASE_RETURN_ORDER',
      businessCategoryName: '采购退货单',
      type: 0,
    },
    ...{ payerId: order['supplierId'], payerName: order['supplierName'] },
    paymentStatusName: isPaid ? '已结清' : '未收款',
    ...{ amount: actualAmount, actualAmount, payedAmount: isPaid ? actualAmount : 0 },
    ...{ cashierId: user.techId, cashierName: user.name },
  }
}

const orderOf = (receivableId: unknown) => orderRecords.find(String(receivableId).slice(1))

function collect(order: Order, payment: Payment) {
  note(order.id, orderView(order).actualAmount, payment)
  order.payedAmount += Number(payment.amount)
}

interface Trade {
  order: Order
  payment: Payment
  queries: number
  tradeTime?: string
}
const trades: Record<string, Trade> = {}

const api = '/api/store-saas-order/finance'

/** What customers owe for the sample orders, and how they pay it. */
export const receivables: Handlers = {
  [`POST ${api}/mini/receiving/new/list`]: (call) => {
    const { search, businessCategory, receiveStatus } = call.body
    const rows = orderRecords.all
      .filter(({ status }) => status !== 'OBSOLETE')
      .map(receivable)
      .filter(
        (row) =>
          `${row.orderNo} ${row.payerName ?? ''}`.includes(search) &&
          (!businessCategory || row.businessCategoryCode === businessCategory) &&
          (!receiveStatus || row.paymentStatus === receiveStatus),
      )
    return pageOf(rows, call)
  },
  [`POST ${api}/mini/receiving/new/detail`]: async (call) => {
    const { orderId, businessCategoryCode } = call.body
    const order = orderRecords.find(orderId)
    const isReturn = businessCategoryCode === 'PURCHASE_RETURN_ORDER' || !order
    return (isReturn ? await refundOf(call) : receivable(order)) ?? refuse(20404, '待收单不存在')
  },
  [`POST ${api}/mini/receiving/new/receive`]: (call) => {
    const order = orderOf(call.body.id)
    return order
      ? collect(order, call.body)
      : purchaseReturns[`POST ${api}/mini/receiving/receive`]!(call)
  },
  [`GET ${api}/mini/receiving/new/getStatus`]: ({ query }) =>
    receivable(orderOf(query['id'])!).paymentStatus,

  [`POST ${api}/trade/order/scanCollection`]: ({ body }) => {
    const id = `TR${Object.keys(trades).length + 1}`
    trades[id] = { order: orderOf(body.id)!, payment: body, queries: 0 }
    return { id, cashierUrl: `https://cashier.example/scan?trade=${id}` }
  },
  /** The customer takes a moment to pay. */
  [`GET ${api}/trade/order/getTradeOrderState`]: ({ query: { id = '' } }) => {
    const trade = trades[id]!
    if (++trade.queries < 2) return { id, status: 0 }
    if (!trade.tradeTime) {
      trade.tradeTime = timeAgo()
      collect(trade.order, trade.payment)
    }
    return { id, status: 1 }
  },
  [`GET ${api}/trade/order/getTradeOrderResult`]: ({ query: { id = '' } }) => {
    const { order, payment, tradeTime } = trades[id]!
    const { actualAmount, businessCategoryCode, orderNo, payedAmount } = receivable(order)
    return {
      ...{ amount: payment.amount, orderNo, finReceivingCode: `DS${order.id}`, tradeTime },
      ...{ paymentType: modeName(payment.paymentModeCode), cashierName: payment.cashierName },
      ...{ isContinuePay: payedAmount < actualAmount, businessCategoryCode, orderId: order.id },
    }
  },
}
