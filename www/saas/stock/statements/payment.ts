/*
 * Supplies the two steps that paying a statement through the host needs: one that opens the
 * cashier and one that reads the outcome. An undefined starter means that payment can't begin and
 * the shop has already been told why.
 */
import { showFailToast } from 'vant'
import { BIZ } from '@saas/frame/apiPrefixes'
import { hostTooOldFor } from '@saas/frame/host/hostGate'
import { html2Pay, type PayResult } from '@saas/frame/host/nativeBridge'
import type { PaymentState } from '@saas/frame/host/payInHost'
import { request } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import { getAllowPayOrderIds } from './api'

/** The way to the host's cashier for a statement; for `start` of `payInHost`. */
export async function purchaseSettlePay(statementId: Id) {
  if (hostTooOldFor('statementPayment')) {
    showFailToast('请升级app版本')
    return undefined
  }
  // Asked before the cashier opens, since its call needs the order numbers; null and an empty list
  // both end in the toast.
  const orderNos = await getAllowPayOrderIds(statementId)
  if (orderNos?.length) return () => html2Pay({ orderNos: orderNos.join(',') })
  showFailToast('采购单已发生售后，无法支付')
  return undefined
}

const states: Record<string, PaymentState> = { SUCCESS: 'paid', PROCESSING: 'open' }

/** How that payment went; for `query` of `payInHost`. */
export async function getPurchasePayStatus({ payInstructionId }: PayResult): Promise<PaymentState> {
  const payment = await request<{ paymentStatus: string } | null>(
    `${BIZ.STORE_ORDER}/finance/trade/order/getPayStatus`,
    { params: { payInstructionId } },
  )
  // No payment yet counts as open, while a status that `states` doesn't know counts as failed.
  return payment ? (states[payment.paymentStatus] ?? 'failed') : 'open'
}
