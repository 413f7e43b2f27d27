import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'

export interface LuckyPoster {
  headImage?: string | null
  activityTitle: string
  wxQrUrl: string
  storeName: string
  storeAddress?: string
  /** The opening hours in words. */
  openingDate?: string
  phone?: string
}

const DRAW = `${BIZ.STORE_MARKETING}/luckyActivity`

export const getLuckyPoster = (activityCode: string) =>
  request<LuckyPoster>(`${DRAW}/queryPostInfo`, { params: { activityCode } })
