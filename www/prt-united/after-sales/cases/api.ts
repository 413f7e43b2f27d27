import { makeWhole } from '@shared/makeWhole'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import type { CaseType } from '../kinds'

/** A step that the case has taken. */
export interface CaseNode {
  nodeStatus: string
  nodeStatusDesc?: string
  nodeTime?: string
}

export interface CaseGoods {
  productName?: string
  num?: number
}

/** An after-sales case: something that the shop wants of an order's merchant. */
export interface AfterSalesCase {
  afterSalesNo: string
  orderNo: string
  type: CaseType
  typeDesc?: string
  /** "WaitAudit", "WaitDelivery" (the shop sends the goods back), "Refunding" and others. */
  afterSalesStatus: string
  afterSalesStatusDesc?: string
  /** "WaitDelivery" while the merchant waits for the goods. */
  receiveStatus?: string
  /** "Refused", for the reason in `auditRemark`. */
  auditStatus?: string
  auditRemark?: string
  /** How long the merchant may still take, in ms. */
  auditDueTime?: number
  process: CaseNode[]
  cancelReason?: string
  /** In yuan. */
  totalPrice?: number | string
  applyTime?: string
  traderName?: string
  remark?: string
  firApplyReason?: string
  secApplyReason?: string
  items: CaseGoods[]
  /** Pictures. */
  imgs: string[]
  exchangeRemark?: string
  logistics?: {
    /** The merchant has the goods fetched. */
    cquote?: boolean
    /** Where the goods go, and with what they have been sent. */
    afterSalesAddress?: {
      deliveryCode?: string
      deliveryCompany?: string
      remark?: string
      name?: string
      tel?: string
      address?: string
    } | null
  } | null
  extendJson?: {
    /** The shop chooses between a courier and a shipment of its own. */
    selfAndPurchase?: boolean
    /** The order that brings the goods anew. */
    exchangeOrderNo?: string | null
    reissueOrderNo?: string | null
  } | null
}

/** `type` tells for what page it is, where that isn't the case's own. */
export async function getCase(afterSalesNo: string, type?: 'aftersales') {
  const found = await http.ask<AfterSalesCase | null>(
    apis.dravikGetAfterSalesInfo,
    { afterSalesNo, type },
    silent,
  )
  return found && (makeWhole(found, { process: [], items: [], imgs: [] }) as AfterSalesCase)
}

/** The numbers of all cases of this one's order. */
export async function getCaseNumbers(afterSalesNo: string) {
  const cases = await http.ask<Pick<AfterSalesCase, 'afterSalesNo'>[] | null>(
    apis.getOrderAfterSalesList,
    { afterSalesNo },
    silent,
  )
  return (cases ?? []).map((one) => one.afterSalesNo)
}

export const cancelCase = (afterSalesNo: string) =>
  http.askFully(apis.cancelAfterSales, { afterSalesNo })

/** A case as lists show it. */
export interface CaseSummary {
  afterSalesNo: string
  orderNo: string
  /** In words. */
  afterSalesType?: string
  applyTime?: string
  applyName?: string
  itemList?: CaseGoods[] | null
  afterSalesStatusDesc?: string
  nodeStatusDesc?: string
}

/** What else a list of cases may ask for. Times are in UTC, amounts in yuan. */
export interface CaseFilter {
  afterSalesTypeName: string[]
  /** The same, in one text. */
  afterSalesType: string | null
  applyTime: string | null
  applyTimeBegin: string | null
  applyTimeEnd: string | null
  completedTime: string | null
  completedTimeBegin: string | null
  completedTimeEnd: string | null
  totalPriceBegin: number | null
  totalPriceEnd: number | null
}

export interface CaseQuery extends Partial<CaseFilter> {
  afterSalesDraVikListStatus: string | null
  /** The number of an order or a case. */
  searchInfo: string | null
  userId?: string | null
}

export async function getCases(query: CaseQuery & { pageNum: number; pageSize: number }) {
  const page = await http.ask<{ results?: CaseSummary[] | null } | null>(
    apis.getAfterSalesListForDraVik,
    query,
    silent,
  )
  return page?.results ?? []
}

export interface CaseTypeOption {
  directoryId: string
  directoryName: string
}

export const getCaseTypes = async () =>
  (await http.ask<CaseTypeOption[] | null>(
    apis.queryAfterSalesType,
    { directoryType: 'afterSalesTypeDraVik' },
    silent,
  )) ?? []
