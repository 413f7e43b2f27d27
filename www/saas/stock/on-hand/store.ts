/*
 * Two Pinia stores page through the stock list and through batches; both leave the paging to
 * `wmsPagedList` and pass it the warehouse wait as `ready`.
 */
import { defineStore } from 'pinia'
import type { Id } from '@saas/frame/types'
import { useWarehouseStore } from '../warehouses/store'
import { wmsPagedList } from '../wmsPagedList'
import { batchDetail, getInventoryList } from './api'

export const useStockStore = defineStore('inventory/list', () => {
  const shop = useWarehouseStore()
  return wmsPagedList({
    request: getInventoryList,
    ready: shop.awaitWareHouseId,
    // The warehouse ids are read when a body is built, not when the store is set up, so a later
    // change of them counts.
    body: ({ skuName = '' }: { skuName?: string }) => ({
      sku: { skuName },
      sourceWarehouseIds: shop.sourceWarehouseIds,
    }),
  })
})

export const useBatchStore = defineStore('inventory/batchDetailList', () => {
  const shop = useWarehouseStore()
  return wmsPagedList({
    request: batchDetail,
    ready: shop.awaitWareHouseId,
    body: (batches: { sourceSkuId: Id; costStrategy: number }) => ({
      ...batches,
      sourceWarehouseIds: shop.sourceWarehouseIds,
    }),
    size: 10,
  })
})
