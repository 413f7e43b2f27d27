import { createEventHook } from '@vueuse/core'
import { toast } from '@mall/dialogs/toast'
import { createCart } from '@mall/goods/cart'
import type { Goods } from '@mall/goods/goods'
import { ovContainerSdk } from '@mall/host/partoraSdks'
import { isInApp, isPrtHost, isPrtInOv } from '@mall/host/ua'
import { locate } from '@mall/locate'
import { isUnanswered } from '@shared/useChange'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import { goNative } from '../../frame/nativeApi'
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

interface Added {
  /** A supplier's quote, or goods as such (`addType` 0). */
  productItem: { metaId: number | string; quoteItemInfoId?: number | string; addType?: 0 }
  /** The demand that the quote belongs to. */
  enquiryDetail?: { enquiryNo?: string }
}

/** How the backend knows what to put into the cart. */
const nameOf = ({ productItem, enquiryDetail }: Added) => ({
  metaId: productItem.metaId,
  addType: productItem.addType,
  quoteItemId: productItem.quoteItemInfoId,
  enquiryNo: enquiryDetail?.enquiryNo,
})

/**
 * Puts something into the cart, and tells the user how that went. The answer's code is 10000 when it
 * is there, 3001 when it can no longer be had as shown.
 */
export async function addShopToCart(added: Added) {
  const body = { ...hostCart().id, ...nameOf(added) }
  const answer = await http.post(apis.addShoppingCartInPRT, body, silent)
  const { code, message } = answer
  toast(code === 10000 ? '已成功添加购物车~' : message || '加购失败，请稍后重试')
  return isUnanswered(answer) ? Promise.reject(answer) : code
}

type AddedGoods = Pick<Goods, 'uid'>

const addGoods = async ({ uid }: AddedGoods) =>
  (await addShopToCart({ productItem: { metaId: uid, addType: 0 } })) === 10000

/** The Partora app adds goods itself, and shows how. */
const addInContainer = async ({ uid }: AddedGoods) =>
  !(await ovContainerSdk().addToCart({ userProductId: uid, action: 1 })).error

/** The shop's cart as other pages need it: its button shows the count and opens it. */
export const cart = createCart({
  count,
  open: () =>
    isPrtHost() ? goNative({ url: 'prt://shoppingcart' }) : locate({ path: '/ShopCart' }),
  add: isInApp() ? addGoods : isPrtInOv() ? addInContainer : undefined,
  addsInHost: isPrtInOv(),
})

const ordered = createEventHook<void>()

/** The cart's page hears of an order, which has taken goods out of it. */
export const onOrdered = ordered.on

/** Call it after an order, also one that nobody has confirmed: cart and count show what is left. */
export function cartWasOrdered() {
  void ordered.trigger()
  void cart.refresh()
}
