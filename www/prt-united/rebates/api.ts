import type { GoodsPage, GoodsQuery } from '@mall/goods/goods'
import type { FacetRequests } from '@mall/goods/useFacets'
import { useMallStore } from '@mall/store'
import type { DateValue } from '@mall/utils/dates'
import { readCodes } from '@shared/readCodes'
import { apis } from '../frame/apis'
import { http, noLoading, silent } from '../frame/http'
import type { Amount, CountUnit } from './countTexts'

/** What the shop has to buy for a coupon. */
export interface Tier {
  countUnit?: CountUnit
  process?: Amount
  /** The coupon's value, in yuan. */
  award?: Amount
  achieved?: boolean
  /** What is still missing. */
  remain?: Amount
  awardDescription?: string
}

/** How far the shop has come. */
export interface Performance {
  countUnit?: CountUnit
  deedValue?: Amount
  /** The coupon won, in yuan; 0 or empty when there is none. */
  award?: Amount
  /** The coupon that is expected while the rebate is pending. */
  exceptAward?: Amount
}

/** Shops that buy enough of certain goods get a coupon. Lists tell the performance at the top level. */
export interface Activity extends Performance {
  id?: number | string
  activityNo: string
  activityName?: string
  /** A code of `activityStates`; none while the shop may still enrol. */
  actionStatus?: number | null
  /** Before it starts, 1: the shop is enrolled. */
  participatorStatus?: number | null
  applyStartTime?: DateValue
  applyEndTime?: DateValue
  startTime?: DateValue
  endTime?: DateValue
  /** Until it starts. */
  remainingDays?: number
  /** When the rebate is expected. */
  rebateTime?: DateValue
  backgroundImage?: string
  poster?: string
  /** How to enrol, and how it works. */
  applyTypeDesc?: string
  participativeTypeDesc?: string
  activityDescription?: string
  /** Markup. */
  activityRule?: string
  /** The lowest first. */
  activityProcessList?: Tier[] | null
  activityPerformance?: Performance | null
  /** 1: the result comes with an explanation. */
  approvalResults?: number | null
  approvalDescription?: string
}

const codes = {
  actionStatus: Number,
  participatorStatus: Number,
  approvalResults: Number,
  countUnit: Number,
  orderStatus: Number,
  rebateStatus: Number,
}

/** Pages show themselves how their loads go. */
export async function load<Answer>(path: string, body?: object) {
  const answer = await http.ask<Answer | null>(path, body, silent)
  readCodes(answer, codes)
  return answer
}

export const getActivity = (activityNo: string) =>
  load<Activity>(apis.activityDetail, { activityNo })

/** The activities that the shop takes part in, or has taken. */
export const getJoinedActivities = async () =>
  (await load<Activity[]>(apis.getParticipatedActivityList, {
    shopId: useMallStore().userInfo.shopId ?? '',
  })) ?? []

/** Those that shops may enrol in. */
export const getOpenActivities = async () => (await load<Activity[]>(apis.getActivityList)) ?? []

export const getBanner = async () =>
  (await load<{ imageUrl?: string }[]>(apis.getBannerList))?.[0]?.imageUrl ?? ''

/** The answer tells by its `code` whether the shop is enrolled, and else why not. */
export const applyActivity = (activityNo: string) =>
  http.post(apis.applyActivity, { activityNo }, { preventDefaultErrorHandler: true })

export interface GoodsCategory {
  categoryId: string
  categoryName: string
}

export const getGoodsCategories = async (activityNo: string) =>
  (await load<GoodsCategory[]>(apis.getProductAppCategoryByActivity, { activityNo })) ?? []

export const searchGoods = (query: GoodsQuery) =>
  load<GoodsPage>(apis.searchProductByActivity, query)

export const goodsFacets: FacetRequests = {
  categories: (query) => http.ask(apis.getProductCategoryByActivity, query, noLoading),
  brands: (query) => http.ask(apis.getProductBrandByActivity, query, noLoading),
  attributes: (query) => http.ask(apis.getProductCategoryAttrsByActivity, query, noLoading),
}
