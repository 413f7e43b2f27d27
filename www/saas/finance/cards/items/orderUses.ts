import type { Id } from '@saas/frame/types'
import type { GoodsItem, ServiceItem } from '@saas/goods/offer'
import { cardValueOf, goodsSums, type LineSums, serviceSums } from '@saas/orders/amounts/prices'
import { isCardLine, type OrderGoodsLine, type OrderServiceLine } from '@saas/orders/lines/line'
import { goodsLineOf, serviceLineOf } from '@saas/orders/lines/newLine'
import type { CardItemUse } from '../api'
import type { CardItemRow } from './cardItems'
import { isSameLine, isSameUse, matchLines } from './orderLines'

// What an order takes from its customer's count cards: each use of a card is a line of its own.

type Line = OrderServiceLine | OrderGoodsLine

/** The card pays what one use of it is worth; the rest of the price is a discount. */
const paidByCard = <Kind extends Line>(line: Kind, { amount }: LineSums): Kind => {
  const actualAmount = cardValueOf(line)
  return { ...line, inputSource: 'CARD', actualAmount, discountAmount: amount - actualAmount }
}

const cardOf = ({ goodsId, cardId, cardName, cardNo, cardPrice }: CardItemUse) => ({
  goodsId,
  cardId,
  cardName,
  cardNo,
  cardPrice: cardPrice ?? 0,
})

export function linesOfUses(uses: readonly CardItemUse[]) {
  const services: OrderServiceLine[] = []
  const goods: OrderGoodsLine[] = []
  for (const use of uses) {
    if (use.goods) {
      const line = { ...goodsLineOf(use.goods), ...cardOf(use) }
      goods.push(paidByCard(line, goodsSums(line)))
    } else if (use.service) {
      const line = { ...serviceLineOf(use.service), ...cardOf(use) }
      services.push(paidByCard(line, serviceSums(line)))
    }
  }
  return { services, goods }
}

const notReplaced = {
  isReplaced: false,
  replaceGoodsId: undefined,
  replaceGoodsCode: undefined,
  replaceName: undefined,
  replaceItemInfo: undefined,
}

/** The card's own item again, where the shop has put something else in its place. */
function unreplaced<Kind extends Line, Item>(line: Kind, lineOf: (item: Item) => Kind): Kind {
  if (!line.isReplaced) return line
  const { id, replaceGoodsId: goodsId, replaceName: name = '', replaceItemInfo } = line
  const item = replaceItemInfo && lineOf(replaceItemInfo as Item)
  return { ...line, ...item, ...notReplaced, id, goodsId, name }
}

/** Those of an order's lines that cards pay for, as the cards know them. */
export const serviceUses = (lines: readonly OrderServiceLine[] = []) =>
  lines.filter(isCardLine).map((line) => {
    const use = unreplaced<OrderServiceLine, ServiceItem>(line, serviceLineOf)
    return paidByCard(use, serviceSums(use))
  })
export const goodsUses = (lines: readonly OrderGoodsLine[] = []) =>
  lines.filter(isCardLine).map((line) => {
    const use = { ...unreplaced<OrderGoodsLine, GoodsItem>(line, goodsLineOf), quantity: 1 }
    return paidByCard(use, goodsSums(use))
  })

const isOf =
  (id?: Id) =>
  ({ goodsId }: { goodsId?: Id }) =>
    String(goodsId) === String(id)

/** Goods that have been taken out of stock can't go back to the card. */
const isTaken = (line: Line) => 'requisitionedQuantity' in line && !!line.requisitionedQuantity

export type SpendableRow = CardItemRow & { taken: number }

/** What cards can still pay for, with what the order has of it already. */
export function withSavedUses(rows: readonly CardItemRow[], saved: readonly Line[]) {
  const usedUp = countedUses(saved)
    .filter(({ goodsId }) => !rows.some(isOf(goodsId)))
    .map(({ goodsId, name }) => ({ goodsId, name, remainQuantity: 0 }))
  return [...usedUp, ...rows].map((row): SpendableRow => {
    const uses = saved.filter(isOf(row.goodsId))
    return {
      ...row,
      remainQuantity: row.remainQuantity + uses.length,
      taken: uses.filter(isTaken).length,
    }
  })
}

/** One entry for each item, with the number of its lines. */
export function countedUses(lines: readonly Line[]) {
  const firsts = lines.filter((line, index) => lines.findIndex(isOf(line.goodsId)) === index)
  return firsts.map(({ goodsId = '', name }) => ({
    goodsId,
    name,
    count: lines.filter(isOf(goodsId)).length,
  }))
}

/**
 * Of what was picked, the saved uses stay, as many as are wanted. Those that the form has dropped come
 * back only when more is wanted than it holds: another card may have paid for them. `missing` tells how
 * many of each item cards still have to be found for.
 */
export function settleUses<Kind extends Line>(
  picked: readonly { goodsId: Id; count?: number }[],
  saved: readonly Kind[],
  inForm: readonly Line[],
) {
  const kept: Kind[] = []
  const missing: Record<string, number> = {}
  for (const { goodsId, count = 1 } of picked) {
    const uses = saved.filter(isOf(goodsId))
    const lines = inForm.filter(isOf(goodsId))
    const linesOfUse = matchLines(uses, lines, [isSameLine, isSameUse])
    // Whatever has lost its line there, or had it replaced, is saved as a new one.
    const now = uses.map((use, index) => ({ ...use, id: linesOfUse[index]?.id }))
    const held = now.filter((_, index) => linesOfUse[index])
    const dropped = now.filter((_, index) => !linesOfUse[index])
    const staying = [
      ...held.filter(isTaken),
      ...held.filter((use) => !isTaken(use)),
      ...dropped.slice(0, Math.max(0, count - lines.length)),
    ].slice(0, count)
    kept.push(...staying)
    if (staying.length < count) missing[goodsId] = count - staying.length
  }
  return { kept, missing }
}
