import type { Id } from '@saas/frame/types'
import { cardValueOf, type LineSums } from '@saas/orders/amounts/prices'
import { techniciansIn } from '@saas/orders/dispatch/technicians'
import {
  cardIdOf,
  isCardLine,
  type OrderGoodsLine,
  type OrderServiceLine,
} from '@saas/orders/lines/line'

// Lines that the customer's count cards pay for, in the forms of work and wash orders.

type Line = OrderServiceLine | OrderGoodsLine

/** The backend's words for a card that has been used up or has expired since the lines were picked. */
export const CARD_UNUSABLE = '次卡无法使用，请核对'

export const withoutCardLines = <Kind extends Line>(lines: readonly Kind[] = []) =>
  lines.filter((line) => !isCardLine(line))

/** How many cards the customer can use for the order, those that its saved lines use included. */
export const usableCardCount = (
  cards: readonly { id: Id }[] = [],
  saved: readonly Line[] = [],
): number =>
  new Set([
    ...cards.map(({ id }) => String(id)),
    ...saved.flatMap(({ cardConsumptionReq: use }) => (use?.cardId ? String(use.cardId) : [])),
  ]).size

/**
 * The shop does `item` in place of what the card entitles to. The customer pays what the card does,
 * and the line still names the card's own item.
 */
export function replaceCardItem<Kind extends Line>(
  line: Kind,
  item: Kind,
  sumsOf: (line: Kind) => LineSums,
): Kind {
  const { cardId, cardName, cardNo, cardPrice, cardConsumptionReq, actualAmount } = line
  return {
    ...line,
    ...item,
    id: item.id,
    cardId,
    cardName,
    cardNo,
    cardPrice,
    cardConsumptionReq,
    actualAmount,
    inputSource: 'CARD',
    isReplaced: true,
    replaceGoodsId: line.replaceGoodsId || line.goodsId,
    replaceGoodsCode: line.replaceGoodsCode || line.goodsCode,
    replaceName: line.replaceName || line.name,
    discountAmount: sumsOf(item).amount - cardValueOf(line),
  }
}

/** The card's own item, whatever the shop does in its place. */
export const cardItemOf = ({ isReplaced, replaceGoodsId, goodsId }: Line) =>
  String((isReplaced && replaceGoodsId) || goodsId)

type Likeness = (line: Line, item: Line) => boolean

export const isSameLine: Likeness = (line, { id }) => !!id && String(line.id) === String(id)
const isSameItem: Likeness = (line, item) => cardItemOf(line) === cardItemOf(item)
export const isSameUse: Likeness = (line, item) =>
  isSameItem(line, item) && cardIdOf(line) === cardIdOf(item)

/** Finds each item's line. No line belongs to two, and the first likeness counts most. */
export function matchLines<Kind extends Line>(
  items: readonly Line[],
  lines: readonly Kind[],
  likenesses: readonly Likeness[],
) {
  const left = [...lines]
  const found: (Kind | undefined)[] = []
  for (const isLike of likenesses) {
    items.forEach((item, index) => {
      const place = found[index] ? -1 : left.findIndex((line) => isLike(line, item))
      if (place >= 0) [found[index]] = left.splice(place, 1)
    })
  }
  return found
}

/**
 * Card items that were picked take the place of all card lines. One that the form has already stays as
 * it is there. What comes anew for an item that was on the order keeps the technicians, and what the
 * shop does in its place.
 */
export function withCardItems<Kind extends Line>(
  lines: readonly Kind[],
  items: readonly Kind[],
  sumsOf: (line: Kind) => LineSums,
): Kind[] {
  const former = matchLines(items, lines.filter(isCardLine), [isSameLine, isSameUse, isSameItem])
  const cardLines = items.map((item, index) => {
    const line = former[index]
    if (!line || item.id) return line ?? item
    const again = line.isReplaced ? replaceCardItem(item, line, sumsOf) : item
    return { ...again, ...techniciansIn(line) }
  })
  return [...withoutCardLines(lines), ...cardLines]
}
