import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'

/** By `method` of `contentKinds`. */
export type MarketingMethod = 0 | 1 | 2 | 3

/** A text message to many customers, as the list shows it. */
export interface MarketingTask {
  marketingMethod: MarketingMethod
  /** In words. */
  sendObject: string
  customerNum: number
  /** One of `taskStates`. */
  taskType: number
  sendTime: string
}

/** The recipients are groups or single customers, by their ids with commas between. */
export type MarketingCustomerRequest = {
  couponOrActiveId: Id
  marketingMethod: MarketingMethod
  messageFlag: true
  sendTime: string
} & ({ customerGroupIds: string } | { customerIds: string })

export interface SmsPreviewRequest {
  couponOrActiveId: Id
  marketingMethod: MarketingMethod
  storeId?: Id
  /** Where the message leads. */
  originUrl: string
}

const MARKETING = `${BIZ.STORE_MARKETING}/marketing`

export const getCampaigns = (data: PageQuery) =>
  post<PageData<MarketingTask>>(`${MARKETING}/customerMarketingList`, data)

/** Everybody gets the message: there is no way to take it back. */
export const addCampaign = (data: MarketingCustomerRequest) =>
  post(`${MARKETING}/addMarketingCustomer`, data)

/** The message as markup, in which the link is its address without the scheme. */
export const getSmsPreview = (data: SmsPreviewRequest) =>
  post<string | null>(`${MARKETING}/getSmsPreview`, data)

/** How many messages the shop can still send. */
export const getMessagesLeft = () => request<number | null>(`${MARKETING}/getLastMessageCount`)
