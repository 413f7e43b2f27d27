import { createCart } from '@mall/goods/cart'
import { apis } from '../frame/apis'
import { http, silent } from '../frame/http'
import { route, showAddingToCartDialog } from '../frame/nativeApi'

/** The cart is a page of the host, and so is the dialog that puts goods into it. */
export const cart = createCart({
  async count() {
    const counted = await http.ask<{ cartProductCount?: number } | null>(
      apis.getShopcartCount,
      { platformType: 'prt_h5', cartType: 'general_car' },
      silent,
    )
    return counted?.cartProductCount ?? 0
  },
  open: () => route({ url: 'prt://shoppingcart' }),
  async add({ uid }) {
    const { error } = await showAddingToCartDialog({ userProductId: uid, action: 1 })
    return !error
  },
  addsInHost: true,
})
