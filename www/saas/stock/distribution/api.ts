import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'

export type ReceiptStatus = 'Sent' | 'PartialReceipted' | 'Receipted'

/** An order by which the platform places goods in the shop, to be paid for once they are sold. */
export interface SpreadOrder {
  /** The order's number. */
  pkid: Id
  receiptStatus: ReceiptStatus
  createTime?: Time
  createdBy?: string
  distributionItems?: { productName: string; transferNum: number }[] | null
}

/** What is left of the placed goods. */
export interface SpreadInventoryItem {
  pid: string
  name?: string
  availableNum?: number
}

/** One time that placed goods came in or went out. */
export interface SpreadFlowRecord {
  /** "Delivery" when they went out; all else came in. */
  transType: string
  transactionNum: number
  pid: string
  name?: string
  transTime?: Time
}

interface Paging {
  current: number
  size: number
}

const DISTRIBUTION = `${BIZ.STORE_PRODUCT}/distribution`

/** No numbers stand for all orders. */
export const getSpreadOrders = (data: Paging & { receiptStatus: ReceiptStatus[]; pkids: Id[] }) =>
  post<PageData<SpreadOrder>>(`${DISTRIBUTION}/orderList`, data)

export async function getSpreadOrder(pkid: string) {
  const receiptStatus: ReceiptStatus[] = ['Sent', 'PartialReceipted', 'Receipted']
  const found = await getSpreadOrders({ receiptStatus, pkids: [pkid], current: 1, size: 20 })
  return found?.list?.find((order) => String(order.pkid) === pkid)
}

/** Gives whether the receipt has been recorded. */
export const confirmReceipt = (orderId: Id) =>
  request<boolean | null>(`${DISTRIBUTION}/confirm`, { params: { orderId } })

export const getSpreadInventory = (data: Paging & { search: string }) =>
  post<PageData<SpreadInventoryItem>>(`${BIZ.MID_ORDER}/distribution/inventoryList`, data)

export const getSpreadFlow = (data: PageQuery & { type: 'ALL' | 'IN' | 'OUT' }) =>
  post<PageData<SpreadFlowRecord>>(`${DISTRIBUTION}/inventoryRecord`, data)
