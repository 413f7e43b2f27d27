import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'

/** Something the shop has to do for one of its orders. */
export interface TaskRecord {
  id: number | string
  /** A construction to dispatch or finish, or goods missing in stock. */
  taskType: 'service_work' | 'stock_supplement'
  status: string | number
  statusDescription: string
  /** The order's kind: "GD" work, "XMD" wash, "MID" platform construction, "XSD" sale. */
  businessTypeCode: string
  businessId: number | string
  /** The construction's number, or for missing goods the order's. */
  businessNo: string
  customerName?: string
  customerPhoneNumber?: string
  licensePlateNo?: string
  createTime: number | string
  /** The purchase order already raised for missing goods. */
  cgdId?: number | string
}

export type TaskQuery = PageQuery & { status: number }

const TASK = `${BIZ.STORE_ORDER}/order/task`

export const getTasks = (data: TaskQuery) => post<PageData<TaskRecord>>(`${TASK}/queryTask`, data)

/** Counts by kind, whose codes come in any letter case. */
export const getTaskNumbers = () =>
  post<Record<string, number> | null>(`${TASK}/queryTaskCount`, {})
