import { BIZ } from '@saas/frame/apiPrefixes'
import { eventName } from '@saas/frame/eventNames'
import { post, request } from '@saas/frame/request/requestFactory'
import type { StoreRecord } from '@saas/frame/session/shops/api'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'

/** 1 is for customers, 2 for prizes of activities. */
export type CouponType = 1 | 2

/** So many yuan off, as a shop gives them to customers. */
export interface Coupon {
  id: Id
  code: string
  /** Its customers' page goes by it. */
  encryptedCode: string
  title: string
  couponType: CouponType
  contentValue: Yuan
  /** What has to be spent; -1 for any amount. */
  conditionLimit: Yuan
  /** It is good for so many days from the day a customer gets it. */
  relativeDaysNum: number
  /** How many pieces there are; -1 for any number. */
  grantNumber: number
  sendNumber: number
  /** Held back for prizes. */
  occupyNum: number
  usedNumber: number
  /** Whether customers can take it themselves. */
  allowGet: 0 | 1
  /** Whether it is in use. */
  status: 0 | 1
  /** The rules that customers read. */
  remark?: string | null
}

/** As its poster tells of it. */
export interface SharedCoupon extends Coupon {
  weixinQrUrl: string
  storeInfo?: Partial<StoreRecord> | null
}

/** One piece of a coupon, in a customer's hands. */
export interface IssuedCoupon {
  /** Its own. */
  code: string
  customerName?: string | null
  customerTelephone?: string | null
  /** One of `issuedStates`; none is a new one. */
  useStatus: number | null
  /** One of `issueWays`. */
  receiveType?: number | null
  /** Who gave it by hand. */
  sendUserName?: string | null
  /** Who gave it in any other way. */
  sendUser?: string | null
  createTime: string
  useStartTime?: string
  useEndTime?: string
  couponInfo: Partial<Coupon>
}

/** What has become of a coupon. */
export interface CouponEffect {
  couponInfo: Pick<Coupon, 'grantNumber' | 'occupyNum'> & { title?: string }
  sendTotalCount: number
  useTotalCount: number
  visitUserCount?: number
  newUserCount?: number
  /** Taken by customers themselves. */
  onlineGetCount?: number
  onlineGetUseCount?: number
}

export type CouponQuery = PageQuery & {
  /** `null` for any. */
  status: 0 | 1 | null
  /** 3 for both. */
  couponType: CouponType | 3
  title?: string
}

/** Those that were picked, also when it is only one, or none. */
export const COUPONS_SELECTED = eventName<Coupon[]>('couponsSelected')

const MARKETING = BIZ.STORE_MARKETING
const COUPON = `${MARKETING}/mini/coupon`

const codes = {
  couponType: Number,
  contentValue: Number,
  conditionLimit: Number,
  relativeDaysNum: Number,
  grantNumber: Number,
  sendNumber: Number,
  occupyNum: Number,
  usedNumber: Number,
  allowGet: Number,
  status: Number,
  useStatus: Number,
  receiveType: Number,
  sendTotalCount: Number,
  useTotalCount: Number,
}

const figures = { grantNumber: 0, sendNumber: 0, occupyNum: 0, usedNumber: 0 }

export const getCoupons = (data: CouponQuery) =>
  post<PageData<Coupon>>(`${COUPON}/list`, data, { codes, whole: { list: [figures] } })

export const getCoupon = (couponId: Id) =>
  request<Coupon>(`${COUPON}/detail`, { params: { couponId }, codes, whole: figures })

/** With the code of its mini-program page and the shop. */
export const getSharedCoupon = (params: { couponId: Id; code: string }) =>
  request<SharedCoupon>(`${MARKETING}/mini/c/coupon/open/openGetCouponDetail`, { params, codes })

/** One without an id is new. */
export const saveCoupon = (data: { id?: Id }) => post(`${COUPON}/${data.id ? 'edit' : 'add'}`, data)

/** `codes` are coupons, of which each customer gets as many as `count` says. */
export const giveCoupons = (data: {
  customerIds: Id[]
  codes: string[]
  count: Record<string, number>
}) => post(`${COUPON}/send`, data)

/** All pieces of a coupon, or with `receiveType` 0 those that customers took themselves. */
export async function getIssuedCoupons(
  params: PageQuery & { couponCode: string; searchKey: string; receiveType: 0 | '' },
): Promise<PageData<IssuedCoupon>> {
  const page = await request<{
    customerCouponPOS?: IssuedCoupon[] | null
    pageInfo?: { total?: number } | null
  } | null>(`${COUPON}/couponReceiveList`, { params, codes })
  return { list: page?.customerCouponPOS, total: page?.pageInfo?.total }
}

type CustomersCoupon = Omit<IssuedCoupon, 'code' | 'useStatus'> & {
  customerCouponCode: string
  status: number | null
}

export async function getCustomersCoupons(
  data: PageQuery & { customerId: Id },
): Promise<PageData<IssuedCoupon>> {
  const page = await post<PageData<CustomersCoupon> | null>(`${COUPON}/customerCoupon`, data, {
    codes,
  })
  return {
    ...page,
    list: page?.list?.map(({ customerCouponCode: code, status: useStatus, ...issued }) => ({
      ...issued,
      code,
      useStatus,
    })),
  }
}

export const getIssuedCoupon = (customerCouponCode: string) =>
  request<IssuedCoupon>(`${COUPON}/getCouponDetailV2`, {
    params: { customerCouponCode },
    codes,
    whole: { couponInfo: {} },
  })

/** The customer has used it. */
export const writeOffCoupon = (code: string) =>
  request(`${MARKETING}/mini/writeOff/writeOffCustomerCouponV2`, { params: { code } })

export const getCouponEffect = (couponCode: string) =>
  request<CouponEffect>(`${COUPON}/getOveralEffect`, {
    params: { couponCode },
    codes,
    whole: { couponInfo: figures, sendTotalCount: 0, useTotalCount: 0 },
  })
