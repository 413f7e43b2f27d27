import { makeWhole } from '@shared/makeWhole'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'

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

const lists = { complainImageList: [], complainProductItemInfoList: [], processList: [] }

export async function getComplaintsOn(target: ComplaintTarget) {
  const answer = await http.ask(apis.getComplainInfo4ShopH5, target, silent)
  const { orderComplainList: complaints, isFinished } = makeWhole(answer, {
    orderComplainList: [lists],
  }) as { orderComplainList: Complaint[]; isFinished?: boolean }
  return {
    complaints,
    /** Another one may be lodged. */
    isFinished: isFinished === true,
  }
}

export interface ComplaintQuery {
  keyWords: string
  /** "" is the list as it opens, null the tab of all. */
  draVikStatus: string | null
}

export const getComplaints = async (
  query: ComplaintQuery & { pageNum: number; pageSize: number },
) => makeWhole(await http.ask(apis.getComplainList4ShopH5, query, silent), [lists]) as Complaint[]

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
