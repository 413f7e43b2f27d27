import { user } from '../hosts/shop'
import { journalOf, note } from './billJournal'
import { type Handlers, pageOf, refuse } from './http'
import { purchaseRecords, purchaseView } from './purchases'

const states = { INIT: '未付款', PART_PAID: '部分付款', PAID: '已结清' }

function payable(order: (typeof purchaseRecords.all)[number]) {
  const { amountExpect, amountRelease } = purchaseView(order)
  const isPaid = amountRelease >= amountExpect
  const settlementStatus = isPaid ? 'PAID' : amountRelease ? 'PART_PAID' : 'INIT'
  return {
    ...{ id: `5${order.id}`, orderId: order.id, orderNo: order.orderCode },
    ...{ businessCategoryCode: 'PURCHASE_ORDER', businessCategoryName: '采购单', type: 0 },
    ...{ sellerId: order.supplierId, sellerName: order.supplierName, createTime: order.orderDate },
    ...{ settlementStatus, settlementStatusName: states[settlementStatus] },
    ...{ amount: amountExpect, actualAmount: amountExpect, payedAmount: amountRelease },
    unpaidAmount: Math.max(0, amountExpect - amountRelease),
    ...{ payUserId: user.techId, payUserName: user.name },
    paymentJournalListRespList: journalOf(order.id, amountExpect, amountRelease, order.orderDate),
  }
}

const orderOf = (orderNo: unknown) =>
  purchaseRecords.all.find(({ orderCode }) => orderCode === orderNo)!

const api = '/api/store-saas-order/finance/mini/nonpayment'

/** What the shop owes for its purchases. */
export const payables: Handlers = {
  [`POST ${api}/list`]: (call) => {
    const { orderNo, settlementStatus } = call.body
    const rows = purchaseRecords.all
      .filter(({ orderStatus }) => orderStatus !== 'OBSOLETE')
      .map(payable)
      .filter(
        (row) =>
          `${row.orderNo} ${row.sellerName}`.includes(orderNo) &&
          (!settlementStatus || row.settlementStatus === settlementStatus),
      )
    return pageOf(rows, call)
  },
  [`POST ${api}/detail`]: ({ body }) => {
    const order = purchaseRecords.find(body.orderId)
    return order ? payable(order) : refuse(20404, '待付单不存在')
  },
  [`POST ${api}/pay`]: ({ body: { payAmount: amount, orderNo, ...payment } }) => {
    const order = orderOf(orderNo)
    note(order.id, purchaseView(order).amountExpect, { ...payment, amount })
    order.amountRelease += Number(amount)
  },
  [`POST ${api}/cancel/payment`]: ({ body }) => {
    const order = orderOf(body.orderNo)
    for (const payment of payable(order).paymentJournalListRespList) payment.delete = true
    order.amountRelease = 0
  },
}
