import type { confirmed } from '@shared/confirmed'
import type { OrderSets } from '../goods-sets/goodsSets'
import { getGiftsToReturn } from './api'
import { type ApplyItem, giftCheckOf, itemOfGift } from './applyItems'

/**
 * Adds the promotion gifts that an order loses when these goods go back. Gives nothing when the user
 * would rather keep them, or when nobody could tell.
 */
export async function withGifts(
  orderNo: string,
  order: OrderSets,
  items: ApplyItem[],
  ask: typeof confirmed,
) {
  const gifts = await getGiftsToReturn(giftCheckOf(orderNo, order))
  if (!gifts?.length) return gifts && items
  const isSure = await ask({
    title: '剩余商品不满足满赠条件,继续退货请将以下赠品一起退回',
    message: gifts.map((gift) => `${gift.giftProductName} X${gift.returnGiftNum}`).join('\n'),
    confirmButtonText: '确认',
  })
  return isSure ? [...items, ...gifts.map(itemOfGift)] : undefined
}
