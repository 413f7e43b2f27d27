import { user } from '../hosts/shop'
import { insist } from './http'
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

/** An order's bill, as far as its payments go. */
interface Bill {
  id: string
  total: number
  paid: number
  createTime?: string
  /** How what had been paid before the sandbox's day began was paid. */
  paidBy?: string
}

/** The payments made on each order's bill, the newest first. */
const journals: Record<string, Entry[]> = {}

const sumOf = (entries: Entry[]) =>
  entries.filter((entry) => !entry.delete).reduce((sum, entry) => sum + entry.amount, 0)

function add({ id, total: totalAmount }: Bill, payment: Payment) {
  const journal = (journals[id] ??= [])
  const payedAmount = sumOf(journal)
  const amount = Number(payment.amount)
  const name = payment.cashierName ?? user.name
  journal.unshift({
    paymentDate: payment.paymentDate ?? timeAgo(),
    delete: false,
    totalAmount,
    payedAmount,
    amount,
    unpaid: totalAmount - payedAmount - amount,
    invoiceNo: payment.invoiceNo,
    paymentModeName: modeName(payment.paymentModeCode),
    cashierName: name,
    traderName: name,
  })
}

export function journalOf(bill: Bill) {
  const { paidBy: paymentModeCode = 'CASH', createTime: paymentDate } = bill
  const amount = bill.paid - sumOf(journals[bill.id] ?? [])
  if (amount > 0) add(bill, { amount, paymentModeCode, paymentDate })
  return journals[bill.id] ?? []
}

/** Nobody takes more than is due. */
export const insistOnDue = ({ total, paid }: Bill, amount: number) =>
  insist(amount > 0 && amount <= total - paid, '金额有误，请核对未结清金额')

/** Notes a payment and gives its amount; the bill still tells what was paid before it. */
export function note(bill: Bill, payment: Payment) {
  const amount = Number(payment.amount)
  insistOnDue(bill, amount)
  journalOf(bill)
  add(bill, payment)
  return amount
}
