import {
  type OrderedGoods,
  type OrderSets,
  type SetsAnswer,
  setsOf,
} from '../../after-sales/goods-sets/goodsSets'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import type { ComplaintTarget } from '../api'
import type { ComplainedGoods } from './complainedGoods'

export interface ComplaintGoods extends OrderedGoods {
  pid?: string
  brandName?: string
}

/** What a complaint can be about. */
export interface Complainable extends OrderSets<ComplaintGoods> {
  /** The goods have arrived, and can be sent back. */
  isCompleted: boolean
  /** The types of complaint that have to name goods. */
  typesOfGoods: string[]
}

const limits = { sets: 'buySuit', gifts: 'num' } as const

export async function getComplainable({
  targetBillType,
  complainTargetNo: orderNo,
}: ComplaintTarget): Promise<Complainable> {
  // A demand has no goods yet.
  if (targetBillType === 'inquiry') {
    return { ...setsOf({}, limits), isCompleted: false, typesOfGoods: [] }
  }
  const [goods, order, types] = await Promise.all([
    http.ask<SetsAnswer<ComplaintGoods>>(apis.getCanComplainProductInfo, { orderNo }, silent),
    http.ask<{ orderStatus?: number | string }>(apis.orderDetail, { orderNo }, silent),
    http.ask<{ directoryId: number | string }[] | null>(
      apis.specialComplainDirectory,
      { specialType: 'needComplainItem' },
      silent,
    ),
  ])
  return {
    ...setsOf(goods ?? {}, limits),
    isCompleted: Number(order?.orderStatus) === 8,
    typesOfGoods: (types ?? []).map(({ directoryId }) => String(directoryId)),
  }
}

export interface NewComplaint extends ComplaintTarget {
  complainType: string | number
  complainTypeName: string
  /** Makes the type more exact. */
  complainTwoType: string | number
  complainTwoTypeName: string
  complainContent: string
  complainImage: string[]
  complainProductItemInfoList: ComplainedGoods[]
  /** 1: the goods go back for their money. */
  autoCreateAfterSales: 0 | 1
  /** Who sends them back. */
  operateId: string | null
  operateName: string | null
  complainSource: string
  complainantName?: string
  complainantPhone?: string
  createdName?: string
}

/** Gives the complaint's id, and the backend's word on the return. */
export const createComplaint = (complaint: NewComplaint) =>
  http.askFully<number>(apis.createComplain, complaint)
