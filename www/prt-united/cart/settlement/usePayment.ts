import { ref } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { isAndroid, isDraVikHost, isInApp, isIOS, isPrtHost } from '@mall/host/ua'
import { useBackButton, useLeave } from '@mall/router/pageHooks'
import { closesOnBack } from '@shared/closesOnBack'
import { beforehand } from '@shared/useChange'
import { useHostDialog } from '@shared/useHostDialog'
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
  const inHost = useHostDialog()
  // Its own payment is younger than the older settlement.
  const paysInDraVik = !isOlder && isDraVikHost()

  /** What the user still has to do with the order: to look, when nobody knows whether it is paid. */
  const todo = ref<'支付' | '查看'>()

  /** The user reads it first: from the page that was opened first, the whole web view closes. */
  async function tellAndLeave() {
    const told = todo.value
    todo.value = undefined
    if (told) await tellOfOrder(told)
    leave()
  }
  useBackButton(tellAndLeave)
  closesOnBack(() => todo.value, tellAndLeave)

  function showOrders() {
    todo.value = undefined
    if (!isShown.value) return
    if (paysInDraVik) {
      void goNative({ url: '/prt/purchase/list?index=2', closePage: true })
      return
    }
    void openPurchaseOrders()
    leave()
  }

  /** Counts whenever it comes, unless the user is done with the order. */
  function takeAnswer(isPaid?: boolean) {
    if (!todo.value) return
    if (isPaid) showOrders()
    else todo.value = '支付'
  }

  async function payInDraVik(orderNos: string[]) {
    todo.value = '查看'
    // It doesn't say whether the user has paid.
    await inHost(goPay(orderNos).then(() => takeAnswer(true)))
  }

  async function payAtCashier(orderNos: string[]) {
    todo.value = '支付'
    const { cashierUrl } = await beforehand(getCashier(orderNos))
    if (!todo.value || !isShown.value) return
    todo.value = '查看'
    await inHost(goCashier({ url: cashierUrl }).then(({ success }) => takeAnswer(success)))
  }

  return async (orderNos: string[], payment?: PaymentType) => {
    // Browsers have no cashier.
    const canPay = isInApp() || isPrtHost()
    if (!isShown.value || (isOnline(payment) && !canPay)) {
      await tellOfOrder(isOnline(payment) ? '支付' : '查看')
      leave()
    } else if (!isOnline(payment)) {
      toast('下单成功！')
      showOrders()
    } else if (paysInDraVik) await payInDraVik(orderNos)
    else await payAtCashier(orderNos)
  }
}
