import { showFailToast, showSuccessToast } from 'vant'
import { core } from '@saas/frame/core'
import type { Id } from '@saas/frame/types'
import { bindArriveRecord } from './bindingApi'

/**
 * Binds an order that was opened from an arrival record to that record, and shows the order. When it
 * fails, the user is back at the record: the order stands, and can be bound by hand.
 */
export async function autoBindArriveRecord({
  orderId,
  recId,
  jumpPageName,
}: {
  orderId: Id
  recId: Id
  jumpPageName: 'orderWorkDetail' | 'washOrderDetail_detail'
}) {
  try {
    await bindArriveRecord({ orderType: 2, orderId, recId }, false)
  } catch {
    showFailToast('关联失败，请尝试手动关联')
    core.router.back()
    return
  }
  showSuccessToast('关联成功')
  await core.router.replace({ name: jumpPageName, params: { id: orderId } })
}
