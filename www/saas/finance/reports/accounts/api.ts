/*
 * Asks for a shop's open receivables and payables: a summary of the week for each, and a paged
 * list that can be sorted and searched. A missing summary becomes an empty object, while a missing
 * list stays null for the caller to handle. Amounts are in yuan, except in the rows of
 * receivables, which carry fen.
 */
import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Fen, Yuan } from '@saas/frame/utils/money'
import type { Time } from '@saas/frame/utils/timeUtils'

/** What was open on one day. */
export interface OpenAmount {
  summaryDay: Time
  /** Since before that day. */
  hisUnpayedAmount?: Yuan
  /** Since that day. */
  unpayedAmount?: Yuan
}

export interface ReceivablesWeek {
  summaryFinReceivingDailyRespList?: OpenAmount[] | null
  allUnpayedAmount?: Yuan
  badDebtAmount?: Yuan
  /** Ready to be read. */
  badDebtRate?: string
}

export interface PayablesWeek {
  summaryFinNonPayDailyRespList?: OpenAmount[] | null
  allUnpayedAmount?: Yuan
  allPayedAmount?: Yuan
}

export interface ReceivableRow {
  id: Id
  rank: number
  code: string
  payerName?: string
  /**
   * Fen, unlike the payables' rows: shown as yuan without conversion it would be a hundred times
   * too much.
   */
  actualAmount?: Fen
  unpaidAmount?: Fen
}

export interface PayableRow {
  id: Id
  orderNo: string
  sellerName?: string
  actualAmountDecimal?: Yuan
  unPayedAmountDecimal?: Yuan
}

export type ReceivablesQuery = { orderByCode: number; orderNo: string }
/**
 * The search term is called `wholeOrderNo` here but `orderNo` for receivables, so the two queries
 * can't be swapped.
 */
export type PayablesQuery = { orderByCode: number; wholeOrderNo: string }

export const weekFinReceivingReport = async () =>
  (await post<ReceivablesWeek | null>(
    `${BIZ.STORE_REPORT}/report/finReceiving/weekFinReceivingReport`,
  )) ?? {}

export const getWeekNonpayReport = async () =>
  (await post<PayablesWeek | null>(`${BIZ.STORE_REPORT}/report/finNonpay/weekNonpayReport`)) ?? {}

export const getFinReceivingList = (data: ReceivablesQuery & PageQuery) =>
  post<PageData<ReceivableRow> | null>(
    `${BIZ.STORE_REPORT}/report/finReceiving/getFinReceivingList`,
    data,
  )

/**
 * Goes to `BIZ.STORE_ORDER`, like the payables' own list, while the other three requests go to
 * `BIZ.STORE_REPORT`.
 */
export const getPayableReportList = (data: PayablesQuery & PageQuery) =>
  post<PageData<PayableRow> | null>(
    `${BIZ.STORE_ORDER}/finance/mini/nonpayment/unpayPageForReport`,
    data,
  )
