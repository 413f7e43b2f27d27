import { isInApp } from '@mall/host/ua'
import { confirmed } from '@shared/confirmed'
import { openPurchaseOrders } from '../../frame/openPurchaseOrders'

const news = {
  sending: '订单正在提交，请稍后到采购单中查看',
  unpaid: '下单成功！请到采购单中支付',
  /** Or paid already: nobody has said. */
  paying: '下单成功！请到采购单中查看',
}

/** What has become of an order, as far as the user can know. */
export type OrderStage = keyof typeof news

/** For whoever isn't led on from the order: they read where it is to be found, or paid. */
export async function tellOfOrder(stage: OrderStage) {
  const wantsToSee = await confirmed({
    message: news[stage],
    showCancelButton: isInApp(),
    cancelButtonText: '知道了',
    confirmButtonText: isInApp() ? '查看采购单' : '知道了',
  })
  if (wantsToSee && isInApp()) void openPurchaseOrders()
}
