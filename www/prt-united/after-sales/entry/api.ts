import { isSuccess } from '@mall/request/createHttp'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import type { CaseType } from '../kinds'

/** Something that can be applied for on an order. */
export interface Offer {
  code: CaseType
  /** Its name. */
  desc?: string
}

/** What can be applied for on an order, or why nothing can. */
export async function getOffers(query: { orderNo: string; platformType: string }) {
  const { orderNo } = query
  const check = await http.post(apis.checkAfterSalesApply, { orderNo }, silent)
  if (!isSuccess(check)) {
    // Without a code the backend hasn't judged the order.
    return check.code === undefined ? Promise.reject(check) : { offers: [], refusal: check.message }
  }
  const offers = await http.ask<Offer[] | null>(apis.queryApplyAfterSalesButtons, query, silent)
  return { offers: offers ?? [] }
}

/** 2 waits for dispatch, 3 for receipt; 8 is completed, 9 cancelled. */
export async function getOrderStatus(orderNo: string) {
  const order = await http.ask<{ orderStatus?: number | string } | null>(
    apis.orderDetail,
    { orderNo },
    silent,
  )
  return order && Number(order.orderStatus)
}

export const receiveOrder = (receipt: { orderNo: string; receivedOperator?: string }) =>
  http.post(apis.confirmReceipt, receipt, { preventDefaultErrorHandler: true })

export const getOrderGoods = async (orderNo: string) =>
  (await http.ask<{ productName?: string }[] | null>(apis.appOrderProductList, { orderNo })) ?? []
