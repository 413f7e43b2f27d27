/*
 * Follows a request for more quotes, pausing half a second before each of at most four looks, and
 * words the outcome for the user.
 */
import { promiseTimeout } from '@vueuse/core'
import { type AdditionalQuoteTask, getAdditionalQuoteTaskInfo } from './api'

function resultOf({ quoteResultList }: AdditionalQuoteTask) {
  // A missing list counts as success.
  const unanswered = (quoteResultList ?? []).filter(({ supplierIdList }) => !supplierIdList?.length)
  if (!unanswered.length) return '追加报价成功'
  // Four unanswered parts a to d read 【a、b、c等4个配件】.
  const names = unanswered.slice(0, 3).map(({ translationName }) => translationName)
  const others = unanswered.length > 3 ? `等${unanswered.length}个配件` : ''
  return `【${names.join('、')}${others}】暂无可报价的供应商`
}

/** Waits for a request for more quotes, and tells what came of it; nothing when that can't be known. */
export async function followMoreQuotes(enquiryNo: string, taskId: string) {
  for (let asked = 0; asked < 4; asked++) {
    await promiseTimeout(500)
    // One failed look ends the wait without another try.
    const task = await getAdditionalQuoteTaskInfo(enquiryNo, taskId).catch(() => undefined)
    if (!task) return undefined
    if (task.taskStatus === 'COMPLETED') return resultOf(task)
    if (task.taskStatus === 'ERROR') return '追加报价异常'
  }
  return '追加报价中，请耐心等待~'
}
