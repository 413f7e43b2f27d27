import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import type { Time } from '@saas/frame/utils/timeUtils'
import type { WmsPage, WmsPaging } from '../wmsPagedList'

/** An order by which goods came in. */
export interface InboundRecord {
  asnHeaderDto: {
    id: Id
    asnNo: string
    /** The order that caused it: its number, and its id. */
    refNo1?: string
    sourceId?: Id
    asnType: number | string
    ext: { statusLabel?: string; asnTypeLabel?: string }
    /** Planned and received, of all goods together. */
    exptQty: number
    receivedQty: number
    exptAmount: Yuan
    receivedAmount: Yuan
    createTime: Time
    startTime: string | number
    createBy?: string
    reasonDescr?: string
  }
  /** Where they went. */
  warehouseDto: { id?: Id }
}

export interface InboundGoodsLine {
  skuDto: { skuName: string; unit?: string }
  asnDetailDto: {
    exptQty: number
    receivedQty: number
    inPrice: Yuan
    exptAmount: Yuan
    receivedAmount: Yuan
  }
}

/** An order by which goods went out. */
export interface OutboundRecord {
  id: Id
  doNo: string
  refNo?: string
  sourceId?: Id
  doType: number | string
  ext: { statusLabel?: string; doTypeLabel?: string }
  expectedQty: number
  shippedQty: number
  createTime: string | number
  createBy?: string
  reasonDescr?: string
}

export interface OutboundGoodsLine {
  skuName: string
  unit?: string
  expectedQty: number
  shippedQty: number
}

/** What came in and went out of one kind of goods, and what remains. */
export interface StockFlow {
  skuDto: { id: Id; skuName: string; brandName?: string; unit?: string }
  qtyInOutLog: {
    inQty: number
    inTotalPrice: Yuan
    outQty: number
    outTotalPrice: Yuan
    remainQty: number
    remainPrice: Yuan
  }
}

/** One time that goods came in or went out. */
export interface StockFlowEntry {
  qtyInOutLog: {
    /** 1 in, 2 out. */
    type: number
    operateTime: Time
    /** The in-bound or out-bound order. */
    doc: string
    /** What caused it: the kind of document, and its number. */
    docTypeName: string
    refNo?: string
    qty: number
    totalPrice: Yuan
  }
}

interface OrderFilter {
  searchKey: string
  status: string
}

/** `row` is what each row has at least. */
const page = <Row>(path: string, data: WmsPaging, row = {}) =>
  post<WmsPage<Row>>(`${BIZ.STORE_WMS}/web/${path}`, data, {
    codes: { type: Number },
    whole: { records: [row] },
  })

export const getInBoundList = (
  data: WmsPaging & {
    asnHeaderDto: OrderFilter & {
      asnType: string
      startCreateTime?: number
      endCreateTime?: number
    }
    warehouseIds: Id[]
  },
) => page<InboundRecord>('asn/asnPage', data, { asnHeaderDto: { ext: {} }, warehouseDto: {} })

export const getAsnDetailPage = (
  data: WmsPaging & { asnHeaderDto: { id: Id }; warehouseIds: Id[] },
) => page<InboundGoodsLine>('asn/asnDetailPage', data, { skuDto: {}, asnDetailDto: {} })

export const getOutBoundList = (
  data: WmsPaging & {
    doHeaderDto: OrderFilter & {
      doType: string
      createTimeBegin?: number
      createTimeEnd?: number
    }
  },
) => page<OutboundRecord>('deliverOrder/pageHeader', data, { ext: {} })

export const getOutBoundDetail = (data: WmsPaging & { doDetailDto: { doHeaderId: Id } }) =>
  page<OutboundGoodsLine>('deliverOrder/pageDetail', data)

export const getOutInFlow = (
  data: WmsPaging & { skuDto: { skuName: string }; qtyInOutLog: { warehouseIdList: Id[] } },
) => page<StockFlow>('trsInOut/pageTrsInOut', data, { skuDto: {}, qtyInOutLog: {} })

export const getOutInFlowDetail = (
  data: WmsPaging & { qtyInOutLog: { skuId: Id; warehouseIdList: Id[] } },
) => page<StockFlowEntry>('trsInOut/pageTrsInAndOut', data, { qtyInOutLog: {} })
