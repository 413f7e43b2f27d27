import type { DateValue } from '@mall/utils/dates'
import { apis } from '../../frame/apis'
import { load } from '../api'
import type { Amount, CountUnit } from '../countTexts'

export interface OrderGoods {
  firstImage?: string
  productName?: string
  /** In yuan, as all prices here. */
  productPrice?: Amount
  productCount?: Amount
  /** It counts towards the activity. */
  rebateProduct?: boolean
}

/** An order of the shop, and what it contributes to an activity. */
export interface ActivityOrder {
  orderNo: string
  /** A code of `orderStates`. */
  orderStatus?: number | null
  /** 2: the goods have been returned. */
  rebateStatus?: number | null
  /** The supplier. */
  traderName?: string
  distributeOrder?: boolean
  orderItemModelList?: OrderGoods[] | null
  statistics?: Amount
  countUnit?: CountUnit
  province?: string
  city?: string
  district?: string
  street?: string
  address?: string
  consignee?: string
  phone?: string
  createTime?: DateValue
  orderPayTypeDesc?: string
  deliveryTypeDesc?: string
  orderProductPrice?: Amount
  orderDiscountPrice?: Amount
  orderDeliverPrice?: Amount
  orderTotalPrice?: Amount
}

/** What all orders contribute together. */
export interface ActivitySum {
  countUnit?: CountUnit
  productSummary?: Amount
}

interface OrderPage extends ActivitySum {
  activityOrderPageResult?: { results?: ActivityOrder[] | null; total?: number } | null
}

export async function getActivityOrders(activityNo: string, pageNum: number) {
  const answer = await load<OrderPage>(apis.getActivityOrderList, {
    pageNum,
    pageSize: 10,
    activityNo,
  })
  const { countUnit, productSummary, activityOrderPageResult } = answer ?? {}
  const { results, total } = activityOrderPageResult ?? {}
  return {
    rows: (results ?? []).map((order) => ({ ...order, countUnit })),
    total,
    countUnit,
    productSummary,
  }
}
