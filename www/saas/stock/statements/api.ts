import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'

/** What the shop owes a supplier for the purchase orders of one period, as the list shows it. */
export interface PurchaseStatement {
  id: Id
  statementCode: string
  supplierName?: string
  /** Anything but 0 is paid. */
  status: number
  /** The state in the backend's words. */
  statusName?: string
  /** How many purchase orders it has. */
  totalNum?: number
  totalAmount?: Fen
  statementDate?: string | null
  payTime?: string | null
}

export interface PurchaseStatementDetail {
  statementCode: string
  supplierId?: Id
  supplierName?: string
  /** The supplier's company. */
  company?: string
  supplierContactPhone?: string
  /** The period, in words. */
  statementDate?: string
  /** Anything but 0 is paid. */
  status: number
  totalAmount?: Fen
  /** What is still to pay. */
  toBePaidAmount?: Fen
  statementDetailRespList?: StatementOrderLine[] | null
}

/** A purchase order of a statement. */
export interface StatementOrderLine {
  cgdOrderId: Id
  orderCode: string
  cgdTime?: string
  /** Anything but 0 is paid. */
  status: number
  /** How many pieces of goods. */
  num?: number
  amount?: Fen
  deliverPrice?: Fen
  discountAmount?: Fen
  cgdGoodcsResps?:
    | { cgdGoodsId: Id; goodsName: string; quantityExpect: number; goodsPrice: Fen }[]
    | null
}

export interface StatementSupplier {
  supplierId: Id
  supplierName: string
}

export type StatementFilters = {
  statementDateStart: string | null
  statementDateEnd: string | null
  /** Empty for all suppliers. */
  supplierIds: Id[]
}

const STATEMENT = `${BIZ.STORE_PRODUCT}/purchase/statement`

const codes = { status: Number }

export const getPurchaseList = (data: PageQuery & StatementFilters & { status: number }) =>
  post<PageData<PurchaseStatement>>(`${STATEMENT}/pageList`, data, { codes })

export const getPurchaseSettleDetail = (statementId: Id) =>
  post<PurchaseStatementDetail>(`${STATEMENT}/detail`, { statementId }, { codes })

/** The suppliers that statements can be filtered by. */
export const getDefSupplier = async () =>
  (await request<StatementSupplier[] | null>(
    `${BIZ.STORE_PRODUCT}/purchase/supplier/defSupplier`,
  )) ?? []

/** The numbers of the statement's orders that can be paid now. */
export const getAllowPayOrderIds = (statementId: Id) =>
  post<string[] | null>(`${STATEMENT}/toPayOrder`, { statementId })
