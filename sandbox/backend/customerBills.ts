import { note, type Payment } from './billJournal'
import { customerRecords } from './customers'
import { newId, timeAgo } from './orders/order'
import { records } from './records'

const kinds = {
  CARD_ORDER: { name: '卡销售', prefix: 'KX' },
  VALUE_CARD_CHANGE: { name: '储值变更', prefix: 'CZ' },
}

export interface CustomerBill {
  /** The order's that it bills. */
  id: string
  orderNo: string
  businessCategoryCode: keyof typeof kinds
  customerId: string
  /** In fen, as all of bills. */
  amount: number
  payedAmount: number
  /** The customer gets it back. */
  isRefund: boolean
  createTime: string
  /** What the bill is for happens once it is paid. */
  whenPaid?: () => void
}

/** Bills of sold cards, recharges and refunds. All others follow from their orders. */
export const customerBills = records<CustomerBill>([])

/** Bills so many yuan; a negative amount is a refund. */
export function billCustomer(
  businessCategoryCode: CustomerBill['businessCategoryCode'],
  customerId: string,
  yuan: number,
  more: Partial<CustomerBill> = {},
) {
  const { id = newId() } = more
  const bill: CustomerBill = {
    id,
    orderNo: `${kinds[businessCategoryCode].prefix}20270101${id}`,
    businessCategoryCode,
    customerId,
    amount: Math.round(Math.abs(yuan) * 100),
    payedAmount: 0,
    isRefund: yuan < 0,
    createTime: timeAgo(),
    ...more,
  }
  customerBills.all.unshift(bill)
  return bill
}

export const isPaid = ({ amount, payedAmount }: CustomerBill) => payedAmount >= amount

export function payBill(bill: CustomerBill, payment: Payment) {
  const { id, amount: total, payedAmount: paid, createTime } = bill
  bill.payedAmount += note({ id, total, paid, createTime }, payment)
  if (isPaid(bill)) bill.whenPaid?.()
}

/** What receivables and payables tell of such a bill alike. */
export const headOf = ({ id, orderNo, businessCategoryCode, customerId }: CustomerBill) => ({
  orderId: id,
  orderNo,
  businessCategoryCode,
  type: 0,
  businessCategoryName: kinds[businessCategoryCode].name,
  customerName: customerRecords.find(customerId)?.name,
})
