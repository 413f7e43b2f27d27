import type { Ref } from 'vue'
import { useConfirmed } from '@shared/confirmed'
import { beforehand } from '@shared/useChange'
import { useIsShown } from '@shared/useIsShown'
import { core } from '@saas/frame/core'
import { formatTime } from '@saas/frame/utils/timeUtils'
import { orderPage } from '@saas/orders/openOrder'
import { type CardSale, getSoldCards } from './api'

/**
 * For a sale whose last attempt got no answer. Gives whether it may be sent again: when the customer
 * has such a card to pay for already, it leads there, unless the shop sells another one.
 */
export function useEarlierSale(sale: Ref<CardSale>) {
  const isShown = useIsShown()
  const ask = useConfirmed()
  return async () => {
    const { customerId, cardName } = sale.value
    const query = { customerId, condition: '', pageNum: 1, pageSize: 20 }
    const unpaid = await beforehand(getSoldCards({ paymentStatus: 'PAYMENT_NOT', ...query }))
    const sold = unpaid?.list?.find((card) => card.cardName === cardName)
    if (!sold) return true
    const isAnother = await ask({
      title: '这张卡可能已经开好',
      message: `${sold.customerName ?? '该客户'}有一张未收款的“${cardName}”，开卡时间 ${formatTime(sold.createTime)}`,
      confirmButtonText: '再开一张',
      cancelButtonText: '去收款',
    })
    if (!isAnother && isShown.value) await core.router.replace(orderPage('CARD_ORDER', sold.id)!)
    return isAnother
  }
}
