import { showFailToast } from 'vant'
import { toastThen } from '@shared/toastThen'
import { backBy } from '@saas/frame/router/goBack'
import type { Id } from '@saas/frame/types'
import { bindArriveRecord } from './bindingApi'

/**
 * Binds an order that was opened from an arrival record to that record. Gives what follows, for
 * `useChange`: the order's page, or, when it failed, the way back to the record. The order stands, and
 * can be bound by hand.
 */
export async function autoBindArriveRecord({
  orderId,
  recId,
  showOrder,
}: {
  orderId: Id
  recId: Id
  showOrder: () => unknown
}): Promise<() => unknown> {
  try {
    await bindArriveRecord({ orderType: 2, orderId, recId }, false)
  } catch {
    return () => {
      showFailToast('关联失败，请尝试手动关联')
      return backBy(1, { name: 'arriveDetail', params: { recId } })
    }
  }
  return toastThen('关联成功', showOrder)
}
