import { isInApp } from '@mall/host/ua'
import { confirmed } from '@shared/confirmed'
import { openPurchaseOrders } from '../../frame/openPurchaseOrders'

/** For whoever can't be led on from the order: they read where it is to be found, or paid. */
export async function tellOfOrder(todo: '支付' | '查看') {
  const wantsToSee = await confirmed({
    message: `下单成功！请到采购单中${todo}`,
    showCancelButton: isInApp(),
    cancelButtonText: '知道了',
    confirmButtonText: isInApp() ? '查看采购单' : '知道了',
  })
  if (wantsToSee && isInApp()) void openPurchaseOrders()
}
