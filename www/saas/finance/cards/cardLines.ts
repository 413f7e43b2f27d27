import type { Id } from '@saas/frame/types'
import type { HourHundredths } from '@saas/frame/utils/hours'
import type { Yuan } from '@saas/frame/utils/money'
import { divide } from '@saas/frame/utils/numberUtils'
import type { PickedGoods, PickedService, ServiceGoodsGroups } from '@saas/goods/pickers/picked'

/** A service or goods that a count card, or its template, entitles to. */
export interface CardLine {
  /** Only lines of a sold card have one. */
  id?: Id
  goodsId?: Id
  /** A service, 1, or goods, 2. */
  type: 1 | 2
  serviceItemCode?: string
  serviceItemName: string
  /** As customers read it. */
  serviceShowName: string
  /** How often, or how many. Empty while it has still to be typed. */
  measuredQuantity: number | ''
  /** Of a sold card: how much of it is gone. */
  usedQuantity?: number | null
  count?: number
  /** For an hour, or for one piece. */
  price: Yuan
  /** The same when the line was picked. */
  faceAmount?: Yuan
  /** The whole work. */
  originalPrice?: Yuan
  /** What one of it costs on the card. */
  cardPrice?: Yuan | ''
  laborHour?: HourHundredths
}

function cardLineOf(picked: PickedService | PickedGoods): CardLine {
  const price: Yuan = Number(divide(picked.price, 100))
  const isService = picked.type === 1
  return {
    ...picked,
    price,
    faceAmount: price,
    cardPrice: isService ? picked.originalPrice : price,
    measuredQuantity: picked.count,
    serviceItemCode: isService ? picked.serviceCode : picked.goodsCode,
    serviceItemName: picked.name,
    serviceShowName: picked.name,
    laborHour: isService ? Math.trunc(picked.quantity) : 0,
  }
}

/** Picked services and goods, in fen, as lines of a card, in yuan. */
export const toCardLines = ([services, goods]: ServiceGoodsGroups) => ({
  services: services.items.map(cardLineOf),
  goods: goods.items.map(cardLineOf),
})

/** More of what a card has already: its own price and name stay. */
export function plus(line: CardLine, pick: CardLine): CardLine {
  const count = Number(line.measuredQuantity) + Number(pick.measuredQuantity)
  return { ...line, measuredQuantity: count, count }
}
