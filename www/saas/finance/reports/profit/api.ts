/*
 * Asks for the gross margin of a period in three ways: as totals, as a trend and by kind of
 * business. All three take the same `ReportQuery` and replace a missing answer by an empty object
 * or list, so callers need no check for null.
 */
import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Yuan } from '@saas/frame/utils/money'
import type { ReportQuery } from '../period'

/** Income and expense of a period. */
export interface GrossMarginTotal {
  salesAmount?: Yuan
  salesCostAmount?: Yuan
  grossMargin?: Yuan
  /** Ready to be read. */
  grossMarginRate?: string
  otherBizIncome?: Yuan
  otherIncome?: Yuan
  otherBizExpense?: Yuan
  otherCost?: Yuan
}

export type GrossMarginPoint = {
  /** A day, or a month. */
  date: string
  salesAmount: Yuan
  expense: Yuan
  grossMargin: Yuan
}

/** What a kind of business has brought in. */
export interface GrossMarginItem {
  serverOrderCode: string
  serverOrderName?: string
  salesAmount?: Yuan
  expense?: Yuan
  grossMargin?: Yuan
  grossMarginRate?: string
}

const REVENUE = `${BIZ.STORE_REPORT}/report/revenue`

export const getRevenueSaasGrossMarginTotal = async (query: ReportQuery) =>
  (await post<GrossMarginTotal | null>(`${REVENUE}/getRevenueSaasGrossMarginTotal`, query)) ?? {}

/**
 * The points come wrapped in `amountProcess`; a missing answer and a missing list both give an
 * empty array, where the trend of income hands on the missing value.
 */
export const getSaasGrossMarginTrend = async (query: ReportQuery) =>
  (
    await post<{ amountProcess?: GrossMarginPoint[] | null } | null>(
      `${REVENUE}/getSaasGrossMarginTrend`,
      query,
    )
  )?.amountProcess ?? []

export const getSaasGrossMarginItem = async (query: ReportQuery) =>
  (await post<GrossMarginItem[] | null>(`${REVENUE}/getSaasGrossMarginItem`, query)) ?? []
