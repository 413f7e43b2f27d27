import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import type { CodeQuery } from '../shared/customersPages'

/** A slot of the wheel. */
export interface LuckyPrize {
  id?: Id | null
  /** 1 is "谢谢参与", 2 a coupon. */
  type: 1 | 2
  name: string
  couponId?: Id
  couponTitle?: string
  /** So many can be won. */
  itemNum: number | ''
  /** So many by one customer; -1 for any number. */
  singleLimitNum?: number | ''
  /** How many pieces of the coupon are free beside these; -1 for any number. */
  avaiableNum?: number
}

/** What a shop fills in for a prize wheel. */
export interface LuckyContent {
  activityTitle: string
  headImage: string
  /** "YYYY-MM-DD HH:mm:ss", as is the end. */
  startTime: string
  endTime: string
  /** Every customer can draw so many times… */
  defaultNum: number | ''
  /** … and again for each time they share it, up to so many. */
  maxShareNum: number | ''
  /** Markup. */
  rulesInfo: string
}

/** 0 not begun, 1 running, 2 ended. */
export type LuckyStatus = 0 | 1 | 2

export interface LuckyActivity extends LuckyContent {
  actId: Id
  /** Its customers' pages go by it. */
  actCode: string
  actStatus: LuckyStatus
  actStatusDesc: string
  itemVoList: LuckyPrize[]
}

/** The same as a row of the lists. */
export interface LuckySummary extends Omit<LuckyActivity, 'itemVoList' | 'headImage'> {
  headImage?: string | null
  newSum: number | null
  oldSum: number | null
  couponTakeSum: number | null
}

/** A draw as it is saved; one without an id is new. */
export interface LuckyDraft<Slot = LuckyPrize> extends LuckyContent {
  id?: Id
  /** The wheel is the only kind. */
  type: 1
  itemVoList: Slot[]
}

export interface DeletedPrize {
  id: Id
  isDelete: true
}

export interface LuckyStatistics {
  actName: string
  pvSum: number
  newSum: number
  oldSum: number
  couponTakeSum: number
  /** What customers have saved. */
  income?: Yuan | null
  newArriveSum: number
  oldArriveSum: number
  couponUsedSum: number
}

/** A coupon that somebody has won. */
export interface LuckyWin {
  recordDetailId: Id
  phoneNumber?: string | null
  isNewCustomer?: boolean
  couponTitle: string
  couponContentValue: Yuan
  couponConditionLimit: Yuan
}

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

export type LuckyQuery = PageQuery & {
  /** 3 are those that can be told to customers. */
  actStatus: LuckyStatus | 3
  /** A part of the title. */
  search?: string
}

const DRAW = `${BIZ.STORE_MARKETING}/luckyActivity`

const codes = {
  actStatus: Number,
  defaultNum: Number,
  maxShareNum: Number,
  type: Number,
  itemNum: Number,
  singleLimitNum: Number,
  avaiableNum: Number,
  income: Number,
  couponContentValue: Number,
  couponConditionLimit: Number,
  phoneNumber: String,
}

export const getLuckyActivities = (data: LuckyQuery) =>
  post<PageData<LuckySummary>>(`${DRAW}/list`, data, { codes })

export const getLuckyActivity = (actCode: string) =>
  request<LuckyActivity>(`${DRAW}/detail`, {
    params: { actCode },
    codes,
    whole: { itemVoList: [{ itemNum: 0, avaiableNum: 0, singleLimitNum: -1 }] },
  })

export const saveLuckyActivity = (data: LuckyDraft<LuckyPrize | DeletedPrize>) =>
  post(`${DRAW}/${data.id ? 'edit' : 'add'}`, data)

export const endLuckyActivity = (actId: Id) => post(`${DRAW}/end`, { actId })

/** Gives the key of the preview. */
export const previewLuckyActivity = (data: LuckyContent) => post<string>(`${DRAW}/setCache`, data)

export const getLuckyStatistics = (actId: Id) =>
  post<LuckyStatistics>(`${DRAW}/dataStatistics`, { actId }, { codes })

/** `search` is a part of the phone number. */
export const getLuckyWins = (data: PageQuery & { actId: Id; search?: string }) =>
  post<PageData<LuckyWin>>(`${DRAW}/recordDetailList`, data, { codes })

/** Gives the address of the code's picture. */
export const getLuckyCode = (data: CodeQuery & { actId: Id }) =>
  post<string>(`${DRAW}/qrCodeUrl`, data)

export const getLuckyPoster = (activityCode: string) =>
  request<LuckyPoster | null>(`${DRAW}/queryPostInfo`, { params: { activityCode } })
