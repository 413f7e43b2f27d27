import { defineStore } from 'pinia'
import { findCountSheet, type SheetKey, warehouseNamed } from '../count-sheets/store'
import { boundsOf } from '../values'
import { useWarehouseStore } from '../warehouses/store'
import { wmsPagedList } from '../wmsPagedList'
import { getGainLossSheets, skuGalList } from './api'

interface SheetFilters {
  searchKey: string
  checkResult: string
  status: string
  days: string
}

const noFilters: SheetFilters = { searchKey: '', checkResult: '', status: '', days: '' }

/** What a request for sheets asks for: by the list's filters, or one by its number. */
function wanted({ days, ...filters }: SheetFilters, galNo = '') {
  const [createStartTime = null, createEndTime = null] = boundsOf(days)
  const { warehouseIds } = useWarehouseStore()
  return { galHeaderDto: { warehouseIds, galNo, ...filters, createStartTime, createEndTime } }
}

export const useGainLossSheetsStore = defineStore('galInfo/list', () =>
  wmsPagedList({
    request: getGainLossSheets,
    ready: useWarehouseStore().awaitWareHouseId,
    body: (filters: SheetFilters) => wanted(filters),
  }),
)

/** The sheet with that number, if there is one among those that the list's text finds. */
export async function findGainLossSheet(galNo: string) {
  const shop = useWarehouseStore()
  await shop.awaitWareHouseId()
  const { searchKey = '' } = useGainLossSheetsStore().search
  const page = await getGainLossSheets({
    pagination: { current: 1, size: 20 },
    ...wanted({ ...noFilters, searchKey }, galNo),
  })
  const sheet = page?.records?.find((one) => one.galNo === galNo)
  // Of several warehouses only the count knows the one that it was in.
  if (!sheet || shop.warehouses.length < 2) return sheet
  const count = await findCountSheet(sheet.countNo)
  return { ...sheet, warehouseName: count?.warehouseName }
}

/** The goods of a sheet. */
export const useGainLossLinesStore = defineStore('galInfo/lines', () =>
  wmsPagedList({
    request: skuGalList,
    ready: useWarehouseStore().awaitWareHouseId,
    body: ({ headerId, warehouseName }: SheetKey) => ({
      galDetailDto: { headerId, warehouseId: warehouseNamed(warehouseName) },
    }),
  }),
)
