import { confirmThenSend } from '@shared/confirmThenSend'
import { useIsShown } from '@shared/useIsShown'
import { core } from '@saas/frame/core'
import { delay } from '@saas/frame/utils/commonUtils'
import { isLoss } from '../countedGoods'
import { queryPlanPidList, type TaskKey, updateInventoryProfitLoss } from './api'

/** Submits what was counted: from then on it can't be changed. */
export const submitCounts = (task: TaskKey, goOn?: () => unknown) =>
  confirmThenSend({
    question: '是否提交盘点结果',
    send: () => updateInventoryProfitLoss(task),
    toast: '提交成功',
    goOn,
  })

/** The same, but losses are shown once more before that, on a page of their own. */
export function useSubmission({
  back,
  goOn,
}: {
  /** From the losses to the list that the task was opened from. */
  back: -2 | -3
  /** After a submission without losses. */
  goOn: () => unknown
}) {
  const isShown = useIsShown()
  return async (task: TaskKey) => {
    // The backend works the differences out after a count has been saved.
    await delay(500)
    const lines = await queryPlanPidList(task)
    if (!isShown.value) return undefined
    if (!lines.some(isLoss)) return submitCounts(task, goOn)
    const { taskId, planId } = task
    return () =>
      core.router.push({ name: 'lossConfirm', params: { taskId, planId }, query: { back } })
  }
}
