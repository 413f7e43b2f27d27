/*
 * Joins the filters of the stock report with the shop's warehouses into the requests of a paged
 * list.
 */
import { ref } from 'vue'
import { defineStore } from 'pinia'
import { useWarehouseStore } from '@saas/stock/warehouses/store'
import { wmsPagedList } from '@saas/stock/wmsPagedList'
import { getSkuPricerList, type StockCostFilters } from './api'

export const useStockCostStore = defineStore('report/stocksCosts', () => {
  const shop = useWarehouseStore()
  return {
    ...wmsPagedList({
      request: getSkuPricerList,
      ready: shop.awaitWareHouseId,
      // Reads the ids whenever a body is built, not once at setup, when they may not be known yet.
      body: (filters: StockCostFilters) => ({ ...filters, warehouseIds: shop.warehouseIds }),
    }),
    /** They stay from one visit to the next. */
    filters: ref<StockCostFilters>({ sortType: 2, skuName: '' }),
  }
})
