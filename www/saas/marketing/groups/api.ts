import { BIZ } from '@saas/frame/apiPrefixes'
import { eventName } from '@saas/frame/eventNames'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import { conditionFields } from './conditions'

/**
 * What the customers of a group have in common. Days count back from today, amounts are yuan; what is
 * null doesn't count.
 */
export interface GroupConditions {
  /** Nothing bought in so many days. */
  noConsumerDay: number | null
  /** Something bought in so many days. */
  hasConsumerDay: number | null
  /** Bought so many times in so many days. */
  consumerTimeDay: number | null
  consumerLeastTime: number | null
  consumerMaxTime: number | null
  /** Spent so much in so many days. */
  consumerAmountDay: number | null
  consumerLeastAmount: number | null
  consumerMaxAmount: number | null
  /** Had one of the listed services in so many days. */
  consumerServeDay: number | null
  /** Known to the shop since between so many days. */
  createDateStart: number | null
  createDateEnd: number | null
  /** Months, spelled as the backend does. */
  brithdayStart: number | null
  brithdayEnd: number | null
  maintenanceDateStart: number | null
  maintenanceDateEnd: number | null
}

/** A group as it is saved. */
export interface CustomerGroupRule extends GroupConditions {
  /** A new one has none yet. */
  id?: Id
  consumerGroupName: string
  /** The services' codes. */
  consumerServeList: string[]
}

/** The same as it is loaded. */
export type SavedGroup = Omit<CustomerGroupRule, 'consumerServeList'> & {
  /** Those that the shop has no longer may lack their name. */
  consumerServeList: { goodsCode: string; goodsName?: string | null }[]
}

/** A row of the list. A group that was only just made has no figures yet. */
export interface CustomerGroupListItem {
  id: Id
  groupName: string
  /** At the last count, as is its time. */
  customerCount?: number
  countTime?: string
  /** The conditions in words. */
  groupDesc?: string
}

/** How many customers each group has, by its id. */
export interface GroupCountMap {
  /** Somebody in several of the groups counts once. */
  total: number
  [groupId: string]: number
}

export interface CustomerGroupChoice {
  count: number
  list: CustomerGroupListItem[]
}

/** The groups to send something to. */
export const GROUPS_SELECTED = eventName<CustomerGroupChoice>('selectCustomerGroup')
/** The choice so far, when the user turns to the single customers beside it. */
export const GROUPS_TICKED = eventName<CustomerGroupListItem[]>('groupSelectChange')
export const GROUP_CREATED = eventName<CustomerGroupListItem>('createdGroup')

const GROUP = `${BIZ.STORE_MARKETING}/customer/group`

export const getCustomerGroups = (data: PageQuery & { query?: string }) =>
  post<PageData<CustomerGroupListItem>>(`${GROUP}/getCustomerGroupList`, data)

export const getCustomerGroup = (id: Id) =>
  post<SavedGroup>(
    `${GROUP}/getCustomerGroup`,
    { id },
    {
      codes: Object.fromEntries(conditionFields.map((field) => [field, Number])),
      whole: { consumerServeList: [] },
    },
  )

/** One without an id is new. Gives the group's id. */
export const saveCustomerGroup = (data: CustomerGroupRule) =>
  post<Id>(`${GROUP}/saveCustomerGroup`, data)

export const countCustomers = (groupList: Id[]) =>
  post<GroupCountMap>(
    `${GROUP}/calculateCustomerCountMap`,
    { groupList },
    { codes: { total: Number }, whole: { total: 0 } },
  )
