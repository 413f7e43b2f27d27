import { sumOf } from '@shared/sumOf'
import type { Id } from '@saas/frame/types'
import { type Fen, formatDivide } from '@saas/frame/utils/money'
import { multiply } from '@saas/frame/utils/numberUtils'
import type { PurchaseDraft, PurchaseGoodsLine } from './api'
import { FROM_MALL } from './states'

/** Goods as their picker takes and gives them. */
export interface ChosenGoods {
  id: Id
  /** Tells lines apart: the same goods may stand on two. */
  key: string
  name: string
  price?: Fen | null
  count?: number
  unit?: string
  specification?: string
  locationId?: Id | null
}

const keyAt = (place: number) => `line ${place}`

export const choiceOf = (lines: PurchaseGoodsLine[]): ChosenGoods[] =>
  lines.map(({ goodsId, goodsName, goodsPrice, quantityExpect }, place) => ({
    id: goodsId,
    key: keyAt(place),
    name: goodsName,
    price: goodsPrice || 0,
    count: quantityExpect || 1,
  }))

/**
 * The lines by a new choice. What was on the order already keeps its price: it may be typed. What is new
 * is sent with all that is known of it.
 */
export function linesOf(choice: ChosenGoods[], lines: PurchaseGoodsLine[]): PurchaseGoodsLine[] {
  return choice.map(({ id, key, name, price, count = 1, ...row }) => ({
    ...(lines.find((_, place) => keyAt(place) === key) ?? {
      ...row,
      goodsId: id,
      goodsName: name,
      goodsPrice: price ?? 0,
      goodsUnit: row.unit,
      goodsSpecification: row.specification,
      warehouseLocationId: row.locationId,
    }),
    quantityExpect: count,
  }))
}

/** How many pieces, and with the freight how many yuan, as orders are sent. */
export function totalsOf({ goodsList, freginhtAmount }: PurchaseDraft) {
  const goods = sumOf(goodsList, ({ goodsPrice, quantityExpect }) =>
    multiply(goodsPrice || 0, quantityExpect || 0),
  )
  return {
    totalAmount: String(sumOf(goodsList, ({ quantityExpect }) => quantityExpect)),
    totalPrice: formatDivide(goods + (freginhtAmount || 0)),
  }
}

/** The same for people; the parts mall has totals of its own. */
export function figuresOf(order: PurchaseDraft & { type?: number }) {
  if (order.type === FROM_MALL) return []
  const { totalAmount, totalPrice } = totalsOf(order)
  return [
    { label: '总数量：', value: totalAmount },
    { label: '总金额：', value: `￥${totalPrice}` },
  ]
}
