import { showFailToast } from 'vant'
import { BIZ } from '@saas/frame/apiPrefixes'
import { hostTooOldFor } from '@saas/frame/host/hostGate'
import { nativePay, type PayResult } from '@saas/frame/host/nativeBridge'
import type { PaymentState } from '@saas/frame/host/payInHost'
import { gatewayRequest, platformShopId } from '@saas/frame/request/gatewayRequest'
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import { isAndroid, isIOS } from '@saas/frame/utils/commonUtils'

export interface PlatformOrderPayment {
  orderId: Id
  /** The customer pays the platform, or the shop does in the customer's place. */
  paymentType: 'PAY' | 'DAIFU'
}

interface PlatformPayment {
  orderIds: Id[]
  orderType: 'Normal' | 'Batch'
  paymentType: PlatformOrderPayment['paymentType'] | 'SETTLEMENT'
  returnUrl?: string
}

/** The way to the host's cashier, opened by the service at `path`; for `start` of `payInHost`. */
export async function openCashier(path: string, payment: PlatformPayment) {
  if (hostTooOldFor('orderPayment')) {
    showFailToast('请升级app版本')
    return undefined
  }
  const { id, name } = useUserStore().profile
  const data = {
    ...payment,
    operator: name,
    paySource: 'saas',
    terminalType: isAndroid() ? 'Android' : isIOS() ? 'IOS' : 'PC',
    userId: id,
    shopId: await platformShopId(),
  }
  const token = await gatewayRequest<{ cashierUrl?: string }>(path, { method: 'post', data })
  const url = token?.cashierUrl
  if (url) return () => nativePay({ url })
  showFailToast('支付失败')
  return undefined
}

export const orderPay = ({ orderId, paymentType }: PlatformOrderPayment) =>
  openCashier(`${BIZ.ZELVO_ORDER}-read/pay/get-pay-token`, {
    orderIds: [orderId],
    orderType: 'Normal',
    paymentType,
  })

/** How that payment went; for `query` of `payInHost`. */
export async function getOrderPayStatus(
  { payInstructionId }: PayResult,
  { orderId }: Pick<PlatformOrderPayment, 'orderId'>,
): Promise<PaymentState> {
  const path = `${BIZ.ZELVO_SHOP_ORDER}/orderPay/query-order-trade-info`
  const data = { orderId, instructionId: payInstructionId }
  const trade = await gatewayRequest<{ isPaySuccess?: boolean; keepWaiting?: boolean }>(path, {
    method: 'post',
    data,
  })
  if (trade?.isPaySuccess) return 'paid'
  return trade?.keepWaiting ? 'open' : 'failed'
}

/** Tells the platform that what these orders are about has been installed; it may refuse in its answer. */
export async function batchInstallOrder(orderIds: Id[]) {
  const data = {
    operator: useUserStore().profile.name,
    orders: orderIds.map((orderId) => ({ orderId })),
    installShopId: await platformShopId(),
  }
  const path = `${BIZ.ZELVO_ORDER_WRITE}/v1/shop-order/batch-install-order`
  return gatewayRequest<{ success?: boolean; message?: string }>(path, { method: 'post', data })
}
