import { BIZ } from '../../apiPrefixes'
import { post, request } from '../../request/requestFactory'
import { bearerOf } from '../../request/storeHeaders'
import type { Id } from '../../types'
import { storeCodes, type StoreRecord } from '../shops/api'

/** The backend's record of a signed-in store user. */
export interface StoreUser {
  /** The shop the user is signed in to. */
  orgId: Id
  /** The same shop, as the features send it. */
  storeId: Id
  /** The user's account at that shop: a change of shop signs in to another one. */
  accountId: Id
  tenantId: Id
  userId: Id
  /** The user as a member of the shop's staff. */
  storeUserId: Id
  username: string
  nickname?: string
  /** The login account, a phone number. */
  account: string
  technician?: boolean | number
  userRoleList?: { roleCode: string; roleName?: string }[]
}

/** The signed-in user as pages see them. */
export interface UserProfile extends StoreUser {
  /** The `storeUserId`. */
  id: Id
  name: string
  /** 1 hides the flash sales. */
  seckillControl?: number
}

export interface StaffMember {
  id: Id
  username: string
  phone?: string
  technician?: boolean | number
}

/** The user with the shops they work for. */
export interface UserInfo {
  customUser: StoreUser
  storeList: StoreRecord[] | null
}

export const getContacts = () =>
  request<StaffMember[] | null>(`${BIZ.STORE_CRM}/user/getStoreUserList/authenticated`)

/** The token may be a new one, for which nobody is signed in yet. */
export const getUserByToken = (accessToken: string) =>
  request<UserInfo>(`${BIZ.STORE_CRM}/crm/mini/login/getUserByToken`, {
    headers: { Authorization: bearerOf(accessToken) },
    codes: storeCodes,
  })

export const getStoreShowFlag = () =>
  post<number>(`${BIZ.STORE_CRM}/user/store/getStoreShowFlag`, {})
