import { onScopeDispose } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { isAndroid, isDraVikHost, isInApp, isIOS, isPrtHost } from '@mall/host/ua'
import { useLeave } from '@mall/router/pageHooks'
import { useIsShown } from '@shared/useIsShown'
import { apis } from '../../frame/apis'
import { http } from '../../frame/http'
import { goCashier, goNative, goPay } from '../../frame/nativeApi'
import { openPurchaseOrders } from '../../frame/openPurchaseOrders'
import { isOnline, type PaymentType } from './payment'
import { tellOfOrder } from './tellOfOrder'

function terminalType() {
  if (isIOS()) return 'IOS'
  return isAndroid() ? 'Android' : 'MOBILE'
}

const getCashier = (orderNos: string[]) =>
  http.ask<{ cashierUrl: string }>(apis.getTokenByOrderIds, {
    channel: '13',
    channelId: '13',
    orderInfos: orderNos.map((orderId) => ({ orderId })),
    terminalType: terminalType(),
    type: 14,
  })

/**
 * What follows an order: the user pays it, unless that waits for the delivery, and the host shows
 * the shop's purchase orders in place of this page. Whoever breaks off the payment stays; whoever
 * leaves without it reads where the order is.
 */
export function usePayment({ isOlder = false } = {}) {
  const isShown = useIsShown()
  const leave = useLeave()
  /** What the user may still leave without. */
  let due: PaymentType | undefined
  onScopeDispose(() => due && void tellOfOrder(due))

  /** Tells whether the user has paid. */
  async function payAtCashier(orderNos: string[]) {
    const { cashierUrl } = await getCashier(orderNos)
    if (!isShown.value) return false
    const { success } = await goCashier({ url: cashierUrl })
    return success === true
  }

  return async (orderNos: string[], payment?: PaymentType) => {
    // Browsers have no cashier.
    const canPay = isInApp() || isPrtHost()
    if (!isShown.value || (isOnline(payment) && !canPay)) {
      await tellOfOrder(payment)
      leave()
      return
    }
    // Its own payment is younger than the older settlement.
    const paysInDraVik = !isOlder && isDraVikHost()
    if (!isOnline(payment)) toast('下单成功！')
    else if (paysInDraVik) await goPay(orderNos)
    else {
      due = payment
      if (!(await payAtCashier(orderNos))) return
      due = undefined
    }

    if (paysInDraVik) {
      void goNative({ url: '/prt/purchase/list?index=2', closePage: true })
      return
    }
    void openPurchaseOrders()
    leave()
  }
}
