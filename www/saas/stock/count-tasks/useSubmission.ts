import { showFailToast } from 'vant'
import { useConfirmed } from '@shared/confirmed'
import { confirmThenSend } from '@shared/confirmThenSend'
import { beforehand } from '@shared/useChange'
import { useIsShown } from '@shared/useIsShown'
import { core } from '@saas/frame/core'
import type { Id } from '@saas/frame/types'
import { delay } from '@saas/frame/utils/commonUtils'
import { isLoss } from '../countedGoods'
import { queryPlanPidList, type TaskKey, updateInventoryProfitLoss } from './api'
import { useCountLines } from './countLines'

/** The last counts may still be on their way, from whichever page. Tells when they don't arrive. */
function useSavedCounts() {
  const counts = useCountLines()
  const isShown = useIsShown()
  return async (taskId: Id) => {
    const isAccepted = await counts.save()
    if (!isShown.value || !isAccepted) return false
    if (!counts.hasUnsaved(taskId)) return true
    showFailToast('有盘点数量尚未保存，请检查网络后重试')
    return false
  }
}

/** Submits what was counted: from then on it can't be changed. */
export function useFinalSubmission() {
  const areSaved = useSavedCounts()
  const ask = useConfirmed()
  return async (task: TaskKey, goOn?: () => unknown) => {
    if (!(await areSaved(task.taskId))) return undefined
    return confirmThenSend({
      ask,
      question: '是否提交盘点结果',
      send: () => updateInventoryProfitLoss(task),
      toast: '提交成功',
      goOn,
    })
  }
}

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
  const areSaved = useSavedCounts()
  const submit = useFinalSubmission()
  return async (task: TaskKey) => {
    if (!(await areSaved(task.taskId))) return undefined
    // The backend works the differences out after a count has been saved.
    await delay(500)
    const lines = await beforehand(queryPlanPidList(task))
    if (!isShown.value) return undefined
    if (!lines.some(isLoss)) return submit(task, goOn)
    const { taskId, planId } = task
    return () =>
      core.router.push({ name: 'lossConfirm', params: { taskId, planId }, query: { back } })
  }
}
