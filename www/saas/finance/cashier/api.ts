import { BIZ } from '@saas/frame/apiPrefixes'
import { payMonitorRequest } from '@saas/frame/request/monitoredRequest'
import { post, request } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'

/** A collection online: the customer pays by a code that the shop scans. */
export interface TradeOrder {
  id: Id
  /** The page on which the code is scanned. */
  cashierUrl: string
}

export type ScanMode = 'WECHAT' | 'ALIPAY'

export interface ScanCollectionRequest {
  /** The receivable's. */
  id: Id
  paymentModeCode: ScanMode
  amount: Fen
  businessCategoryCode: string
  terminalType: 'IOS_VIEW' | 'Android_VIEW'
  returnUrl: ''
  cashierName?: string
  cashierId?: Id
  invoice: boolean
  invoiceNo?: string
}

export interface TradeOrderResult {
  amount: Fen
  orderNo: string
  /** The receivable's number. */
  finReceivingCode: string
  tradeTime: string
  paymentType: string
  cashierName?: string
  /** Something is still to be collected. */
  isContinuePay: boolean
  businessCategoryCode: string
  orderId: Id
}

const TRADE = `${BIZ.STORE_ORDER}/finance/trade/order`

export const getCashUrl = (data: ScanCollectionRequest) =>
  post<TradeOrder>(`${TRADE}/scanCollection`, data)

export const getTradeOrderState = (id: Id) =>
  payMonitorRequest<{ status: number }>(`${TRADE}/getTradeOrderState`, {
    params: { id },
    codes: { status: Number },
  })

export const getTradeOrderResult = (id: Id) =>
  request<TradeOrderResult | null>(`${TRADE}/getTradeOrderResult`, { params: { id } })
