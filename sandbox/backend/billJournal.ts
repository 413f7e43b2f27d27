import { user } from '../hosts/shop'
import { timeAgo } from './orders/order'

interface Entry {
  paymentDate: string
  delete: boolean
  invoiceNo?: string
  totalAmount: number
  payedAmount: number
  amount: number
  unpaid: number
  paymentModeName: string
  cashierName: string
  traderName: string
}

const modes: Record<string, string> = {
  WECHAT: '微信',
  ALIPAY: '支付宝',
  CASH: '现金',
  UNIONPAY: '银联',
  CREDIT_CARD: '信用卡',
  TRANSFER: '转账',
}
export const modeName = (code: string) => modes[code] ?? '储值余额'

export interface Payment {
  amount: number
  paymentModeCode: string
  paymentDate?: string
  cashierName?: string
  invoiceNo?: string
}

/** The payments made on each order's bill, the newest first. */
const journals: Record<string, Entry[]> = {}

const paidBy = (entries: Entry[]) =>
  entries.filter((entry) => !entry.delete).reduce((sum, entry) => sum + entry.amount, 0)

export function note(orderId: string, totalAmount: number, payment: Payment) {
  const journal = (journals[orderId] ??= [])
  const payedAmount = paidBy(journal)
  const amount = Number(payment.amount)
  const name = payment.cashierName ?? user.name
  journal.unshift({
    ...{ paymentDate: payment.paymentDate ?? timeAgo(), delete: false, totalAmount, payedAmount },
    ...{ amount, unpaid: totalAmount - payedAmount - amount, invoiceNo: payment.invoiceNo },
    ...{ paymentModeName: modeName(payment.paymentModeCode), cashierName: name, traderName: name },
  })
}

/** Other features book payments too: what they have booked is noted when somebody looks. */
export function journalOf(orderId: string, total: number, paid: number, paymentDate?: string) {
  const amount = paid - paidBy(journals[orderId] ?? [])
  if (amount > 0) note(orderId, total, { amount, paymentModeCode: 'CASH', paymentDate })
  return journals[orderId] ?? []
}
