import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import type { CodeQuery } from '../shared/customersPages'
import type { SeckillItems, Suggestion } from './items'

/** What a shop fills in for a flash sale. Limits that don't count are sent empty. */
export interface SeckillContent extends SeckillItems {
  activityTitle: string
  headImage: string
  /** "YYYY-MM-DD HH:mm:ss", as is the end. */
  startTime: string
  endTime: string
  newPrice: Yuan | ''
  /** All items at their own prices. */
  originalPrice: Yuan | ''
  /** What is bought is good for ever (1), until a day (2) or for so many days (3). */
  cadCardExpiryDateType: 1 | 2 | 3
  cadCardExpiryDateTime: string
  cadCardExpiryDateDay: number | ''
  /** 1: `sellNumber` pieces are on sale, 2: any number. */
  sellNumberType: 1 | 2
  sellNumber: number | ''
  /** The same for one customer. */
  soloSellNumberType: 1 | 2
  soloSellNumber: number | ''
  /** Markup, as is the shop's introduction. */
  rulesInfo: string
  storeInfo: string
}

/** A flash sale as its editor knows it. */
export type SeckillActivity = SeckillContent & { id: Id; status: SeckillStatus }

export type SeckillDraft = SeckillContent & { id?: Id; status?: SeckillStatus; templateId?: Id }

/** 0 not begun, 1 running, 9 off the shelf. */
export type SeckillStatus = 0 | 1 | 9

/** The same as a row of the lists, where its id has another name. */
export interface SeckillSummary {
  seckillActivityId: Id
  activityTitle: string
  headImage?: string | null
  newPrice: Yuan
  originalPrice: Yuan
  startTime: string
  endTime: string
  status: SeckillStatus
  statusName: string
  salesNumber: number | null
  sellNumberType: 1 | 2
  sellNumber: number | null
}

/** What the platform offers to begin with. */
export interface SeckillTemplate {
  id: Id
  activityTitle: string
  picUrl: string
  /** The rules, as markup. */
  activityIntroduce?: string
  /** What the shop is to choose its own services and goods for. */
  tempItemList: Suggestion[]
}

export interface SeckillClassification {
  id: Id
  name: string
}

/** Somebody who has bought, or has looked without buying. */
export interface SeckillCustomer {
  /** Missing when the visitor is no customer yet. */
  customerId?: Id
  seckillActivityId: Id
  buyerPhoneNumber?: string
  isNewCustomer?: boolean
  expectAmount?: Yuan
  quantity?: number
  browseTime?: string
}

export interface SeckillStatistics {
  activityTitle: string
  todayDeal: number
  totalDeal: number
  totalAmount: Yuan
  newCustomers: number
  newCustomersConversionRate: number
  oldCustomer: number
  oldCustomerConversionRate: number
}

/** One purchase; somebody else may use what was bought. */
export interface SeckillPurchase {
  customerId: Id
  customerName?: string
  buyerPhoneNumber?: string
  expectAmount: Yuan
  paymentTime: string
  userCustomerId?: Id
  userPhoneNumber?: string
}

export interface SeckillPoster {
  headImage?: string | null
  activityTitle: string
  newPrice: Yuan
  wxQrUrl: string
  clientAppointPhone?: string | null
}

export type SeckillQuery = PageQuery & {
  /** -1 for all. */
  status: SeckillStatus | -1
  activityTitle?: string
}

const SECKILL = `${BIZ.STORE_MARKETING}/seckill`

const codes = {
  status: Number,
  cadCardExpiryDateType: Number,
  cadCardExpiryDateDay: Number,
  sellNumberType: Number,
  sellNumber: Number,
  salesNumber: Number,
  soloSellNumberType: Number,
  soloSellNumber: Number,
  newPrice: Number,
  originalPrice: Number,
  itemQuantity: Number,
}

export const getSeckills = (data: SeckillQuery) =>
  post<PageData<SeckillSummary>>(`${SECKILL}/activity/pageList`, data, { codes })

export const getSeckill = (id: Id) =>
  request<SeckillActivity>(`${SECKILL}/activity/getModelById`, {
    params: { id },
    codes,
    whole: { serviceItems: [], goodsItems: [], sellNumber: '' },
  })

/** One without an id is new. */
export const saveSeckill = (data: SeckillDraft) => post(`${SECKILL}/activity/save`, data)

/** Puts a copy of a sale that is off the shelf on sale. */
export const saveSeckillOnShelf = (data: SeckillDraft) =>
  post(`${SECKILL}/activity/editOnShelf`, data)

export const putSeckillOnShelf = (seckillActivityId: Id) =>
  request(`${SECKILL}/activity/onShelf`, { params: { seckillActivityId } })

export const takeSeckillOffShelf = (seckillActivityId: Id) =>
  request(`${SECKILL}/activity/offShelf`, { params: { seckillActivityId } })

/** Gives the key of the preview. */
export const previewSeckill = (data: SeckillDraft) =>
  post<string>(`${SECKILL}/activity/setCache`, data)

/** All of them: there are no pages. */
export const getSeckillTemplates = (classificationIdList: Id[]) =>
  post<SeckillTemplate[] | null>(`${SECKILL}/template/list`, { classificationIdList, status: 1 })

export const getSeckillTemplate = (tempId: Id) =>
  request<SeckillTemplate>(`${SECKILL}/template/detail`, {
    params: { tempId },
    codes: { goodsType: Number, itemQuantity: Number },
    whole: { tempItemList: [] },
  })

export const getSeckillClassifications = () =>
  request<SeckillClassification[] | null>(`${SECKILL}/classification/getList`)

/** Status 0 are those who bought, 1 those who only looked. */
export const getSeckillCustomers = (
  data: PageQuery & { seckillActivityId: Id; status: 0 | 1; phone?: string },
) => post<PageData<SeckillCustomer>>(`${SECKILL}/activity/pageBuyOrBrowseList`, data)

export const getSeckillStatistics = (seckillActivityId: Id) =>
  request<SeckillStatistics>(`${SECKILL}/activity/dataStatistics`, {
    params: { seckillActivityId },
  })

export const getSeckillPurchases = (params: { customersId: Id; seckillActivityId: Id }) =>
  request<SeckillPurchase[] | null>(`${SECKILL}/activity/participateDetail`, { params })

export const getSeckillPoster = (data: CodeQuery & { seckillActivityId: Id }) =>
  post<SeckillPoster>(`${SECKILL}/activity/poster`, data)

/** Gives the address of the code's picture. */
export const getSeckillCode = (data: CodeQuery & { seckillActivityId: Id }) =>
  post<string>(`${SECKILL}/activity/qrCodeUrl`, data)
