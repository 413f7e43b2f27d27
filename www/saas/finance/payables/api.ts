import type { Payment } from '@saas/components/money-form/payment'
import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import type { Bill } from '../bills/bill'

interface Payable {
  orderNo: string
  /** "PURCHASE_ORDER", "CARD_ORDER", "VALUE_CARD_CHANGE" and others. */
  businessCategoryCode: string
  /** A supplier, or a customer who gets money back. */
  sellerName?: string
  /** A code of `paymentsStatusColumns`. */
  settlementStatus: string
  settlementStatusName?: string
  createTime?: string
  actualAmount?: Fen
  payedAmount?: Fen
}

export interface PayableListItem extends Payable {
  id: Id
  orderId: Id
  businessCategoryName?: string
  unpaidAmount?: Fen
}

export interface PayableDetail extends Payable, Bill {
  sellerId?: Id
  /** Only with 0 the shop pays it here; with 1 the party has no page. */
  type?: number
  /** Who pays, unless somebody else is chosen. */
  payUserId?: Id
  payUserName?: string
}

export type PayableListQuery = PageQuery & {
  /** In the party's name too. */
  orderNo: string
  settlementStatus: string
}

const NONPAYMENT = `${BIZ.STORE_ORDER}/finance/mini/nonpayment`

export const getList = (data: PayableListQuery) =>
  post<{ list: PayableListItem[]; total: number }>(`${NONPAYMENT}/list`, data)

/** An order's payable; the category may be missing. */
export const detail = (data: { orderId: Id; businessCategoryCode?: string }) =>
  post<PayableDetail | null>(`${NONPAYMENT}/detail`, data, { codes: { type: Number } })

export const pay = (orderNo: string, payment: Payment) => {
  const { amount: payAmount, paymentModeCode, cashierName, cashierId, paymentDate } = payment
  const data = {
    orderNo,
    paymentModeCode,
    payAmount,
    otherPreferentialAmount: 0,
    cashierName,
    cashierId,
    paymentDate,
  }
  return post(`${NONPAYMENT}/pay`, data)
}

export const cancelPayment = (orderNo: string) => post(`${NONPAYMENT}/cancel/payment`, { orderNo })
