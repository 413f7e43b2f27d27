import { API_PATHS } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { WmsPage, WmsPaging } from '../wmsPagedList'

/** What a count has found too many or too few, for the shop to decide on. */
export interface GainLossSheet {
  id: Id
  /** People know the sheet by it. */
  galNo: string
  /** The number of the count sheet. */
  countNo: string
  /** See `statusGalOption`. */
  status: string
  ext: { statusLabel?: string; checkResultLabel?: string }
  createTime?: string
  createBy?: string
  /** Known where the shop has several. */
  warehouseName?: string
}

/** Goods of a sheet, of one batch on one storage location. */
export interface GainLossLine {
  id: Id
  skuName: string
  unit?: string
  stkQty?: number | null
  countQty?: number | null
  /** Of the storage location. */
  code?: string
  checkWho?: string
  /** Empty until it is decided on. */
  checkResult?: string | null
  ext: { checkResultLabel?: string }
  reasonDescr?: string
  galType: unknown
  locId: Id
  lotId: Id
  skuId: Id
  /** Gained or lost. */
  qty: number
}

/** What every decision tells. */
export interface Decision {
  galHeaderId: Id
  warehouseId?: Id
  /** Why. */
  checkDescr: string
}

const GAL = `${API_PATHS.CHECKINFO}/gal`
const whole = { records: [{ ext: {} }] }

export const getGainLossSheets = (
  data: WmsPaging & {
    galHeaderDto: {
      warehouseIds: Id[]
      galNo: string
      searchKey: string
      checkResult: string
      status: string
      createStartTime: number | null
      createEndTime: number | null
    }
  },
) => post<WmsPage<GainLossSheet>>(`${GAL}/findGalHeaderPage`, data, { whole })

export const skuGalList = (
  data: WmsPaging & { galDetailDto: { headerId: Id; warehouseId?: Id } },
) => post<WmsPage<GainLossLine>>(`${GAL}/findGalSkuDetail`, data, { whole })

export const rejectLines = (decision: Decision, lines: GainLossLine[]) =>
  post(`${GAL}/galDetailLot/reject`, { ...decision, galDetailIdList: lines.map(({ id }) => id) })

/** The stock follows the count. */
export const approveLines = (decision: Decision, lines: GainLossLine[]) =>
  post(`${GAL}/galDetailLot/allocateAndConfirm`, {
    ...decision,
    allocateType: 1,
    galLotReallocateDetailList: lines.map(({ galType, locId, lotId, skuId, qty }) => ({
      galType,
      locId,
      lotId,
      skuId,
      galQty: qty,
    })),
  })
