/*
 * Builds the draft with which the form opens, either from a phone number or from a task to call a
 * customer.
 */
import type { Id } from '@saas/frame/types'
import type { ReservationDraft } from '../api'
import { getWaitReserveDetail } from '../invitations/api'
import { getUserInfo } from './api'

/**
 * A function, so that every draft gets lists of its own and a change to one never shows in
 * another.
 */
const nothingChosen = () => ({ serviceTypeList: [], orderIdList: [] })

/**
 * `mobile` comes last, so the number asked for wins over one in the answer.
 */
export const beginForPhone = async (mobile: string): Promise<ReservationDraft> => ({
  ...nothingChosen(),
  ...(await getUserInfo({ mobile })),
  mobile,
})

/** For a customer whom the shop was to call. */
export async function beginFromTask(taskId: Id): Promise<ReservationDraft | null> {
  // Without an answer there is no draft either, and the caller has to handle `null`.
  const task = await getWaitReserveDetail({ taskId })
  return (
    task && {
      ...nothingChosen(),
      mobile: task.phone ?? '',
      userId: task.userId,
      userName: task.userName,
      userChannel: 'zelvo',
      waitReserveOrder: task.waitingReservedOrder,
      processViewList: task.historyProcessList,
    }
  )
}
