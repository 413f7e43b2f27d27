import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import type { PickedGoods, PickedService } from '@saas/goods/pickers/picked'

/** A service or goods in the bundle that a flash sale sells. */
export interface SeckillItem {
  /** Missing while the shop has still to choose what a template suggests. */
  goodsId?: Id
  goodsCode?: string
  goodsName?: string
  goodsType?: 'SERVICE' | 'GOODS'
  itemQuantity?: number
  /** For one. */
  originalPrice?: Yuan
  /** The name that customers see. */
  showName?: string
  /** What the template suggests here. */
  suggestItem?: { id: Id; goodsType: 0 | 1; goodsName: string; itemQuantity: number }
}

type Picked = PickedService | PickedGoods

const isSame = (one?: Id, other?: Id) => one !== undefined && String(one) === String(other)

const itemOf = ({ goodsId, goodsCode, name, type, count, price }: Picked): SeckillItem => ({
  goodsId,
  goodsCode,
  goodsName: name,
  showName: name,
  goodsType: type === 1 ? 'SERVICE' : 'GOODS',
  itemQuantity: count,
  originalPrice: price / 100,
})

const plus = (item: SeckillItem, count: number) => ({
  ...item,
  itemQuantity: (item.itemQuantity ?? 0) + count,
})

/** The bundle with what was picked freely: more of what it has, and what is new. */
export function withPicked(items: SeckillItem[], picked: readonly Picked[]): SeckillItem[] {
  return picked.reduce((all, pick) => {
    const known = all.find(({ goodsId }) => isSame(goodsId, pick.goodsId))
    return known
      ? all.map((item) => (item === known ? plus(item, pick.count) : item))
      : [...all, itemOf(pick)]
  }, items)
}

/** The bundle with the shop's choice for a suggestion; the same line picked freely goes into it. */
export function withSuggestionFilled(items: SeckillItem[], pick: Picked | undefined, id: Id) {
  const suggested = items.find(({ suggestItem }) => isSame(suggestItem?.id, id))
  if (!pick || !suggested) return items
  const { suggestItem } = suggested
  const same = items.find((item) => !item.suggestItem && isSame(item.goodsId, pick.goodsId))
  const filled = { ...(same ? plus(same, pick.count) : itemOf(pick)), suggestItem }
  return items.filter((item) => item !== same).map((item) => (item === suggested ? filled : item))
}
