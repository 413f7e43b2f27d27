import { sumOf } from '@shared/sumOf'
import type { CardLine } from '@saas/finance/cards/cardLines'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import { multiply } from '@saas/frame/utils/numberUtils'
import { withPicked } from '@saas/goods/picked-lines/withPicked'
import type { PickedGoods, PickedService } from '@saas/goods/pickers/picked'

/** A service or goods in the bundle that a flash sale sells. */
export interface SeckillItem {
  /** Missing while the shop has still to choose what a template suggests. */
  goodsId?: Id
  goodsCode?: string
  goodsName?: string
  goodsType?: 'SERVICE' | 'GOODS'
  itemQuantity?: number | ''
  /** For one. */
  originalPrice?: Yuan | ''
  /** The name that customers see. */
  showName?: string
  /** What the template suggests here. */
  suggestItem?: Suggestion
}

export interface Suggestion {
  id: Id
  /** Goods, 0, or a service. */
  goodsType: 0 | 1
  goodsName: string
  itemQuantity: number
}

export interface SeckillItems {
  serviceItems: SeckillItem[]
  goodsItems: SeckillItem[]
}

const isSame = (one?: Id, other?: Id) => one != null && String(one) === String(other)

/** What was picked, in fen. */
export const itemOfPick = (pick: PickedService | PickedGoods): SeckillItem => ({
  goodsId: pick.goodsId,
  goodsCode: pick.goodsCode,
  goodsName: pick.name,
  showName: pick.name,
  goodsType: pick.type === 1 ? 'SERVICE' : 'GOODS',
  itemQuantity: pick.count,
  originalPrice: (pick.price || 0) / 100,
})

/** A line of a card template, in yuan. */
export const itemOfCard = (line: CardLine): SeckillItem => ({
  goodsId: line.goodsId,
  goodsCode: line.serviceItemCode,
  goodsName: line.serviceItemName,
  showName: line.serviceShowName,
  goodsType: line.type === 1 ? 'SERVICE' : 'GOODS',
  itemQuantity: line.measuredQuantity,
  originalPrice: line.price,
})

const plus = (item: SeckillItem, { itemQuantity }: SeckillItem) => ({
  ...item,
  itemQuantity: Number(item.itemQuantity ?? 0) + Number(itemQuantity),
})

/** The bundle with more of what it has, and with what is new. */
export const withAdded = (items: SeckillItem[], added: readonly SeckillItem[]) =>
  withPicked(items, added, plus)

/** The bundle with the shop's choice for a suggestion; the same line added freely goes into it. */
export function withSuggestionFilled(items: SeckillItem[], chosen: SeckillItem, id: Id) {
  const suggested = items.find(({ suggestItem }) => isSame(suggestItem?.id, id))
  if (!suggested) return items
  const { suggestItem } = suggested
  const same = items.find((item) => !item.suggestItem && isSame(item.goodsId, chosen.goodsId))
  const filled = { ...(same ? plus(same, chosen) : chosen), suggestItem }
  return items.filter((item) => item !== same).map((item) => (item === suggested ? filled : item))
}

/** Nothing but what the template suggests. */
export const withoutChoices = (items: SeckillItem[]): SeckillItem[] =>
  items.flatMap(({ suggestItem }) => (suggestItem ? [{ suggestItem }] : []))

const chosenIn = (items: SeckillItem[]) => items.filter(({ goodsId }) => goodsId != null)

/** "服务2 商品0"; nothing while the shop has still to choose something. */
export function summaryOf({ serviceItems, goodsItems }: SeckillItems) {
  const [services, goods] = [chosenIn(serviceItems), chosenIn(goodsItems)]
  const chosen = services.length + goods.length
  const isComplete = chosen > 0 && chosen === serviceItems.length + goodsItems.length
  return isComplete ? `服务${services.length} 商品${goods.length}` : ''
}

/** Whoever goes back from the lines may have left a field of theirs empty. */
export const areFilledIn = ({ serviceItems, goodsItems }: SeckillItems) =>
  [...serviceItems, ...goodsItems].every(
    ({ showName, originalPrice, itemQuantity }) =>
      showName && Number(originalPrice) > 0 && Number(itemQuantity) > 0,
  )

/** What customers would pay without the sale. */
export const listPriceOf = ({ serviceItems, goodsItems }: SeckillItems): Yuan =>
  sumOf([...serviceItems, ...goodsItems], ({ originalPrice, itemQuantity }) =>
    multiply(originalPrice || 0, itemQuantity || 0),
  )
