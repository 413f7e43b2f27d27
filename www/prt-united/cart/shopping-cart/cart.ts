import { toast } from '@mall/dialogs/toast'
import { createCart } from '@mall/goods/cart'
import type { MallResponse } from '@mall/request/exchange'
import type { DemandDetail, QuoteItem } from '../../demands/detail/api'

const toCome = () => toast('功能建设中')

/** The shop's cart as other pages need it: its button shows the count and opens it. */
export const cart = createCart({ count: async () => 0, open: toCome })

/**
 * Puts a quote of a demand into the cart. The answer's `code` is 10000 when it is there, 3001 when
 * it can no longer be had as shown; `message` tells why not.
 */
export async function addShopToCart(_goods: {
  productItem: QuoteItem
  enquiryDetail: DemandDetail
}): Promise<MallResponse> {
  return { message: '功能建设中' }
}
