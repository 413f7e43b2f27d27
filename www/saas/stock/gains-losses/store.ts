import { defineStore } from 'pinia'
import type { Id } from '@saas/frame/types'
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
  await useWarehouseStore().awaitWareHouseId()
  const { searchKey = '' } = useGainLossSheetsStore().search
  const page = await getGainLossSheets({
    pagination: { current: 1, size: 20 },
    ...wanted({ ...noFilters, searchKey }, galNo),
  })
  return page?.records?.find((sheet) => sheet.galNo === galNo)
}

/** The goods of a sheet. */
export const useGainLossLinesStore = defineStore('galInfo/lines', () => {
  const shop = useWarehouseStore()
  return wmsPagedList({
    request: skuGalList,
    ready: shop.awaitWareHouseId,
    body: ({ headerId }: { headerId: Id }) => ({
      galDetailDto: { headerId, warehouseId: shop.warehouse.id },
    }),
  })
})
