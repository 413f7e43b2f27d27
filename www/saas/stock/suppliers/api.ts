import { API_PATHS } from '@saas/frame/apiPrefixes'
import { eventName } from '@saas/frame/eventNames'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'

export interface Supplier {
  /** A new one has none yet. */
  id?: Id
  /** The short name, by which the shop knows it. */
  supplierName: string
  enterpriseName?: string
  /** "0" while the shop buys from it. */
  supplierStatus: string
  contactName?: string
  contactCellphone?: string
  contactCall?: string
  /** Where returned goods go. */
  provinceId?: number
  provinceName?: string
  cityId?: number
  cityName?: string
  countyDistrictId?: number
  countyDistrictName?: string
  /** The three names in one. */
  fullAddress?: string
  addressDetail?: string
  /** One of `settleTypes`. */
  settleType: string
  commentMessage?: string
  /** 0: the shop's own. Others came from elsewhere, and only their remark can be changed. */
  source: number
}

/** The supplier list hands a chosen supplier back by it. */
export const SUPPLIER_SELECTED = eventName<Supplier>('supplierSelected')

export const settleTypes = [
  { value: '0', label: '现结' },
  { value: '1', label: '挂帐' },
  { value: '2', label: '7天账期' },
  { value: '3', label: '30天账期' },
  { value: '4', label: '90天账期' },
  { value: '5', label: '180天账期' },
]

export type SupplierQuery = PageQuery & {
  /** A text to look for in names and numbers. */
  condition?: string
  /** 0 leaves out the disabled ones. */
  supplierstatus?: 0
}

const { SUPPLIERS } = API_PATHS
const codes = { supplierStatus: String, settleType: String, source: Number }

export const getSuppliers = (params: SupplierQuery) =>
  request<PageData<Supplier>>(`${SUPPLIERS}/list`, { params, codes })

export const getSupplier = (supplierId: Id) =>
  request<Supplier>(`${SUPPLIERS}/detail`, { params: { supplierId }, codes })

/** Takes the whole record; one without an id is new. */
export const saveSupplier = (data: Supplier) =>
  post(`${SUPPLIERS}/${data.id ? 'update' : 'insert'}`, data)
