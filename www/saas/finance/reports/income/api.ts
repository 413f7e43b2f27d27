import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Yuan } from '@saas/frame/utils/money'
import type { ReportQuery } from '../period'

/** Who settles the orders: the shop itself, or the platform that sent them. */
export type Settlement = 'store' | 'zelvo'

export interface IncomeTotal {
  orderCount?: number
  amount?: Yuan
}

/** A day's income, or a month's. */
export type IncomePoint = { date: string; amount: Yuan }

export interface IncomeRow {
  orderCode: string
  /** Of the shop's orders. */
  orderType?: string
  /** Of the platform's. */
  businessType?: string
  amount: Yuan
}

const servers = { store: 'Saas', zelvo: 'Zelvo' }

const ask = <Answer>(by: Settlement, what: 'Total' | 'Trend' | 'List', data: ReportQuery) =>
  post<Answer | null>(`${BIZ.STORE_REPORT}/report/revenue/getRevenue${servers[by]}${what}`, data)

export const getTotal = async (by: Settlement, query: ReportQuery) =>
  (await ask<IncomeTotal>(by, 'Total', query)) ?? {}

/** Nothing when the backend has no trend for that time. */
export const getTrend = async (by: Settlement, query: ReportQuery) =>
  (await ask<{ amountProcess?: IncomePoint[] | null }>(by, 'Trend', query))?.amountProcess

export const getList = (by: Settlement, query: ReportQuery & PageQuery) =>
  ask<PageData<IncomeRow>>(by, 'List', query)
