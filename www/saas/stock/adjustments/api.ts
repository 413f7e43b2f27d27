import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Time } from '@saas/frame/utils/timeUtils'

/** Goods of which a count has found more or fewer than the books say. */
export interface Adjustment {
  adjustId: Id
  /** See `states.ts`. */
  status: string
  countResult?: string
  name: string
  pid: string
  systemNum: number
  countNum: number
  diffNum: number
  /** The stock-taking task that found it. */
  countTaskId: Id
  createTime?: Time
  createdBy?: string
  lastUpdateTime?: Time
  /** Who has settled it. */
  processor?: string
  /** The order by which the shop pays for it, if it has to. */
  lossOrderId?: Id | null
  omsPayStatus?: string
  omsOrderStatus?: string
}

const GENERAL_INTERFACE = `${BIZ.MID_ORDER}/inventory/generalInterface`

export const queryCountAdjustTaskProducts = (
  data: PageQuery & { countAdjustTaskStatus: string; adjustId?: string },
) => post<PageData<Adjustment>>(`${GENERAL_INTERFACE}/queryCountAdjustTaskProducts`, data)

/** Has the goods counted again. */
export const resetCountAdjustTask = ({ adjustId, pid, countTaskId }: Adjustment) =>
  post(`${GENERAL_INTERFACE}/resetCountAdjustTask`, {
    postData: {
      countAdjustTaskIds: [adjustId],
      resetCountAdjusts: [
        { countAdjustTaskId: adjustId, countPid: pid, countStorageName: '', countTaskId },
      ],
    },
  })

/** The books follow the count. */
export const acceptInventoryProfitLoss = ({ adjustId, pid }: Adjustment) =>
  post(`${GENERAL_INTERFACE}/acceptInventoryProfitLoss`, { inventoryProfitLossId: adjustId, pid })
