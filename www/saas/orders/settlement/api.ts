import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'

/** A payment that settles an order, or a part of it. */
export interface ReceiveVo {
  /** A code of `PAY_TYPES`, or "VALUE_CARD" for the customer's stored value. */
  paymentModeCode: string
  amount: Fen
  cashierId?: Id
  cashierName?: string
  invoice?: boolean
  invoiceNo?: string
}

export interface OrderSettlementRequest {
  /** The order's. */
  id: Id
  /** Settles the order without a payment; else they stand in `receiveVoList`. */
  onlySettle: boolean
  /** What the settlement covers, when a collection online follows it. */
  amount?: Fen
  /** The payer. */
  traderId?: Id
  traderName?: string
  receiveVoList?: ReceiveVo[]
}

/** What is to be collected for an order, and has been so far. */
export interface OrderReceivable {
  actualAmount?: Fen
  payedAmount?: Fen
  payerName?: string
  licensePlateNum?: string
}

/** A payment recorded by hand; it is sent with all that the receivable tells. */
export interface OrderCollection extends OrderReceivable {
  amount: Fen
  /** The same. */
  lastAmount: Fen
  otherPreferentialAmount: 0
  paymentModeCode: string
  paymentDate: string
  cashierId?: Id
  cashierName?: string
  invoice?: boolean
  invoiceNo?: string
}

const WORK_ORDER = `${BIZ.STORE_ORDER}/order/mini/workOrder`

/** Orders here are settled without a coupon. */
const noCoupon = { couponId: 0, couponReduceAmount: 0, couponUseType: 1 }

/** Settles an order of any kind. */
export const settlementForServiceOrder = (data: OrderSettlementRequest) =>
  post(`${WORK_ORDER}/settlementForServiceOrder`, { ...noCoupon, ...data })

export const collectDetail = (orderId: Id) =>
  post<OrderReceivable | null>(`${BIZ.STORE_ORDER}/finance/mini/receiving/detail`, { orderId })

export const collect = (data: OrderCollection) => post(`${WORK_ORDER}/receive`, data)
