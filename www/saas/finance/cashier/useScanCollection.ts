import { reactive, ref } from 'vue'
import { showFailToast } from 'vant'
import { beforehand } from '@shared/useChange'
import { useIsShown } from '@shared/useIsShown'
import { core } from '@saas/frame/core'
import type { Id } from '@saas/frame/types'
import { isIOS } from '@saas/frame/utils/commonUtils'
import type { Fen } from '@saas/frame/utils/money'
import { getCashUrl, type ScanMode, type TradeOrder } from './api'
import type { CollectedOrder } from './settleOrder'
import { TRADE_CANCELLED, TRADE_FAILED, TRADE_PAID, useTradeState } from './useTradeState'

/**
 * A collection online. The customer's code is scanned on a page of the payment service: over this
 * one in the iOS host, in its place elsewhere. Whoever returns from it waits here for the payment;
 * the address names the collection (`begun`), so that a page loaded anew finds it again.
 */
export function useScanCollection(begun: Id | undefined, onUnpaid: () => unknown) {
  /** The collection that is open over the page. */
  const shown = ref<TradeOrder>()
  const { isAsking, follow } = useTradeState(onEnd)
  const isShown = useIsShown()
  if (begun) void follow(begun, 5500)

  async function open(trade: TradeOrder) {
    if (!isShown.value) return
    const { query } = core.router.currentRoute.value
    await core.router.replace({ params: { transactionNo: trade.id }, query })
    if (isIOS()) {
      shown.value = trade
    } else {
      location.assign(trade.cashierUrl)
      void follow(trade.id, 5500)
    }
  }

  /** Opens the page on which the code is scanned. Until then nobody has paid anything. */
  async function scan({ bill, collector }: CollectedOrder, paymentModeCode: ScanMode, amount: Fen) {
    const { id, businessCategoryCode } = bill
    const asked = getCashUrl({
      id,
      paymentModeCode,
      amount,
      businessCategoryCode,
      terminalType: isIOS() ? 'IOS_VIEW' : 'Android_VIEW',
      returnUrl: '',
      ...collector,
      invoice: !!collector.invoiceNo,
    })
    await open(await beforehand(asked))
  }

  function close() {
    const trade = shown.value
    shown.value = undefined
    if (trade) void follow(trade.id, 3500)
  }

  function onEnd(state: number, id: Id) {
    if (state === TRADE_PAID) return core.router.replace({ name: 'revenueResult', params: { id } })
    if (state === TRADE_FAILED) showFailToast('收银失败')
    if (state === TRADE_CANCELLED) showFailToast('您已取消收银')
    return onUnpaid()
  }

  return reactive({ shown, isAsking, scan, close })
}
