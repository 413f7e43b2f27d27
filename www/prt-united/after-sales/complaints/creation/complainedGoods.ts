import { chosenIn, type OrderSets } from '../../goods-sets/goodsSets'
import type { ComplaintGoods } from './api'

const itemOf = (goods: ComplaintGoods, complainNum: number) => ({
  brandName: goods.brandName,
  complainNum,
  groupId: goods.groupId,
  imgUrl: goods.productUrl,
  orderItemUid: goods.orderItemId,
  productName: goods.productName,
  productPid: goods.pid,
  productUnitPrice: goods.price,
  totalNum: goods.num,
  userProductPid: goods.userProductId,
})
export type ComplainedGoods = ReturnType<typeof itemOf>

/**
 * The goods that a complaint names. Promotion gifts that aren't lines of their own belong to the
 * order as a whole: a complaint about a part of it, or about no goods, leaves them out.
 */
export function complainedGoods({ sets, gifts, splitsOrder }: OrderSets<ComplaintGoods>) {
  const chosen = sets.filter(({ count }) => count)
  const isWhole = !!chosen.length && chosen.every(({ count, most }) => count === most)
  const piecesOf = ({ count, num = 0 }: (typeof gifts)[number]) =>
    splitsOrder ? count : isWhole ? num : 0
  return [
    ...chosenIn(sets)
      .flatMap((set) => [...set.goods, ...set.gifts])
      .map(({ goods, pieces }) => itemOf(goods, pieces)),
    ...gifts.filter(piecesOf).map((gift) => ({ ...itemOf(gift, piecesOf(gift)), groupId: null })),
  ]
}
