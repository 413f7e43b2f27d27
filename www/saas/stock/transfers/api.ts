import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Time } from '@saas/frame/utils/timeUtils'

/** An order by which a supplier sends goods to the shop, as the lists show it. */
export interface TransferSummary {
  /** People know the order by it. */
  distributionId: string
  /** One of `TRANSFER_ORDER_STATUS`. */
  status: number
  supplierName?: string
  storeName?: string
  /** The waybills' numbers in one text. */
  deliveryCodes?: string
  createTime?: Time
  creatorName?: string
  arriveTime?: Time
  receiveTime?: Time
  receiverName?: string
}

export interface TransferOrder extends TransferSummary {
  /** 1, also when 0 or missing: differences to report; 2: none; 3: reported. */
  headDifferStatus?: 0 | 1 | 2 | 3
  /** Kinds of goods received so far, and on the whole order. */
  skuNum?: number
  skuTotalNum?: number
  /** Pieces received. */
  totalNum: number
  distributionItems: TransferLine[]
}

/** One kind of goods on an order. */
export interface TransferLine {
  pid: string
  productName: string
  /** Pieces sent. */
  transferNum: number
  receiptNum?: number
  /** Pieces still to receive; after the receipt, the difference. */
  waitingNum?: number
  /** Whether pieces are still to be received. */
  status: boolean
  /** 1: a difference to report; 3: reported. */
  differStatus?: number
}

export interface DifferenceReport {
  /** Pieces missing and pieces damaged; together the whole difference. */
  shortNum: number
  damagingNum: number
  /** Photos of the damage. */
  damagingUrls: string[] | null
}

interface LineKey {
  distributionId: string
  pid: string
}

const DISTRIBUTION = `${BIZ.MID_ORDER}/distribution`
const codes = {
  status: Number,
  headDifferStatus: Number,
  differStatus: Number,
  transferNum: Number,
  receiptNum: Number,
  waitingNum: Number,
  skuNum: Number,
  skuTotalNum: Number,
}

export const getTransferOrderList = (data: PageQuery & { status?: number; search?: string }) =>
  post<PageData<TransferSummary>>(`${DISTRIBUTION}/orderList`, data, { codes })

/** `queryType` 1 gives all lines, 2 those with differences, 3 those still to be received. */
export const getTransferOrderDetail = (data: { distributionId: string; queryType: 1 | 2 | 3 }) =>
  post<TransferOrder | null>(`${DISTRIBUTION}/detail`, data, {
    codes,
    whole: { distributionItems: [] },
  })

/** The line with that id or scanned code, if there is one. */
export const getGoodItemDetail = (data: {
  distributionId: string
  pid?: string
  qrcode?: string
}) => post<TransferLine | null>(`${DISTRIBUTION}/detailItem`, data, { codes })

/** `type` 1 receives the whole order, 2 single lines; `receiptNum` is what has come of each. */
export const confirmReceipt = (data: {
  distributionId: string
  type: 1 | 2
  distributionItems: TransferLine[]
}) => post(`${DISTRIBUTION}/confirm`, data)

export const getDiffDetail = (data: LineKey) =>
  post<TransferLine & Partial<DifferenceReport>>(`${DISTRIBUTION}/diffDetail`, data, { codes })

export const reportDiffInfo = (data: LineKey & DifferenceReport) =>
  post(`${DISTRIBUTION}/diffReport`, data)

/** Gives the stored picture's address. */
export function uploadPic(picture: File) {
  const form = new FormData()
  form.append('image', picture)
  const url = `${BIZ.MID_ORDER}/distribution/uploadPic`
  return request<string>(url, { method: 'upload', data: form })
}
