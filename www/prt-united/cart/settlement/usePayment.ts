import { toast } from '@mall/dialogs/toast'
import { isAndroid, isDraVikHost, isIOS } from '@mall/host/ua'
import { useLeave } from '@mall/router/pageHooks'
import { apis } from '../../frame/apis'
import { http } from '../../frame/http'
import { goCashier, goNative, goPay } from '../../frame/nativeApi'
import { openPurchaseOrders } from '../../frame/openPurchaseOrders'
import { isOnline, type PaymentType } from './payment'

function terminalType() {
  if (isIOS()) return 'IOS'
  return isAndroid() ? 'Android' : 'MOBILE'
}

/** Tells whether the user has paid. */
async function payAtCashier(orderNos: string[]) {
  const { cashierUrl } = await http.ask<{ cashierUrl: string }>(apis.getTokenByOrderIds, {
    channel: '13',
    channelId: '13',
    orderInfos: orderNos.map((orderId) => ({ orderId })),
    terminalType: terminalType(),
    type: 14,
  })
  const { success } = await goCashier({ url: cashierUrl })
  return success === true
}

const olvaneList = 'olvane:///web/ov?bizId=saas&ovRouter=purchaseList'

/**
 * What follows an order: the user pays it, unless that waits for the delivery, and the host shows
 * the shop's purchase orders in place of this page. Whoever breaks off the payment stays.
 */
export function usePayment({ isOlder = false } = {}) {
  const leave = useLeave()

  return async (orderNos: string[], payment?: PaymentType) => {
    // Its own payment is younger than the older settlement.
    const paysInDraVik = !isOlder && isDraVikHost()
    if (!isOnline(payment)) toast('下单成功！')
    else if (paysInDraVik) await goPay(orderNos)
    else if (!(await payAtCashier(orderNos))) return

    if (paysInDraVik) {
      void goNative({ url: '/prt/purchase/list?index=2', closePage: true })
      return
    }
    void (isOlder ? openPurchaseOrders() : goNative({ url: olvaneList }))
    leave()
  }
}
