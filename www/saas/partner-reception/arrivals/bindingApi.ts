import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import { post } from '@saas/frame/request/requestFactory'
import { useShopStore } from '@saas/frame/session/shops/store'
import type { Id } from '@saas/frame/types'

/** An order, as far as its arrival record is concerned. */
export interface ArriveAssociate {
  /** Of a construction: the order that it was made for. */
  orderId: Id
  /** "-" or empty when the order has none, as is the plate. */
  userTel?: string | null
  carPlate?: string | null
  /** The record that the order is bound to. Of the shop's own orders it is looked up. */
  recId?: Id | null
  /** `plate` is an order of the platform. */
  type: 'work' | 'wash' | 'construction' | 'plate'
}

/** The record that an order is bound to. */
export interface ArriveBinding {
  recId: Id
  recStatus: string
  recStatusDesc: string
}

/** An arrival of a car that hasn't left yet. */
export interface ArriveRecordBrief {
  recId: Id
  carPlate?: string | null
  customerName?: string | null
  customerTel?: string | null
  /** "0New" in the queue, anything else in the shop. */
  status: string
  createdTime?: string | null
  /** The service advisers. */
  employeeName?: string[] | null
  today?: boolean
}

/** The shop's own orders of a record. */
export interface ReceiveOrderSet {
  serviceOrderList?:
    | { id: Id; serviceOrderNo: string; status: string; serviceOrderTypeCode: string }[]
    | null
  /** Every order is finished. */
  isCanPickCar: boolean
}

const ORDER = `${BIZ.ZELVO_CUSTOMER}/receive/order`

/** The arrivals of the order's car or customer that haven't left. */
export const getArriveDataList = ({ orderId, userTel, carPlate }: ArriveAssociate) =>
  gatewayRequest<ArriveRecordBrief[]>(`${ORDER}/receive-by-order`, {
    params: { orderId, userTel, carPlate },
  })

interface BindRequest {
  /** 1 for an order of the platform, 2 for the shop's own. */
  orderType: 1 | 2
  orderId: Id
  recId: Id
}

export const bindArriveRecord = (data: BindRequest, showError?: boolean) =>
  gatewayRequest(`${ORDER}/bind`, { method: 'post', data }, showError)

export const unbindOrder = (data: { recId: Id; orderId: Id }) =>
  gatewayRequest<boolean>(`${ORDER}/unbind`, { method: 'post', data })

/** Only brand shops of the platform bind their orders. */
export const bindsOrders = () => useShopStore().currentStore.type === 6

/** The record that an order of the shop is bound to; may be asked in every shop. */
export async function associateByOrderId(data: { orderId: Id }) {
  if (!bindsOrders()) return null
  return gatewayRequest<ArriveBinding>(`${ORDER}/has-bind`, { method: 'post', reads: true, data })
}

export const queryOrderByIdLists = (data: { orderIds: string[] }) =>
  post<ReceiveOrderSet>(`${BIZ.STORE_ORDER}/order/workOrder/queryOrderByIdLists`, data)
