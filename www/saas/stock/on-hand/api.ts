import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import type { Time } from '@saas/frame/utils/timeUtils'
import type { WmsPage, WmsPaging } from '../wmsPagedList'

/** The `costStrategy` of goods that have a price for each batch, and none of their own. */
export const PRICED_BY_BATCH = 1

/** Goods in the shop's warehouses. */
export interface StockLine {
  sku: {
    skuCode: string
    skuName: string
    unit?: string
    /** Their id in the product service. */
    sourceId: Id
  }
  qty: { qtyAvailable?: number }
  warehouse: { costStrategy?: number }
  specification?: string
  retailPrice?: Yuan
  wholesalePrice?: Yuan
}

/** All about one kind of goods. */
export interface ProductStock {
  skuCode: string
  skuName: string
  sourceSkuId: Id
  /** Both levels of it, as "轮胎/乘用车胎". */
  businessCategoryName: string
  brandName?: string
  model?: string
  unit?: string
  specification?: string
  producingArea?: string
  partsType?: string
  oeCode?: string
  qtyTotal?: number
  /** Held for orders. */
  qtySoHold?: number
  qtyAvailable?: number
  retailPrice?: Yuan
  wholesalePrice?: Yuan
  costStrategy: number
}

/** What came in at one time. */
export interface StockBatch {
  inDate: Time
  qtyTotal: number
  qtySoHold: number
  qtyAvailable: number
  costPrice?: Yuan
  retailPrice?: Yuan
}

/** The shop's warehouses, by their ids in the product service. */
interface OfWarehouses {
  sourceWarehouseIds: number[]
}

const STOCK = `${BIZ.STORE_PRODUCT}/product/mini/stock`
const codes = { costStrategy: Number }

export const getInventoryList = (data: WmsPaging & OfWarehouses & { sku: { skuName: string } }) =>
  post<WmsPage<StockLine>>(`${STOCK}/list`, data, {
    codes,
    whole: { records: [{ sku: {}, qty: {}, warehouse: {} }] },
  })

export async function productDetail(
  data: OfWarehouses & { skuCode: string; sourceSkuId: Id },
): Promise<ProductStock | null> {
  const product = await post<(ProductStock & { preBusinessCategoryName?: string }) | null>(
    `${STOCK}/productDetail`,
    data,
    { codes },
  )
  if (!product) return null
  const levels = [product.preBusinessCategoryName, product.businessCategoryName]
  const category = levels.some(Boolean) ? levels.map((level) => level || '-').join('/') : ''
  return { ...product, businessCategoryName: category }
}

/** This one request knows the page's size by another name. */
export const batchDetail = ({
  pagination: { current, size },
  ...data
}: WmsPaging & OfWarehouses & { sourceSkuId: Id; costStrategy: number }) =>
  post<WmsPage<StockBatch>>(
    `${STOCK}/batchDetail`,
    { ...data, pagination: { current, pageSize: size } },
    { codes },
  )
