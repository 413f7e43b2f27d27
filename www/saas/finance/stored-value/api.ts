import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'

/** What customers have paid in advance, with what the shop gave on top. */
export interface ValueCardBalance {
  amount: Yuan
  /** Paid by the customer. */
  principal: Yuan
  /** Given by the shop. */
  present: Yuan
}

/** A recharge of so much earns so much on top. */
export interface ValueCardRule {
  amount: Yuan | ''
  presentAmount: Yuan | ''
}

/** `conditionLimit` while there is no lowest recharge. */
export const NO_LIMIT = -1

export interface ValueCardRules {
  /** The lowest recharge. */
  conditionLimit: Yuan | ''
  ruleList: ValueCardRule[]
}

export interface ValueCardListItem {
  customerId: Id
  cardId: Id
  customerName?: string
  customerPhone?: string
  amount: Yuan
}

export type ValueCardQuery = PageQuery & {
  /** 0 by the last change, 1 from high to low, 2 from low to high. */
  sortType: number
  /** In names and phone numbers. */
  search: string
}

/** An account by its customer; its own id may be missing. */
export interface AccountKey {
  customerId: Id
  cardId: Id | null
}

export interface ValueCardAccount {
  customerName?: string
  customerPhone?: string
  amount: Yuan
  principalAmount: Yuan
  presentAmount: Yuan
  /** Of the first recharge. */
  createTime?: string
  /** Of the last use. */
  updateTime?: string
  rechargeAmount: Yuan
  rechargeCount: number
  /** Negative from some backends. */
  consumptionAmount: Yuan
  consumptionCount: number
}

export const REFUND = 0
export const SPENDING = 1
export const RECHARGE = 2
export const CARD_BOUGHT = 6

export interface ValueCardChange {
  id: Id
  /** One of the codes above. */
  changeType: number
  changeNo: string
  /** What was paid with it: an order, or a count card. */
  orderId?: Id
  orderNo?: string
  updateTime?: string
  salesmanName?: string
  createUserName?: string
  changePrincipal: Yuan
  changePresent: Yuan
  /** What the customer has after it. */
  amount: Yuan
  remark?: string
}

/** A recharge, or a refund with negative amounts. */
export interface ValueCardSettlement {
  customerId: Id
  customerName: string
  customerPhoneNumber: string
  type: typeof RECHARGE | typeof REFUND
  changePrincipal: Yuan
  changePresent: Yuan
  salesmanId: Id
  salesmanName: string
  remark: string
}

const VALUE_CARD = `${BIZ.STORE_MARKETING}/mini/valueCard`

const nothing: ValueCardBalance = { amount: 0, principal: 0, present: 0 }
const balanceOptions = {
  codes: { amount: Number, principal: Number, present: Number },
  whole: { ...nothing },
}

/** Of all customers together. */
export const queryTotalValue = async () =>
  (await request<ValueCardBalance | null>(`${VALUE_CARD}/queryTotalValue`, balanceOptions)) ??
  nothing

/** Who has never recharged has no account, and nothing in it. */
export const queryAmount = async (customerId: Id) =>
  (await post<ValueCardBalance | null>(
    `${VALUE_CARD}/customer/queryAmount`,
    { customerId },
    balanceOptions,
  )) ?? nothing

export const queryRule = async (): Promise<ValueCardRules> =>
  (await request<ValueCardRules | null>(`${VALUE_CARD}/rule/query`, {
    codes: { conditionLimit: Number, amount: Number, presentAmount: Number },
    whole: { conditionLimit: NO_LIMIT, ruleList: [] },
  })) ?? { conditionLimit: NO_LIMIT, ruleList: [] }

/** Takes the place of all rules. */
export const editRule = ({ conditionLimit, ruleList }: ValueCardRules) =>
  post(`${VALUE_CARD}/rule/add`, { conditionLimit, ruleList })

export const queryDetailList = (data: ValueCardQuery) =>
  post<PageData<ValueCardListItem>>(`${VALUE_CARD}/queryDetailList`, data)

export const getAccount = async (data: AccountKey) =>
  (await post<ValueCardAccount | null>(`${VALUE_CARD}/customer/detail`, data)) ??
  ({} as Partial<ValueCardAccount>)

export const changeList = (data: PageQuery & AccountKey) =>
  post<PageData<ValueCardChange>>(`${VALUE_CARD}/customer/changeList`, data, {
    codes: { changeType: Number },
  })

/** Gives the order that is to be collected, or paid. */
export const depositSettle = (data: ValueCardSettlement) =>
  post<Id>(`${VALUE_CARD}/settlement`, data)
