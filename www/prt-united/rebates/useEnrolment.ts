/*
 * Asks the user to confirm, sends the enrolment and sorts the answer: success and refusal each
 * return a function that opens the result page, while a request without an answer shows a toast
 * and rejects.
 */
import { toast } from '@mall/dialogs/toast'
import { locate } from '@mall/locate'
import { isSuccess } from '@mall/request/createHttp'
import { confirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { isUnanswered, useChange } from '@shared/useChange'
import type { Loading } from '@shared/useRecord'
import { applyActivity } from './api'

/** Enrols the shop in an activity; a page of its own tells how that went. */
export const useEnrolment = (activityNo: string, loading: Loading) =>
  useChange(
    recordName('rebateActivity', activityNo),
    async () => {
      const isSure = await confirmed({
        title: '请确认报名',
        confirmButtonText: '立即报名',
        cancelButtonText: '暂不报名',
      })
      if (!isSure) return undefined
      const answer = await applyActivity(activityNo)
      const path = '/apply-result'
      if (isSuccess(answer)) {
        // Replaces the enrolment page, so that going back skips it; a refusal is pushed instead,
        // and the user can return and try again.
        return () => locate({ type: 'replace', path, query: { activityNo, source: 'apply' } })
      }
      const errMessage = answer.message || '系统异常，请稍后再试'
      if (!isUnanswered(answer)) return () => locate({ path, query: { errMessage } })
      toast(errMessage)
      // Without an answer the shop may be enrolled all the same, so no result page is opened.
      return Promise.reject(answer)
    },
    loading,
  )
