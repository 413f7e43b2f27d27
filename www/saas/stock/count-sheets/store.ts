import { defineStore } from 'pinia'
import type { Id } from '@saas/frame/types'
import { boundsOf } from '../values'
import { useWarehouseStore } from '../warehouses/store'
import { wmsPagedList } from '../wmsPagedList'
import { detailInventory, getCountSheets, querySkuForCou } from './api'

export const useCountSheetsStore = defineStore('checkInfo/list', () => {
  const shop = useWarehouseStore()
  return wmsPagedList({
    request: getCountSheets,
    ready: shop.awaitWareHouseId,
    body({ days, ...filters }: SheetFilters) {
      const [createTimeBegin = null, createTimeEnd = null] = boundsOf(days)
      const { warehouseIds } = shop
      return { stkCouHeaderDto: { warehouseIds, ...filters, createTimeBegin, createTimeEnd } }
    },
  })
})

interface SheetFilters {
  countNo: string
  countBlind: string
  status: string
  days: string
}

/** The sheet with that number, if there is one: the backend finds others that contain it, too. */
export async function findCountSheet(countNo: string) {
  const shop = useWarehouseStore()
  await shop.awaitWareHouseId()
  const anyTime = { createTimeBegin: null, createTimeEnd: null }
  const page = await getCountSheets({
    pagination: { current: 1, size: 20 },
    stkCouHeaderDto: { warehouseIds: shop.warehouseIds, countNo, ...anyTime },
  })
  return page?.records?.find((sheet) => sheet.countNo === countNo)
}

/** Sheets tell their warehouse by its name, requests by its id. */
export function warehouseNamed(wanted?: string) {
  const { warehouses, warehouse } = useWarehouseStore()
  return (warehouses.find(({ name }) => name === wanted) ?? warehouse).id
}

/** What finds the goods of a sheet. */
export interface SheetKey {
  headerId: Id
  warehouseName?: string
}

/** The goods of a sheet. */
export const useCountLinesStore = defineStore('checkInfo/lines', () =>
  wmsPagedList({
    request: detailInventory,
    ready: useWarehouseStore().awaitWareHouseId,
    body: ({ headerId, warehouseName }: SheetKey) => ({
      couDetail: { headerId: Number(headerId), warehouseId: warehouseNamed(warehouseName) },
    }),
  }),
)

/** Goods for a new sheet. */
export const useCandidatesStore = defineStore('checkInfo/candidates', () => {
  const shop = useWarehouseStore()
  return wmsPagedList({
    async request(data: Parameters<typeof querySkuForCou>[0]) {
      const { records: page, locIds = [] } = (await querySkuForCou(data)) ?? {}
      // The page's locations go with its rows, so that a new search drops both.
      const rows = page?.records?.map((row, index) => ({ ...row, locIds: index ? [] : locIds }))
      return { records: rows, total: page?.total }
    },
    ready: shop.awaitWareHouseId,
    body: ({ warehouseId, locationId, skuName }: CandidateFilters) => ({
      couHeaderDto: { warehouseId: warehouseId || shop.warehouse.id },
      locationDto: { id: locationId || undefined },
      skuDto: { skuName: skuName || undefined },
    }),
  })
})

export interface CandidateFilters {
  /** The shop's first, unless told otherwise. */
  warehouseId: Id
  locationId: Id
  skuName: string
}
