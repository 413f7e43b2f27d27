import { apis } from '../../../frame/apis'
import { http, silent } from '../../../frame/http'
import type { ComplaintTarget } from '../api'

/** What the shop gets for a justified complaint. Amounts are in yuan. */
export interface CompensationPlan {
  /** "2": nothing goes to a bank account. */
  claimType?: string | number
  totalPrice?: number
  couponPrice?: number
  claimPrice?: number
  claimItemDtoList?: { productName?: string }[] | null
  faultPhenomenon?: string
  orderNo?: string
  orderCreateTime?: string
  complainDate?: string
  claimRemark?: string
  bankName?: string
  bankBranchName?: string
  bankAccount?: string
  bankAccountName?: string
  /** 1: the shop has to confirm it, 2: it has. */
  pushShopConfirm?: number | string
}

/** The plan is missing when it holds no more. */
export async function getPlan(claimNo: string): Promise<{ plan?: CompensationPlan }> {
  const plan = await http.ask<CompensationPlan | null>(
    apis.queryClaimantInfoByClaimNoForDraVik,
    { claimNo },
    silent,
  )
  return plan && Object.keys(plan).length ? { plan } : {}
}

/** A complaint that was lodged by mistake. */
export interface WrongComplaint extends ComplaintTarget {
  complainNo: string
  complainId: number
}

/** They have to be cancelled before the plan of this complaint can be confirmed. */
export const getWrongComplaints = async (complainNo: string) =>
  (await http.ask<WrongComplaint[] | null>(apis.getRelationErrorComplainList, { complainNo })) ?? []

/** The backend cancels the wrong complaints along with it. */
export const confirmPlan = (confirmation: {
  claimNo: string
  operatorId?: string
  operatorName?: string
}) => http.ask(apis.shopConfirmClaimFinish, confirmation)
