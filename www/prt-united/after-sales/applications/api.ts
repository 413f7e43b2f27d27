import { price } from '@mall/filters'
import { isInApp } from '@mall/host/ua'
import { isSuccess } from '@mall/request/createHttp'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import { getDraVikUserInfo } from '../../frame/nativeApi'
import { type OrderSets, type SetsAnswer, setsOf } from '../goods-sets/goodsSets'
import type { ApplyItem, GiftCheck, GiftToReturn } from './applyItems'

interface RefundAnswer extends SetsAnswer {
  bigReturnPrice?: number | string
  originalPrice?: number | string
  showNoItemButton?: boolean
  rebatesInfoTip?: string
}

/** What can be applied for on an order. Amounts are in yuan. */
export interface Refundable extends OrderSets {
  mostRefund: number
  freight: number
  /** What the user asks back of the freight: all of it, until something else is typed. */
  freightRefund: string
  /** The goods may stay where they are, when merchant and shop agree. */
  showNoItemButton: boolean
  rebatesInfoTip?: string
}

export async function getRefundable(query: {
  orderNo: string
  afterSalesType: string
}): Promise<Refundable | null> {
  const reply = await http.askFully<RefundAnswer>(apis.getOrderRefundInfo, query, silent)
  const { success, data } = reply
  // Some refusals come under the code of a success.
  if (success === false) return Promise.reject(reply)
  if (!data) return null
  const mostRefund = Number(data.bigReturnPrice ?? 0)
  return {
    ...setsOf(data, { sets: 'refundSuit', gifts: 'refundableNum' }),
    mostRefund,
    freightRefund: mostRefund ? price(mostRefund) : '',
    freight: Number(data.originalPrice ?? 0),
    showNoItemButton: data.showNoItemButton === true,
    rebatesInfoTip: data.rebatesInfoTip,
  }
}

/** The gifts that have to go back with the goods; nothing when nobody has answered. */
export async function getGiftsToReturn(check: GiftCheck): Promise<GiftToReturn[] | undefined> {
  const reply = await http.post<GiftToReturn[]>(apis.getAfterSalesPresentInfo, check)
  if (isSuccess(reply)) return reply.data ?? []
  return reply.code === undefined ? undefined : []
}

/** The shop app's user, whom applications name; nothing when the app doesn't tell, `{}` elsewhere. */
export async function hostOperator(): Promise<
  { operatorId?: string; operatorName?: string } | undefined
> {
  if (!isInApp()) return {}
  const { success, data } = await getDraVikUserInfo({ showErr: false })
  return success && data ? { operatorId: data.accountId, operatorName: data.userName } : undefined
}

export interface Application {
  afterSalesType: string
  orderNo: string
  applyItemList: ApplyItem[]
  /** In yuan. */
  applyPrice: number | string
  applyRemark: string
  /** Photos. */
  urlList: string[]
  firApplyReason: string | null
  secApplyReason: string | null
  operatorId?: string
  operatorName?: string
}

/** Gives the new case's number, and the backend's word on it. */
export const apply = (application: Application & { noPhysicalItem: boolean }) =>
  http.askFully<string>(apis.afterSalesApply, application)

interface Replacement {
  afterSalesNo: string
  /** What became of the return that the backend applies for with it: "Success", "Fail" or "NoNeed". */
  applyReturnRefundAfterSalesRes?: string
}

export const applyForReplacement = (application: Application & { technicianId?: string }) =>
  http.ask<Replacement>(apis.userAfterSalesApplyV2, application)
