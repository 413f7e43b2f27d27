/*
 * Asks for the stock of given warehouses and what it is worth: a page of goods, and the totals. A
 * missing page stays null, while missing totals become an empty object.
 */
import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import type { WmsPage, WmsPaging } from '@saas/stock/wmsPagedList'

/** One kind of goods, in all of the shop's warehouses. */
export interface SkuStockCost {
  skuId: Id
  skuCode: string
  skuName: string
  qtyTotal?: number
  qtyTotalPrice?: Yuan
}

export interface WarehouseStockTotals {
  /** Kinds of goods. */
  skuNum?: number
  skuQtyTotal?: number
  skuQtyTotalPrice?: Yuan
}

export type StockCostFilters = { sortType: number; skuName: string }

/**
 * Kept apart from the filters because the user doesn't choose it: the store adds the ids to each
 * request.
 */
type OfWarehouses = { warehouseIds: Id[] }

const QTY = `${BIZ.STORE_WMS}/web/qty`

export const getSkuPricerList = (data: StockCostFilters & OfWarehouses & WmsPaging) =>
  post<WmsPage<SkuStockCost> | null>(`${QTY}/skuPricePage`, data)

export const getTotalSkuQtyAndPrice = async (warehouseIds: Id[]) =>
  (await post<WarehouseStockTotals | null>(`${QTY}/totalSkuQtyAndPrice`, { warehouseIds })) ?? {}
