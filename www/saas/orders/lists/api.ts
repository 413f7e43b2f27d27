import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import type { OrderKind } from '../kinds'
import type { PaymentStatus } from '../order'

/** An order as a row of a list; which fields it has depends on the list. */
export interface OrderListRow {
  id: Id
  serviceOrderNo: string
  serviceOrderTypeCode: OrderKind
  status: string
  /** The state's word, where the kinds of orders are mixed. */
  statusName?: string
  paymentStatus?: PaymentStatus
  customerName?: string
  customerPhoneNumber?: string
  licensePlateNo?: string
  vehicleModel?: string
  carPhoto?: string
  /** How many kinds of goods, and how many services. */
  goodsNum?: number
  serviceNum?: number
  actualAmount?: Fen
  createUserName?: string
  createTime?: string
  arrivalTime?: string
  assignTime?: string
  completeTime?: string
  settleTime?: string
  /** When a voided order was voided. */
  updateTime?: string
  /** The purchase order that brings what the order lacks. */
  cgdOrderId?: Id
}

/** A past order, with what was done and sold. */
export interface ServiceHistoryRow {
  serviceOrderNo: string
  serviceOrderTypeCode: OrderKind
  status: string
  /** In km. */
  mileage?: number
  arrivalTime?: string
  actualAmount?: Fen
  historyItemResps?: { name: string; productTypeCode: string; number: number }[] | null
}

export type OrderQuery = PageQuery & {
  serviceOrderTypeCode: OrderKind
  /** "ALL" for every state. */
  status: string
  /** A number, plate, name or phone. */
  condition?: string
  /** Wash orders are asked for with it. */
  total?: 0
}

export type ServiceHistoryQuery = PageQuery & {
  /** Empty for every kind. */
  orderType?: OrderKind | ''
  vehicleId?: Id
  storeId?: Id
  customerId?: Id
  id?: Id
}

const ORDER = `${BIZ.STORE_ORDER}/order`

type OrderPage = PageData<OrderListRow>

export const getOrderList = (data: OrderQuery) =>
  post<OrderPage>(`${ORDER}/mini/workOrder/list`, data)

/** All that a customer has had done here. */
export const customerServiceOrders = (data: PageQuery & { customerId: Id }) =>
  post<OrderPage>(`${ORDER}/mini/customer/serviceOrders`, data)

/** Orders of every kind; an empty status stands for every state. */
export const getMultipleOrderList = (data: PageQuery & { status: string; search?: string }) =>
  post<OrderPage>(`${ORDER}/report/business/list`, data)

/** Orders whose goods still have to be bought. The first page is 1. */
export const getSupplementary = (data: PageQuery) =>
  post<OrderPage>(`${ORDER}/mini/workOrder/supplement/list`, data)

export const getServiceHistory = (data: ServiceHistoryQuery) =>
  post<PageData<ServiceHistoryRow>>(`${ORDER}/mini/workOrder/history`, data)
