import type { Figure } from '@saas/components/blocks/figure'
import { type Fen, formatPrice } from '@saas/frame/utils/money'

/** A payment made on a bill, as somebody recorded it. */
export interface PaymentJournalEntry {
  paymentDate?: string
  /** It was cancelled. */
  delete?: boolean
  invoiceNo?: string
  totalAmount?: Fen
  /** Before this payment. */
  payedAmount?: Fen
  amount?: Fen
  /** After it. */
  unpaid?: Fen
  paymentModeName?: string
  /** Who collected it. */
  cashierName?: string
  /** Who paid it, where the shop owes the money. */
  traderName?: string
}

/** What a receivable and a payable have in common. */
export interface Bill {
  actualAmount?: Fen
  /** The newest first. */
  paymentJournalListRespList?: PaymentJournalEntry[] | null
}

/** What is still due: the newest payment that wasn't cancelled tells. */
export const dueNow = ({ actualAmount, paymentJournalListRespList }: Bill): Fen =>
  paymentJournalListRespList?.find((payment) => !payment.delete)?.unpaid ?? actualAmount ?? 0

export const amount = (label: string, fen?: Fen): Figure => ({ label, value: formatPrice(fen) })
export const deduction = (label: string, fen?: Fen): Figure => ({
  label,
  value: `-${formatPrice(fen)}`,
})
