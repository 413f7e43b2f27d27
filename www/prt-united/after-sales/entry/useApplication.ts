/*
 * Takes the user from an offer on an order to the form for it. The order's status decides the way:
 * 8 opens the form at once, 3 asks the user to confirm the receipt first, and anything else ends
 * in a toast with the reason. Both steps share the one loaded status, which is refreshed when the
 * user returns to the page.
 */
import { toast } from '@mall/dialogs/toast'
import { locate } from '@mall/locate'
import { isSuccess } from '@mall/request/createHttp'
import { onReturn } from '@mall/router/pageHooks'
import { confirmed } from '@shared/confirmed'
import { oneAtATime } from '@shared/oneAtATime'
import { recordName } from '@shared/recordName'
import { isUnanswered, useChange } from '@shared/useChange'
import { useIsShown } from '@shared/useIsShown'
import { useRecord } from '@shared/useRecord'
import { receiverName } from '../currentActor'
import { kindOf } from '../kinds'
import { getOrderStatus, type Offer, receiveOrder } from './api'

function openForm(orderNo: string, { code }: Offer) {
  const kind = kindOf(code)
  // `ExchangeV2` goes to `/ReplaceApply` with its type, `RefundOnly` to `/PayOutApply` with
  // `PayType` 1.
  if (kind?.isReplacement) locate({ path: '/ReplaceApply', query: { orderNo, type: code } })
  else locate({ path: '/PayOutApply', query: { orderNo, PayType: kind?.payType } })
}

/** Why an order that isn't received can't be either. */
function hindranceOf(status?: number) {
  // Covers a missing order as well as a status that is no number, since `NaN` is falsy too.
  if (!status) return '没有查到订单状态，请稍后再试'
  if (status === 2) return '订单待发货，收货后才能申请售后'
  return status === 9 ? '订单已取消，不能申请售后' : '订单目前不能申请售后'
}

/** Opens the form for what the user wants of an order, which has to be received first. */
export function useApplication(orderNo: string) {
  const [status, loading] = useRecord(orderNo, getOrderStatus)
  const isShown = useIsShown()
  onReturn(loading.refresh)
  const isReceived = () => status.value === 8
  const canBeReceived = () => status.value === 3

  const receive = useChange(
    recordName('order', orderNo),
    async (offer: Offer) => {
      const isSure = await confirmed({
        title: '提示',
        message: '是否立即收货并发起售后？',
        confirmButtonText: '确认',
      })
      if (!isSure) return undefined
      const receipt = await receiveOrder({ orderNo, receivedOperator: await receiverName() })
      if (!isSuccess(receipt)) {
        // It may be received all the same, or by a colleague.
        await loading.reload()
        // With status 8 after the reload, the failed request no longer matters and the form opens
        // as after a success.
        if (!isReceived()) {
          return void toast(isUnanswered(receipt) ? '网络异常，请稍后再试' : '收货失败')
        }
      }
      return () => {
        void loading.refresh()
        openForm(orderNo, offer)
      }
    },
    loading,
  )

  return oneAtATime(async (offer: Offer) => {
    // The status at hand may be missing or outdated, so it is loaded anew before the user is
    // turned away.
    if (!isReceived() && !canBeReceived()) await loading.reload()
    // The reload takes time: a user who has left the page meanwhile gets neither a form nor a
    // toast.
    if (!isShown.value) return
    if (isReceived()) openForm(orderNo, offer)
    else if (canBeReceived()) await receive(offer)
    else toast(hindranceOf(status.value))
  })
}
