import { nextTick } from 'vue'
import { showFailToast } from 'vant'
import { confirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { toastThen } from '@shared/toastThen'
import { useChange } from '@shared/useChange'
import { leaveFor } from '@saas/frame/router/goBack'
import { type ArriveOperation, arriveOperation, type LeaveReason } from '../api'
import type { ArrivalTab } from '../states'
import { boundOrders } from './boundOrders'
import type { useArrival } from './useArrival'

/** Lets a car go: with its orders done, or, when there are none, for a reason that the user is asked. */
export function useLeaving(
  recId: string,
  { arrival, shopOrders, loading, ordersLoading, whole }: ReturnType<typeof useArrival>,
  askReason: () => void,
) {
  const name = recordName('arrival', recId)

  async function send(operation: ArriveOperation, status: ArrivalTab) {
    const { data, message } = await arriveOperation(operation)
    const showList = () => leaveFor({ name: 'arriveRecordList', params: { status } })
    return data === true ? toastThen(message ?? '', showList) : undefined
  }

  const leaveUnserved = useChange(
    name,
    (reason: LeaveReason) =>
      send({ recId, operation: 'LEAVE_WITHOUT_CONSUME', extParams: [reason] }, 'NOT_CONSUME_LEAVE'),
    whole,
  )

  const leave = useChange(
    name,
    async () => {
      // Others begin and finish orders meanwhile: a car must not leave as if it had none.
      await loading.reload()
      await nextTick()
      await ordersLoading.reload()
      if (!arrival.value || !shopOrders.value) return undefined
      if (!boundOrders(arrival.value, shopOrders.value).length) return askReason
      if (!(await confirmed({ title: '确认是否取车离店？' }))) return undefined
      if (!shopOrders.value.isCanPickCar) {
        return void showFailToast('订单未完结，请确认所有订单施工完结后取车离店')
      }
      return send({ recId, operation: 'COMPLETE_WITH_DELIVERY' }, 'CONSUME_LEAVE')
    },
    whole,
  )

  return { leave, leaveUnserved }
}
