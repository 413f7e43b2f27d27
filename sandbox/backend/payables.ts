import { user } from '../hosts/shop'
import { journalOf } from './billJournal'
import { type CustomerBill, customerBills, headOf, payBill } from './customerBills'
import { type Call, type Handlers, insist, pageOf, refuse } from './http'
import {
  cancelPayments,
  payPurchase,
  type Purchase,
  purchaseRecords,
  purchaseView,
} from './purchases'

const states = { INIT: '未付款', PART_PAID: '部分付款', PAID: '已结清' }

function payable(
  { id, createTime }: { id: string; createTime: string },
  { due, paid }: { due: number; paid: number },
) {
  const settlementStatus = paid >= due ? 'PAID' : paid ? 'PART_PAID' : 'INIT'
  return {
    id: `5${id}`,
    orderId: id,
    createTime,
    amount: due,
    actualAmount: due,
    payedAmount: paid,
    settlementStatus,
    settlementStatusName: states[settlementStatus],
    unpaidAmount: Math.max(0, due - paid),
    payUserId: user.techId,
    payUserName: user.name,
    paymentJournalListRespList: journalOf({ id, total: due, paid, createTime }),
  }
}

function ofPurchase(order: Purchase) {
  const { amountExpect: due, amountRelease: paid } = purchaseView(order)
  return {
    ...payable({ id: order.id, createTime: order.orderDate }, { due, paid }),
    orderNo: order.orderCode,
    sellerId: order.supplierId,
    sellerName: order.supplierName,
    businessCategoryCode: 'PURCHASE_ORDER',
    businessCategoryName: '采购单',
    type: 0,
  }
}

function ofRefund(bill: CustomerBill) {
  const { customerName: sellerName, ...head } = headOf(bill)
  return {
    ...payable(bill, { due: bill.amount, paid: bill.payedAmount }),
    ...head,
    sellerId: bill.customerId,
    sellerName,
  }
}

const refunds = () => customerBills.all.filter(({ isRefund }) => isRefund)

function pay({ body: { payAmount: amount, orderNo, ...payment } }: Call) {
  const { paymentDate, cashierId, paymentModeCode } = payment
  insist(paymentDate && cashierId && paymentModeCode, '请填写付款日期、付款人和支付方式')
  const refund = refunds().find((bill) => bill.orderNo === orderNo)
  return refund
    ? payBill(refund, { ...payment, amount })
    : payPurchase(orderNo, { ...payment, amount })
}

const finance = '/api/store-saas-order/finance'
const api = `${finance}/mini/nonpayment`

/** What the shop owes for its purchases, and to customers who get money back. */
export const payables: Handlers = {
  [`POST ${api}/list`]: (call) => {
    const { orderNo, settlementStatus } = call.body
    const purchases = purchaseRecords.all.filter(({ orderStatus }) => orderStatus !== 'OBSOLETE')
    const found = [...refunds().map(ofRefund), ...purchases.map(ofPurchase)].filter(
      (row) =>
        `${row.orderNo} ${row.sellerName}`.includes(orderNo) &&
        (!settlementStatus || row.settlementStatus === settlementStatus),
    )
    return pageOf(found, call)
  },
  [`POST ${api}/detail`]: ({ body }) => {
    const order = purchaseRecords.find(body.orderId)
    const refund = refunds().find(({ id }) => id === String(body.orderId))
    return order ? ofPurchase(order) : refund ? ofRefund(refund) : refuse(20404, '待付单不存在')
  },
  [`POST ${api}/pay`]: pay,
  [`POST ${finance}/nonpayment/pay`]: pay,
  [`POST ${api}/cancel/payment`]: ({ body }) => cancelPayments(body.orderNo),
}
