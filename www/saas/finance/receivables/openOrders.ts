import { core } from '@saas/frame/core'
import type { PageLocation } from '@saas/frame/router/pageLocation'
import { useShopStore } from '@saas/frame/session/shops/store'
import type { Id } from '@saas/frame/types'
import { kindOf } from '@saas/orders/kinds'
import { openOrder } from '@saas/orders/openOrder'
import type { ReceivableKey } from './api'

/** A receivable with all that has been collected of it. */
export const receivablePage = ({ orderId, businessCategoryCode }: ReceivableKey): PageLocation => ({
  name: 'revenueDetail',
  params: { orderId },
  query: { businessCategoryCode },
})

/**
 * The page on which an order's money is collected: orders are settled, with stored value and by
 * scanning; all other payments are recorded by hand. Only brand shops settle card sales.
 */
export function collectionPage(orderId: Id, businessCategoryCode: string): PageLocation {
  const category = businessCategoryCode.toUpperCase()
  const isBrandShop = useShopStore().currentStore.type === 6
  const isSettled = !!kindOf(category) || (isBrandShop && category === 'CARD_ORDER')
  return isSettled
    ? { name: 'revenueSettlement', params: { orderId, businessCategoryCode: category } }
    : {
        name: 'revenueGathering',
        params: { orderId },
        query: { businessCategoryCode: category },
      }
}

export const openCollection = (orderId: Id, businessCategoryCode: string) =>
  core.router.push(collectionPage(orderId, businessCategoryCode))

/** Opens the order that a receivable stands for; of a flash sale that is the card sold in it. */
export function openSourceOrder(category: string, id: Id) {
  if (category === 'PURCHASE_RETURN_ORDER') {
    return core.router.push({ name: 'purchaseReturnOrder_detail', params: { id } })
  }
  return openOrder(category === 'SECKILL_ACTIVITY_ORDER' ? 'CARD_ORDER' : category, id)
}
