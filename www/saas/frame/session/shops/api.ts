import { API_PATHS, BIZ } from '../../apiPrefixes'
import { post, request } from '../../request/requestFactory'
import type { Id } from '../../types'

/** A shop of the user. */
export interface StoreRecord {
  id: Id
  /** The user's account at the shop, by which they sign in to it. */
  accountId: Id
  storeName: string
  /** 6 is a brand shop of the platform. */
  type: number
  /** How the shop's stock is costed; anything but 0 and 1 means not chosen yet. */
  accountingWay?: number | null
  provinceId?: Id
  cityId?: Id
  regionId?: Id
  provinceName?: string
  cityName?: string
  regionName?: string
  /** The three names together, in a loaded detail. */
  fullAddress?: string
  address?: string
  contactName?: string
  /** For the customers' bookings. */
  clientAppointPhone?: string
  mobilePhone?: string
  /** "HH:mm", as is the closing time. */
  openingEffectiveDate?: string
  openingExpiryDate?: string
  /** Addresses joined by ",". */
  imagePaths?: string
  /** The same pictures, as the form sends them along. */
  pathUrl?: { url: string }[]
  /** The codes of the shop's regular services, joined by ",". */
  clientCommonService?: string
  /** Whether purchases in the parts mall become purchase orders here: 1 yes, 2 no. */
  prtOrderFlag?: number
  /** The shop's id in the parts mall, when it buys there. */
  prtStoreId?: Id
  /** 1: the shop collects payments by scanning. */
  scanReceiveFlag?: number
}

/** How the fields that pages compare arrive in records of shops. */
export const storeCodes = {
  type: Number,
  accountingWay: Number,
  prtOrderFlag: Number,
  scanReceiveFlag: Number,
}

const USER_STORE = `${BIZ.STORE_CRM}/user/store`

export const storeDetail = () =>
  request<StoreRecord[] | null>(`${USER_STORE}/available/storeListByPhone`, { codes: storeCodes })

export const detailStore = (params: { id: Id }) =>
  request<StoreRecord>(`${API_PATHS.STORE}/detail`, { params, codes: storeCodes })

export const editStore = (data: Partial<StoreRecord>) => post(`${API_PATHS.STORE}/update`, data)

export const editService = (data: { clientCommonService: string }) =>
  post(`${API_PATHS.STORE}/updateCommonService`, data)

export const updateStoreOrderFlag = (data: { flag: number }) =>
  post(`${USER_STORE}/updateStoreOrderFlag`, data)

export const updateAccountingWay = (params: { accountingWay: string }) =>
  request(`${USER_STORE}/updateAccountingWay`, { params })

export const getQrCodeUrl = (data: { width: number }) =>
  post<string>(`${USER_STORE}/getQrCodeUrl`, data)
