import { apis } from '../frame/apis'
import { http, silent } from '../frame/http'

export interface ComplaintStep {
  /** Such as "ComplainCreate", "pushWaitShopConfirm" and "Completed". */
  operationType: string
  operationTypeDesc?: string
  operationTime?: string
  noticeMsg?: string
}

/** What is complained about: an order, or a purchase demand. */
export interface ComplaintTarget {
  targetBillType: 'order' | 'inquiry'
  complainTargetNo: string
}

export interface Complaint extends ComplaintTarget {
  id: number
  complainNo: string
  /** Where the reasons for it are listed. */
  orderNo?: string
  complainTypeDesc?: string
  /** Makes the type more exact. */
  complainTwoTypeDesc?: string
  complainSourceDesc?: string
  complainContent?: string
  complainImageList: string[]
  complainProductItemInfoList: { productName?: string; complainNum?: number }[]
  processStatus: string
  /** The newest step first. */
  processList: ComplaintStep[]
  /** The shop has said whether it is content. */
  isEvaluate?: boolean
  createdTime?: string
  complainTraderShopName?: string
  /** The number of the compensation plan. */
  claimantNo?: string
  /** The newest step, as lists show it. */
  operationTypeDesc?: string
  noticeMsg?: string
}

type Lists = 'complainImageList' | 'complainProductItemInfoList' | 'processList'
type ComplaintAnswer = Omit<Complaint, Lists> & { [List in Lists]?: Complaint[List] | null }

const complaintOf = (answer: ComplaintAnswer): Complaint => ({
  ...answer,
  complainImageList: answer.complainImageList ?? [],
  complainProductItemInfoList: answer.complainProductItemInfoList ?? [],
  processList: answer.processList ?? [],
})

export async function getComplaintsOn({ targetBillType, complainTargetNo }: ComplaintTarget) {
  const answer = await http.ask<{
    orderComplainList?: ComplaintAnswer[] | null
    isFinished?: boolean
  } | null>(apis.getComplainInfo4ShopH5, { targetBillType, complainTargetNo }, silent)
  return {
    complaints: (answer?.orderComplainList ?? []).map(complaintOf),
    /** Another one may be lodged. */
    isFinished: answer?.isFinished === true,
  }
}

export interface ComplaintQuery {
  keyWords: string
  /** "" is the list as it opens, null the tab of all. */
  draVikStatus: string | null
}

export const getComplaints = async (
  query: ComplaintQuery & { pageNum: number; pageSize: number },
) =>
  (
    (await http.ask<ComplaintAnswer[] | null>(apis.getComplainList4ShopH5, query, silent)) ?? []
  ).map(complaintOf)

export const cancelComplaint = (cancellation: {
  complainId: number
  complainNo: string
  operatorId?: string
  operatorName?: string
}) => http.ask(apis.cancelComplain, cancellation)

/** 3: content, 1: not content. */
export type Grade = 3 | 1

export const rateComplaint = (rating: { complainId: number; feedbackGrade: Grade }) =>
  http.ask(apis.submitSatisfactionForShop, rating)
