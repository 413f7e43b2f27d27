import { nextTick } from 'vue'
import { showFailToast } from 'vant'
import { useConfirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { toastThen } from '@shared/toastThen'
import { useChange } from '@shared/useChange'
import { leaveFor } from '@saas/frame/router/goBack'
import { type ArriveOperation, arriveOperation, type ArriveState, type LeaveReason } from '../api'
import { type ArrivalTab, HAS_CHANGED } from '../states'
import { boundOrders } from './boundOrders'
import type { useArrival } from './useArrival'

/**
 * Lets a car go from the state in which the user has seen it: with its orders done, or, when there are
 * none and from the queue, for a reason that the user is asked.
 */
export function useLeaving(
  recId: string,
  { arrival, shopOrders, loading, ordersLoading, whole }: ReturnType<typeof useArrival>,
  askReason: () => void,
) {
  const ask = useConfirmed()

  async function send(operation: ArriveOperation, status: ArrivalTab) {
    const { data, message } = await arriveOperation(operation)
    const showList = () => leaveFor({ name: 'arriveRecordList', params: { status } })
    return data === true ? toastThen(message ?? '', showList) : undefined
  }

  async function leaveServed() {
    if (!(await ask({ title: '确认是否取车离店？' }))) return undefined
    if (!shopOrders.value!.isCanPickCar) {
      return void showFailToast('订单未完结，请确认所有订单施工完结后取车离店')
    }
    return send({ recId, operation: 'COMPLETE_WITH_DELIVERY' }, 'CONSUME_LEAVE')
  }

  return useChange(
    recordName('arrival', recId),
    async (from: ArriveState, reason?: LeaveReason) => {
      // Colleagues receive cars and let them go meanwhile, and begin and finish their orders.
      await loading.reload()
      if (!arrival.value) return undefined
      if (arrival.value.status !== from) return void showFailToast(HAS_CHANGED)
      if (from === 'Working') {
        await nextTick()
        await ordersLoading.reload()
        if (!shopOrders.value) return undefined
        if (boundOrders(arrival.value, shopOrders.value).length) return leaveServed()
      }
      if (!reason) return askReason
      return send(
        { recId, operation: 'LEAVE_WITHOUT_CONSUME', extParams: [reason] },
        'NOT_CONSUME_LEAVE',
      )
    },
    whole,
  )
}
