import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest, platformShopId } from '@saas/frame/request/gatewayRequest'
import { post } from '@saas/frame/request/requestFactory'
import { useUserStore } from '@saas/frame/session/user/store'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import type { AssignStatus } from '@saas/orders/order'
import {
  completeOrder,
  type DispatchState,
  type PlatformOrder,
  type PlatformOrderAnswer,
  servicesOf,
} from './order'

/** A row of the order lists. */
export interface PlatformOrderRow {
  orderId: Id
  orderNo: string
  /** "7Canceled" is a cancelled order. */
  status?: string
  statusValue?: string
  payStatusValue?: string
  isShopInventory?: boolean
  /** A text for each line of the order. */
  orderItems?: string[] | null
  orderDatetime?: string
  sumMoney?: Yuan
}

/** The platform wants every filter named, also those that are not used. */
export type PlatformOrderQuery = PageQuery & {
  queryType?: string
  type?: 'search'
  'installDateTime.start': string | null
  'installDateTime.end': string | null
  orderNo: string | null
  userTel: string | null
  productName: string | null
}

/** Numbers of the parcels that an order came in, by whether the shop has signed for them. */
export interface DeliveryCodeLists {
  notSigned?: string[] | null
  signed?: string[] | null
}

/** Why a parcel couldn't be signed for. */
export interface SignFailure {
  deliveryCode: string
  msg: string
}

const userName = () => useUserStore().profile.name

export const getOrderList = (data: PlatformOrderQuery) =>
  gatewayRequest<PageData<PlatformOrderRow>>(`${BIZ.BFF_SHOP_SALE}/order/get-order-list`, {
    method: 'post',
    reads: true,
    data,
  })

/** The order without its dispatch state; null for a shop that the platform doesn't know. */
export async function onlyGetZelvoOrderDetail(orderId: Id): Promise<PlatformOrder | null> {
  const answer = await gatewayRequest<PlatformOrderAnswer>(`${BIZ.BFF_SHOP_SALE}/order/detail`, {
    method: 'post',
    reads: true,
    data: { orderId },
    codes: { type: Number },
  })
  return answer && completeOrder(orderId, answer)
}

/** Whether the order's services have their technicians, which only the store backend knows. */
export async function getDispatchState(order: PlatformOrder): Promise<DispatchState | undefined> {
  const answer = await post<{ assignStatus?: AssignStatus | 'NOT_NEED_ASSIGN' } | null>(
    `${BIZ.STORE_ORDER}/feign/serviceWork/getDetailByOrderNo`,
    { orderNo: order.orderNo, shopId: await platformShopId() },
  )
  const state = answer?.assignStatus
  if (servicesOf(order).length || state === 'NOT_NEED_ASSIGN') return state
  return 'NOT_NEED_ASSIGN_SHOW'
}

/** The order with its dispatch state, or without when only that can't be had. */
export async function getZelvoOrderDetail(orderId: Id): Promise<PlatformOrder | null> {
  const order = await onlyGetZelvoOrderDetail(orderId)
  if (!order) return null
  try {
    return { ...order, dispatchStatusVal: await getDispatchState(order) }
  } catch (failure) {
    if (failure instanceof Error) throw failure
    return order
  }
}

export const queryDeliveryCode = async (orderId: Id) =>
  gatewayRequest<DeliveryCodeLists>(`${BIZ.ZELVO_ORDER_READ}/order/delivery/get-delivery-code`, {
    method: 'post',
    reads: true,
    data: { orderId, shopId: await platformShopId() },
  })

const SIGN = `${BIZ.ZELVO_ORDER_WRITE}/order/delivery`

/** Signs for some parcels. Of a refusal, which may name each of them, the caller tells the user. */
export const signOrderByDeliveryCode = async (orderId: Id, deliveryCodeList: string[]) =>
  gatewayRequest(
    `${SIGN}/batch/sign-order-by-delivery-code`,
    {
      method: 'post',
      data: { orderId, userName: userName(), deliveryCodeList, shopId: await platformShopId() },
    },
    false,
  )

/** Signs for the parcel with this number, whichever order it belongs to. Gives a text for the user. */
export const signOrderByDeliveryCodeOne = async (deliveryCode: string) =>
  gatewayRequest<string>(`${SIGN}/sign-order-by-delivery-code`, {
    method: 'post',
    data: { userName: userName(), deliveryCode, shopId: await platformShopId() },
  })

/** Signs for all that belongs to an order. */
export const signOrderByOrderID = async (orderId: Id) =>
  gatewayRequest(`${SIGN}/sign-order-by-order-id`, {
    method: 'post',
    data: { orderId, userName: userName(), shopId: await platformShopId() },
  })
