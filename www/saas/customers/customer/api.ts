import { pathTo } from '@shared/transport'
import { BIZ } from '@saas/frame/apiPrefixes'
import { eventName } from '@saas/frame/eventNames'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'
import type { Vehicle } from '../car/api'

export interface Customer {
  /** A new one has none yet. */
  id?: Id
  name?: string
  phoneNumber?: string
  /** "1" for men, "0" for women. */
  gender?: string
  /** One of `CUSTOME_SOURCE`. */
  customerSource?: string
  /** One of `CUSTOME_TYPE`. */
  customerType?: string
  birthday?: Time
  provinceId?: Id
  provinceName?: string
  cityId?: Id
  cityName?: string
  countyDistrictId?: Id
  countyDistrictName?: string
  address?: string
  /** One of `DRIVING_LICENSE`. */
  driverLicenseType?: string
  driverLicenseNumber?: string
  driverLicenseExpiryDate?: Time
  customerRemark?: string
  vehicleVos?: Vehicle[] | null
}

/** A customer with what the shop knows of their visits. */
export interface CustomerInfo extends Customer {
  id: Id
  /** Of the last visit. */
  lastTime?: Time
  onceCardCount?: number
  couponCount?: number
  relationVehicleCount?: number
  serviceOrderCount?: number
}

/** A row of the customer list. */
export interface CustomerListItem {
  id: Id
  name?: string
  phoneNumber?: string
  gender?: string
  lastTime?: Time
  relatedVehicleNum?: number
  vehicleV2s?: Pick<Vehicle, 'id' | 'carPhoto' | 'licensePlateNumberFlag'>[] | null
}

/** The pickers hand their choice back by these. */
export const CUSTOMER_SELECTED = eventName<CustomerListItem>('selectCustomerSingle')
export const CUSTOMERS_SELECTED = eventName<CustomerListItem[]>('selectCustomerMultiple')
/** The choice so far, when the user turns to the groups of customers beside it. */
export const CUSTOMERS_TICKED = eventName<CustomerListItem[]>('appointSelectChange')

export type CustomerQuery = PageQuery & {
  /** A name, phone or plate. */
  search: string
  type: 'all'
}

const CUSTOMER = `${BIZ.STORE_CRM}/crm/mini/customer`
const codes = { gender: String, relatedVehicleNum: Number }

export const getCustomerList = (data: CustomerQuery) =>
  post<PageData<CustomerListItem>>(`${CUSTOMER}/list/v2`, data, { codes })

/** The whole record, as forms edit it. */
export const getCustomer = (id: Id) =>
  request<Customer>(`${CUSTOMER}/detail`, { params: { id }, codes })

export const getCustomerInfo = (id: Id) =>
  request<CustomerInfo>(pathTo(`${CUSTOMER}/detailInfo`, id), { codes })

/** Adds a customer with their first car, and gives both as they are stored. */
export const addCustomer = (customerReq: Customer, car: Vehicle) =>
  post<{ customerReq: Customer; vehicleReq: Vehicle }>(`${CUSTOMER}/add`, {
    customerReq,
    // Always empty: the plate goes in two parts.
    vehicleReq: { ...car, platenumber: '' },
  })

/** Takes the whole record. */
export const updateCustomer = (data: Customer) => post(`${CUSTOMER}/edit`, data)

export interface OwnerChange {
  /** The present owner. */
  customerId: Id
  vehicleId: Id
  /** Without it the new owner is a new customer. */
  newCustomerId?: Id
  name?: string
  phoneNumber?: string
  gender?: string
  /** Also when the phone number belongs to a customer of another name. */
  ignoreCheck: boolean
}

/** 10000 when the car has a new owner; 4018 when the phone number belongs to another name. */
export const vehicleChangeOwner = (data: OwnerChange) =>
  post<{ code: number; message?: string }>(
    `${BIZ.STORE_CRM}/crm/mini/vehicle/vehicleChangeOwner`,
    data,
    { codes: { code: Number } },
  )
