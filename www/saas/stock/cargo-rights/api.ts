import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'
import type { GoodsItem } from '@saas/goods/offer'
import type { Supplier } from '../suppliers/api'

/**
 * A sheet by which the shop takes over goods that a supplier has placed with it, and owes the
 * supplier for them once it is confirmed.
 */
interface SheetHead {
  id: Id
  /** People know the sheet by it. */
  code: string
  /** 0 created, 1 confirmed; nothing can be done with one in another state. */
  status: number
  /** What it was made for: one of `states.ts`. */
  cargoCreateType?: number
  supplierName?: string
  /** The number of what it was made for. */
  orderNo?: string
}

export interface SheetSummary extends SheetHead {
  statusString: string
  /** Kinds of goods, and pieces of all together. */
  itemKind?: number
  itemCount?: number
  cargoItems?: { goodsName: string; goodsCount: number }[] | null
  createTime?: Time
  createUserName?: string
}

export interface CargoRightsSheet extends SheetHead {
  orderId?: Id
  serviceOrderTypeCode?: string
  supplierId?: Id
  enterpriseName?: string
  stockStatusStr?: string
  zelvoMdCargoRightsItemList?: { name: string; quantity: number }[] | null
}

/** What the shop takes over of some goods. */
export type TakenGoods = GoodsItem & { quantity: number }

const RIGHTS = `${BIZ.STORE_ORDER}/cargoRights`
const codes = { status: Number, cargoCreateType: Number, operate: Number }

export const getSheets = (data: PageQuery & { status: number | ''; serviceOrderId: Id }) =>
  post<PageData<SheetSummary>>(`${RIGHTS}/list`, data, { codes })

export const getSheet = (id: Id) =>
  request<CargoRightsSheet | null>(`${RIGHTS}/getDetailById`, { params: { id }, codes })

/** Fails once goods of the sheet have been taken out of stock for its order. */
export const checkHasPicked = (id: Id) => request(`${RIGHTS}/checkHasPicked`, { params: { id } })

/** Voids a sheet made for an order. `operate` 1: the order has lost these goods; 2: it is void too. */
export const judgeCargoOperate = (id: Id) =>
  post<{ operate?: number } | null>(`${RIGHTS}/judgeObsoleteCargoOrDeleteOrder`, { id }, { codes })

/** Voids a sheet that the shop made itself. */
export const obsoleteSheet = (id: Id) => post(`${RIGHTS}/obsoleteCargoRightsOrder`, { id })

export const confirmSheet = (id: Id) => post(`${RIGHTS}/confirm`, { id })

/** Whose goods new sheets are about: the parts mall's own supplier, if the backend names one. */
export const getDefaultSupplier = async (): Promise<Partial<Supplier>> =>
  (await request<Supplier | null>(
    `${BIZ.STORE_PRODUCT}/purchase/mini/supplier/defaultPrtSupplier`,
  )) ?? {}

/** Gives the new sheet's id. */
export const createSheet = (supplier: Partial<Supplier>, goods: TakenGoods[]) =>
  post<Id | null>(
    `${RIGHTS}/createDirectly`,
    {
      supplierId: supplier.id,
      supplierName: supplier.supplierName,
      enterpriseName: supplier.enterpriseName,
      supplierContactName: supplier.contactName,
      supplierContactPhone: supplier.contactCall || supplier.contactCellphone,
      goodsList: goods.map((line) => ({
        goodsId: line.goodsId,
        goodsCode: line.goodsCode,
        goodsPid: line.pid,
        goodsName: line.goodsName,
        goodsBrand: line.brandName,
        goodsModel: line.model,
        goodsSpecification: line.specification,
        quantity: line.quantity,
      })),
    },
    { codes },
  )
