import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'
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

type OfWarehouses = { warehouseIds: Id[] }

const post = <Answer>(path: string, data: OfWarehouses) =>
  request<Answer | null>(`${BIZ.STORE_WMS}/web/qty/${path}`, { method: 'post', data })

export const getSkuPricerList = (data: StockCostFilters & OfWarehouses & WmsPaging) =>
  post<WmsPage<SkuStockCost>>('skuPricePage', data)

export const getTotalSkuQtyAndPrice = async (warehouseIds: Id[]) =>
  (await post<WarehouseStockTotals>('totalSkuQtyAndPrice', { warehouseIds })) ?? {}
