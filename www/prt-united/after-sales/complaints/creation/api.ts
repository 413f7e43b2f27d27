import { apis } from '../../../frame/apis'
import { http, silent } from '../../../frame/http'
import { type OrderedGoods, type SetsAnswer, setsOf } from '../../goods-sets/goodsSets'
import type { ComplaintTarget } from '../api'
import type { ComplainedGoods } from './complainedGoods'

export interface ComplaintGoods extends OrderedGoods {
  pid?: string
  brandName?: string
}

/** An order's goods, for complaints that name them. */
export async function getComplainableGoods(orderNo: string) {
  const path = apis.getCanComplainProductInfo
  const goods = await http.ask<SetsAnswer<ComplaintGoods> | null>(path, { orderNo }, silent)
  return setsOf(goods ?? {}, { sets: 'buySuit', gifts: 'num' })
}

/** The types of complaint that have to name goods. */
export async function getTypesOfGoods() {
  const types = await http.ask<{ directoryId: number | string }[] | null>(
    apis.specialComplainDirectory,
    { specialType: 'needComplainItem' },
    silent,
  )
  return (types ?? []).map(({ directoryId }) => String(directoryId))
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
