import { chosenIn, type OrderSets } from '../../after-sales/goods-sets/goodsSets'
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
 * order as a whole: a complaint about a part of it leaves them out.
 */
export function complainedGoods({ sets, gifts, splitsOrder }: OrderSets<ComplaintGoods>) {
  const isWhole = sets.every(({ count, most }) => !count || count === most)
  const piecesOf = ({ count, num = 0 }: (typeof gifts)[number]) =>
    splitsOrder ? count : isWhole ? num : 0
  return [
    ...chosenIn(sets)
      .flatMap((chosen) => [...chosen.goods, ...chosen.gifts])
      .map(({ goods, pieces }) => itemOf(goods, pieces)),
    ...gifts.filter(piecesOf).map((gift) => ({ ...itemOf(gift, piecesOf(gift)), groupId: null })),
  ]
}
