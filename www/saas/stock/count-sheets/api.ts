import { API_PATHS } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'
import type { WmsPage, WmsPaging } from '../wmsPagedList'

/** A count of goods that the shop has decided on itself. */
export interface CountSheet {
  id: Id
  /** People know the sheet by it. */
  countNo: string
  /** See `statusOption`. */
  status: string
  /** Whoever counts doesn't see the stock. */
  countBlind?: number | null
  warehouseName?: string
  createTime?: Time
  createBy?: string
  updateTime?: Time
}

/** Goods of a sheet, on one storage location. */
export interface CountLine {
  id: Id
  skuName: string
  unit?: string
  stkQty?: number | null
  actualQty?: number | null
  locCode?: string
  updateBy?: string
}

/** Goods that a new sheet may be about. */
export interface CountCandidate {
  skuDto: { id: Id; skuName?: string; unit?: string }
  qtyLocLotDto?: { onLocQty?: number }
  locationDto?: { code?: string }
}

/** A storage location of a warehouse. */
export interface CountLocation {
  id: Id
  code: string
}

const CHECKS = API_PATHS.CHECKINFO

export const getLocatorList = async (warehouseId: Id) =>
  (await post<CountLocation[] | null>(`${CHECKS}/location/listLocation`, {
    isFilterTrs: 1,
    location: { warehouseId },
  })) ?? []

export const getCountSheets = (
  data: WmsPaging & {
    stkCouHeaderDto: {
      warehouseIds: Id[]
      countNo: string
      status?: string
      countBlind?: string
      createTimeBegin: number | null
      createTimeEnd: number | null
    }
  },
) =>
  post<WmsPage<CountSheet>>(`${CHECKS}/stkCou/selectCouHeaderPage`, data, {
    codes: { countBlind: Number },
  })

export const detailInventory = (
  data: WmsPaging & { couDetail: { headerId: number; warehouseId?: Id } },
) => post<WmsPage<CountLine>>(`${CHECKS}/stkCou/selectCouDetailPage`, data)

export const querySkuForCou = (
  data: WmsPaging & {
    couHeaderDto: { warehouseId?: Id }
    locationDto: { id?: Id }
    skuDto: { skuName?: string }
  },
) =>
  post<{ records: WmsPage<CountCandidate>; locIds: Id[] } | null>(
    `${CHECKS}/stkCou/querySkuForCou`,
    data,
    { whole: { records: { records: [{ skuDto: {} }] }, locIds: [] } },
  )

export const saveCountSheet = (data: {
  countBlind: number
  skuIdList: Id[]
  locIdList: Id[]
  warehouseIdList: Id[]
}) => post(`${CHECKS}/stkCou/saveCou`, data)

export const couCancel = (headerId: Id) => post(`${CHECKS}/stkCou/couCancel`, { headerId })

/** Takes the lines back as they were given. */
export const confirmCouResult = (headerId: Id, couDetailDtoList: CountLine[]) =>
  post(`${CHECKS}/stkCou/confirmCouResult`, { headerId, couDetailDtoList })
