import { confirmed } from '@shared/confirmed'
import { sumOf } from '@shared/sumOf'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import { parseTime2Str } from '@saas/frame/utils/timeUtils'
import { type OrderSettlementRequest, settlementForServiceOrder } from '@saas/orders/settlement/api'
import { type ReceivingDetail, receive } from '../receivables/api'

/** An order whose money is being collected. */
export interface CollectedOrder {
  orderId: Id
  bill: ReceivingDetail
  collector: { cashierId?: Id; cashierName?: string; invoiceNo?: string }
  payer: { traderId?: Id; traderName?: string }
}

interface Payments {
  /** Amounts by their modes of payment. Without any the order is settled, and nothing more. */
  paid?: Record<string, Fen>
  /** What the customer pays online after this. */
  toScan?: Fen
}

/** What the customer's stored value pays of the sum that is due, and what is left to collect. */
export function splitDue(
  { actualAmount = 0, payedAmount = 0, valueCardAmout = 0 }: Partial<ReceivingDetail>,
  usesValueCard: boolean,
) {
  const due = Math.max(0, actualAmount - payedAmount)
  const fromCard = usesValueCard ? Math.min(due, valueCardAmout) : 0
  return { due, fromCard, left: due - fromCard }
}

export function settlementOf(
  { orderId: id, collector: { invoiceNo, ...cashier }, payer }: CollectedOrder,
  { paid = {}, toScan }: Payments = {},
): OrderSettlementRequest {
  const receiveVoList = Object.entries(paid)
    .filter(([, amount]) => amount)
    .map(([paymentModeCode, amount]) => ({
      paymentModeCode,
      amount,
      ...cashier,
      invoice: !!invoiceNo,
      invoiceNo,
    }))
  const lines = receiveVoList.length ? { onlySettle: false, receiveVoList } : { onlySettle: true }
  if (toScan === undefined) return { id, ...lines, ...(!lines.onlySettle && payer) }
  return { id, ...lines, amount: toScan + sumOf(receiveVoList, ({ amount }) => amount) }
}

export const isCardSale = ({ businessCategoryCode }: ReceivingDetail) =>
  businessCategoryCode === 'CARD_ORDER'

export const isSettled = ({ serviceOrderStatus }: ReceivingDetail) =>
  serviceOrderStatus === 'RECEIPT'

/** A settled order can't be changed any more: whoever settles it is asked. */
const maySettle = async (bill: ReceivingDetail, ask = confirmed) =>
  isSettled(bill) || ask({ title: '此操作不可撤销,是否结算收款？' })

/** Gives false when the user would rather not. After a load, `ask` is what `useConfirmed` gives. */
export async function settleOrder(order: CollectedOrder, payments?: Payments, ask = confirmed) {
  if (!(await maySettle(order.bill, ask))) return false
  await settlementForServiceOrder(settlementOf(order, payments))
  return true
}

/** Keeps the record of a payment taken outside the app. Gives false as `settleOrder` does. */
export async function recordPayment(
  order: CollectedOrder,
  paymentModeCode: string,
  amount: Fen,
  fromCard: Fen,
) {
  if (!isCardSale(order.bill)) {
    return settleOrder(order, { paid: { [paymentModeCode]: amount, VALUE_CARD: fromCard } })
  }
  if (!(await maySettle(order.bill))) return false
  const { id, orderNo, businessCategoryCode } = order.bill
  const { cashierId, cashierName } = order.collector
  await receive({
    id,
    orderNo,
    businessCategoryCode,
    paymentModeCode,
    amount,
    cashierId,
    cashierName,
    otherPreferentialAmount: 0,
    paymentDate: parseTime2Str(),
  })
  return true
}
