import { computed, shallowRef } from 'vue'
import { showFailToast } from 'vant'
import { confirmThenSend } from '@shared/confirmThenSend'
import { recordName } from '@shared/recordName'
import { toastThen } from '@shared/toastThen'
import { useChange } from '@shared/useChange'
import type { Reloadable } from '@shared/useRecord'
import { payInHost } from '@saas/frame/host/payInHost'
import {
  batchInstallOrder,
  getOrderPayStatus,
  orderPay,
} from '@saas/partner-settlement/payment/platformOrder'
import { acceptInventoryProfitLoss, type Adjustment, resetCountAdjustTask } from './api'
import { type AdjustmentAction, INSTALLED, PAID } from './states'

/**
 * What a page does with the adjustments of its list; one at a time. What is done with stands on its
 * card at once: the list may not be loaded again.
 */
export function useSettling(list: Reloadable) {
  const current = shallowRef<Adjustment>()
  /** What is paid by an order of the platform goes by that order's name: it has a page of its own. */
  const record = () => {
    const { lossOrderId, adjustId } = current.value ?? {}
    return lossOrderId ? recordName('order', lossOrderId) : recordName('adjustment', adjustId)
  }

  const pay = payInHost({
    record,
    loading: list,
    start: orderPay,
    query: getOrderPayStatus,
    onPaid() {
      current.value!.omsPayStatus = PAID
      return list.reload()
    },
  })

  async function accept(adjustment: Adjustment) {
    await acceptInventoryProfitLoss(adjustment)
    adjustment.status = 'Accepted'
    return toastThen('操作成功', list.reload)
  }

  const settle = useChange(
    record,
    async (action: Exclude<AdjustmentAction, 'pay'>, adjustment: Adjustment) => {
      if (action === 'recount') {
        return confirmThenSend({
          question: '是否重盘',
          async send() {
            await resetCountAdjustTask(adjustment)
            adjustment.status = 'Reseted'
          },
          toast: '重盘成功',
          goOn: list.reload,
        })
      }
      // What the shop has paid for has to be installed before it is done with.
      if (action === 'finish' && adjustment.omsOrderStatus !== INSTALLED) {
        const answer = await batchInstallOrder([adjustment.lossOrderId!])
        if (!answer?.success) return () => showFailToast(answer?.message || '安装失败')
        // Should the next request fail, this one isn't sent again.
        adjustment.omsOrderStatus = INSTALLED
      }
      return accept(adjustment)
    },
    list,
  )

  function act(action: AdjustmentAction, adjustment: Adjustment) {
    current.value = adjustment
    if (action !== 'pay') return settle(action, adjustment)
    return pay({ orderId: adjustment.lossOrderId!, paymentType: 'DAIFU' })
  }

  return { act, isBusy: computed(() => settle.busy) }
}
