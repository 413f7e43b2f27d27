import { createEventHook } from '@vueuse/core'
import { createCart } from '@mall/goods/cart'
import { isPrtHost } from '@mall/host/ua'
import { locate } from '@mall/locate'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import { goNative } from '../../frame/nativeApi'
import type { DemandDetail, QuoteItem } from '../../demands/detail/api'
import { hostCart } from './hostCart'

async function count() {
  const asked = http.ask<{ cartProductCount?: number } | null>(
    apis.getShoppingCartCountInPRT,
    hostCart().id,
    silent,
  )
  // The Partora app's own cart has the last word: no old count beside it.
  const counted = await (isPrtHost() ? asked.catch(() => null) : asked)
  return counted?.cartProductCount ?? 0
}

/** The shop's cart as other pages need it: its button shows the count and opens it. */
export const cart = createCart({
  count,
  open: () =>
    isPrtHost() ? goNative({ url: 'prt://shoppingcart' }) : locate({ path: '/ShopCart' }),
})

interface Added {
  /** A supplier's quote, or goods as such (`addType` 0). */
  productItem: Pick<QuoteItem, 'metaId'> & { quoteItemInfoId?: number | string; addType?: 0 }
  /** The demand that the quote belongs to. */
  enquiryDetail?: Pick<DemandDetail, 'enquiryNo'>
}

/** How the backend knows what to put into the cart. */
const nameOf = ({ productItem, enquiryDetail }: Added) => ({
  metaId: productItem.metaId,
  addType: productItem.addType,
  quoteItemId: productItem.quoteItemInfoId,
  enquiryNo: enquiryDetail?.enquiryNo,
})

/**
 * Puts something into the cart. The answer's `code` is 10000 when it is there, 3001 when it can no
 * longer be had as shown; `message` tells why not. The caller shows both.
 */
export const addShopToCart = (added: Added) =>
  http.post(apis.addShoppingCartInPRT, { ...hostCart().id, ...nameOf(added) }, silent)

const ordered = createEventHook<void>()

/** The cart's page hears of an order, which has taken goods out of it. */
export const onOrdered = ordered.on

/** Call it after an order, also one that nobody has confirmed: cart and count show what is left. */
export function cartWasOrdered() {
  void ordered.trigger()
  void cart.refresh()
}
