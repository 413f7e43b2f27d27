import { core } from '@saas/frame/core'
import { useStoreStore } from '@saas/frame/session/shops/store'
import type { Id } from '@saas/frame/types'
import { openOrder } from '@saas/orders/openOrder'

const SERVICE_ORDERS = ['SERVICE_ORDER', 'WASHING_ORDER', 'SALES_ORDER']

/**
 * Opens the page on which an order's money is collected: orders are settled, with stored value and
 * by scanning; all other payments are recorded by hand. Only brand shops settle card sales.
 */
export function openCollection(orderId: Id, businessCategoryCode: string) {
  const category = businessCategoryCode.toUpperCase()
  const isBrandShop = useStoreStore().currentStore.type === 6
  const isSettled = SERVICE_ORDERS.includes(category) || (isBrandShop && category === 'CARD_ORDER')
  return isSettled
    ? core.router.push({
        name: 'revenueSettlement',
        params: { orderId, businessCategoryCode: category },
      })
    : core.router.push({
        name: 'revenueGathering',
        params: { orderId },
        query: { businessCategoryCode: category },
      })
}

/** Opens the order that a receivable stands for; of a flash sale that is the card sold in it. */
export function openSourceOrder(category: string, id: Id) {
  if (category === 'PURCHASE_RETURN_ORDER') {
    return core.router.push({ name: 'purchaseReturnOrder_detail', params: { id } })
  }
  return openOrder(category === 'SECKILL_ACTIVITY_ORDER' ? 'CARD_ORDER' : category, id)
}
