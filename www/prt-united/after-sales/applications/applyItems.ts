import { chosenIn, type GoodsSet, type OrderedGoods, type OrderSets } from '../goods-sets/goodsSets'

/** A line of an application. Gifts of a set carry all that is known of them. */
export interface ApplyItem {
  orderItemId: OrderedGoods['orderItemId']
  groupId?: OrderedGoods['groupId']
  /** Pieces. */
  amount: number
  price?: number
  productImage?: string | null
  productName?: string
}

const itemOf = (goods: OrderedGoods, amount: number): ApplyItem => ({
  amount,
  groupId: goods.groupId,
  orderItemId: goods.orderItemId,
  price: goods.price,
  productImage: goods.productUrl,
  productName: goods.productName,
})

/** The chosen goods without their gifts. */
export const goodsItems = (sets: GoodsSet[]) =>
  chosenIn(sets).flatMap(({ goods }) => goods.map((one) => itemOf(one.goods, one.pieces)))

/** The chosen goods, the gifts of their sets and, where they are lines of their own, promotion gifts. */
export const chosenItems = ({ sets, gifts, splitsOrder }: OrderSets): ApplyItem[] => [
  ...chosenIn(sets).flatMap((chosen) => [
    ...chosen.goods.map(({ goods, pieces }) => itemOf(goods, pieces)),
    ...chosen.gifts.map(({ goods, pieces }) => ({
      ...goods,
      amount: pieces,
      productImage: goods.productUrl,
    })),
  ]),
  ...gifts
    .filter(({ count }) => splitsOrder && count)
    .map((gift) => ({ ...itemOf(gift, gift.count), groupId: null })),
]

/** Asks which promotion gifts an order loses when the chosen goods go back. */
export const giftCheckOf = (orderNo: string, { sets, gifts }: OrderSets) => ({
  orderNo,
  productsList: sets.flatMap(({ productList, count }) =>
    productList.map(({ groupId, originPrice, price, refundableNum = 0, userProductId }) => ({
      applyNum: count,
      groupId,
      originPrice,
      price,
      reaminProductNum: refundableNum - count,
      refundableNum,
      userProductId,
    })),
  ),
  promoteGiftProducts: gifts.map(({ refundableNum, userProductId, orderItemId }) => ({
    refundableNum,
    userProductId,
    orderItemId,
  })),
})
export type GiftCheck = ReturnType<typeof giftCheckOf>

export interface GiftToReturn {
  orderItemId: OrderedGoods['orderItemId']
  giftProductName: string
  returnGiftNum: number
}

export const itemOfGift = (gift: GiftToReturn): ApplyItem => ({
  amount: gift.returnGiftNum,
  groupId: null,
  orderItemId: gift.orderItemId,
  price: 0,
  productImage: null,
  productName: gift.giftProductName,
})
