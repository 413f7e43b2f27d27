import { defineStore } from 'pinia'
import type { Id } from '@saas/frame/types'
import { useWarehouseStore } from '../warehouses/store'
import { wmsPagedList } from '../wmsPagedList'
import { getOutInFlow, getOutInFlowDetail } from './api'

/** What came in and went out of each kind of goods, in one warehouse or in all of them. */
export const useFlowStore = defineStore('inventory/outInFlow', () => {
  const shop = useWarehouseStore()
  return wmsPagedList({
    request: getOutInFlow,
    ready: shop.awaitWareHouseId,
    body: ({ skuName, warehouseId }: { skuName: string; warehouseId: Id }) => ({
      skuDto: { skuName },
      qtyInOutLog: { warehouseIdList: warehouseId ? [warehouseId] : shop.warehouseIds },
    }),
  })
})

/** Each time that goods of one kind came in or went out, in all warehouses. */
export const useFlowEntryStore = defineStore('inventory/outInFlowDetail', () => {
  const shop = useWarehouseStore()
  return wmsPagedList({
    request: getOutInFlowDetail,
    ready: shop.awaitWareHouseId,
    body: ({ skuId }: { skuId: Id }) => ({
      qtyInOutLog: { skuId, warehouseIdList: shop.warehouseIds },
    }),
  })
})
