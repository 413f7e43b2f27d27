/*
 * Brings the shop's own orders and the platform's into one shape, so that a visit can show them as
 * one list and tell whether anything was done. The ids in the arrival record are split first, then
 * looked up, and the answer is merged with the platform orders that the record itself carries.
 */
import { stateOf } from '@shared/stateOf'
import { orderPage } from '@saas/orders/openOrder'
import { WORK_ORDER_STATUS } from '@saas/orders/values'
import type { ArriveRecord } from '../api'
import { queryOrderByIdLists, type ReceiveOrderSet } from '../bindingApi'
import { isHere } from '../states'

/**
 * Null and '' give an empty list, '71,72' gives two ids, and a single number is made a string
 * first. With an empty list, getShopOrders sends no request.
 */
export const shopOrderIds = ({ bindSaaSOrder }: ArriveRecord) =>
  String(bindSaaSOrder ?? '')
    .split(',')
    .filter(Boolean)

/** The shop's own orders of a visit. */
export const getShopOrders = async (orderIds: string[]): Promise<ReceiveOrderSet | null> =>
  orderIds.length ? queryOrderByIdLists({ orderIds }) : { serviceOrderList: [], isCanPickCar: true }

/** What was done during the visit, the shop's own orders first. Void ones don't count. */
export function boundOrders(
  arrival: Pick<ArriveRecord, 'status' | 'orderList'>,
  shopOrders?: ReceiveOrderSet,
) {
  const own = (shopOrders?.serviceOrderList ?? []).filter(({ status }) => status !== 'OBSOLETE')
  // An own order can be unbound only in INIT, whatever the visit's status; in EDITING it is
  // neither done nor unbindable. A platform order also needs the car to be here still.
  return [
    ...own.map(({ id, serviceOrderNo, status, serviceOrderTypeCode }) => ({
      id,
      number: serviceOrderNo,
      state: stateOf(WORK_ORDER_STATUS, status).label,
      isPlatform: false,
      isDone: status !== 'INIT' && status !== 'EDITING',
      canUnbind: status === 'INIT',
      page: orderPage(serviceOrderTypeCode === 'XMD' ? 'XMD' : 'GD', id),
    })),
    ...(arrival.orderList ?? []).map(({ orderId, orderNo, status }) => ({
      id: orderId,
      number: orderNo,
      state: status,
      isPlatform: true,
      isDone: status === '已安装',
      canUnbind: isHere(arrival) && status !== '已安装',
      page: orderPage('MID', orderId)!,
    })),
  ]
}

export type BoundOrder = ReturnType<typeof boundOrders>[number]
