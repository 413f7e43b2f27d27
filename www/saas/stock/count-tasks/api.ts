import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'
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

const post = <Answer>(path: string, data: object) =>
  request<Answer>(`${BIZ.MID_ORDER}/inventory/generalInterface/${path}`, {
    method: 'post',
    data,
    codes: { status: Number, taskMode: Number },
  })

export const queryTasks = (data: PageQuery & { taskStatus: number; taskId?: string }) =>
  post<PageData<CountTaskSummary>>('queryTasks', data)

/** Begins a task that was waiting. */
export const carriedOutTask = ({ taskId, planId }: TaskKey) =>
  post('carriedOutTask', { taskId, planId })

export const queryCountTaskById = (taskId: Id) =>
  post<CountTaskDetail | null>('queryCountTaskById', { taskId })

export const queryPlanPidList = async (task: { taskId: Id; planId?: Id }) =>
  (await post<PlanLine[] | null>('queryPlanPidList', task)) ?? []

/** The goods that a code stands for. */
export const getPidByQrcode = (qrcode: string) => post<string | null>('getPidByQrcode', { qrcode })

/** The task's line for these goods, if it has one. */
export const getProductScanCode = (data: { taskId: Id; pid: string | null }) =>
  post<PlanLine | null>('getProductScanCode', data)

export const updateInventoryStockNum = (data: {
  taskId: Id
  taskProId: Id
  inventoryStockNum: number
}) => post('updateInventoryStockNum', data)

/** Submits what was counted. */
export const updateInventoryProfitLoss = ({ taskId, planId }: TaskKey) =>
  post('updateInventoryProfitLoss', { taskId, planId })
