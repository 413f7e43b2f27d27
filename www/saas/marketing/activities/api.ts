import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import type { CodeQuery } from '../shared/customersPages'

/** A service or goods that an activity offers. */
export interface ActivityItem {
  goodsId: Id
  goodsCode?: string
  goodsName: string
  /** 1 is a service, 0 goods. */
  goodsType: 0 | 1
  itemQuantity: number
  /** For one. */
  originalPrice: Fen
  /** For one piece of goods, or for all of a service. Empty while it has still to be typed. */
  actualPrice: Fen | ''
}

/** What an activity and a template of one have in common. */
interface ActivityContent {
  activityTitle: string
  activityIntroduce: string
  picUrl: string
  /** The days on which customers can sign up, from 00:00:00 to 23:59:59. */
  startTime: string
  endTime: string
  /** 0: a sign-up is good for `activeDays`, 1: until `activeDate`. */
  activeType: 0 | 1
  activeDays: number | '' | null
  /** The last day, until 23:59:59. */
  activeDate: string | null
  /** How many can sign up; -1 is no limit. */
  applyNumber: number | ''
  /** For questions. */
  hotline: string
  items: ActivityItem[]
  // What every activity of a shop has.
  payType: true
  type: 0
  companyId: 0
}

/** Customers sign up for it online and pay in the shop. */
export interface MarketingActivity extends ActivityContent {
  id: Id
  /** Its sign-ups go by it. */
  activityCode: string
  /** Its customers' page goes by it. */
  encryptedCode: string
  /** On the shelf. */
  status: boolean
  /** 0 not begun, 1 running, anything else over. */
  dateStatus: number
  applyCount: number | null
  writeOffCount: number | null
  originalTotalPrice: Fen
  activityPrice: Fen
}

export type ActivityDraft = ActivityContent & {
  id?: Id
  updateTime?: string
  activityTemplateId?: Id
}

export type ActivityTemplate = ActivityContent & { id: Id }

/** A customer's sign-up. */
interface SignUp {
  activityOrderCode: string
  /** One of `signUpStates`; none is a new one. */
  useStatus: number | null
}

/** As a row of the activity's list. */
export interface SignUpSummary extends SignUp {
  id: Id
  phoneNumber?: string
  name?: string
}

/** As its own page shows it. */
export interface SignUpDetail extends SignUp {
  customerId?: Id
  customerName?: string
  telephone?: string
  createTime?: string
  /** Of the write-off or the cancellation. */
  useTime?: string
  endTime?: string
  /** As it was signed up for. */
  activity: Partial<MarketingActivity> & Pick<MarketingActivity, 'items'>
}

export interface ActivityStatistics {
  visitUserCount: number
  applyCount: number
  writeOffCount: number
  totalAmount: Fen
  visitCount: number
  newUserCount: number
  wechatForwardCount: number
}

export type ActivityQuery = PageQuery & {
  /** Nothing for all, "0" to come, "1" running, "2" over; the picker asks for 3. */
  dateStatus: string | 3
  title?: string
  /** 1: only those on the shelf. */
  status?: 1
}

const MARKETING = BIZ.STORE_MARKETING
const ACTIVITY = `${MARKETING}/mini/activity`

const codes = {
  dateStatus: Number,
  applyCount: Number,
  writeOffCount: Number,
  useStatus: Number,
  applyNumber: Number,
  activeType: Number,
  activeDays: Number,
  goodsType: Number,
  itemQuantity: Number,
  originalPrice: Number,
  actualPrice: Number,
}

export const getActivities = (data: ActivityQuery) =>
  post<PageData<MarketingActivity>>(`${ACTIVITY}/list`, data, { codes })

export const getActivity = (activityId: Id) =>
  post<MarketingActivity>(`${ACTIVITY}/detail`, { activityId }, { codes, whole: { items: [] } })

/** One without an id is new. */
export const saveActivity = (data: ActivityDraft) =>
  post(`${ACTIVITY}/${data.id ? 'edit' : 'add'}`, data)

/** Puts it on the shelf or takes it off. */
export const setActivityStatus = (data: { activityId: Id; status: boolean }) =>
  post(`${ACTIVITY}/changeStatus`, data)

export const getActivityCode = (params: CodeQuery & { activityId: Id }) =>
  request<{ url: string }>(`${ACTIVITY}/getQrCode`, { params })

export const getActivityStatistics = (activityId: Id) =>
  post<ActivityStatistics>(`${ACTIVITY}/getActivityStatistics`, { activityId })

export const getSignUps = (data: PageQuery & { activityCode: string; search?: string }) =>
  post<PageData<SignUpSummary>>(`${ACTIVITY}/listActivityCustomer`, data, { codes })

export const getSignUp = (activityOrderCode: string) =>
  post<SignUpDetail>(
    `${ACTIVITY}/activityCustomerDetail`,
    { activityOrderCode },
    { codes, whole: { activity: { items: [] } } },
  )

/** 1 writes the sign-up off, 2 cancels it. */
export const closeSignUp = (data: { activityOrderCode: string; useStatus: 1 | 2 }) =>
  post(`${ACTIVITY}/writeOffOrCancel`, data)

/** All of them: there are no pages. */
export const getActivityTemplates = (searchKey: string) =>
  post<ActivityTemplate[] | null>(`${MARKETING}/activityTemplate/queryList`, {
    searchKey,
    status: true,
    forB: true,
  })

export const getActivityTemplate = (id: Id) =>
  request<ActivityTemplate>(`${MARKETING}/activityTemplate/detail`, { params: { id }, codes })
