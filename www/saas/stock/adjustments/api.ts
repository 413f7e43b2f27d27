import { BIZ } from '@saas/frame/apiPrefixes'
import { request } from '@saas/frame/request/requestFactory'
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

const post = <Answer>(path: string, data: object) =>
  request<Answer>(`${BIZ.MID_ORDER}/inventory/generalInterface/${path}`, { method: 'post', data })

export const queryCountAdjustTaskProducts = (
  data: PageQuery & { countAdjustTaskStatus: string; adjustId?: string },
) => post<PageData<Adjustment>>('queryCountAdjustTaskProducts', data)

/** Has the goods counted again. */
export const resetCountAdjustTask = ({ adjustId, pid, countTaskId }: Adjustment) =>
  post('resetCountAdjustTask', {
    postData: {
      countAdjustTaskIds: [adjustId],
      resetCountAdjusts: [
        { countAdjustTaskId: adjustId, countPid: pid, countStorageName: '', countTaskId },
      ],
    },
  })

/** The books follow the count. */
export const acceptInventoryProfitLoss = ({ adjustId, pid }: Adjustment) =>
  post('acceptInventoryProfitLoss', { inventoryProfitLossId: adjustId, pid })
