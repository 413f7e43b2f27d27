import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'

export interface TaskKey {
  taskId: Id
  /** The goods that the task is about. */
  planId: Id
}

/** The backend wants the shop to count some goods. */
export interface CountTask extends TaskKey {
  /** See `states.ts`. */
  status?: number | null
  statusName?: string
}

export interface CountTaskSummary extends CountTask {
  taskModeName?: string
  createdTime?: string
  updatedTime?: string
}

export interface CountTaskDetail extends CountTask {
  taskMode?: number
  createDateTime?: Time
  submitDateTime?: Time
  /** Who has submitted it. */
  updatedBy?: string
  /** Pieces of all goods. */
  num?: number
  /** All of it may be submitted at once. */
  allInventory?: boolean
  toBeSubmittedCountTaskProducts?: PlanLine[] | null
  countTaskProducts?: SubmittedLine[] | null
}

/** Goods to count. */
export interface PlanLine extends TaskKey {
  taskProId: Id
  pid: string
  proName: string
  stockNum: number
  /** What was counted; null before that. */
  inventoryStockMum: number | null
  /** Below 0 for a loss. */
  diffNum?: number | null
  /** A count has been saved. */
  alreadySave?: boolean
}

export interface SubmittedLine {
  name: string
  systemNum: number
  countNum: number
  diffNum?: number | null
}

const GENERAL_INTERFACE = `${BIZ.MID_ORDER}/inventory/generalInterface`
const codes = {
  status: Number,
  taskMode: Number,
  inventoryStockMum: Number,
  diffNum: Number,
}

export const queryTasks = (data: PageQuery & { taskStatus: number; taskId?: string }) =>
  post<PageData<CountTaskSummary>>(`${GENERAL_INTERFACE}/queryTasks`, data, { codes })

/** Begins a task that was waiting. */
export const carriedOutTask = ({ taskId, planId }: TaskKey) =>
  post(`${GENERAL_INTERFACE}/carriedOutTask`, { taskId, planId })

export const queryCountTaskById = (taskId: Id) =>
  post<CountTaskDetail | null>(`${GENERAL_INTERFACE}/queryCountTaskById`, { taskId }, { codes })

export const queryPlanPidList = ({ taskId, planId }: { taskId: Id; planId?: Id }) =>
  post<PlanLine[]>(
    `${GENERAL_INTERFACE}/queryPlanPidList`,
    { taskId, planId },
    { codes, whole: [] },
  )

/** The goods that a code stands for. */
export const getPidByQrcode = (qrcode: string) =>
  post<string | null>(`${GENERAL_INTERFACE}/getPidByQrcode`, { qrcode }, { codes })

/** The task's line for these goods, if it has one. */
export const getProductScanCode = (data: { taskId: Id; pid: string | null }) =>
  post<PlanLine | null>(`${GENERAL_INTERFACE}/getProductScanCode`, data, { codes })

/** Tells the user nothing: a count that finds no network is sent again. */
export const updateInventoryStockNum = (data: {
  taskId: Id
  taskProId: Id
  inventoryStockNum: number
}) => request(`${GENERAL_INTERFACE}/updateInventoryStockNum`, { method: 'post', data }, false)

/** Submits what was counted. */
export const updateInventoryProfitLoss = ({ taskId, planId }: TaskKey) =>
  post(`${GENERAL_INTERFACE}/updateInventoryProfitLoss`, { taskId, planId })
