import type { Payment } from '@saas/components/money-form/payment'
import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import type { Bill } from '../bills/bill'

interface Receivable {
  /** The receivable's own; the order's is `orderId`. */
  id: Id
  orderNo: string
  orderDate?: string
  /** A code of `typeColumns`. */
  businessCategoryCode: string
  businessCategoryName?: string
  payerName?: string
  /** A code of `statusColumns`. */
  paymentStatus?: string
  paymentStatusName?: string
  amount?: Fen
  discountAmount?: Fen
  /** By count cards. */
  cardDeductedAmount?: Fen
  otherPreferentialAmount?: Fen
  actualAmount?: Fen
  payedAmount?: Fen
}

export interface ReceivableRow extends Receivable {
  orderId: Id
}

export interface ReceivingDetail extends Receivable, Bill {
  /** The customer, or the supplier who takes something back. */
  payerId?: Id
  /** Only with 0 the shop collects it here; with 1 the payer has no page. */
  type?: number
  /** "RECEIPT": the order is settled. */
  serviceOrderStatus?: string
  /** What the payer's stored value holds. */
  valueCardAmout?: Fen
  /** Who collects, unless somebody else is chosen. */
  cashierId?: Id
  cashierName?: string
  /** Of a flash sale: the cards that were sold. */
  cardOrderIds?: Id[] | null
}

/** An order's receivable is found by the two; the category may be missing. */
export interface ReceivableKey {
  orderId: Id
  businessCategoryCode?: string
}

export type ReceivableListQuery = PageQuery & {
  /** In the order's number and the party's name. */
  search: string
  businessCategory: string
  receiveStatus: string
  vip: false
}

/** A payment that was taken outside the app. */
export interface ReceiveRequest extends Partial<Payment> {
  id: Id
  orderNo: string
  businessCategoryCode: string
  amount: Fen
  otherPreferentialAmount?: 0
}

const RECEIVING = `${BIZ.STORE_ORDER}/finance/mini/receiving/new`

export const getList = (data: ReceivableListQuery) =>
  post<{ list: ReceivableRow[]; total: number }>(`${RECEIVING}/list`, data)

export const detail = (data: ReceivableKey) =>
  post<ReceivingDetail | null>(`${RECEIVING}/detail`, data, {
    codes: { type: Number, valueCardAmout: Number },
  })

export const receive = (data: ReceiveRequest) => post(`${RECEIVING}/receive`, data)

/** A code of `statusColumns`. */
export const getStatus = (id: Id) => request<string>(`${RECEIVING}/getStatus`, { params: { id } })
