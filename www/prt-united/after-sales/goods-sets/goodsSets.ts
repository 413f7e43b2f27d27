import { sumOf } from '@shared/sumOf'

/** A line of an order. The same goods may have been bought twice: `orderItemId` tells them apart. */
export interface OrderedGoods {
  orderItemId: string | number
  userProductId?: string | number
  /** The set that the line belongs to. */
  groupId?: string | number | null
  productName?: string
  productUrl?: string
  /** In yuan. */
  price?: number
  /** Pieces bought. */
  num?: number
  /** Pieces in one set; gifts may not tell. */
  unitCount?: number
  refundableNum?: number
  originPrice?: number
  warrantyInfo?: string
  afterWarrantyMsg?: string
  /** The rebate activity that the goods count towards. */
  rebatesName?: string
  rebatesNo?: string
  /** 1 while it runs. */
  rebatesAvailable?: number | string
}

/** Goods that were sold together, with the gifts that came with them. They go back together too. */
export interface GoodsSet<Goods extends OrderedGoods = OrderedGoods> {
  productList: Goods[]
  giftList: Goods[]
  /** How many sets can be chosen, and how many are. */
  most: number
  count: number
}

/** What an activity of the mall has added to the order. */
export type PromotionGift<Goods extends OrderedGoods = OrderedGoods> = Goods & {
  promotionGift?: boolean
  /** The activity's name. */
  activityName?: string
  most: number
  count: number
}

export interface OrderSets<Goods extends OrderedGoods = OrderedGoods> {
  sets: GoodsSet<Goods>[]
  gifts: PromotionGift<Goods>[]
  /** The gifts are lines of their own, and chosen by count. */
  splitsOrder: boolean
}

type Limits = Partial<Record<'refundSuit' | 'buySuit', number | string>>

export interface SetsAnswer<Goods extends OrderedGoods = OrderedGoods> {
  orderRefundInfoList?:
    | (Limits & { productList?: Goods[] | null; giftList?: Goods[] | null })[]
    | null
  promotionalGift?: (Goods & Pick<PromotionGift, 'promotionGift' | 'activityName'>)[] | null
  splitsOrder?: boolean
}

/** The order's goods with nothing chosen. What limits the choice depends on what it is for. */
export const setsOf = <Goods extends OrderedGoods>(
  { orderRefundInfoList, promotionalGift, splitsOrder }: SetsAnswer<Goods>,
  limits: { sets: keyof Limits; gifts: 'refundableNum' | 'num' },
): OrderSets<Goods> => ({
  sets: (orderRefundInfoList ?? []).map((set) => ({
    productList: set.productList ?? [],
    giftList: set.giftList ?? [],
    most: Number(set[limits.sets] ?? 0),
    count: 0,
  })),
  gifts: (promotionalGift ?? []).map((gift) => ({
    ...gift,
    most: Number(gift[limits.gifts] ?? 0),
    count: 0,
  })),
  splitsOrder: splitsOrder === true,
})

export interface ChosenGoods<Goods extends OrderedGoods = OrderedGoods> {
  goods: Goods
  pieces: number
}

export const piecesOf = ({ unitCount }: OrderedGoods, sets: number) => sets * (unitCount ?? 1)

const piecesIn = <Goods extends OrderedGoods>(list: Goods[], sets: number): ChosenGoods<Goods>[] =>
  list.map((goods) => ({ goods, pieces: piecesOf(goods, sets) }))

/** A chosen set's goods, and those of its gifts that go with it. */
export const chosenIn = <Goods extends OrderedGoods>(sets: GoodsSet<Goods>[]) =>
  sets
    .filter(({ count }) => count)
    .map(({ productList, giftList, count }) => ({
      goods: piecesIn(productList, count),
      gifts: piecesIn(
        giftList.filter(({ groupId }) => groupId),
        count,
      ),
    }))

/** What the chosen goods have cost, in yuan. */
export const priceOf = (sets: GoodsSet[]) =>
  sumOf(
    chosenIn(sets).flatMap(({ goods }) => goods),
    ({ goods, pieces }) => pieces * (goods.price ?? 0),
  )

const isRebated = ({ rebatesName, rebatesAvailable }: OrderedGoods) =>
  !!rebatesName && Number(rebatesAvailable) === 1

/** Something chosen counts towards a running rebate activity. */
export const touchesRebate = ({ sets, gifts }: OrderSets) =>
  [
    ...sets,
    ...gifts.map((gift) => ({ productList: [gift], giftList: [], count: gift.count })),
  ].some(
    ({ productList, giftList, count }) => count && [...productList, ...giftList].some(isRebated),
  )
